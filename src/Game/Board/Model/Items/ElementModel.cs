namespace orvel.game;

/// <summary>The piece in a cell. What it can do follows from its type and sub type when it is made.</summary>
public sealed partial class ElementModel : ItemModel
{
    public const string PRE_RES_PATH = "Level/Elements/Spine";

    private const float DownwardLawnmowerDelay = 1.1f;

    private int _countdown;

    /// <param name="hp">Hit points. For a piece that counts hits down, 100 and more start the countdown at what is above
    /// 100.</param>
    /// <param name="chance">Picks what the caller left open; without one the running world's generator does.</param>
    public ElementModel(
        ElementType type,
        int subType = 0,
        ElementColor color = ElementColor.None,
        int hp = 1,
        int rowSpan = 1,
        int colSpan = 1,
        ElementColor targetColor = ElementColor.None,
        int targetNum = 0,
        int colorGroupId = 0,
        Direction direction = Direction.None,
        Chance? chance = null)
    {
        this.type = type;
        this.subType = subType == 0 ? PickSubType(type, chance) : subType;
        this.color = ColorFor(type, this.subType, color);
        this.targetColor = targetColor;
        this.targetNum = targetNum;
        this.colorGroupId = colorGroupId;
        this.direction = direction;
        SetSize(rowSpan, colSpan);
        StartWithHp(hp);
        ApplyRules();

        var start = isFlyMob ? 2 : hp;
        if (isSteady || isSquareBomb) start = 1;
        StartWithHp(start);
        this.hp = start;

        if (isTrigger)
        {
            ResetTriggerCD();
            if (hp >= 100) triggerCD = hp - 100;
        }

        if (isUmbrella) InitUmbrellaColors();
        if (type == ElementType.Lawnmower) targetCount = this.hp;
    }

    public ElementModel(ElementConfig conf, Chance? chance = null) : this(
        conf.type,
        conf.subType,
        conf.color,
        conf.hp,
        conf.rowSpan,
        conf.colSpan,
        conf.targetColor,
        conf.targetNum,
        conf.colorGroupId,
        (Direction)conf.direction,
        chance)
    {
    }

    /// <summary>Changing the type leaves the traits as they are until <see cref="ResetProperties"/>.</summary>
    public ElementType type { get; set; }

    public int subType { get; set; }

    public ElementColor color { get; set; }

    /// <summary>The colour a book collects.</summary>
    public ElementColor targetColor { get; set; }

    /// <summary>How many pieces the book needs.</summary>
    public int targetNum { get; set; }

    /// <summary>Pieces of one group take the same first colour.</summary>
    public int colorGroupId { get; set; }

    /// <summary>The way a lawnmower faces.</summary>
    public Direction direction { get; set; }

    public bool isTrigger => Has(ItemTraits.Trigger);

    /// <summary>Hits left until a trigger piece acts.</summary>
    public int triggerCD
    {
        get => _countdown;
        set
        {
            if (isTrigger) _countdown = value;
        }
    }

    public bool isReadyToTrigger => isTrigger && _countdown <= 0;

    public bool allowMultiSideElim => Has(ItemTraits.MultiSideElim);

    /// <summary>A fly mob or cuckoo clock that regains a hit point at the end of a later move.</summary>
    public bool recoverHp { get; set; }

    /// <summary>Play the landing sound when this piece lands.</summary>
    public bool soundFlag { get; set; }

    public bool isMoving { get; set; }

    public MoveInfo moveInfo { get; } = new();

    /// <summary>Made by a colour bomb: it explodes and looks differently.</summary>
    public bool isMadeByRainbow { get; set; }

    /// <summary>The piece that took this one's place while it was moving.</summary>
    public ElementModel? alternateElement { get; set; }

    /// <summary>A special piece that fires without going: whoever fires it turns it into a plain piece afterwards.</summary>
    public bool notElim { get; set; }

    public override string name => CreateName();

    // A little mushroom has all traits of a grown one and uses none of them yet.
    public override bool isSwappable => base.isSwappable && !isLittleMushroom;

    public override bool isMovable => base.isMovable && !isLittleMushroom;

    public override bool isElimByMatch => base.isElimByMatch && !isLittleMushroom;

    public override bool isSideElimByMatch
    {
        get => base.isSideElimByMatch && !isLittleMushroom;
        set => base.isSideElimByMatch = value;
    }

    public override bool isElimByBomb => base.isElimByBomb && !isLittleMushroom;

    /// <summary>One hit.</summary>
    public void Eliminate()
    {
        if (isInvincible) return;
        hp--;
        triggerCD--;
    }

    public void ResetTriggerCD() => triggerCD = GameConfig.GetMaxHP(type);

    /// <summary>Takes on what the present type and sub type can do. Traits that change during play stay.</summary>
    public void ResetProperties()
    {
        traits &= ItemTraits.Invincible | ItemTraits.ElimByFireWork | ItemTraits.SupportMoveToLawnmower
            | ItemTraits.BlockConveyor | ItemTraits.Trigger | ItemTraits.MultiSideElim;
        ApplyRules();
    }

    public override bool CanUseProp(PropsType prop)
    {
        if (prop != PropsType.Spoon || isDead) return false;
        if (ElementRules.Of(type).TakesSpoon || isColorBomb || triggerCD > 0) return true;
        return type switch
        {
            ElementType.Lamp when hp != 1 => true,
            ElementType.TrainCarriage when subType == 1 => true,
            _ => isElimByBomb && !isSteady && !isInvincible,
        };
    }

    private static int PickSubType(ElementType type, Chance? chance) => type switch
    {
        ElementType.Bomb => (int)((chance ?? World.Current.Chance).Value < 0.5f ? BombType.Horizontal : BombType.Vertical),
        ElementType.HoneyJar => 1 + ((chance ?? World.Current.Chance).Int(0, 100) & 1),
        _ => 0,
    };

    private static ElementColor ColorFor(ElementType type, int subType, ElementColor color) => type switch
    {
        ElementType.Mushroom => ElementColor.MushroomColor,
        ElementType.Alternater => ElementColor.None,
        ElementType.Bomb when (BombType)subType == BombType.Color => ElementColor.None,
        ElementType.Bomb when GameConfig.BRUME_TYPE == 0
            && (BombType)subType is BombType.Horizontal or BombType.Vertical or BombType.Square or BombType.Cross =>
                ElementColor.None,
        _ => color,
    };

    private void ApplyRules()
    {
        var rules = ElementRules.Of(type);
        traits |= rules.Traits;
        if (type == ElementType.Stone && hp < 2) Set(ItemTraits.SideElimByMatch, true);
        if (type == ElementType.Alternater && subType == 0) Set(ItemTraits.Invincible, true);
        if (isColorBomb) Set(ItemTraits.ElimByBomb, LevelSetConfig.ColorBombsAnswerExplosions);

        maxHp = isSteady ? 1 : GameConfig.GetMaxHP(type, subType);
        if (rules.Span > 0) SetSize(rules.Span, rules.Span);
        forbiddenRecieveDelayTime =
            type == ElementType.Lawnmower && direction == Direction.Down ? DownwardLawnmowerDelay : rules.ReceiveDelay;
    }
}
