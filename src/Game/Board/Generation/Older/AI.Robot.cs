namespace orvel.game;

/// <summary>Judges matches for the robot that plays levels by itself.</summary>
public sealed partial class AI
{
    private static readonly (int Row, int Col)[] Sides = [(1, 0), (-1, 0), (0, -1), (0, 1)];

    /// <summary>What a match would do for the level; 0 for nothing useful.</summary>
    public static int EstimateEliminateResult(IReadOnlyCollection<CellModel> match, LevelModel level)
    {
        if (level.grids.Count == 0) return 0;
        var jammed = match.Count(cell => cell is { HasAddition: true, hasJam: true });
        if (jammed > 0 && jammed < match.Count) return 3;

        var beside = match.SelectMany(cell => Sides.Select(side => level.grids[0][cell.row + side.Row, cell.col + side.Col]))
            .OfType<CellModel>().Where(cell => cell.eliminateable).Except(match);
        return match.Select(cell => GetEliminateResult(cell, level, false))
            .Concat(beside.Select(cell => GetEliminateResult(cell, level, true)))
            .FirstOrDefault(result => result != 0);
    }

    /// <summary>Whether a music note gets from the cell to an exit.</summary>
    /// <param name="known">The answer for every cell that was looked at.</param>
    public static bool GetEligibleCellsFromMusicNoteCellToExit(CellModel cell, Dictionary<CellModel, bool> known)
    {
        // Until the answer is there, a way back to this cell leads nowhere.
        if (!known.TryAdd(cell, cell.isExit) || cell.isExit) return known[cell];
        return known[cell] = Engine.Instance.GetNextCellsForMusicNote(cell).ToList()
            .Exists(next => GetEligibleCellsFromMusicNoteCellToExit(next, known));
    }

    private static int GetEliminateResult(CellModel cell, LevelModel level, bool isBeside) => cell switch
    {
        { HasCollection: true, addition.hp: > 0 } => 1,
        { HasObstacle: true } => 2,
        { element.isFlyMob: true } => 5,
        { element.isCottonCandy: true } => 4,
        { element: { } piece } when !isBeside && level.targets.Exists(target => target.type == ItemType.Element
            && target.subType == (int)piece.type && target.color == piece.color) => 6,
        _ => 0,
    };
}
