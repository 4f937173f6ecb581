using System.Runtime.InteropServices;

namespace orvel.game;

internal static class WeightedDraw
{
    /// <summary>An index, as likely as its weight says; -1 where nothing has any weight.</summary>
    public static int PickByWeight(this Chance chance, ReadOnlySpan<int> weights)
    {
        var sum = 0;
        foreach (var weight in weights) sum += weight;
        if (sum <= 0) return -1;

        var drawn = chance.Int(0, sum);
        var index = 0;
        while (drawn >= weights[index]) drawn -= weights[index++];
        return index;
    }

    public static int PickByWeight(this Chance chance, List<int> weights) =>
        chance.PickByWeight(CollectionsMarshal.AsSpan(weights));

    /// <summary>One of the numbers, or 0 where there is none.</summary>
    public static int PickOne(this Chance chance, List<int> numbers) =>
        numbers.Count == 0 ? 0 : numbers[chance.Int(0, numbers.Count)];
}
