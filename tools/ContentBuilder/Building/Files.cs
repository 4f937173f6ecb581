using System.Security.Cryptography;
using Stage;

namespace ContentBuilder.Building;

internal static class Files
{
    /// <summary>
    /// Writes a file so that readers see either the old one or the whole new one, even after a power cut. Several builds and
    /// threads may write the same one at once.
    /// </summary>
    public static void Replace(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var draft = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}.new";
        SafeFile.WriteDraft(draft, bytes);
        File.Move(draft, path, overwrite: true);
    }

    /// <summary>The hash of what is in a file; empty where there is none.</summary>
    public static string HashOf(string path)
    {
        if (!File.Exists(path)) return "";
        using var stream = File.OpenRead(path);
        return Convert.ToHexStringLower(SHA256.HashData(stream));
    }
}
