namespace orvel.game;

/// <summary>How one kind of homing piece chooses: what the level wants first, and no cell twice while others are left.</summary>
public sealed class HomingTargets
{
    private const int UNTOUCHED_CELL_BONUS = 2000;

    /// <summary>How many are flying to a cell now.</summary>
    private readonly Dictionary<CellModel, int> _flyingTo = [];

    private List<TargetFinder> _finders = [];

    /// <summary>Takes the finders of a level, the most important first.</summary>
    public void Use(IEnumerable<TargetFinder> finders) => _finders = [.. finders.OrderByDescending(finder => finder.Priority)];

    /// <summary>The cells by their rank, highest first. Those of equal rank keep their order.</summary>
    public List<CellModel> Rank(IEnumerable<CellModel> cells, CellModel? fishCell)
    {
        foreach (var finder in _finders) finder.Setup();
        return [.. cells.OrderByDescending(cell => RankOf(cell, fishCell))];
    }

    /// <summary>
    /// The best cells, of equal ones the first found. What stands chosen bars other cells of the same piece, and a cell without a
    /// piece bars all others without one.
    /// </summary>
    public List<CellModel> Choose(IEnumerable<CellModel> cells, CellModel? from, int count)
    {
        foreach (var finder in _finders) finder.Setup();
        var best = new List<(CellModel cell, int rank)>(count + 1);
        foreach (var cell in cells)
        {
            if (best.Exists(chosen => chosen.cell.element == cell.element)) continue;
            var rank = RankOf(cell, from);
            var place = best.FindIndex(chosen => chosen.rank < rank);
            best.Insert(place < 0 ? best.Count : place, (cell, rank));
            if (best.Count > count) best.RemoveAt(count);
        }

        return [.. best.Select(chosen => chosen.cell)];
    }

    public void Aim(CellModel cell) => _flyingTo[cell] = _flyingTo.GetValueOrDefault(cell) + 1;

    public void Arrive(CellModel cell)
    {
        if (_flyingTo.GetValueOrDefault(cell) > 1) _flyingTo[cell]--;
        else _flyingTo.Remove(cell);
    }

    public void Clear() => _flyingTo.Clear();

    private int RankOf(CellModel cell, CellModel? fishCell)
    {
        var bonus = _flyingTo.ContainsKey(cell) ? 0 : UNTOUCHED_CELL_BONUS;
        foreach (var finder in _finders)
        {
            var priority = finder.GetCellPriority(cell, fishCell);
            if (priority > 0) return bonus + priority;
        }

        return bonus;
    }
}
