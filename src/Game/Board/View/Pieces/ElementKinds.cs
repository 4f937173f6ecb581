namespace orvel.game;

/// <summary>
/// Finds the class that shows a kind by its name: ElementWaffle for a Waffle. A kind has a row here only where it needs more.
/// </summary>
internal static class ElementKinds
{
    private const string Folder = "Level/Elements/";

    private static readonly ElementLook Others = new();

    private static readonly Dictionary<ElementType, ElementLook> Looks = new()
    {
        [ElementType.Jelly] = new(Folder + "SpineBrick"),
        [ElementType.Bomb] = new(Folder + "SpineNewBomb"),
        [ElementType.CupCake] = new(Pool: PoolGroup.Cake),
        [ElementType.Waffle] = new(Pool: PoolGroup.Book),
        [ElementType.MusicNote] = new(Folder + "SpineChandelier", Flying: static _ => new(ElementType.MusicNote)),
        [ElementType.JamJar] = new(Folder + "JamJar"),
        [ElementType.PopcornBucket] = new(Folder + "PopcornBucket", TapSound: "Purple_Box_Tap_On_Ver_1_Nrm"),
        [ElementType.CottonCandy] = new(Pool: PoolGroup.CottonCandy),
        [ElementType.WaterPot] = new(Scale: 0.4f),
        [ElementType.Treasure] = new(Scale: AssetUtility.ArtScale * 3),
        [ElementType.PowerSupply] = new(Folder + "PowerSupply"),
        [ElementType.Lampe] = new(Folder + "Lampe", Flying: static _ => new(ElementType.Lampe, 1)),
        [ElementType.Book] = new(Folder + "Book"),
        [ElementType.AntiqueBox] = new(Folder + "SpineAntique", Pool: PoolGroup.AntiqueBox),
        [ElementType.CottonCandyCreator] = new(Folder + "CottonCandyCreator"),
        [ElementType.Stone] = new(Pool: PoolGroup.Stone),
        [ElementType.ColorCopier] = new(Pool: PoolGroup.ColorCopier),
        [ElementType.Climber] = new(Flying: static one => new(ElementType.Climber, color: one?.color ?? ElementColor.None)),
        [ElementType.EndlessWell] = new(Folder + "EndlessWell", TapSound: "Harp_Tap_On_Ver_1_Nrm"),
        [ElementType.Alternater] = new(Flying: static _ => ElementModel.CreateAlternater(1)),
        [ElementType.MiceBox] = new(Pool: PoolGroup.MiceBox),
        [ElementType.Clock] = new(Folder + "SpineAlarmClock"),
        [ElementType.Table] = new(Pool: PoolGroup.Table, Flying: static _ => new(ElementType.Table, hp: 0)),
        [ElementType.Lamp] = new(Pool: PoolGroup.Lamp, Flying: static _ => new(ElementType.Lamp, hp: 0)),
        [ElementType.CuckooClock] = new(Pool: PoolGroup.CuckooClock),
        [ElementType.Door] = new(Pool: PoolGroup.Door, PoolIsCounted: false),
        [ElementType.Statue] = new(Pool: PoolGroup.Statue),
        [ElementType.Telephone] = new(Pool: PoolGroup.Telephone, PoolIsCounted: false),
        [ElementType.Lawnmower] = new(Flying: static one => new(
            ElementType.Lawnmower, color: one?.color ?? ElementColor.None, direction: one?.direction ?? Direction.None)),
        [ElementType.MarkedJelly] = new(Flying: static _ => ElementModel.CreateMarkedJelly(ElementColor.Red)),
        [ElementType.TrainCarriage] = new(
            Pool: PoolGroup.Door, PoolIsCounted: false, Flying: static _ => new(ElementType.TrainCarriage)),
        [ElementType.FireWork] = new(
            Folder + "SpineCandle", Pool: PoolGroup.FireWork, Flying: static _ => new(ElementType.FireWork, hp: 0)),
    };

    private static readonly Dictionary<ElementType, Type> Classes = Enum.GetValues<ElementType>()
        .ToDictionary(type => type, type => typeof(Element).Assembly.GetType(typeof(Element).FullName + type) ?? typeof(Element));

    public static ElementLook Of(ElementType type) => Looks.GetValueOrDefault(type, Others);

    /// <summary>The template of the art for a kind.</summary>
    public static string ArtOf(ElementType type) => Of(type).Art ?? ElementModel.PRE_RES_PATH + type;

    /// <summary>Adds the view of a kind to an object.</summary>
    public static Element AddTo(SceneObject holder, ElementType type) => holder.AddComponent(
        (Element)Activator.CreateInstance(Classes.GetValueOrDefault(type, typeof(Element)))!);
}
