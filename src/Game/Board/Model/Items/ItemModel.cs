namespace orvel.game;

/// <summary>
/// Anything that occupies cells of a board: where it stands, how many hits it takes, and its traits.
/// An item of several cells stands on its lowest row and leftmost column.
/// </summary>
public class ItemModel
{
    private int _hitPoints = 1;

    public virtual string name { get; protected set; } = "ItemModel";

    public int row { get; set; } = -1;

    public int col { get; set; } = -1;

    public int rowSpan { get; set; } = 1;

    public int colSpan { get; set; } = 1;

    public int maxHp { get; protected set; } = 1;

    /// <summary>Hit points left, kept between 0 and the full number. A steady item keeps what it has.</summary>
    public int hp
    {
        get => _hitPoints;
        set
        {
            if (isSteady) return;
            value = Math.Clamp(value, 0, maxHp);
            if (value == _hitPoints) return;
            lastHp = _hitPoints;
            _hitPoints = value;
        }
    }

    /// <summary>Hit points before the last change.</summary>
    public int lastHp { get; set; } = 1;

    /// <summary>Seconds for which the item's cells stay closed to new pieces after it died.</summary>
    public float forbiddenRecieveDelayTime { get; protected set; }

    /// <summary>The item that has claimed this one for its own elimination. Others leave a claimed item alone.</summary>
    public ItemModel? elimLocker { get; set; }

    /// <summary>The plain traits. The readings below may add conditions of their own.</summary>
    public ItemTraits traits { get; protected set; }

    public GridPosition position
    {
        get => new(row, col);
        set => SetPosition(value.row, value.col);
    }

    public GridSize size
    {
        get => new(rowSpan, colSpan);
        set => SetSize(value.rowSpan, value.colSpan);
    }

    public GridRange range => new(row, col, rowSpan, colSpan);

    public bool isRanged => rowSpan * colSpan > 1;

    public bool isDead => _hitPoints < 1;

    public bool isElimLocked => elimLocker != null;

    /// <summary>Hit points never change.</summary>
    public bool isSteady => Has(ItemTraits.Steady);

    /// <summary>Leaves the board when it rests on an exit.</summary>
    public bool isExitable => Has(ItemTraits.Exitable);

    /// <summary>The player may swap it.</summary>
    public virtual bool isSwappable => Has(ItemTraits.Swappable);

    /// <summary>Falls and slides.</summary>
    public virtual bool isMovable => Has(ItemTraits.Movable);

    /// <summary>A coloured piece that forms matches, may be dyed and is found by colour bombs.</summary>
    public bool isMatchElement => Has(ItemTraits.MatchElement);

    /// <summary>Goes when it is part of a match.</summary>
    public virtual bool isElimByMatch => Has(ItemTraits.ElimByMatch);

    /// <summary>Hit by a match in a neighbouring cell.</summary>
    public virtual bool isSideElimByMatch
    {
        get => Has(ItemTraits.SideElimByMatch | ItemTraits.SideElimByPoint);
        set => Set(ItemTraits.SideElimByMatch, value);
    }

    /// <summary>Also hit when a neighbour is destroyed by an explosion or a booster.</summary>
    public bool isSideElimByPoint => Has(ItemTraits.SideElimByPoint);

    /// <summary>Hit by explosions and homing pieces.</summary>
    public virtual bool isElimByBomb => Has(ItemTraits.ElimByBomb);

    /// <summary>A layer that is crushed when the piece above it goes.</summary>
    public bool isElimOnUpDead => Has(ItemTraits.ElimOnUpDead);

    public bool isElimBySideElimUp => Has(ItemTraits.ElimBySideElimUp);

    /// <summary>Breaks when the piece under it is matched.</summary>
    public bool isElimByMatchElimDown => Has(ItemTraits.ElimByMatchElimDown);

    public bool isElimBySideElimDown => Has(ItemTraits.ElimBySideElimDown);

    public bool isBlockStripedBomb => Has(ItemTraits.BlockStripedBomb);

    /// <summary>Hides the colour of the piece under it.</summary>
    public bool isCoverColor => Has(ItemTraits.CoverColor);

    /// <summary>A hit goes through to the piece inside as well.</summary>
    public bool isPassElim => Has(ItemTraits.PassElim);

    /// <summary>Its piece never slides sideways into a neighbouring stream.</summary>
    public bool isReverse => Has(ItemTraits.Reverse);

    /// <summary>Hits leave it as it is. Lamps, lawnmowers, telephones and alternators change this while they work.</summary>
    public bool isInvincible
    {
        get => Has(ItemTraits.Invincible);
        set => Set(ItemTraits.Invincible, value);
    }

    /// <summary>Hit by a homing firework even where explosions do nothing.</summary>
    public virtual bool isElimByFireWork => Has(ItemTraits.ElimByFireWork);

    public virtual bool isSupportMoveToLawnmower => Has(ItemTraits.SupportMoveToLawnmower);

    /// <summary>A conveyor belt does not carry what is in its cell.</summary>
    public bool isBlockConveyor => Has(ItemTraits.BlockConveyor);

    public void SetPosition(int row, int col)
    {
        this.row = row;
        this.col = col;
    }

    public void SetSize(int rowSpan, int colSpan)
    {
        this.rowSpan = rowSpan;
        this.colSpan = colSpan;
    }

    public virtual bool CanUseProp(PropsType prop) => false;

    /// <summary>
    /// Called when the cell lets go of its dead item: nothing falls into the gap before the item's end was shown.
    /// </summary>
    public void OnEliminate(BoardContext? context)
    {
        if (isDead && forbiddenRecieveDelayTime > 0) context?.CloseCells?.Invoke(range, forbiddenRecieveDelayTime);
    }

    public override string ToString() => $"Item{row}_{col}";

    protected bool Has(ItemTraits any) => (traits & any) != 0;

    protected void Set(ItemTraits trait, bool on) => traits = on ? traits | trait : traits & ~trait;

    /// <summary>Takes the hit points an item is made with, before they are limited to what its kind can have.</summary>
    protected void StartWithHp(int hp) => _hitPoints = hp;
}
