/*
 * Registers builders for the scene objects and boxes of the egg hunt under the template names that
 * other code asks for. Register hands each builder to the template set, and a builder fills the
 * root it is given with figures, colliders and the component that drives them. Object names and
 * child order matter here: MapEggManager reads an egg's difficulty, look and saved number from
 * them. ShowSet and Peek are called on figures that already exist.
 */
namespace orvel.game;

/// <summary>The eggs on the map, on the side bar, in their box and on the reward panel.</summary>
public sealed class EggTemplates : TemplateBook
{
    public const string Layer = Folder + "Mapegg";
    public const string Flying = Folder + "Egg";
    public const string LevelReward = Folder + "LvRewardsEggInfo";
    public const string EntryIcon = Folder + "MapEntryIcon";
    public const string LevelIcon = Folder + "LevelIcon.png";
    public const string MainBox = "Popup/FestivalEasterBox";
    public const string HeartBox = "Popup/FestivalEasterMapEnegyUI";
    public const string Trail = "Effects/Particle/Easter_Eggs/Eggs_flying_nei";

    private const string Folder = "Activity/EasterDay/";
    private const string Egg = "events/eggs/egg";
    private const string Hare = "events/eggs/hare";
    private const string Icon = Egg + "1";
    /// <summary>
    /// Matches the four easy and three hard eggs that HidingLayer draws by default. WaitingHare
    /// shows found eggs only as far as it has figures, so a smaller number here would leave some
    /// out.
    /// </summary>
    private const int EggsADay = 7;

    /// <summary>Shows the first eggs of a row in their looks, and empty places for the rest.</summary>
    public static void ShowSet(SkeletonRenderer[] eggs, string[] skins, int count)
    {
        // An egg without a saved look keeps the skin it has. The count is tested first, so skins
        // needs only as many entries as there are filled places: with a count of 2, eggs 0 and 1
        // play "still_2" and the rest "still_1".
        foreach (var (i, egg) in eggs.Index())
        {
            if (i < count && skins[i].Length > 0) egg.Skin = skins[i];
            egg.Play(i < count ? "still_2" : "still_1");
        }
    }

    /// <summary>Whoever lives in an egg at rest has a look round.</summary>
    public static void Peek(SkeletonRenderer egg)
    {
        // The queued "still_2" brings the egg back to the pose that ShowSet gives a filled place.
        egg.Play("peek");
        egg.Queue("still_2");
    }

    public override void Register(TemplateSet templates)
    {
        templates.Register(Layer, BuildLayer);
        templates.Register(Flying, BuildFlying);
        templates.Register(EntryIcon, BuildEntry);
        templates.Register(MainBox, BuildBox);
        templates.Register(HeartBox, EventParts.BuildHeartBox<EasterDayActivityMapEnegyUI>);
        templates.Register(LevelReward, BuildLevelReward);
        templates.Register(
            Trail, static root =>
                root.AddComponent(new ParticleSystem { Effect = "rewards/star_trail", StartColor = Color.Hex("#ffd0ea") }));
        templates.Register(Folder + "Hare", static root => new SceneObject("Hare", root) { LocalScale = new(0.45f, 0.45f, 1) }
            .AddComponent(new SkeletonRenderer { Skeleton = Hare, FirstAnimation = "still" }));
        // The same figure as the plain hare, but in the "found" skin.
        templates.Register(Folder + "HappyHare", static root =>
            new SceneObject("Hare", root) { LocalScale = new(0.45f, 0.45f, 1) }
                .AddComponent(new SkeletonRenderer { Skeleton = Hare, Skin = "found", FirstAnimation = "still" }));
        templates.RegisterPicture(LevelIcon, Icon);
    }

    private static void BuildLayer(SceneObject root)
    {
        // The spots of the house decide how many eggs the layer has and which are easy. Their
        // positions are not used here: MapEggManager moves each egg to the spot with the same
        // number on the current map, and keeps those beyond its last spot hidden.
        var skins = EasterDayActivityController.EGG_SKINS;
        foreach (var (i, spot) in HidingSpot.ForEggsOn(nameof(MapType.House)).Index())
        {
            var skin = skins[i % skins.Count];
            // The name is data: an easy first egg is "Mapegg_e_", its skin, then "_0". HidingLayer
            // looks for "_e_" and MapEggManager.SkinOf takes the third part, so a skin name must
            // not contain an underscore.
            var point = new SceneObject($"Mapegg_{(spot.IsEasy ? 'e' : 'h')}_{skin}_{i}", root);
            point.AddComponent<SortingGroup>();
            var egg = new SceneObject("Egg", point) { LocalPosition = new(0, 0.3f, 0), LocalScale = new(0.36f, 0.36f, 1) };
            egg.AddComponent(new SkeletonRenderer { Skeleton = Egg, Skin = skin, FirstAnimation = "still" });
            // Sits on the child, which is enough: a hit counts for the point that the hit object
            // lies below. At the egg's scale of 0.36 the radius comes to about 0.58 in the point's
            // units.
            egg.AddComponent(new CircleCollider { Radius = 1.6f });
        }

        // The hare comes after the eggs, so that an egg's sibling index equals the number of its
        // spot. MapEggManager leaves him out of its points by his WaitingHare component.
        AddHare(new("Hare", root));
        root.AddComponent<MapEggManager>();
    }

    private static void AddHare(SceneObject place)
    {
        place.AddComponent<SortingGroup>();
        // The figure is a child of its own because WaitingHare switches it off while the hare is
        // not to be seen; the component itself stays on the place and goes on checking when to
        // show him again.
        var figure = new SceneObject("Figure", place) { LocalScale = new(0.42f, 0.42f, 1) };
        figure.AddComponent(new BoxCollider { Offset = new(0, 1), Size = new(6.4f, 4.8f), TakesPointer = true });
        var hare = place.AddComponent(new WaitingHare
        {
            hare = figure.AddComponent(new SkeletonRenderer { Skeleton = Hare, FirstAnimation = "still" }),
            eggs = [.. Enumerable.Range(0, EggsADay).Select(i => AddFound(new($"Found{i}", place), i))],
            speakPoint = new("speakPoint", place) { LocalPosition = new(-0.45f, 1.9f, 0) },
            excuses = ["eggs.hare.0", "eggs.hare.1", "eggs.hare.2"],
        });
        EventTriggerListener.Get(figure).onClick += _ => hare.Hop();
    }

    private static SkeletonRenderer AddFound(SceneObject egg, int i)
    {
        // Lays the eggs in a zigzag centred on the hare: egg 0 is at x -1.08, egg 3 at 0 and egg 6
        // at 1.08. Odd ones lie 0.2 lower and have a z of -0.2 instead of -0.1.
        egg.LocalPosition = new((i - (EggsADay / 2)) * 0.36f, -0.14f - (0.2f * (i % 2)), -0.1f * (1 + (i % 2)));
        egg.LocalScale = new(0.24f, 0.24f, 1);
        return egg.AddComponent(new SkeletonRenderer { Skeleton = Egg, FirstAnimation = "still_2" });
    }

    private static void BuildFlying(SceneObject root)
    {
        root.GetUiRect();
        var figure = root.AddFigure("skeleton", Egg, "", 0, 0, 0.6f);
        figure.Object.AddComponent(new AnimStateCheck { animationName = "strike", sfxName = "House_Egg" });
        root.AddComponent(new EasterDayActivityMapEggFly
        {
            scaleParticle = Particles("scaleParticle", "effects/arrive"),
            flyParticle = Particles("flyParticle", "rewards/star_trail"),
            skeleton = figure,
        });

        SceneObject Particles(string name, string effect)
        {
            // Each effect gets its own holder, which starts switched off; the flying egg receives
            // the holder and not the particle system.
            var holder = root.AddBox(name);
            holder.SetActive(false);
            return holder.AddComponent(new ParticleSystem { Effect = effect }).Object;
        }
    }

    /// <summary>
    /// The progress bar has to come first: BuildButton creates the children that the two lookups
    /// after it search for, and initializers run in the order they are written.
    /// </summary>
    private static void BuildEntry(SceneObject root) => root.AddComponent(new EasterDayActivityEntryEggCounter
    {
        progressBar = HuntParts.BuildButton(root, ActivityType.EasterDay, Icon),
        text = root.Find("ProgressText")!.GetComponent<Label>()!,
        icon = root.Find("Button/Icon")!,
    });

    /// <summary>
    /// Subtracting 2 centres a set of five on x. With x 0 and a spacing of 160 the eggs stand at
    /// -320, -160, 0, 160 and 320.
    /// </summary>
    private static SkeletonRenderer[] AddSet(SceneObject parent, float x, float y, float spacing, float size) =>
        [.. Enumerable.Range(0, HuntParts.Set)
            .Select(i => parent.AddFigure($"Egg{i + 1}", Egg, "", x + ((i - 2) * spacing), y, size))];

    private static void BuildBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(1000, 940, "eggs.title");
        var box = root.AddComponent(new EasterDayActivityMainUI { mainContent = panel.Object });
        var niche = panel.Object.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 212, 870, 300);
        box.picture = niche.AddFigure("picture", Hare, "", -250, -124, 0.56f);
        niche.AddSpeech("Bubble", 184, 0, 462, 244, -1, 10).Object.AddText("Rule", "", 0, 4, 410, 190, 42).Says("eggs.rule");
        box.eggs = AddSet(panel.Object, 0, -14, 160, 0.6f);
        box.progressBar = panel.Object.AddSlidingBar(0, -102, 800, 40);
        // The button is wired in a callback because the call returns the label for the prize's
        // time, which the box keeps to fill in.
        box.giftText = panel.Object.AddPrizeAndPlay(ActivityType.EasterDay, Icon, play => play.Clicked += box.PlayLevel);
        panel.AddCloseButton().Clicked += box.ClosePanel;
    }

    private static void BuildLevelReward(SceneObject root)
    {
        root.GetUiRect();
        var info = root.AddBox("EggInfo");
        var tray = info.AddBox("tray", 0, -244);
        var energy = tray.AddFigure("_energy", "events/hunt/heart", "", 268, 20, 0.9f);
        energy.Object.AddComponent<FlyProp>();
        var part = info.AddComponent(new EasterDayActivityLvRewardUI
        {
            tray = tray,
            _eggs = AddSet(tray, -66, 22, 104, 0.46f),
            _progressImage = tray.AddProgressBar("Bar", -66, -50, 520).Object.GetComponent<Image>()!,
            _energy = energy,
            _energyTimeText = energy.Object.AddCaption("TimeText", "", 0, -76, 160, 50, 42),
            _bigEgg = info.AddFigure("_bigEgg", Egg, "", 214, 180, 1.4f),
        });
        // The tray and the big egg both start hidden; the reward part holds references to them and
        // to what lies on the tray.
        tray.SetActive(false);
        part._bigEgg.Object.SetActive(false);
    }
}
