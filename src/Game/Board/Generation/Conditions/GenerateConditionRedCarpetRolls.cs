namespace orvel.game;

/// <summary>Makes rolls of red carpet while there is too little carpet.</summary>
public sealed class GenerateConditionRedCarpetRolls(ItemGeneratorManager manager, ItemGeneratorManagerConfig conf)
    : GenerateCondition(manager)
{
    /// <summary>The cells that one roll covers.</summary>
    private const int RED_CARPET_COUNT_OF_ROLL = 10;

    private readonly ElementPrototype _epType =
        manager.registry.GetSharedPrototype(ElementType.RedCarpetRolls, ElementColor.None, 0, 1);

    /// <summary>Rolls on the board in this move; none before they were counted.</summary>
    private int? _rollsOnBoard;

    public override int GetPriority() => 600;

    public override bool Setup(bool startDone, bool basedOnSwap)
    {
        _rollsOnBoard = null;
        return true;
    }

    public override bool IsConditionMet()
    {
        var total = GetRedCarpetTotalCount();
        return total < conf.MinRedCarpetOnBoard && (!conf.ContinuesRedCarpetRollsStop || total < GetTargetCount());
    }

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos) => _epType;

    private int GetRedCarpetTotalCount()
    {
        var cells = level.currentGrid?.AllActiveCells() ?? [];
        _rollsOnBoard ??= cells.Count(ElementModel.VerifyRedCarpetRollsFilter);
        return ((_epType.RoundCount + _rollsOnBoard.Value) * RED_CARPET_COUNT_OF_ROLL) + cells.Count(RedCarpetModel.VerifyFilter);
    }

    private int GetTargetCount() =>
        level.GetTargetModelByItem(ItemType.Addition, (int)AdditionType.RedCarpet, ElementColor.None)?.GetRemainNum() ?? 0;
}
