namespace orvel.game;

internal static class WeightedDraw
{
    /// <summary>An index, as likely as its weight says; -1 where nothing has any weight.</summary>
    public static int PickByWeight(this Chance chance, IReadOnlyList<int> weights) =>
        weights.Sum() > 0 ? MathUtil.RandomByWeight(weights, chance) : -1;

    /// <summary>One of the numbers, or 0 where there is none.</summary>
    public static int PickOne(this Chance chance, List<int> numbers) =>
        numbers.Count == 0 ? 0 : numbers[chance.Int(0, numbers.Count)];
}
