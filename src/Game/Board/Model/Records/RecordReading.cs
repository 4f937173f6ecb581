namespace orvel.game;

/// <summary>Small steps that the readers and writers of level records share.</summary>
internal static class RecordReading
{
    public static CustomJSONObject Need(this CustomJSONObject json, string key) =>
        json.TryGet(key, out var member) ? member : throw new InvalidDataException($"The record lacks \"{key}\": {json}");

    public static List<CustomJSONObject?> NeedList(this CustomJSONObject json, string key) =>
        json.Need(key).list ?? throw new InvalidDataException($"\"{key}\" must be a list.");

    /// <summary>A list of records under a key. A missing key gives an empty list.</summary>
    public static List<T> ReadList<T>(this CustomJSONObject json, string key, Func<CustomJSONObject, T> read)
    {
        var result = new List<T>();
        if (!json.TryGet(key, out var member)) return result;
        foreach (var entry in member.list ?? throw new InvalidDataException($"\"{key}\" must be a list."))
        {
            result.Add(read(entry ?? throw new InvalidDataException($"\"{key}\" holds an empty entry.")));
        }

        return result;
    }

    /// <summary>A list of numbers, or a single number that stands for a list of one.</summary>
    public static List<int> ReadNumbers(this CustomJSONObject json, string key)
    {
        if (!json.TryGet(key, out var member)) return [];
        return member.isList ? json.ReadList(key, number => number.i) : [member.i];
    }

    /// <summary>The member of this name, in any case. A number is no name.</summary>
    public static T MemberNamed<T>(string name) where T : struct, Enum =>
        Enum.TryParse<T>(name, true, out var member) && member.ToString().Equals(name, StringComparison.OrdinalIgnoreCase)
            ? member
            : throw new InvalidDataException($"\"{name}\" is no {typeof(T).Name}.");

    public static void AddAbove0(this CustomJSONObject json, string key, int value)
    {
        if (value > 0) json.Add(key, value);
    }

    public static CustomJSONObject WriteList<T>(this IEnumerable<T> items, Func<T, object?> write)
    {
        var list = CustomJSONObject.CreateList();
        foreach (var item in items) list.Add(write(item));
        return list;
    }

    /// <summary>False for an empty list.</summary>
    public static bool RemoveLast<T>(this List<T> items)
    {
        if (items.Count == 0) return false;
        items.RemoveAt(items.Count - 1);
        return true;
    }
}
