namespace orvel.game;

/// <summary>Says how much homing pieces want a cell. They ask their finders in order and take the first answer.</summary>
public abstract class TargetFinder(int priority)
{
    public const int FORCED_TARGET = 1000;

    /// <summary>What the level asks for.</summary>
    public const int COLLECT_TARGET = 900;

    public const int DEFAULT_TARGET = 400;

    public int Priority { get; } = priority;

    protected Engine engine { get; } = Engine.Instance;

    /// <summary>Looks at the board as it is now, before cells are asked for.</summary>
    public virtual void Setup()
    {
    }

    /// <summary>The cell's priority, or -1 where it means nothing.</summary>
    /// <param name="fishCell">Where the homing piece comes from.</param>
    public virtual int GetCellPriority(CellModel cell, CellModel? fishCell) => Wants(cell) ? Priority : -1;

    protected virtual bool Wants(CellModel cell) => false;
}
