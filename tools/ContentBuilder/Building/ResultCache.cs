using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace ContentBuilder.Building;

/// <summary>
/// Results of earlier work, kept for this user by the hash of all that went into them. A second clone on the same machine
/// finds everything here. What nobody asked for in a month is thrown away. Painted pictures take a fifth once they are packed.
/// </summary>
public sealed class ResultCache(string folder)
{
    private static readonly TimeSpan Kept = TimeSpan.FromDays(30);

    private bool _hasWarned;

    public static ResultCache OfUser()
    {
        var given = Environment.GetEnvironmentVariable("XDG_CACHE_HOME");
        return new(Path.Combine(string.IsNullOrEmpty(given) ? UsualRoot() : given, "kestrand-content"));
    }

    private static string UsualRoot()
    {
        if (OperatingSystem.IsWindows()) return Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData);
        return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");
    }

    public static string Key(params IEnumerable<string> parts) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts))))[..40];

    public byte[] GetOrMake(string key, Func<byte[]> make)
    {
        var path = Path.Combine(folder, key[..2], key + ".z");
        try
        {
            var kept = Unpack(File.ReadAllBytes(path));
            if (File.GetLastWriteTimeUtc(path) < DateTime.UtcNow.AddDays(-1))
                LeaveToOwner(() => File.SetLastWriteTimeUtc(path, DateTime.UtcNow));
            return kept;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // Not there yet, damaged, or closed to this user.
        }

        var made = make();
        try
        {
            Files.Replace(path, Pack(made));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It may be true of thousands of results.
            if (!Interlocked.Exchange(ref _hasWarned, true))
                Console.WriteLine($"The content cache {folder} can't be written: {error.Message}");
        }

        return made;
    }

    public void ThrowOldAway()
    {
        if (!Directory.Exists(folder)) return;
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true };
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", everywhere))
        {
            if (file.LastWriteTimeUtc < DateTime.UtcNow - Kept) LeaveToOwner(file.Delete);
        }
    }

    /// <summary>Whoever has built as an administrator owns files here that he can read as himself, but not change.</summary>
    private static void LeaveToOwner(Action change)
    {
        try
        {
            change();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
        }
    }

    private static byte[] Pack(byte[] bytes)
    {
        using var packed = new MemoryStream();
        packed.Write(BitConverter.GetBytes(bytes.Length));
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest)) packer.Write(bytes);
        return packed.ToArray();
    }

    /// <summary>Only the length tells that a file was cut: what is packed would just end there.</summary>
    private static byte[] Unpack(byte[] packed)
    {
        using var file = new BinaryReader(new MemoryStream(packed));
        var length = file.ReadInt32();
        using var unpacker = new ZLibStream(file.BaseStream, CompressionMode.Decompress);
        using var bytes = new MemoryStream();
        unpacker.CopyTo(bytes);
        return bytes.Length == length ? bytes.ToArray() : throw new InvalidDataException();
    }
}
