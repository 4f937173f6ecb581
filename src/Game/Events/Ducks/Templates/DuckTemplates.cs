/*
 * Builds the scene objects of the duck hunt: the hiding places and the mother on the map, the
 * flying duck, the side button, the boxes and the reward view. Register ties each path to a
 * builder that fills an empty root and wires the parts it makes into the component that runs them.
 * Ducks that stand in the map scene get their scale and skeleton from AddOnMap, while those in
 * boxes and panels are made with AddFigure. Skins are numbered from 1 and indices from 0, so the
 * builders add one.
 */
namespace orvel.game;

/// <summary>The ducks on the map, on the side bar, in their box and on the reward panel.</summary>
public sealed class DuckTemplates : TemplateBook
{
    public const string Folder = "Other/Addon/Activity/DailyEventFindingDucks/";
    public const string Manager = Folder + "MapDucksManager";
    public const string MainBox = Folder + "FindingDucks";
    public const string HeartBox = Folder + "FindingDucksMapEnergyUI";
    public const string Flying = Folder + "MapDuck";
    public const string EntryIcon = Folder + "MapEntryIcon";
    public const string LevelReward = Folder + "LvRewarDuckInfo";
    public const string Duckling = "events/ducks/duckling";
    public const string Mother = "events/ducks/mother";

    private const string Icon = "events/ducks/icon";
    private const float MapSize = 0.3f;
    /// <summary>
    /// Sets how many followers the mother gets, not how many hiding places there are; those come
    /// from the HidingSpot lists.
    /// </summary>
    private const int DucklingsADay = 7;

    /// <summary>
    /// Register fills kinds 0 and 1, a duckling that stands still and one that hops, so another
    /// kind gives a path that it does not register.
    /// </summary>
    public static string Hidden(int kind) => $"{Folder}MapDuck_{kind}";

    public override void Register(TemplateSet templates)
    {
        templates.Register(Manager, BuildManager);
        templates.Register(Hidden(0), static root => AddOnMap(root, Duckling, "still", MapSize));
        templates.Register(Hidden(1), static root => AddOnMap(root, Duckling, "hop", MapSize));
        templates.Register(Folder + "Family", BuildFamily);
        templates.Register(Flying, BuildFlying);
        templates.Register(EntryIcon, BuildEntry);
        templates.Register(MainBox, BuildBox);
        templates.Register(HeartBox, EventParts.BuildHeartBox<FindDucksActivityMapEnergyUI>);
        templates.Register(LevelReward, BuildLevelReward);
        templates.RegisterPicture(FindDucksActivityController.LV_BTN_IMG, Icon);
    }

    private static void AddOnMap(SceneObject thing, string skeleton, string animation, float size)
    {
        // Scales x and y alike and leaves z at 1, so the size does not change depth.
        thing.LocalScale = new(size, size, 1);
        thing.AddComponent(new SkeletonRenderer { Skeleton = skeleton, FirstAnimation = animation });
    }

    private static void BuildManager(SceneObject root)
    {
        var points = new SceneObject("Points", root);
        var mother = World.Current.Templates.Create(DuckMomAnimal.TemplatePath, root)!;
        // ToArray makes the followers here, once. Left as a lazy query, the brood would be built
        // anew at each pass over it.
        var brood = Enumerable.Range(0, DucklingsADay).Select(i => AddFollower(new($"Found{i}", mother), i)).ToArray();
        // Added after the brood, because the parade takes the finished skeletons. The mother must
        // carry a DuckMomAnimal already.
        mother.AddComponent(new DucklingParade { mother = mother.GetComponent<DuckMomAnimal>()!, ducklings = brood });
        var house = HidingSpot.On(nameof(MapType.House));
        var island = HidingSpot.On(nameof(MapType.Island));
        root.AddComponent(new FindDucksActivityMapDucksManager
        {
            duckMom = mother,
            EggPoints =
                [.. Enumerable.Range(0, Math.Min(house.Count, island.Count)).Select(
                    i => AddPoint(new($"MapDuck_{(house[i].IsEasy ? 'e' : 'h')}_{i}", points), house[i], island[i]))],
        });
    }

    private static SkeletonRenderer AddFollower(SceneObject duckling, int i)
    {
        // Followers are smaller than the hidden ducklings: 0.3 * 0.85 = 0.255.
        AddOnMap(duckling, Duckling, "still", MapSize * 0.85f);
        duckling.AddComponent<SetSortingOrder>();
        var skeleton = duckling.GetComponent<SkeletonRenderer>()!;
        // There are more followers than skins, so the skins start over: with a set of five,
        // followers 0 to 6 wear 1, 2, 3, 4, 5, 1, 2.
        skeleton.Skin = $"{(i % HuntParts.Set) + 1}";
        return skeleton;
    }

    private static FindDucksMapItem AddPoint(SceneObject point, HidingSpot house, HidingSpot island)
    {
        // The point holds a variant for either map, each with its own position, collider and
        // difficulty, so a pair may be easy on one map and hard on the other.
        return point.AddComponent(new FindDucksMapItem { houseDuck = Variant(house), islandDuck = Variant(island) });

        SceneObject Variant(HidingSpot spot)
        {
            var variant = new SceneObject(spot.Map, point) { LocalPosition = spot.Position };
            // The collider sits on this child and not on the variant, whose own position is that
            // of the spot.
            var holder = new SceneObject("0", variant);

            // Whoever aims at one that runs clicks a little behind it.
            holder.AddComponent(new CircleCollider { Offset = new(0, 0.38f), Radius = spot.IsEasy ? 0.9f : 0.6f });
            // An easy spot gets a ShyDuckling and a fixed sorting offset on the holder. A hard one
            // gets neither; its whole variant is sorted as a group by the order that the spot
            // gives.
            if (spot.IsEasy)
            {
                holder.AddComponent<ShyDuckling>();

                // Before the weeds of a shut area, which are drawn over whoever stands at its rim.
                holder.AddComponent(new SetSortingOrder { orderOffset = 2 });
            }
            else
            {
                variant.AddComponent(new SortingGroup { Order = spot.Order });
            }

            return variant;
        }
    }

    private static void BuildFamily(SceneObject root)
    {
        AddOnMap(new("Mother", root), Mother, "still", 0.4f);
        var brood = new SceneObject("Brood", root);
        for (var i = 0; i < HuntParts.Set; i++)
        {
            // Sets the brood in a shallow arc around the middle one: for i = 0 to 4, x runs from
            // -1.4 to 1.4, while y is -0.36, -0.58, -0.8, -0.58, -0.36. The 2 is the middle index
            // of a set of five and must change with it.
            var duckling =
                new SceneObject($"{i}", brood) { LocalPosition = new((i - 2) * 0.7f, (Math.Abs(i - 2) * 0.22f) - 0.8f, -1) };
            AddOnMap(duckling, Duckling, "still", MapSize);
            duckling.GetComponent<SkeletonRenderer>()!.Skin = $"{i + 1}";
        }
    }

    private static void BuildFlying(SceneObject root)
    {
        // Called for its effect on the root alone; the result is not used.
        root.GetUiRect();
        root.AddBox("Trail", 0, 40).AddComponent(new ParticleSystem { Effect = "rewards/star_trail" });
        root.AddComponent(new FindDucksActivityMapDuckFly { skeleton = root.AddFigure("skeleton", Duckling, "", 0, 0, 0.5f) });
    }

    private static void BuildEntry(SceneObject root)
    {
        HuntParts.BuildButton(root, ActivityType.DailyEvent_Ducks, Icon);
        root.AddFigure("+1", "events/hunt/plusOne", "", -14, -4, 0.8f);
    }

    private static void BuildBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(1000, 940, "ducks.title");
        // The component comes before the contents, as the buttons below bind their clicks to its
        // methods and its fields are filled as the parts are made.
        var box = root.AddComponent(new FindDucksActivityMainUI { mainContent = panel.Object });
        var pond = panel.Object.AddImage("Pond", AssetStore.Current.Sprite("events/ducks/pond"), 0, 116, 880, 480).Object;
        box.mother = pond.AddFigure("mother", Mother, "", -300, -24, 0.56f);
        // ToArray is needed because the pads are gone through twice, for shadows and for babies; a
        // lazy query would add a second row of pads. They lie 164 apart from -328 to 328, the odd
        // ones 22 higher.
        var pads = Enumerable.Range(0, HuntParts.Set)
            .Select(
                i => pond.AddImage($"Pad{i + 1}", AssetStore.Current.Sprite("events/ducks/lily"),
                    (i - 2) * 164, i % 2 == 0 ? -190 : -168, 156, 58).Object).ToArray();
        // Shadows and babies are both made in the order of the pads, so the same index means the
        // same pad in either array.
        box.babyShadows =
            [.. pads.Select(
                pad => pad.AddImage("Shadow", AssetStore.Current.Sprite("events/ducks/place"), 0, 66, 115, 145).Object)];
        box.babies = [.. pads.Select(pad => pad.AddFigure("Baby", Duckling, "", 0, 0, 0.52f))];
        foreach (var (i, baby) in box.babies.Index()) baby.Skin = $"{i + 1}";

        box.introBubble = AddBubble(pond, "intro");
        box.fullBubble = AddBubble(pond, "full");
        box.helpBubble = AddBubble(pond, "help");
        // What is kept is the label that the call returns; the play button is reached only through
        // the callback.
        box.unlimitEnergyTimeLabel =
            panel.Object.AddPrizeAndPlay(ActivityType.DailyEvent_Ducks, Icon, play => play.Clicked += box.PlayLevel);
        var help = panel.Object.AddButton("buttonHelp", HouseStyle.Art("button_round_blue"), -380, -342, 104, 104);
        help.Object.AddCaption("Text", "?", 0, 4, 80, 80, 64, "#0b3577");
        help.Clicked += box.ShowHelpInfo;
        // A click on the pond shows the introduction, whereas the round button shows the help.
        EventTriggerListener.Get(pond).onClick += _ => box.ShowIntro();
        panel.AddCloseButton().Clicked += box.ClosePanel;
    }

    /// <summary>It grows out of the mother's bill.</summary>
    private static SceneObject AddBubble(SceneObject pond, string name)
    {
        // The name serves twice: "intro" names the object introBubble and picks the text
        // ducks.intro. Speech and text are set off to the right, so the origin of the box is the
        // point beside the mother.
        var bubble = pond.AddBox(name + "Bubble", -170, 130);
        bubble.AddSpeech("Ground", 310, -12, 550, 200, -1, 4);
        bubble.AddText("Text", "", 310, -8, 480, 150, 42).Says("ducks." + name);
        return bubble;
    }

    private static void BuildLevelReward(SceneObject root)
    {
        root.GetUiRect();
        var view = root.AddBox("view");
        var duck = view.AddFigure("_anim", "events/ducks/won", "", 214, 10, 1.35f);
        view.AddAmount("Text", 0, -242, 640, 130, 92).Says("ducks.won");
        // The component is given the whole view besides the duck, so that it can handle figure and
        // text together.
        root.AddComponent(new FindDucksActivityLvRewardUI { _anim = duck, view = view });
    }
}
