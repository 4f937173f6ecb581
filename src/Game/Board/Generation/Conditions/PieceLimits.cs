namespace orvel.game;

/// <summary>How many pieces of one kind a rule makes at most.</summary>
/// <param name="PerRound">In one move.</param>
/// <param name="Total">In one attempt at the level.</param>
/// <param name="OnBoard">None while so many were on the board when the move started.</param>
public sealed record PieceLimits(int PerRound, int Total, int OnBoard = ItemGeneratorFactory.MAX_COUNT)
{
    /// <summary>The part of its weight that is left once a target that asks for it is met; none where all is.</summary>
    public float? ReductionRate { get; init; }

    public bool AreReached(ElementPrototype prototype, ItemGenerateCounter counter) =>
        Reaches(counter.roundGeneCount, prototype, PerRound) || Reaches(counter.totalGeneCount, prototype, Total)
        || Reaches(counter.countsOnBoard, prototype, OnBoard);

    private static bool Reaches(Dictionary<ElementPrototype, int> counts, ElementPrototype prototype, int limit) =>
        limit != ItemGeneratorFactory.MAX_COUNT && counts[prototype] >= limit;
}
