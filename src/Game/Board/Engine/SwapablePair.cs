/*
 * Describes one allowed swap of two cells and ranks it against others. The static GetSwapType
 * sorts two cells into a swap type from their pieces alone and looks for no match. The constructor
 * takes a type and the matches as given, checks neither against the cells, and derives the weight
 * once. Nothing can be reassigned afterwards, so a pair keeps the weight it was built with.
 */
namespace orvel.game;

/// <summary>
/// A swap that is allowed. Where it matches, the active cell is the one whose piece makes the first match found, otherwise
/// the one that the player dragged.
/// </summary>
public sealed class SwapablePair
{
    public SwapablePair(
        SwapType type,
        CellModel activeCell,
        CellModel passiveCell,
        MatchInfo? activeMatchInfo = null,
        MatchInfo? passiveMatchInfo = null)
    {
        this.type = type;
        this.activeCell = activeCell;
        this.passiveCell = passiveCell;
        this.activeMatchInfo = activeMatchInfo;
        this.passiveMatchInfo = passiveMatchInfo;
        // Has to come last, because it reads the type and both matches from the properties set
        // above.
        weight = CalculateWeight();
    }

    public SwapType type { get; }

    public CellModel activeCell { get; }

    public CellModel passiveCell { get; }

    /// <summary>The match that the active cell's piece makes once the swap is done.</summary>
    public MatchInfo? activeMatchInfo { get; }

    public MatchInfo? passiveMatchInfo { get; }

    /// <summary>How good a hint it is.</summary>
    public int weight { get; }

    /// <summary>The matches of the swap, the active cell's first.</summary>
    public List<MatchInfo> matches
    {
        // Builds a new list on each read, so changing it leaves the pair as it was. It is empty
        // when neither side has a match.
        get
        {
            List<MatchInfo> present = [];
            if (activeMatchInfo != null) present.Add(activeMatchInfo);
            if (passiveMatchInfo != null) present.Add(passiveMatchInfo);
            return present;
        }
    }

    public static SwapType GetSwapType(CellModel? activeCell, CellModel? passiveCell)
    {
        // A missing cell, one that can't be swapped or one without a piece ends here with None, so
        // both pieces exist below.
        if (activeCell is not { isSwappable: true, element: { } active }) return SwapType.None;
        if (passiveCell is not { isSwappable: true, element: { } passive }) return SwapType.None;

        // The bomb is passed first whichever side it is on, so the order of the cells doesn't
        // alter the type. With a BRUME_TYPE other than 0, a bomb and a plain piece skip this and
        // are judged by their combos below.
        var special = (active.isBomb, passive.isBomb) switch
        {
            (true, true) => OfTwoBombs((BombType)active.subType, (BombType)passive.subType),
            (true, false) when GameConfig.BRUME_TYPE == 0 => OfBombAndPlain(active, passive),
            (false, true) when GameConfig.BRUME_TYPE == 0 => OfBombAndPlain(passive, active),
            _ => SwapType.None,
        };
        if (special != SwapType.None) return special;

        // Pieces that do nothing together can't be swapped: a colour bomb with a piece without a colour of its own.
        var low = Math.Min(active.combo, passive.combo);
        var high = Math.Max(active.combo, passive.combo);
        // The smaller combo must be 0 or 2 and the larger below 32: 2 with 16 gives Normal, while
        // 1 with 4 or 0 with 32 gives None.
        return low is 0 or 2 && high < 32 ? SwapType.Normal : SwapType.None;
    }

    public override string ToString() =>
        $"[SwapablePair: type={type}, id=, [{activeCell.element?.color}->{passiveCell.element?.color}], "
        + $"aEliminator={activeMatchInfo?.ToString() ?? "null"}, pEliminator={passiveMatchInfo?.ToString() ?? "null"}";

    private static SwapType OfTwoBombs(BombType a, BombType b) => (Kind(a), Kind(b)) switch
    {
        (BombType.Cross, BombType.Cross) => SwapType.Cross_Cross,
        (BombType.Cross, BombType.Square) or (BombType.Square, BombType.Cross) => SwapType.Cross_Square,
        (BombType.Cross, BombType.Horizontal) or (BombType.Horizontal, BombType.Cross) => SwapType.Cross_Striped,
        (BombType.Color, BombType.Cross) or (BombType.Cross, BombType.Color) => SwapType.Color_Cross,
        (BombType.Color, BombType.Color) => SwapType.Color_Color,
        (BombType.Color, BombType.Horizontal) or (BombType.Horizontal, BombType.Color) => SwapType.Color_Striped,
        (BombType.Color, BombType.Square) or (BombType.Square, BombType.Color) => SwapType.Color_Square,
        (BombType.Horizontal, BombType.Horizontal) => SwapType.Striped_Striped,
        (BombType.Square, BombType.Square) => SwapType.Square_Square,
        (BombType.Square, BombType.Horizontal) or (BombType.Horizontal, BombType.Square) => SwapType.Square_Striped,
        _ => SwapType.None,
    };

    /// <summary>Both lines count as one kind.</summary>
    private static BombType Kind(BombType type) => type == BombType.Vertical ? BombType.Horizontal : type;

    /// <summary>
    /// None isn't final here: a colour bomb beside a piece that refuses it goes on to the combo
    /// test in GetSwapType.
    /// </summary>
    private static SwapType OfBombAndPlain(ElementModel bomb, ElementModel plain) => Kind((BombType)bomb.subType) switch
    {
        BombType.Square => SwapType.Square_Normal,
        BombType.Cross => SwapType.Cross_Normal,
        BombType.Horizontal => SwapType.Striped_Normal,
        BombType.Color when plain.isSwappableWithColorBomb => SwapType.Color,
        _ => SwapType.None,
    };

    /// <summary>
    /// Each step of the type's number adds 10000, and only a Normal swap with an active match adds
    /// more. An active match worth 405 and a passive one worth 3 add 405 + 1000 + 3 = 1408. A
    /// passive match without an active one adds nothing.
    /// </summary>
    private int CalculateWeight()
    {
        var total = (int)type * 10000;
        if (type != SwapType.Normal || activeMatchInfo == null) return total;
        total += Worth(activeMatchInfo);
        if (passiveMatchInfo != null) total += 1000 + Worth(passiveMatchInfo);
        return total;
    }

    /// <summary>
    /// A match of 4 cells whose complex has combo 2 is worth 204; without a complex it is worth 4.
    /// </summary>
    private static int Worth(MatchInfo match) => ((match.complex?.combo ?? 0) * 100) + match.matchCells.Count;
}
