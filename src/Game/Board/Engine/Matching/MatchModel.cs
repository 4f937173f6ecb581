namespace orvel.game;

/// <summary>One line or square of a match, its cells from the lower left to the upper right.</summary>
public sealed record MatchModel(MatchType type, ElementColor color, List<CellModel> cells)
{
    public int count => cells.Count;

    public GridRange range => GridRange.Get(cells[0].pos, cells[^1].pos);

    public override string ToString() => $"[MatchModel: type={type}, color={color}, count={count}, range={range}]";
}
