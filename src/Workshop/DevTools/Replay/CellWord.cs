/*
 * Packs what a replay needs of one cell into bit fields of a number and reads it back. Of builds
 * the word from a live cell while GamePlayTracker records a board, and the properties cut the
 * fields out again when ReplayBoard draws it. Both sides rely on the same bit positions, so a
 * field has to be moved in Of and in its property together, and words saved before that would read
 * wrong.
 */
namespace orvel.game;

/// <summary>
/// What a recording keeps of a cell. A hole is 0; pieces after the mouse box, but for fireworks, leave no kind.
/// </summary>
public readonly record struct CellWord(ulong Value)
{
    /// <summary>
    /// Fireworks are stored under this code instead of their enum value, and Element turns it back.
    /// </summary>
    private const int FireWorkCode = 28;

    public bool Exists => Bits(0, 1) != 0;

    /// <summary>Something is to be found in the cell.</summary>
    public bool HidesSomething => Bits(1, 2) != 0;

    public bool HasConveyor => Bits(3, 1) != 0;

    public int Ice => Bits(4, 2);

    public ElementType Element => Bits(8, 8) == FireWorkCode ? ElementType.FireWork : (ElementType)Bits(8, 8);

    public ElementColor Color => (ElementColor)Bits(16, 4);

    public int SubType => KeepsStrength(Element) ? 0 : Bits(20, 4);

    public int Strength => KeepsStrength(Element) ? Bits(20, 4) : 1;

    public (ObstacleType Type, int Strength) Obstacle
    {
        get
        {
            if (Bits(6, 2) > 0) return (ObstacleType.Pretzel, Bits(6, 2));
            if (Bits(24, 3) > 0) return (ObstacleType.Container, Bits(24, 3));
            if (Bits(27, 1) > 0) return (ObstacleType.Chain, 1);
            return Bits(28, 2) > 0 ? (ObstacleType.IceBlock, Bits(28, 2)) : (ObstacleType.None, 0);
        }
    }

    public static CellWord Of(CellModel cell)
    {
        // Bit 0 marks a cell that exists, so that even an empty one differs from a hole.
        long word = 1;
        word |=
            cell.collectionModel?.type switch
            {
                CollectionType.ToyUnicorn => 1L,
                CollectionType.Mice => 2,
                CollectionType.Antique => 3,
                _ => 0,
            } << 1;
        if (cell.HasConveyor) word |= 1 << 3;
        if (cell.addition is { IsIceLayer: true } ice) word |= (long)ice.hp << 4;
        if (cell.element is { } piece)
        {
            word |= piece.type switch
            {
                ElementType.FireWork => FireWorkCode,
                <= ElementType.MiceBox => (long)piece.type,
                _ => 0,
            } << 8;
            word |= (long)piece.color << 16;

            // A clock's count would spill into the bits of the covers.
            word |= ((KeepsStrength(piece.type) ? piece.hp : piece.subType) & 15L) << 20;
        }

        word |= cell.obstacle switch
        {
            { type: ObstacleType.Pretzel } cover => (long)cover.hp << 6,
            { type: ObstacleType.IceBlock } cover => (long)cover.hp << 28,
            { type: ObstacleType.Chain } => 1 << 27,
            { type: ObstacleType.Container } cover => (long)cover.hp << 24,
            _ => 0,
        };
        return new((ulong)word);
    }

    /// <summary>
    /// These kinds use bits 20 to 23 for their strength, the others for their subtype. Readers tell
    /// from the kind which of the two it is.
    /// </summary>
    private static bool KeepsStrength(ElementType type) =>
        type is ElementType.AntiqueBox or ElementType.Waffle or ElementType.Stone or ElementType.MiceBox or ElementType.FireWork;

    /// <summary>
    /// Shifts the field down and masks the rest: for the word 49, Bits(4, 2) is 3, as 49 &gt;&gt; 4
    /// is 3.
    /// </summary>
    private int Bits(int first, int count) => (int)(Value >> first) & ((1 << count) - 1);
}
