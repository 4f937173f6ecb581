namespace Velkit.Utils;

/// <summary>Reads enumeration names from data and shuffles parts of lists.</summary>
public static class DataUtil
{
    /// <summary>The member of this name in any letter case, or of this number. An unknown name is an error.</summary>
    public static T ParseEnum<T>(string value) where T : struct, Enum => Enum.Parse<T>(value, ignoreCase: true);

    /// <summary>The member whose number is the name's position among all names, or null for an unknown name.</summary>
    public static object? GetEnum(Type type, string value, bool ignoreCase)
    {
        var comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        var position = Array.FindIndex(Enum.GetNames(type), name => string.Equals(name, value, comparison));
        return position < 0 ? null : Enum.ToObject(type, position);
    }

    public static void ShuffleArray<T>(T[]? items, int begin, int end) => ShuffleList(items, begin, end);

    /// <summary>
    /// Swaps every element from begin to end, both included, with one drawn from begin up to but without end.
    /// </summary>
    public static void ShuffleList<T>(IList<T>? items, int begin, int end)
    {
        if (items is not { Count: > 1 } || begin >= end) return;
        end = Math.Min(end, items.Count - 1);
        for (var i = begin; i <= end; i++)
        {
            var j = World.Current.Chance.Int(begin, end);
            (items[i], items[j]) = (items[j], items[i]);
        }
    }
}
