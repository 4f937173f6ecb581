using System.Security.Cryptography;
using System.Text;

namespace Velkit;

/// <summary>MD5 digests as hexadecimal text. May be called from any thread.</summary>
public static class RIZavozidu
{
    /// <summary>In lower case.</summary>
    public static string Md5Sum(string strToEncrypt) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strToEncrypt)));

    /// <summary>In upper case.</summary>
    public static string Md5File(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, 128 * 1024);
        return Convert.ToHexString(MD5.HashData(file));
    }
}
