/*
 * Turns collections into JSON lists and objects, and reads them back as sequences that are empty
 * for null JSON, so callers need no check of their own.
 */
namespace orvel.game;

/// <summary>Sets and lists of the document as JSON.</summary>
internal static class JsonSets
{
    public static CustomJSONObject Write<T>(IEnumerable<T> values)
    {
        var json = CustomJSONObject.CreateList();
        foreach (var value in values) json.Add(value);
        return json;
    }

    /// <summary>An object with one member for each key.</summary>
    public static CustomJSONObject Write<T>(IEnumerable<KeyValuePair<string, T>> members, Func<T, object?> write)
    {
        var json = CustomJSONObject.CreateDict();
        foreach (var (key, value) in members) json.Add(key, write(value));
        return json;
    }

    /// <summary>
    /// Null entries drop out through OfType. The sequence is lazy: the JSON list is read only while
    /// the caller loops.
    /// </summary>
    public static IEnumerable<int> Numbers(CustomJSONObject? json) =>
        (json?.list ?? []).OfType<CustomJSONObject>().Select(value => value.i);

    public static IEnumerable<string> Texts(CustomJSONObject? json) =>
        (json?.list ?? []).OfType<CustomJSONObject>().Select(value => value.s);

    public static IEnumerable<KeyValuePair<string, CustomJSONObject>> Members(CustomJSONObject? json)
    {
        foreach (var (key, value) in json?.dict ?? [])
        {
            // Null members are skipped, so callers can use each value they get without a test.
            if (value != null) yield return new(key, value);
        }
    }
}
