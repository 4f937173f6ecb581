/*
 * Registers two families of curve templates, each with a builder that reads its curves from the
 * asset store only when it is run. Shared flights go under "Popup/" and carry an
 * AnimCurveTemplate; single ones go under "CurveTemplate/", the prefix by which FlyPropsManager
 * looks them up, and carry a CurveTemplate with its own duration. The list of files names the same
 * paths that the builders load, so a new single flight needs both its entry in the table and its
 * drawn file.
 */
namespace orvel.game;

/// <summary>The flights, drawn in content/curves: shared ones of the board and single ones for rewards and windows.</summary>
public sealed class FlightTemplates : TemplateBook
{
    /// <summary>Flights that go like another one.</summary>
    private static readonly Dictionary<string, string> SameAs = new()
    {
        ["TicketFlyToTrainCurve"] = "KeyCurve",
    };

    /// <summary>Every single flight with its seconds; 0 takes the time of its last key.</summary>
    private static readonly Dictionary<string, float> Single = new()
    {
        ["PropFly1"] = 0.95f,
        ["PropFly2"] = 0.95f,
        ["PropFlyGold"] = 0.75f,
        ["Heart_flying"] = 1.1f,
        ["IceCreamProp_Fly"] = 1.1f,
        ["Icecream_nei_FlyCurve"] = 1,
        ["Ducks_FlyCurve1"] = 1,
        ["Eggs_fuhuo_FlyCurve1"] = 1,
        ["Eggs_fuhuo_FlyCurve2"] = 1,
        ["Sidai_flying"] = 1,
        ["DailyBonus_Reward"] = 0,
        ["DailyBonus_Reward_Furniture"] = 0,
        ["DailyBonus_Furniture_Tip"] = 0,
        ["Gift_in"] = 0,
        ["window1_in"] = 0,
        ["window1_out"] = 0,
        ["window2_in"] = 0,
        ["window2_out"] = 0,
        ["Savings_jinbi_FlyCurve"] = 0,
        ["Heart_fuhuo_FlyCurve2"] = 1,
        ["Heart_fuhuo_FlyCurve3"] = 1,
        ["ChatBubble_Scale"] = 0,
        ["ChatBubble_Scale_Out"] = 0,
        ["YunSlideDown"] = 0,
        ["YunSlideUp"] = 0,
        ["HotBalloonDown"] = 0,
        ["HotBalloonUp"] = 0,
        ["popupJellyCurve_in"] = 0,
        ["popupJellyCurve_out"] = 0,
        ["button_Breathe"] = 0,
        ["Dialog_in"] = 0,
        ["Dialog_out"] = 0,
        ["Bird_Glide_2d"] = 0,
        ["Bird_Glide_2d_8"] = 0,
        ["Bird_Glide_2d_c"] = 0,
        ["Bird_Glide_2d_o"] = 0,
        ["Bird_Jump"] = 0,
        ["Butterfly_Glide_2d"] = 0,
    };

    public static IEnumerable<string> SingleNames => Single.Keys;

    /// <summary>Where the flights are drawn, below content/curves.</summary>
    public static IEnumerable<string> Files =>
        AnimCurveManager.CurveNames.Select(FileOf).Distinct().Concat(Single.Keys.Select(name => "flights/" + name));

    public override void Register(TemplateSet templates)
    {
        // The popup keeps its own name even where it borrows curves: only the file goes through
        // the table of likenesses.
        foreach (var name in AnimCurveManager.CurveNames)
            templates.Register("Popup/" + name, root => BuildShared(root, FileOf(name)));
        foreach (var (name, seconds) in Single)
            templates.Register("CurveTemplate/" + name, root => BuildSingle(root, name, seconds));
    }

    /// <summary>
    /// "TicketFlyToTrainCurve" gives "shared/KeyCurve"; a name without an entry gives its own file.
    /// Two names can thus share a file, which is why the list of files drops duplicates.
    /// </summary>
    private static string FileOf(string sharedName) => "shared/" + SameAs.GetValueOrDefault(sharedName, sharedName);

    private static void BuildShared(SceneObject root, string file)
    {
        var curves = AssetStore.Current.Curves(file);
        root.AddComponent(new AnimCurveTemplate
        {
            animX = curves["x"],
            animY = curves["y"],
            animScaleX = curves["scaleX"],
            animScaleY = curves["scaleY"],
            animRotationZ = curves["rotation"],
        });
    }

    /// <summary>
    /// Takes the bare name and puts "flights/" before it. Unlike a shared flight, it also has
    /// curves for z, path and dir.
    /// </summary>
    internal static void BuildSingle(SceneObject root, string file, float seconds)
    {
        var curves = AssetStore.Current.Curves("flights/" + file);
        var flight = root.AddComponent<CurveTemplate>();
        flight.animX = curves["x"];
        flight.animY = curves["y"];
        flight.animZ = curves["z"];
        flight.path = curves["path"];
        flight.dir = curves["dir"];
        flight.animScaleX = curves["scaleX"];
        flight.animScaleY = curves["scaleY"];
        flight.animRotationZ = curves["rotation"];
        // With 0 the duration stays at its default of -1, which means the curves' own length.
        // FlyPropsManager reads this value from the template too: PropFlyGold gives it 0.75
        // seconds, while a flight entered with 0 makes it fall back on its flyTime.
        if (seconds > 0) flight.info.duration = seconds;
    }
}
