namespace orvel.game;

/// <summary>Which class shows which kind of piece. What the rules say of a kind stands in <see cref="ElementRules"/>.</summary>
internal static class ElementKinds
{
    private const string Folder = "Level/Elements/";

    private static readonly ElementLook Others = new(Add<Element>);

    private static readonly Dictionary<ElementType, ElementLook> Looks = new()
    {
        [ElementType.Jelly] = new(Add<ElementJelly>, Folder + "SpineBrick"),
        [ElementType.Bomb] = new(Add<ElementBomb>, Folder + "SpineNewBomb"),
        [ElementType.CupCake] = new(Add<ElementCupCake>, Pool: PoolGroup.Cake),
        [ElementType.Waffle] = new(Add<ElementWaffle>, Pool: PoolGroup.Book),
        [ElementType.HoneyJar] = new(Add<ElementHoneyJar>),
        [ElementType.MusicNote] =
            new(Add<ElementMusicNote>, Folder + "SpineChandelier", Flying: static _ => new(ElementType.MusicNote)),
        [ElementType.JamJar] = new(Add<ElementJamJar>, Folder + "JamJar"),
        [ElementType.PopcornBucket] =
            new(Add<ElementPopcornBucket>, Folder + "PopcornBucket", TapSound: "Purple_Box_Tap_On_Ver_1_Nrm"),
        [ElementType.BubbleNozzle] = new(Add<ElementBubbleNozzle>),
        [ElementType.CottonCandy] = new(Add<ElementCottonCandy>, Pool: PoolGroup.CottonCandy),
        [ElementType.Button] = new(Add<ElementButton>),
        [ElementType.WaterPot] = new(Add<ElementWaterPot>, Scale: 0.4f),
        [ElementType.Treasure] = new(Add<ElementTreasure>, Scale: AssetUtility.ArtScale * 3),
        [ElementType.Lock] = new(Add<ElementLock>),
        [ElementType.PowerSupply] = new(Add<Element>, Folder + "PowerSupply"),
        [ElementType.Lampe] = new(Add<ElementLampe>, Folder + "Lampe", Flying: static _ => new(ElementType.Lampe, 1)),
        [ElementType.Book] = new(Add<ElementBook>, Folder + "Book"),
        [ElementType.AntiqueBox] = new(Add<ElementAntiqueBox>, Folder + "SpineAntique", Pool: PoolGroup.AntiqueBox),
        [ElementType.CottonCandyCreator] = new(Add<ElementCottonCandyCreator>, Folder + "CottonCandyCreator"),
        [ElementType.AddStep] = new(Add<ElementAddStep>),
        [ElementType.Stone] = new(Add<ElementStone>, Pool: PoolGroup.Stone),
        [ElementType.ColorCopier] = new(Add<ElementColorCopier>, Pool: PoolGroup.ColorCopier),
        [ElementType.Climber] =
            new(Add<ElementClimber>, Flying: static one => new(ElementType.Climber, color: one?.color ?? ElementColor.None)),
        [ElementType.EndlessWell] = new(Add<ElementEndlessWell>, Folder + "EndlessWell", TapSound: "Harp_Tap_On_Ver_1_Nrm"),
        [ElementType.Alternater] = new(Add<ElementAlternater>, Flying: static _ => ElementModel.CreateAlternater(1)),
        [ElementType.Mushroom] = new(Add<ElementMushroom>),
        [ElementType.MiceBox] = new(Add<ElementMiceBox>, Pool: PoolGroup.MiceBox),
        [ElementType.Clock] = new(Add<ElementClock>, Folder + "SpineAlarmClock"),
        [ElementType.Umbrella] = new(Add<ElementUmbrella>),
        [ElementType.Table] = new(Add<ElementTable>, Pool: PoolGroup.Table, Flying: static _ => new(ElementType.Table, hp: 0)),
        [ElementType.Lamp] = new(Add<ElementLamp>, Pool: PoolGroup.Lamp, Flying: static _ => new(ElementType.Lamp, hp: 0)),
        [ElementType.CuckooClock] = new(Add<ElementCuckooClock>, Pool: PoolGroup.CuckooClock),
        [ElementType.Door] = new(Add<ElementDoor>, Pool: PoolGroup.Door, PoolIsCounted: false),
        [ElementType.Key] = new(Add<ElementKey>),
        [ElementType.Statue] = new(Add<ElementStatue>, Pool: PoolGroup.Statue),
        [ElementType.Telephone] = new(Add<ElementTelephone>, Pool: PoolGroup.Telephone, PoolIsCounted: false),
        [ElementType.Lawnmower] = new(
            Add<ElementLawnmower>,
            Flying: static one => new(
                ElementType.Lawnmower, color: one?.color ?? ElementColor.None, direction: one?.direction ?? Direction.None)),
        [ElementType.MarkedJelly] =
            new(Add<ElementMarkedJelly>, Flying: static _ => ElementModel.CreateMarkedJelly(ElementColor.Red)),
        [ElementType.RedCarpetRolls] = new(Add<ElementRedCarpetRolls>),
        [ElementType.TrainTicket] = new(Add<ElementTrainTicket>),
        [ElementType.TrainCarriage] = new(
            Add<ElementTrainCarriage>, Pool: PoolGroup.Door, PoolIsCounted: false,
            Flying: static _ => new(ElementType.TrainCarriage)),
        [ElementType.TrainStation] = new(Add<ElementTrainStation>),
        [ElementType.FireWork] = new(
            Add<ElementFireWork>, Folder + "SpineCandle", Pool: PoolGroup.FireWork,
            Flying: static _ => new(ElementType.FireWork, hp: 0)),
        [ElementType.Gift] = new(Add<ElementGift>),
        [ElementType.Fish] = new(Add<ElementFish>),
        [ElementType.FlyMob] = new(Add<ElementFlyMob>),
        [ElementType.Fairy] = new(Add<ElementFairy>),
        [ElementType.Lollipop] = new(Add<ElementLollipop>),
        [ElementType.FairyDestination] = new(Add<ElementLollipop>),
    };

    public static ElementLook Of(ElementType type) => Looks.GetValueOrDefault(type, Others);

    /// <summary>The template of the art for a kind.</summary>
    public static string ArtOf(ElementType type) => Of(type).Art ?? ElementModel.PRE_RES_PATH + type;

    private static Element Add<TElement>(SceneObject view) where TElement : Element, new() => view.AddComponent<TElement>();
}
