namespace orvel.game;

/// <summary>
/// A kind of piece that generators make. One without its colour or kind stands for all of its variants and is never made itself.
/// </summary>
public sealed class ElementPrototype
{
    private ElementPrototype(ElementType type, ElementColor color, int subType, int hp)
    {
        this.type = type;
        this.color = color;
        this.subType = subType;
        this.hp = hp;
        IsNotSpawnable = CannotSpawnElementPrototype(type, color, subType);
    }

    public ElementType type { get; }

    public int subType { get; }

    public ElementColor color { get; }

    public int hp { get; }

    public bool IsNotSpawnable { get; }

    /// <summary>The one without colour or kind that this variant also counts for.</summary>
    public ElementPrototype? CountedEp { get; set; }

    /// <summary>Always a new one. Those that generators share come from <see cref="ElementPrototypeHelper"/>.</summary>
    public static ElementPrototype Create(ElementType type, ElementColor color, int subType, int hp) =>
        new(type, color, subType, hp);

    public bool ShallowMatches(ElementType type, ElementColor color, int subType) =>
        type == this.type && color == this.color && subType == this.subType;

    public bool ShallowMatches(ElementModel piece) => ShallowMatches(piece.type, piece.color, piece.subType);

    public bool DeepMatches(ElementType type, ElementColor color, int subType, int hp) =>
        hp == this.hp && ShallowMatches(type, color, subType);

    public override string ToString() =>
        $"[ElementPrototype: {type}, {color}, Subtype:{subType}, Hp:{hp}]{(IsNotSpawnable ? "   (non-spawnable!)" : "")}" +
        (CountedEp == null ? "" : $"  Counts on:{CountedEp}");

    private static bool CannotSpawnElementPrototype(ElementType type, ElementColor color, int subType) => type switch
    {
        ElementType.Jelly or ElementType.Bomb or ElementType.WaterPot or ElementType.Key or ElementType.MarkedJelly
            or ElementType.Gift or ElementType.Fish => color == ElementColor.None,
        ElementType.MusicNote => subType == 0,
        _ => false,
    };
}
