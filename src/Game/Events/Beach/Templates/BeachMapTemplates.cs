/*
 * Builds what the beach party adds to the home map: the castles and the grill on the beach, the
 * map's panel of buttons and progress bars, the shovel counter of the top bar and the event's side
 * button. Register ties each builder to its path. Castles, tap shapes and bars are made once per
 * period, in period order, and their number of stages comes from Sandcastle.StagesOf, so shapes,
 * notches and pictures agree. As in the boxes, parts are made first, then the component that
 * refers to them, then the click handlers.
 */
namespace orvel.game;

/// <summary>What the party puts on its map, into the side bar and into the top bar.</summary>
public sealed class BeachMapTemplates : TemplateBook
{
    /// <summary>
    /// The bar's length, from which the notches, the pictures at both ends and the ground behind
    /// them are placed too, so that they move along when it changes.
    /// </summary>
    private const float BarWidth = 520;

    public override void Register(TemplateSet templates)
    {
        templates.Register(BeachPartyActivityMapController.Path, BuildBeach);
        templates.Register(BeachActivityMapUI.Path, BuildPanel);
        templates.Register(BeachActivityEnergyPropertyView.Path, BuildCounter);
        templates.Register(BeachActivityEntry.IconPath, BuildSideButton);
    }

    /// <summary>
    /// The index into castles is the period.
    /// </summary>
    private static void BuildBeach(SceneObject root) => root.AddComponent(new BeachPartyActivityMapController
    {
        castles = [.. Enumerable.Range(0, BeachActivityController.PERIOD_AMOUNT).Select(period => AddCastle(root, period))],
        barbecueRackSpine = AddOn(root, "PartyGrill", "rack"),
    });

    /// <summary>A skeleton that stands on a thing of the map's plan.</summary>
    private static SkeletonRenderer AddOn(SceneObject root, string thingId, string skeleton)
    {
        // First throws if the plan has no thing with this id, so PartyGrill and a PartyCastle for
        // each period's letter must stay in HomePlan.
        var thing = HomePlan.Current.Areas.SelectMany(area => area.Things).First(each => each.Id == thingId);
        var made = new SceneObject(skeleton, root) { LocalPosition = HomePlan.ToWorld(thing.Origin) };
        // One above the thing's own order, so the skeleton is sorted in front of it.
        made.AddComponent(new SortingGroup { Order = thing.Order + 1 });
        return made.AddComponent(new SkeletonRenderer { Skeleton = BeachParts.Art + skeleton });
    }

    /// <summary>
    /// Makes a period's castle with one tap shape per stage. The shapes are the children of
    /// TapArea, and VariableLevelCollider picks them by index, so child i must be the shape of
    /// stage i and nothing else may be put under TapArea.
    /// </summary>
    private static Sandcastle AddCastle(SceneObject root, int period)
    {
        var skeleton = AddOn(root, $"PartyCastle{Sandcastle.LetterOf(period)}", $"castle{Sandcastle.LetterOf(period)}");
        var area = new SceneObject("TapArea", skeleton.Object);
        // Half the width of the ground in world units: 1.6, 2.0 and 2.4 for periods 0, 1 and 2.
        var half = 1.6f + (0.4f * period);
        var stages = Sandcastle.StagesOf(period);
        for (var i = 0; i < stages; i++)
        {
            // Its ground, and over it a gable that rises with every stage.
            var top = float.Lerp(1.4f, 3.2f + (0.8f * period), i / (stages - 1f));
            // Six corners, counterclockwise from the front of the ground. The last stage of period
            // 1 has half 2 and top 4, which gives (0, -1), (2, 0), (1.6, 1.6), (0, 4), (-1.6, 1.6)
            // and (-2, 0). The height is spread over stages - 1 steps, so a castle needs at least
            // two stages.
            Vector2[] corners =
                [new(0, -half / 2), new(half, 0), new(half * 0.8f, top * 0.4f),
                    new(0, top), new(-half * 0.8f, top * 0.4f), new(-half, 0)];
            new SceneObject($"collider_{i}", area).AddComponent(new PolygonCollider { Corners = corners, TakesPointer = true });
        }

        // The collider is added after the shapes, because its OnCreated hooks the click handler to
        // the children that it finds then.
        return skeleton.Object.AddComponent(
            new Sandcastle { Period = period, Skeleton = skeleton, TapArea = area.AddComponent<VariableLevelCollider>() });
    }

    /// <summary>
    /// Each group hangs in its own corner or at the bottom edge, apart from the others, so that it
    /// can slide in by itself.
    /// </summary>
    private static void BuildPanel(SceneObject root)
    {
        root.AddComponent(new SquareFit { Needs = new(1500, 1080) });
        var home = root.AddCorner("Home", 0, 0, 130, 126);
        var leave = home.AddRoundButton("Content", "home", 0, 0, 176);
        var play = root.AddCorner("Play", 1, 0, -250, 126);
        var go = play.AddBox("Content").AddTextButton("levelBtn", ButtonLook.Green, "", 0, 0, 420, 170).Says("level.play");
        // Moves the button's text to the right, which makes room for the medallion with the level
        // number at x -140.
        go.Object.Find("Text")!.GetUiRect().Place(62, 8, 212, 110);
        var gear = root.AddCorner("Setting", 1, 1, -86, -186);
        var rules = root.AddCorner("Rules", 1, 1, -86, -318);
        var settings = gear.AddRoundButton("Content", "gear", 0, 0, 116);
        var help = rules.AddButton("Content", HouseStyle.Art("button_round_blue"), 0, 0, 116, 116);
        help.Object.AddCaption("Text", "?", 0, 4, 90, 90, 72, "#0b3577");
        var time = root.AddCorner("Time", 1, 1, -180, TopBarTemplate.FromTop);
        time.AddBox("Content").AddTimer(BeachPartyEvent.Kind, 0, 0);
        var way = root.AddCorner("Progress", 0.5f, 0, -110, 84);
        var status = way.AddBox("Content");
        // With 740 units centred on x 8, the ground reaches from -362 to 378. That covers the
        // pictures of the bars, which reach from -344 to 365.
        status.AddPanel("Ground", BarWidth + 220, 136, 8, 6);

        // The bars of all periods lie on one another at the same place, and progress holds them by
        // period. Each offset in effects points out over the edge where its group hangs: Home to
        // the left, Play to the right, Time upwards, Progress downwards.
        var panel = root.AddComponent(new BeachActivityMapUI
        {
            progress = [.. Enumerable.Range(0, BeachActivityController.PERIOD_AMOUNT).Select(period => AddBar(status, period))],
            levelLabel =
                go.Object.AddImage("Level", HouseStyle.Art("medallion"), -140, 8, 170, 170).Object.AddAmount(
                    "levelLabel", 0, 4, 116, 100, 72),
            levelBtn = go.Object,
            effects = [home.SlidesIn(new(-340, 0)), play.SlidesIn(new(560, 0)),
                gear.SlidesIn(new(200, 0)), rules.SlidesIn(new(200, 0)),
                time.SlidesIn(new(0, 160)), way.SlidesIn(new(0, -220))],
        });
        // The whole status box is one button, whichever bar is showing.
        status.AddComponent(new Button { GreysOut = false });
        status.GetComponent<Button>()!.Clicked += panel.OnProgressBarClicked;
        leave.Clicked += panel.OnHomeBtnClocked;
        go.Clicked += panel.OnPlayBtnClicked;
        settings.Clicked += panel.OnSettingBtnClicked;
        help.Clicked += panel.OnIntroBtnClicked;
    }

    /// <summary>From a bucket of sand to the period's gift, with a notch for each level.</summary>
    private static MaskedProgressBar AddBar(SceneObject parent, int period)
    {
        var bar = parent.AddSlidingBar(0, 0, BarWidth, 60);
        bar.Object.Name = $"p{period + 1}Progress";
        bar.progressSpeed = 1.5f;
        var stages = Sandcastle.StagesOf(period);
        // A bar of n stages gets n - 1 notches, as its ends need none. They are spread over 503
        // units, a little less than the bar: with four stages they would be at x -125.75, 0 and
        // 125.75.
        for (var i = 1; i < stages; i++)
            bar.Object.AddImage("Notch", Sprite.White, (BarWidth - 17) * (((float)i / stages) - 0.5f), 0, 4, 42).Tint =
                HouseStyle.Cream.WithAlpha(0.55f);
        // AddFitted lets clicks through, so both pictures have to be told to catch them, as the
        // bar is below. The handler is on the parent's button.
        bar.Object.AddFitted(
            "progressIcon", BeachParts.Picture("icon"), (-BarWidth / 2) - 26, 22, 116, 130).CatchesPointer = true;
        bar.Object.AddFitted("Gift", BeachParts.Clam(period), (BarWidth / 2) + 40, 6, 130, 120).CatchesPointer = true;
        bar.GetComponent<Image>()!.CatchesPointer = true;
        return bar;
    }

    /// <summary>
    /// The component goes on the counter's own object, whose Button must already have come from
    /// AddCounter, as nothing here adds one.
    /// </summary>
    private static void BuildCounter(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var (effect, field) = TopBarTemplate.AddCounter(root, "Counter", TopBarTemplate.Lives);
        var icon = TopBarTemplate.AddIconHolder(field, "Shovel")
            .AddFitted("Icon", BeachParts.Picture("shovel"), 0, 0, 112, 112).Object;
        icon.LocalAngle = -24;
        var view = new BeachActivityEnergyPropertyView
        {
            effectView = effect,
            icon = icon,
            label = TopBarTemplate.AddNumber(field),
            plusView = TopBarTemplate.AddPlus(field),
        };
        effect.Object.AddComponent(view);
        effect.GetComponent<Button>()!.Clicked += view.OnClick;
    }

    /// <summary>
    /// The countdown runs on the same event kind as the timers of the panel and the boxes.
    /// </summary>
    private static void BuildSideButton(SceneObject root)
    {
        root.AddSideButton().Object.AddFitted("Icon", BeachParts.Picture("icon"), 0, 16, 104, 116);
        root.AddSideCaption("Time").CountsDown(BeachPartyEvent.Kind);
    }
}
