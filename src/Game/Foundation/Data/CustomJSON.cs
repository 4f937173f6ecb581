namespace Velkit.Utils;

/// <summary>
/// Reads and writes JSON. Reading is lenient: comments to the end of a line, commas optional, the rest after the first value
/// ignored.
/// </summary>
public static class CustomJSON
{
    /// <summary>Deeper documents are refused by the reader and the writer.</summary>
    public const int DeepestNesting = 500;

    /// <summary>
    /// The first value of the text. With errors omitted, what can't be understood is null; a number that is none still
    /// raises a <see cref="FormatException"/>.
    /// </summary>
    public static CustomJSONObject? Deserialize(string? jsonString, bool omitError)
    {
        if (!string.IsNullOrEmpty(jsonString)) return new JSONParser(jsonString, omitError).Parse();
        return omitError ? null : throw new FormatException("Invalid JSON: json string is null or empty.");
    }

    /// <summary>Compact text; with toUnicodeString, everything but printable ASCII is escaped.</summary>
    public static string Serialize(object? obj, bool toUnicodeString) => new JSONSerializer(toUnicodeString).Serialize(obj);
}
