/*
 * Holds the kind, colour and hit points of a layer over a piece. Its traits and maximum come from
 * tables looked up by type, and ItemModel applies them to later hits.
 */
namespace orvel.game;

/// <summary>What lies over the piece of a cell.</summary>
public sealed class ObstacleModel : ItemModel
{
    public ObstacleModel(ObstacleType type, int hp, int rowSpan, int colSpan, ElementColor color)
    {
        this.type = type;
        this.color = color;
        SetSize(rowSpan, colSpan);
        // Traits and maximum must be in place before hp is set, because its setter reads both.
        traits = ObstacleRules.Of(type).Traits;
        maxHp = GameConfig.GetMaxHP(type);
        // The raw value goes in first, then the setter limits it: 5 with a maximum of 3 ends as 3.
        // A steady obstacle ignores the setter and so keeps the raw value.
        StartWithHp(hp);
        this.hp = hp;
        name = type.ToString();
    }

    public ObstacleModel(ObstacleConfig conf) : this(conf.type, conf.hp, 1, 1, conf.color)
    {
    }

    public ObstacleType type { get; }

    public ElementColor color { get; }

    public static ObstacleModel CreateBubble() => new(ObstacleType.Bubble, 1, 1, 1, ElementColor.None);

    public static ObstacleModel CreatePretzel() => new(ObstacleType.Pretzel, 1, 1, 1, ElementColor.None);

    public override bool CanUseProp(PropsType prop) =>
        prop == PropsType.Spoon && isElimByBomb && !isSteady && !isInvincible && !isDead;

    /// <summary>The obstacle falls together with its piece.</summary>
    public bool MoveWithElement() => type == ObstacleType.IceBlock;

    public override string ToString() => $"{name}:{row}_{col}";
}
