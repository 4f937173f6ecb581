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

    public static void ShuffleArray<T>(T[]? items, int begin, int end, Chance? chance = null) =>
        ShuffleList(items, begin, end, chance);

    /// <summary>
    /// Shuffles from begin to end, both included, every order being as likely. A board hands in its own chance.
    /// </summary>
    public static void ShuffleList<T>(IList<T>? items, int begin, int end, Chance? chance = null)
    {
        if (items == null) return;
        for (var i = Math.Min(end, items.Count - 1); i > begin; i--)
        {
            var j = (chance ?? World.Current.Chance).Int(begin, i + 1);
            (items[i], items[j]) = (items[j], items[i]);
        }
    }
}
