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
