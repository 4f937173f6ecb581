/*
 * Adds up the carpet on the board and what the rolls will still lay, and makes a roll while the
 * sum is below the configured minimum. Setup forgets the count of rolls, so the first check of a
 * move takes it anew.
 */
namespace orvel.game;

/// <summary>Makes rolls of red carpet while there is too little carpet.</summary>
public sealed class GenerateConditionRedCarpetRolls(GeneratorContext context, ItemGeneratorManagerConfig conf)
    : GenerateCondition(context)
{
    /// <summary>The cells that one roll covers.</summary>
    private const int RED_CARPET_COUNT_OF_ROLL = 10;

    private readonly ElementPrototype _epType =
        context.Registry.GetSharedPrototype(ElementType.RedCarpetRolls, ElementColor.None, 0, 1);

    /// <summary>Rolls on the board in this move; none before they were counted.</summary>
    private int? _firstCount;

    private GridModel? CurGridModel => level.currentGrid;

    public override int GetPriority() => ItemGenerator.CON_RED_CARPET_ROLLS;

    public override bool Setup(bool startDone, bool basedOnSwap)
    {
        _firstCount = null;
        return true;
    }

    public override bool IsConditionMet()
    {
        var total = GetRedCarpetTotalCount();
        // With ContinuesRedCarpetRollsStop the sum must also be below what the target still needs.
        // Without such a target that is 0, so no roll is made.
        return total < conf.MinRedCarpetOnBoard && (!conf.ContinuesRedCarpetRollsStop || total < GetTargetCount());
    }

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos) => _epType;

    private int GetRedCarpetTotalCount()
    {
        var cells = CurGridModel?.AllActiveCells() ?? [];
        // Counted only once per move, because rolls made later are added from roundGeneCount and
        // would otherwise count twice. Two rolls at first, one made since and 7 carpet cells give
        // 3 * 10 + 7 = 37.
        _firstCount ??= cells.Count(ElementModel.VerifyRedCarpetRollsFilter);
        var rolls = counter.roundGeneCount[_epType] + _firstCount.Value;
        return (rolls * RED_CARPET_COUNT_OF_ROLL) + cells.Count(RedCarpetModel.VerifyFilter);
    }

    private int GetTargetCount() =>
        level.GetTargetModelByItem(ItemType.Addition, (int)AdditionType.RedCarpet, ElementColor.None)?.GetRemainNum() ?? 0;
}
