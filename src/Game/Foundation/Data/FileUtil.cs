using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Velkit.Utils;

/// <summary>
/// Reads and writes the game's own small files. A safe write puts the new file beside the old one, under the name with
/// "_temp", and only then in its place, so that an interruption loses neither.
/// </summary>
public static class FileUtil
{
    private const string Companion = "_temp";

    private static readonly UTF8Encoding utf8NoBOM = new(false);
    private static readonly string[] SizeSuffixes = ["Bytes", "KB", "MB", "GB", "TB", "PB", "EB", "ZB", "YB"];
    private static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    public static bool SafeWriteAllBytes(string path, byte[] bytes) => Succeeds(() =>
    {
        using (var file = File.Create(path + Companion))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }

        File.Move(path + Companion, path, overwrite: true);
    });

    public static bool SafeWriteAllText(string path, string contents) => SafeWriteAllBytes(path, utf8NoBOM.GetBytes(contents));

    /// <summary>Writes one object with a mark of its type, for the safe readers of texts and lists.</summary>
    public static bool SafeBinaryFormatterWrite(string path, object contents) =>
        Attempt(() => Pack(contents)) is { } bytes && SafeWriteAllBytes(path, bytes);

    /// <summary>Null where neither the file nor its companion can be read.</summary>
    public static byte[]? SafeReadAllBytes(string path) => ReadAllBytes(path) ?? ReadAllBytes(path + Companion);

    public static string? SafeReadAllText(string path) =>
        Attempt(() => File.ReadAllText(path, utf8NoBOM)) ?? Attempt(() => File.ReadAllText(path + Companion, utf8NoBOM));

    /// <summary>A readable companion wins: it is the newer one.</summary>
    public static string? SafeBinartFormatterReadText(string path) => ReadObject<string>(path + Companion) ?? ReadObject<string>(path);

    /// <summary>Never null: an empty list where nothing can be read. A readable companion wins: it is the newer one.</summary>
    public static List<T> SafeBinartFormatterReadList<T>(string path) => ReadList<T>(path + Companion) ?? ReadList<T>(path) ?? [];

    public static byte[]? ReadAllBytes(string path) => Attempt(() => File.ReadAllBytes(path));

    public static bool WriteAllBytes(string path, byte[] bytes) => Succeeds(() => File.WriteAllBytes(path, bytes));

    /// <summary>A mark of the byte order at the start stays in the text.</summary>
    public static string? ReadAllText(string path, Encoding? encoding = null) =>
        ReadAllBytes(path) is { } bytes ? ByteArrToString(bytes, encoding) : null;

    public static bool WriteAllText(string path, string contents, Encoding? encoding = null) =>
        WriteAllBytes(path, StringToByteArr(contents, encoding));

    /// <summary>The object that <see cref="WriteObject"/> stored, or null where the file holds another type.</summary>
    public static T? ReadObject<T>(string path) where T : class => Attempt(() => Unpack<T>(File.ReadAllBytes(path)));

    public static bool WriteObject(string path, object o) => Succeeds(() => File.WriteAllBytes(path, Pack(o)));

    public static string ByteArrToString(byte[] content, Encoding? encoding = null) => (encoding ?? utf8NoBOM).GetString(content);

    public static byte[] StringToByteArr(string content, Encoding? encoding = null) => (encoding ?? utf8NoBOM).GetBytes(content);

    /// <summary>Renames a file, or a folder where there is no such file.</summary>
    public static bool RenameFile(string path, string newName)
    {
        var target = Path.Combine(Path.GetDirectoryName(path) ?? "", newName);
        if (File.Exists(path)) return Succeeds(() => File.Move(path, target));
        return Directory.Exists(path) && Succeeds(() => Directory.Move(path, target));
    }

    public static bool FileEquals(string file1, string file2) =>
        File.Exists(file1) && File.Exists(file2) && new FileInfo(file1).Length == new FileInfo(file2).Length &&
        File.ReadAllBytes(file1).AsSpan().SequenceEqual(File.ReadAllBytes(file2));

    /// <summary>A count of bytes for people: 1.5 KB.</summary>
    public static string SizeSuffix(long value, int decimalPlaces)
    {
        if (value < 0) return $"-{SizeSuffix(value == long.MinValue ? long.MaxValue : -value, decimalPlaces)}";
        decimal size = value;
        var unit = 0;
        while (Math.Round(size, decimalPlaces) >= 1000)
        {
            size /= 1024;
            unit++;
        }

        return $"{size.ToString("N" + decimalPlaces, CultureInfo.InvariantCulture)} {SizeSuffixes[unit]}";
    }

    /// <summary>
    /// Copies the files of a folder tree whose names match the filter. With sync, what the source does not have is deleted
    /// from the destination.
    /// </summary>
    public static void CopyDirectory(string sourcePath, string destinationPath, string fileFilter, bool skipMetaFile, bool sync)
    {
        if (sourcePath == destinationPath || !Directory.Exists(sourcePath)) return;
        string Target(string path) => Path.Combine(destinationPath, Path.GetRelativePath(sourcePath, path));

        var folders = Directory.GetDirectories(sourcePath, "*", SearchOption.AllDirectories).Select(Target).ToHashSet();
        foreach (var folder in folders.Append(destinationPath)) Directory.CreateDirectory(folder);
        var files = Directory.GetFiles(sourcePath, fileFilter, SearchOption.AllDirectories)
            .Where(path => !skipMetaFile || !IsMeta(path)).ToDictionary(Target);
        foreach (var (target, source) in files) File.Copy(source, target, overwrite: true);
        if (!sync) return;

        foreach (var folder in Directory.GetDirectories(destinationPath, "*", SearchOption.AllDirectories))
        {
            if (!folders.Contains(folder) && Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }

        foreach (var file in Directory.GetFiles(destinationPath, "*", SearchOption.AllDirectories))
        {
            var isMetaOfCopy = skipMetaFile && IsMeta(file) && files.ContainsKey(file[..^".meta".Length]);
            if (!files.ContainsKey(file) && !isMetaOfCopy) File.Delete(file);
        }
    }

    private static bool IsMeta(string path) => path.EndsWith(".meta", StringComparison.Ordinal);

    // An empty file stands for an empty list.
    private static List<T>? ReadList<T>(string path) => ReadAllBytes(path) switch
    {
        null => null,
        [] => [],
        var bytes => Attempt(() => Unpack<List<T>>(bytes)),
    };

    private static byte[] Pack(object contents) => JsonSerializer.SerializeToUtf8Bytes(
        new Packed(contents.GetType().ToString(), JsonSerializer.SerializeToElement(contents, contents.GetType(), Fields)));

    private static T? Unpack<T>(byte[] bytes) where T : class =>
        JsonSerializer.Deserialize<Packed>(bytes) is { } packed && packed.Type == typeof(T).ToString()
            ? packed.Value.Deserialize<T>(Fields)
            : null;

    private static bool Succeeds(Action action) => Attempt(() =>
    {
        action();
        return "";
    }) != null;

    private static T? Attempt<T>(Func<T?> action) where T : class
    {
        try
        {
            return action();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException or NotSupportedException or ArgumentException)
        {
            return null;
        }
    }

    private sealed record Packed(string Type, JsonElement Value);
}
