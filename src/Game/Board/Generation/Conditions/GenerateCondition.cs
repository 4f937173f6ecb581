namespace orvel.game;

/// <summary>A rule by which a generator makes pieces. It also hears what happens on the board.</summary>
public abstract class GenerateCondition(ItemGeneratorManager manager)
{
    /// <summary>Stands for no limit.</summary>
    public const int NoLimit = 99999;

    protected ItemGeneratorManager manager { get; } = manager;

    protected LevelModel level => manager.level;

    protected Chance chance => manager.level.context.Chance;

    /// <summary>The rule with the highest number is asked first.</summary>
    public abstract int GetPriority();

    /// <summary>Called at the start of a move. Returns whether the rule takes part in it.</summary>
    /// <param name="startDone">The opening of the level is over.</param>
    /// <param name="basedOnSwap">The move began with a swap.</param>
    public virtual bool Setup(bool startDone, bool basedOnSwap) => true;

    /// <summary>Asked for every piece, once no rule before this one had any.</summary>
    public abstract bool IsConditionMet();

    /// <summary>The piece for the cell there, or none, which passes the turn on.</summary>
    public abstract ElementPrototype? GenerateElementPrototype(GridPosition pos);

    /// <summary>The cells of these matches are about to go.</summary>
    public virtual void OnSwitchMatch(IEnumerable<CellModel> matched)
    {
    }

    /// <summary>These cells are about to be hit from the side.</summary>
    public virtual void OnStartSideEliminate(IEnumerable<CellModel> cells)
    {
    }

    /// <summary>The swap has been carried out and its matches are gone.</summary>
    public virtual void OnSuccessfulSwitch()
    {
    }

    public virtual void OnGridStable()
    {
    }

    public virtual void OnLevelTargetSatisfied(TargetModel target)
    {
    }

    /// <summary>Fewer moves are left than a clock still counts.</summary>
    public virtual void OnMovesLessThanClock()
    {
    }

    protected static int LimitOf(int limit) => limit < 1 ? NoLimit : limit;

    /// <summary>The prototype itself or one of its variants; none where it has no variant.</summary>
    protected ElementPrototype? Spawnable(ElementPrototype prototype) =>
        !prototype.IsNotSpawnable ? prototype
        : prototype.Variants.Count == 0 ? null
        : prototype.Variants[chance.Int(0, prototype.Variants.Count)];
}
