/*
 * Gathers JSON objects into one JSON list, in their order, and hands null items to Add, too.
 */
using Velkit.Utils;

namespace ContentBuilder.Levels;

internal static class JsonLists
{
    public static CustomJSONObject ToJsonList(this IEnumerable<CustomJSONObject?> items)
    {
        var list = CustomJSONObject.CreateList();
        foreach (var item in items) list.Add(item);
        return list;
    }
}
