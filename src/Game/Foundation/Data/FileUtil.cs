using System.Text;
using System.Text.Json;

namespace Velkit.Utils;

/// <summary>
/// Reads and writes the game's own small files. A safe write puts the new file beside the old one, under the name with
/// "_temp", and only then in its place, so that an interruption loses neither.
/// </summary>
public static partial class FileUtil
{
    private static readonly UTF8Encoding _utf8NoBOM = new(false);
    private static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    public static bool SafeWriteAllBytes(string path, byte[] bytes) => Succeeds(() => SafeFile.Write(path, bytes));

    public static bool SafeWriteAllText(string path, string contents) => SafeWriteAllBytes(path, _utf8NoBOM.GetBytes(contents));

    /// <summary>Writes one object with a mark of its type, for the safe readers of texts and lists.</summary>
    public static bool SafeBinaryFormatterWrite(string path, object contents) =>
        Attempt(() => Pack(contents)) is { } bytes && SafeWriteAllBytes(path, bytes);

    /// <summary>Null where neither the file nor its companion can be read.</summary>
    public static byte[]? SafeReadAllBytes(string path) => ReadAllBytes(path) ?? ReadAllBytes(SafeFile.DraftOf(path));

    public static string? SafeReadAllText(string path) =>
        Attempt(() => File.ReadAllText(path, _utf8NoBOM)) ?? Attempt(() => File.ReadAllText(SafeFile.DraftOf(path), _utf8NoBOM));

    /// <summary>A readable companion wins: it is the newer one.</summary>
    public static string? SafeBinartFormatterReadText(string path) =>
        ReadObject<string>(SafeFile.DraftOf(path)) ?? ReadObject<string>(path);

    /// <summary>
    /// Never null: an empty list where nothing can be read. A readable companion wins: it is the newer one. An empty one was left
    /// by a full disk.
    /// </summary>
    public static List<T> SafeBinartFormatterReadList<T>(string path) =>
        (ReadAllBytes(SafeFile.DraftOf(path)) is [_, ..] ? ReadList<T>(SafeFile.DraftOf(path)) : null) ?? ReadList<T>(path) ?? [];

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

    public static string ByteArrToString(byte[] content, Encoding? encoding = null) =>
        (encoding ?? _utf8NoBOM).GetString(content);

    public static byte[] StringToByteArr(string content, Encoding? encoding = null) => (encoding ?? _utf8NoBOM).GetBytes(content);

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
        catch (Exception error) when (
            error is IOException or UnauthorizedAccessException or JsonException
                or InvalidOperationException or NotSupportedException
                or ArgumentException)
        {
            return null;
        }
    }

    private sealed record Packed(string Type, JsonElement Value);
}
