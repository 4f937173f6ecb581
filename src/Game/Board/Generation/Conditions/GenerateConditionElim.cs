/*
 * Follows board events to learn whether a swap hit a piece of its kind, and makes its own piece
 * only if none was. The match event collects the pieces in and around the matches, and the
 * successful swap then looks for dead ones among them. With _continuesElimStop the collection is
 * kept through the cascade, side eliminations add to it and can still set the flag, and it is
 * emptied once the grid is stable. IsConditionMet reads the flag, which holds until the next
 * successful swap judges anew.
 */
using static orvel.game.ItemGeneratorFactory;

namespace orvel.game;

/// <summary>Makes its piece in moves whose swap destroyed none of that kind.</summary>
public sealed class GenerateConditionElim : GenerateCondition
{
    private const string ON_SWITCH_MATCH = "OnSwitchMatch";
    private const string ON_START_SIDE_ELIM = "OnStartSideEliminate";
    private const string ON_GRID_STABLE = "OnGridStable";

    private readonly ElementPrototype _prototype;
    private readonly PieceLimits _limits;
    private readonly bool _continuesElimStop;
    private readonly HashSet<ElementModel> _affectedElements = [];
    private bool _prototypeEliminatedThisRound;

    public GenerateConditionElim(GeneratorContext context, ItemGenerateConditionElimConfig conf) : base(context)
    {
        _prototype = registry.GetSharedPrototype(conf.element);
        // IsConditionMet looks this prototype up in countsOnBoard and raises its count, so the
        // counter has to know it beforehand.
        counter.RegisterCountsOnBoard(_prototype);
        _limits = new(LimitOf(conf.maxGenePerRound), LimitOf(conf.maxGeneTotal), LimitOf(conf.maxOnBoard));
        _continuesElimStop = conf.continuesElimStop;
        Listen(ON_SWITCH_MATCH, OnNormalSwitchBegan);
        Listen(ON_START_SIDE_ELIM, OnStartSideEliminate);
        Listen(ON_GRID_STABLE, OnGridStable);
        Listen(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);
    }

    public override int GetPriority() => ItemGenerator.CON_ITEM_ELIM;

    public override bool Setup(bool startDone, bool basedOnSwap) => basedOnSwap;

    public override bool IsConditionMet()
    {
        if (_prototypeEliminatedThisRound || _limits.AreReached(_prototype, counter)) return false;
        // Counts the coming piece as on the board at once, so that the limit also holds within the
        // move: with OnBoard 3 and 2 there, the first call agrees and the second refuses. A call
        // that agrees thus changes state and should be made once per piece.
        counter.countsOnBoard[_prototype]++;
        return true;
    }

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos) => Spawnable(_prototype);

    /// <summary>Remembers the matched pieces and those beside them, before they are hit.</summary>
    private void OnNormalSwitchBegan(object? value)
    {
        if (value is not IEnumerable<MatchInfo> matches) return;
        foreach (var cell in matches.SelectMany(match => match.matchCells))
        {
            Remember(cell);
            Remember(level.currentGrid?.GetActiveCellAt(cell.row + 1, cell.col));
            Remember(level.currentGrid?.GetActiveCellAt(cell.row - 1, cell.col));
            Remember(level.currentGrid?.GetActiveCellAt(cell.row, cell.col - 1));
            Remember(level.currentGrid?.GetActiveCellAt(cell.row, cell.col + 1));
        }
    }

    /// <summary>The matches of the swap are gone by now.</summary>
    private void OnSuccessfulSwitch(object? value)
    {
        // Assigned rather than combined, so the result of the last swap is dropped. Pieces are
        // remembered by reference, which is why their death shows here although they were
        // collected before the hit.
        _prototypeEliminatedThisRound = _affectedElements.Any(piece => piece.isDead && _prototype.ShallowMatches(piece));
        if (!_continuesElimStop) _affectedElements.Clear();
    }

    private void OnStartSideEliminate(object? value)
    {
        if (!_continuesElimStop || value is not IEnumerable<CellModel> cells) return;
        foreach (var cell in cells) Remember(cell);
        // Lost hp is enough here, while the swap above asks for a dead piece. Combining with the
        // old value keeps an earlier hit in the same move.
        _prototypeEliminatedThisRound |=
            _affectedElements.Any(piece => piece.hp < piece.lastHp && _prototype.ShallowMatches(piece));
    }

    private void OnGridStable(object? value)
    {
        if (_continuesElimStop) _affectedElements.Clear();
    }

    private void Remember(CellModel? cell)
    {
        if (cell?.element != null) _affectedElements.Add(cell.element);
    }
}
