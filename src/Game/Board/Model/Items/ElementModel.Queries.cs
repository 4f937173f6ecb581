/*
 * Answers questions about what a piece is, for the board's rules and for display. Most readings
 * compare the present type and sub type, so they follow a change of either at once. Those that
 * rest on traits, such as CanDyeing, keep their old answer until ResetProperties has run. Nothing
 * here changes the piece.
 */
namespace orvel.game;

public sealed partial class ElementModel
{
    public bool isBomb => type == ElementType.Bomb;

    public bool isFish => type == ElementType.Fish;

    public bool isGift => type == ElementType.Gift;

    public bool isFlyMob => type == ElementType.FlyMob;

    /// <summary>A special piece.</summary>
    public bool isComplex => isBomb || isFish;

    public bool isHorizontalBomb => IsBomb(BombType.Horizontal);

    public bool isVerticalBomb => IsBomb(BombType.Vertical);

    public bool isSquareBomb => IsBomb(BombType.Square);

    public bool isColorBomb => IsBomb(BombType.Color);

    public bool isDyeBomb => IsBomb(BombType.Dye);

    public bool isCrossBomb => IsBomb(BombType.Cross);

    public bool isStripedBomb => isHorizontalBomb || isVerticalBomb;

    /// <summary>
    /// Fish carry a BombType code as their sub type, so the same number means the same shape in a
    /// bomb and in a fish. The type has to be checked along with it.
    /// </summary>
    public bool isHorizontalFish => isFish && subType == (int)BombType.Horizontal;

    public bool isVerticalFish => isFish && subType == (int)BombType.Vertical;

    public bool isSquareFish => isFish && subType == (int)BombType.Square;

    public bool isStripedFish => isHorizontalFish || isVerticalFish;

    public bool isJelly => type == ElementType.Jelly;

    public bool isMarkedJelly => type == ElementType.MarkedJelly;

    public bool IsJellyOrMarkedJelly => isJelly || isMarkedJelly;

    public bool isMusicNote => type == ElementType.MusicNote;

    public bool isWaffle => type == ElementType.Waffle;

    public bool isMiceHolder => type == ElementType.MiceBox;

    public bool isButton => type == ElementType.Button;

    public bool isCottonCandy => type == ElementType.CottonCandy;

    public bool isHoneyJar => type == ElementType.HoneyJar;

    public bool isElementLock => type == ElementType.Lock;

    public bool isBook => type == ElementType.Book;

    public bool isAntiqueBox => type == ElementType.AntiqueBox;

    public bool isUmbrella => type == ElementType.Umbrella;

    public bool isTable => type == ElementType.Table;

    /// <summary>
    /// A mushroom is little while its sub type is above 0. The overridden readings such as
    /// isMovable and isSwappable are false for that time, although the traits behind them stay set.
    /// </summary>
    public bool isLittleMushroom => type == ElementType.Mushroom && subType > 0;

    /// <summary>Drawn outside the mask of the board.</summary>
    public bool IsGridUnMasked => ElementRules.Of(type).IsUnmasked;

    /// <summary>
    /// Any bomb qualifies, even a colourless one. Other pieces need the match trait and a colour
    /// from Red to MagicMirror, which makes the order of the ElementColor values part of this rule.
    /// </summary>
    public bool isSwappableWithColorBomb =>
        isBomb || (isMatchElement && color is >= ElementColor.Red and <= ElementColor.MagicMirror);

    public bool CanDyeing => isMatchElement;

    public bool CanBubbleWrapped => ElementRules.Of(type).FitsBubble;

    /// <summary>The piece's share in the kind of a swap: the codes of both pieces together name it.</summary>
    public int combo
    {
        get
        {
            // -1 stands for a piece that takes no part in swaps, as distinct from 0, which a
            // swappable piece can have.
            if (!Has(ItemTraits.Swappable)) return -1;
            // Bombs are told apart by sub type before the table is asked, because the table is
            // looked up by type alone.
            if (isSquareBomb) return 4;
            if (isStripedBomb) return 8;
            if (isCrossBomb) return 16;
            if (isColorBomb || isDyeBomb) return 32;
            // A code in the table wins, even if it is 0. Without one, a piece that goes in a match
            // counts 2 and any other 0.
            return ElementRules.Of(type).Combo ?? (isElimByMatch ? 2 : 0);
        }
    }

    /// <summary>
    /// False for a cell without a piece.
    /// </summary>
    public static bool VerifyRedCarpetRollsFilter(CellModel cell) => cell.element?.type == ElementType.RedCarpetRolls;

    public string CreateName()
    {
        // Sub type 0 adds nothing to the name of a gift or bomb, but a music note adds its kind
        // even then.
        var kind = type switch
        {
            ElementType.Gift when subType != 0 => ((GiftType)subType).ToString(),
            ElementType.MusicNote => ((MusicNoteType)subType).ToString(),
            ElementType.Bomb when subType != 0 => ((BombType)subType).ToString(),
            _ => "",
        };
        // A red jelly becomes "JellyRed", and a horizontal bomb without colour "BombHorizontal".
        return type + kind + (color == ElementColor.None ? "" : color.ToString());
    }

    /// <summary>Pieces with the same key match each other.</summary>
    public string GetMatchKey() => color.ToString();

    public override string ToString() => $"{name}: [{row}_{col}],[{rowSpan}_{colSpan}]";

    /// <summary>
    /// Both parts are needed, since sub type numbers are reused by other types: a fish may hold the
    /// same number.
    /// </summary>
    private bool IsBomb(BombType bomb) => type == ElementType.Bomb && subType == (int)bomb;
}
