using static orvel.game.ItemTraits;

namespace orvel.game;

/// <summary>
/// What the rules say of each kind of piece: a row for each. How it looks and sounds is said by its class in Board/View/Pieces.
/// </summary>
/// <param name="Traits">What it can do and what can be done to it.</param>
/// <param name="MaxHp">Hit points of a whole one. A trigger piece counts its hits down from here.</param>
/// <param name="CountsAtDeath">Counts for a target once, when it is gone. Others count with every hit.</param>
/// <param name="CountsInAnyColor">A target takes it whatever its colour.</param>
/// <param name="SpawnNumber">How many things it gives at a time.</param>
/// <param name="TakesSpoon">A spoon hits it even where explosions can't.</param>
/// <param name="FitsBubble">A bubble can take it in.</param>
/// <param name="Span">Cells each way; 0 leaves the piece the size it is made with.</param>
/// <param name="IsUnmasked">Drawn outside the mask of the board.</param>
/// <param name="Combo">Its <see cref="ElementModel.combo"/>, where whether it matches does not tell.</param>
/// <param name="HitDelay">Seconds for which its cells stay closed after a hit.</param>
/// <param name="ReceiveDelay">Seconds for which they stay closed once it is gone.</param>
internal sealed record ElementRules(
    ItemTraits Traits = None,
    int MaxHp = 1,
    bool CountsAtDeath = false,
    bool CountsInAnyColor = false,
    int SpawnNumber = 0,
    bool TakesSpoon = false,
    bool FitsBubble = false,
    int Span = 0,
    bool IsUnmasked = false,
    int? Combo = null,
    float HitDelay = GameConfig.ELIMINATE_TIME,
    float ReceiveDelay = 0)
{
    private const ItemTraits Falling = Swappable | Movable;
    private const ItemTraits Plain = Falling | MatchElement | ElimByMatch | ElimByBomb;
    private const ItemTraits HitBeside = SideElimByMatch | ElimByBomb;
    private const ItemTraits Loose = Falling | HitBeside;

    /// <summary>No move and no hit changes it; what else happens to it has code of its own.</summary>
    private static readonly ElementRules Fixture = new();

    private static readonly Dictionary<ElementType, ElementRules> Rows = new()
    {
        [ElementType.Jelly] = new(Plain | SupportMoveToLawnmower, FitsBubble: true),
        [ElementType.Bomb] = new(Falling | ElimByBomb, FitsBubble: true),
        [ElementType.CupCake] = new(Loose),
        [ElementType.Waffle] = new(HitBeside, MaxHp: 6),
        [ElementType.HoneyJar] = new(Loose, SpawnNumber: GameConfig.HONEYJAR_HONEY_COUNT),
        [ElementType.MusicNote] = new(Falling | Exitable, CountsInAnyColor: true, TakesSpoon: true, FitsBubble: true),
        [ElementType.JamJar] = new(Steady | SideElimByMatch | SideElimByPoint | Trigger, MaxHp: 3, SpawnNumber: 1),
        [ElementType.PopcornBucket] = new(Steady | HitBeside | Trigger, MaxHp: 3, SpawnNumber: 3),
        [ElementType.BubbleNozzle] = new(Steady | SideElimByMatch | SideElimByPoint | Trigger, MaxHp: 3, SpawnNumber: 3),
        [ElementType.CottonCandy] = new(HitBeside),
        [ElementType.Button] = new(HitBeside | BlockConveyor, MaxHp: 4, CountsAtDeath: true),
        [ElementType.WaterPot] = new(Plain),
        [ElementType.Treasure] = new(HitBeside | SideElimByPoint, MaxHp: 5, Span: 3),
        [ElementType.Lock] = new(HitBeside | BlockConveyor),
        [ElementType.AntiqueBox] = new(HitBeside, MaxHp: 5, HitDelay: GameConfig.ANTIQUEBOX_RECV_DELAY),
        [ElementType.AddStep] = new(Loose),
        [ElementType.Stone] = new(ElimByBomb, MaxHp: 2),
        [ElementType.ColorCopier] = new(Loose),
        [ElementType.Climber] = new(Plain | SupportMoveToLawnmower, CountsInAnyColor: true),
        [ElementType.EndlessWell] = new(Steady | HitBeside, TakesSpoon: true),
        [ElementType.Alternater] = new(Loose, CountsAtDeath: true, CountsInAnyColor: true, TakesSpoon: true),
        [ElementType.Mushroom] = new(Plain | SideElimByMatch, CountsInAnyColor: true),
        [ElementType.MiceBox] = new(HitBeside, MaxHp: 4, HitDelay: GameConfig.MICEBOX_RECV_DELAY),
        [ElementType.Clock] = new(Plain, CountsInAnyColor: true),
        [ElementType.Umbrella] =
            new(SideElimByMatch | ElimByFireWork | MultiSideElim, MaxHp: 7, CountsAtDeath: true, TakesSpoon: true, Span: 2),
        [ElementType.Table] = new(HitBeside | MultiSideElim, MaxHp: 8, CountsAtDeath: true, Span: 2, ReceiveDelay: 0.65f),
        [ElementType.Lamp] = new(HitBeside, MaxHp: 2, CountsAtDeath: true),
        [ElementType.CuckooClock] = new(HitBeside, MaxHp: 2, CountsAtDeath: true),
        [ElementType.Door] = new(MaxHp: 5, CountsAtDeath: true, TakesSpoon: true, Span: 2, ReceiveDelay: 1.5f),
        [ElementType.Key] = new(Plain | SupportMoveToLawnmower),
        [ElementType.Statue] = new(ElimByBomb, MaxHp: 3, CountsAtDeath: true),
        [ElementType.Telephone] = new(HitBeside, CountsAtDeath: true, TakesSpoon: true),
        [ElementType.Lawnmower] =
            new(MaxHp: 999, CountsAtDeath: true, CountsInAnyColor: true, TakesSpoon: true, ReceiveDelay: 0.634f),
        [ElementType.MarkedJelly] = new(Plain | SupportMoveToLawnmower, CountsInAnyColor: true),
        [ElementType.RedCarpetRolls] = new(Loose, ReceiveDelay: 0.7f),
        [ElementType.TrainTicket] = new(Loose),
        [ElementType.TrainStation] = new(Steady),
        [ElementType.FireWork] = new(Loose, MaxHp: 3, CountsAtDeath: true, HitDelay: GameConfig.FIREWORK_RECV_DELAY),
        [ElementType.Gift] = new(Plain, FitsBubble: true),
        [ElementType.Fish] = new(Plain, FitsBubble: true, Combo: 2),
        [ElementType.FlyMob] =
            new(Swappable | ElimByMatch | HitBeside, MaxHp: 2, Combo: 0, HitDelay: GameConfig.FLYMOB_RECV_DELAY),
        [ElementType.Fairy] = new(Steady | HitBeside | SideElimByPoint, IsUnmasked: true),
        [ElementType.Lollipop] = new(CountsInAnyColor: true, IsUnmasked: true),
        [ElementType.FairyDestination] = new(IsUnmasked: true),
        [ElementType.TrainCarriage] = new(CountsAtDeath: true),
        [ElementType.PowerSupply] = Fixture,
        [ElementType.Lampe] = Fixture,
        [ElementType.Book] = Fixture,
        [ElementType.CottonCandyCreator] = Fixture,
        [ElementType.Mob] = Fixture,
        [ElementType.None] = Fixture,
    };

    public static ElementRules Of(ElementType type)
    {
        if (Rows.TryGetValue(type, out var rules)) return rules;
        GameDebug.LogError($"{nameof(ElementRules)} has no row for {type}, so nothing moves or hits it.");
        return Fixture;
    }
}
