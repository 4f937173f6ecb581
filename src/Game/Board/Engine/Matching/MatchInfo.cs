namespace orvel.game;

/// <summary>One match: the cells it eliminates and the special piece it forms.</summary>
public sealed class MatchInfo
{
    public MatchInfo(
        List<CellModel> matchCells,
        ElementModel? complex = null,
        CellModel? complexCell = null,
        CellModel? complexFixedCell = null)
    {
        this.matchCells = matchCells;
        this.complex = complex;
        this.complexCell = complexCell;
        this.complexFixedCell = complexFixedCell;
        color = matchCells[0].element?.color ?? ElementColor.None;
        containClock = matchCells.Exists(cell => cell.element?.type == ElementType.Clock);
    }

    public List<CellModel> matchCells { get; }

    public ElementColor color { get; }

    /// <summary>The special piece, not on the board yet. None for a plain match.</summary>
    public ElementModel? complex { get; }

    /// <summary>Where the shape or the player wants the special piece.</summary>
    public CellModel? complexCell { get; }

    /// <summary>Where it is born: a cell whose piece makes room for it.</summary>
    public CellModel? complexFixedCell { get; }

    public bool containClock { get; }

    public override string ToString() =>
        string.Concat(matchCells.Select((cell, i) => $"[{i},{cell.pos}]\n"))
        + $"complex = {complex?.ToString() ?? "null"}complexCell = {complexCell?.pos.ToString() ?? "null"}"
        + $"complexFixedCell = {complexFixedCell?.pos.ToString() ?? "null"}";
}
