/*
 * Keeps one shared entry of traits, size and closing delay for each piece type, in an array
 * indexed by the number of the type. MakeTable fills it once, when the struct is first
 * initialised, and Of then hands out read-only references to the entries. The trait sets at the
 * top are building blocks that the rows combine and extend.
 */
using static orvel.game.ItemTraits;

namespace orvel.game;

/// <summary>What all pieces of one type have in common.</summary>
/// <param name="Span">Cells each way; 0 leaves the piece the size it is made with.</param>
/// <param name="ReceiveDelay">Seconds for which the cells stay closed after the piece died.</param>
internal readonly record struct ElementKind(ItemTraits Traits, int Span = 0, float ReceiveDelay = 0)
{
    private const ItemTraits Falling = Swappable | Movable;
    private const ItemTraits Plain = Falling | MatchElement | ElimByMatch | ElimByBomb;
    /// <summary>
    /// Lacks Swappable and Movable, so a row that uses it alone describes a piece that stays put;
    /// Loose adds both.
    /// </summary>
    private const ItemTraits HitBeside = SideElimByMatch | ElimByBomb;
    private const ItemTraits Loose = Falling | HitBeside;

    private static readonly ElementKind[] Kinds = MakeTable();

    /// <summary>
    /// The cast to uint turns a negative number into a huge one, so a single comparison catches
    /// both ends of the range. Such a type gets the entry of None.
    /// </summary>
    public static ref readonly ElementKind Of(ElementType type) =>
        ref Kinds[(uint)type < (uint)Kinds.Length ? (int)type : (int)ElementType.None];

    private static ElementKind[] MakeTable()
    {
        // FairyDestination has the highest index in the table. For a type numbered above it, Put
        // would throw and Of would answer with None's entry.
        var kinds = new ElementKind[(int)ElementType.FairyDestination + 1];
        // Types without a row below, None and FairyDestination among them, keep this entry: no
        // traits, no fixed size, no delay.
        Array.Fill(kinds, new(ItemTraits.None));

        Put(ElementType.Jelly, new(Plain | SupportMoveToLawnmower));
        Put(ElementType.Bomb, new(Falling | ElimByBomb));
        Put(ElementType.CupCake, new(Loose));
        Put(ElementType.Waffle, new(HitBeside));
        Put(ElementType.HoneyJar, new(Loose));
        Put(ElementType.MusicNote, new(Falling | Exitable));
        Put(ElementType.JamJar, new(Steady | SideElimByMatch | SideElimByPoint | Trigger));
        Put(ElementType.PopcornBucket, new(Steady | HitBeside | Trigger));
        Put(ElementType.BubbleNozzle, new(Steady | SideElimByMatch | SideElimByPoint | Trigger));
        Put(ElementType.CottonCandy, new(HitBeside));
        Put(ElementType.Button, new(HitBeside | BlockConveyor));
        Put(ElementType.WaterPot, new(Plain));
        Put(ElementType.Treasure, new(HitBeside | SideElimByPoint, Span: 3));
        Put(ElementType.Lock, new(HitBeside | BlockConveyor));
        Put(ElementType.AntiqueBox, new(HitBeside));
        Put(ElementType.AddStep, new(Loose));
        Put(ElementType.Stone, new(ElimByBomb));
        Put(ElementType.ColorCopier, new(Loose));
        Put(ElementType.Climber, new(Plain | SupportMoveToLawnmower));
        Put(ElementType.EndlessWell, new(Steady | HitBeside));
        Put(ElementType.Alternater, new(Loose));
        Put(ElementType.Mushroom, new(Plain | SideElimByMatch));
        Put(ElementType.MiceBox, new(HitBeside));
        Put(ElementType.Clock, new(Plain));
        // Has no ElimByBomb, unlike the rows built on HitBeside.
        Put(ElementType.Umbrella, new(SideElimByMatch | ElimByFireWork | MultiSideElim, Span: 2));
        Put(ElementType.Table, new(HitBeside | MultiSideElim, Span: 2, ReceiveDelay: 0.65f));
        Put(ElementType.Lamp, new(HitBeside));
        Put(ElementType.CuckooClock, new(HitBeside));
        // No trait lets a match or a bomb hit it; GridModel hands out doors in turn through
        // GetDoor.
        Put(ElementType.Door, new(ItemTraits.None, Span: 2, ReceiveDelay: 1.5f));
        Put(ElementType.Key, new(Plain | SupportMoveToLawnmower));
        Put(ElementType.Statue, new(ElimByBomb));
        Put(ElementType.Telephone, new(HitBeside));
        Put(ElementType.Lawnmower, new(ItemTraits.None, ReceiveDelay: 0.634f));
        Put(ElementType.MarkedJelly, new(Plain | SupportMoveToLawnmower));
        Put(ElementType.RedCarpetRolls, new(Loose, ReceiveDelay: 0.7f));
        Put(ElementType.TrainTicket, new(Loose));
        Put(ElementType.TrainStation, new(Steady));
        Put(ElementType.FireWork, new(Loose));
        Put(ElementType.Gift, new(Plain));
        Put(ElementType.Fish, new(Plain));
        // Swappable without Movable, so Falling does not fit here.
        Put(ElementType.FlyMob, new(Swappable | ElimByMatch | HitBeside));
        Put(ElementType.Fairy, new(Steady | HitBeside | SideElimByPoint));
        return kinds;

        // Stores by type number, so the order of the rows is free, and a second row for a type
        // would replace the first.
        void Put(ElementType type, ElementKind kind) => kinds[(int)type] = kind;
    }
}
