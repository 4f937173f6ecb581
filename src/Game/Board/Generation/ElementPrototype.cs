namespace orvel.game;

/// <summary>
/// A kind of piece that generators make, with how many of it there were. One without its colour or kind stands for all of
/// its variants and is never made itself.
/// </summary>
public sealed class ElementPrototype(ElementType type, int subType, ElementColor color, int hp)
{
    public ElementType type { get; } = type;

    public int subType { get; } = subType;

    public ElementColor color { get; } = color;

    public int hp { get; } = hp;

    public bool IsNotSpawnable { get; } = type switch
    {
        ElementType.Jelly or ElementType.Bomb or ElementType.WaterPot or ElementType.Key or ElementType.MarkedJelly
            or ElementType.Gift or ElementType.Fish => color == ElementColor.None,
        ElementType.MusicNote => subType == 0,
        _ => false,
    };

    /// <summary>What can be made in place of one that cannot.</summary>
    public List<ElementPrototype> Variants { get; } = [];

    /// <summary>The one without colour or kind that this variant also counts for.</summary>
    public ElementPrototype? CountedEp { get; set; }

    /// <summary>Made in this move.</summary>
    public int RoundCount { get; set; }

    /// <summary>Made in this attempt at the level.</summary>
    public int TotalCount { get; set; }

    /// <summary>On the board when the move started, where a rule asks for it.</summary>
    public int BoardCount { get; set; }

    public bool IsCountedOnBoard { get; set; }

    public bool ShallowMatches(ElementType type, ElementColor color, int subType) =>
        type == this.type && color == this.color && subType == this.subType;

    public bool ShallowMatches(ElementModel piece) => ShallowMatches(piece.type, piece.color, piece.subType);

    /// <summary>The piece counts for this one on the board: by type, and by colour where this one has one.</summary>
    public bool IsOnBoardAs(ElementModel piece) =>
        piece.type == type && (IsNotSpawnable || color == ElementColor.None || piece.color == color);

    public override string ToString() =>
        $"[ElementPrototype: {type}, {color}, Subtype:{subType}, Hp:{hp}]{(IsNotSpawnable ? "   (non-spawnable!)" : "")}" +
        (CountedEp == null ? "" : $"  Counts on:{CountedEp}");
}
