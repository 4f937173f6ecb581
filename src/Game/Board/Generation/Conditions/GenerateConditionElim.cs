namespace orvel.game;

/// <summary>Makes its piece in moves whose swap destroyed none of that kind.</summary>
public sealed class GenerateConditionElim : GenerateCondition
{
    private readonly ElementPrototype _prototype;
    private readonly int _maxGenerateCountPerRound;
    private readonly int _maxGenerateCountTotal;
    private readonly int _maxOnBoardCount;
    private readonly bool _continuesElimStop;
    private readonly HashSet<ElementModel> _affectedElements = [];
    private bool _prototypeEliminatedThisRound;

    public GenerateConditionElim(ItemGeneratorManager manager, ItemGenerateConditionElimConfig conf)
        : base(manager)
    {
        _prototype = manager.registry.GetSharedPrototype(conf.element);
        _prototype.IsCountedOnBoard = true;
        _maxGenerateCountPerRound = LimitOf(conf.maxGenePerRound);
        _maxGenerateCountTotal = LimitOf(conf.maxGeneTotal);
        _maxOnBoardCount = LimitOf(conf.maxOnBoard);
        _continuesElimStop = conf.continuesElimStop;
    }

    public override int GetPriority() => 300;

    public override bool Setup(bool startDone, bool basedOnSwap) => basedOnSwap;

    public override bool IsConditionMet()
    {
        if (_prototypeEliminatedThisRound || _prototype.RoundCount >= _maxGenerateCountPerRound
            || _prototype.TotalCount >= _maxGenerateCountTotal || _prototype.BoardCount >= _maxOnBoardCount)
        {
            return false;
        }

        _prototype.BoardCount++;
        return true;
    }

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos) => Spawnable(_prototype);

    /// <summary>Remembers the matched pieces and those beside them.</summary>
    public override void OnSwitchMatch(IEnumerable<CellModel> matched)
    {
        foreach (var cell in matched)
        {
            Remember(cell);
            Remember(level.currentGrid?.GetActiveCellAt(cell.row + 1, cell.col));
            Remember(level.currentGrid?.GetActiveCellAt(cell.row - 1, cell.col));
            Remember(level.currentGrid?.GetActiveCellAt(cell.row, cell.col - 1));
            Remember(level.currentGrid?.GetActiveCellAt(cell.row, cell.col + 1));
        }
    }

    public override void OnSuccessfulSwitch()
    {
        _prototypeEliminatedThisRound = _affectedElements.Any(piece => piece.isDead && _prototype.ShallowMatches(piece));
        if (!_continuesElimStop) _affectedElements.Clear();
    }

    public override void OnStartSideEliminate(IEnumerable<CellModel> cells)
    {
        if (!_continuesElimStop) return;
        foreach (var cell in cells) Remember(cell);
        _prototypeEliminatedThisRound |= _affectedElements.Any(piece => piece.hp < piece.lastHp && _prototype.ShallowMatches(piece));
    }

    public override void OnGridStable()
    {
        if (_continuesElimStop) _affectedElements.Clear();
    }

    private void Remember(CellModel? cell)
    {
        if (cell?.element != null) _affectedElements.Add(cell.element);
    }
}
