namespace Velkit.Utils;

/// <summary>Small extensions used everywhere.</summary>
public static partial class CustomExtension
{
    public static void RandomShuffle<T>(this IList<T> list) => World.Current.Chance.Shuffle(list);
}
