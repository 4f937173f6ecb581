/*
 * Registers the pictures and scene objects of the ice-cream truck event under the names by which
 * they are asked for. Register hands the template set one builder per name, and each builder fills
 * the empty root that it is given. Helpers make the repeated parts: customers, the seller's bubble
 * and the measure with its gifts. The builders hand the finished parts to the game component on
 * the root through its fields, so a part must exist before the component that refers to it.
 * Milestones and bar positions come from the controller and the box's own class, so the drawn
 * measure follows their numbers.
 */
namespace orvel.game;

/// <summary>The truck with its queue, its side button, its box and its cup on the reward panel.</summary>
public sealed class TruckTemplates : TemplateBook
{
    /// <summary>
    /// The names below that begin with this folder are keys for templates. The art itself is found
    /// under the separate Art path, so changing one does not move the other.
    /// </summary>
    public const string Folder = "Other/Addon/DailyEventFoodTruck/";
    public const string Truck = Folder + "DailyEventFoodTruck";
    public const string MainBox = Folder + "MapUIFoodTruckBox";
    public const string LevelReward = Folder + "FoodTruckActivityLvRewardUI";
    public const string EntryIcon = Folder + "MapEntryIcon";

    private const string Art = "events/truck/";

    /// <summary>
    /// One fewer than the six customers in Heights, so a full queue still leaves one of them in the
    /// pool.
    /// </summary>
    private const int PlacesInQueue = 5;

    /// <summary>The closest milestones are 76 apart.</summary>
    private const float GiftSize = 64;

    /// <summary>The last milestone's number stands at the top of the bar, and the tube goes on round it.</summary>
    private const float RoomForLast = 10;

    /// <summary>How tall each customer is, as a share of a grown-up. The last one is the cat.</summary>
    private static readonly float[] Heights = [0.78f, 0.82f, 0.9f, 1, 1, 0.7f];

    public override void Register(TemplateSet templates)
    {
        // Both names get the same drawing, so the icon and the level button change together when
        // that one picture is replaced.
        templates.RegisterPicture(FoodTruckActivityController.ICON_IMG, Art + "icon");
        templates.RegisterPicture(FoodTruckActivityController.LV_BTN_IMG, Art + "icon");
        templates.Register(Truck, BuildTruck);
        templates.Register(EntryIcon, BuildEntry);
        templates.Register(MainBox, BuildBox);
        templates.Register(LevelReward, BuildLevelReward);
    }

    private static Sprite Picture(string name) => AssetStore.Current.Sprite(Art + name);

    /// <summary>
    /// It needs the ground from 2.3 m before its middle to 0.8 behind, and from 2.5 m to its right to 4.5 to its left.
    /// </summary>
    private static void BuildTruck(SceneObject root)
    {
        root.AddComponent<SortingGroup>();
        root.AddComponent(new PolygonCollider
        {
            Corners = [new(1.2f, -1.2f), new(2.4f, -0.5f), new(1.7f, 2.9f), new(-0.8f, 4.3f), new(-2.3f, 3.3f), new(-2.3f, 0.6f)],
            TakesPointer = true,
        });
        var pool = new SceneObject("CustomPool", root);
        // The initializer runs before AddComponent is called, so the car already has its points,
        // customers and skeleton when it joins the root. The places in the queue share x = -1.5
        // and lie 0.95 apart: z is -0.1, 0.85, 1.8, 2.75 and 3.7. Customers take their skins from
        // their position in Heights, counted from 1.
        root.AddComponent(new IcecreamCar
        {
            spine = new SceneObject("Spine", root)
                .AddComponent(new SkeletonRenderer { Skeleton = Art + "truck" }),
            WaitPoints = [.. Enumerable.Range(0, PlacesInQueue).Select(i => Place($"waitPoint{i}", -1.5f, -0.1f + (i * 0.95f)))],
            CustomerPool = [.. Heights.Select((height, i) => AddCustomer(pool, $"{i + 1}", height))],
            EndPoint1 = Place("endPoint1", -2.2f, -2.5f),
            EndPoint2 = Place("endPoint2", -2.2f, 3.5f),
            speakPoint = new("speakPoint", root) { LocalPosition = new(-0.9f, 2.7f, 0) },
            sBubbleContex = ["truck.call.0", "truck.call.1", "truck.call.2"],
        });

        // Takes a spot on the ground and lets Ground.At turn it into a scene position. The
        // speakPoint above is no such spot, and gets its local position directly.
        SceneObject Place(string name, float x, float z) => new(name, root) { LocalPosition = Ground.At(x, z) };
    }

    /// <summary>
    /// Makes one inactive customer with a front and a back view in the same skin. The skin number
    /// also picks the order text, so customer 3 has skin "3" and says truck.order.3. A new entry in
    /// Heights therefore needs a skin of that number in both skeletons and a text to match.
    /// </summary>
    private static IcecreamCarCustomer AddCustomer(SceneObject pool, string skin, float height)
    {
        var customer = new SceneObject("Customer" + skin, pool) { LocalScale = new(height, height, 1) };
        customer.SetActive(false);
        customer.AddComponent(new SortingGroup { Order = 1 });
        // Only the last skin, "6" with six heights, gets the answer about fish; the others get an
        // empty one. An entry added after the cat would take that answer over.
        return customer.AddComponent(
            new IcecreamCarCustomer
            {
                dataAsset = View("SpineZheng", "customer"),
                dataBeiAsset = View("SpineBei", "customerBack"),
                speakPoint = new("speakPoint", customer) { LocalPosition = new(0, 2.2f, 0) },
                order = $"truck.order.{skin}",
                answer = skin == $"{Heights.Length}" ? "truck.noFish" : "",
            });

        SkeletonRenderer View(string name, string skeleton) =>
            new SceneObject(name, customer)
                .AddComponent(new SkeletonRenderer { Skeleton = Art + skeleton, Skin = skin, FlipX = true });
    }

    /// <summary>
    /// The caption counts down the same activity as the timer in the box, so both must name the
    /// same ActivityType.
    /// </summary>
    private static void BuildEntry(SceneObject root)
    {
        root.AddSideButton().Object.AddImage(
            "icon", EventParts.LoadPicture(FoodTruckActivityController.ICON_IMG), 0, 20, 108, 108).KeepsAspect = true;
        root.AddSideCaption("timeLabel").CountsDown(ActivityType.DailyEvent_FoodTruck_A);
    }

    private static void BuildBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(1060, 940, "truck.title");
        var niche = panel.Object.AddShowcase("Showcase", ShowcaseLook.Blue, -104, 84, 716, 540);
        var measure = panel.Object.AddInset("Measure", 368, 84, 196, 540).Object;
        // The measure comes first because the component below needs both its bar and its gifts.
        // Moved down by 16, it leaves more room above for the tube, which reaches past the last
        // milestone.
        var (bar, gifts) = AddMeasure(measure.AddBox("Scale", 0, -16));
        // Kept in a variable because the play and close buttons below call its methods. The bubble
        // and the seller both go into the showcase's child named Window, which must exist under
        // that name; the sundae hangs on the showcase itself.
        var box = root.AddComponent(new FoodTruckActivityMainUI
        {
            mainContent = panel.Object,
            progressBar = bar,
            giftBoxIcons = gifts,
            next = AddSellersLine(niche.Find("Window")!),
            characterSpine = niche.Find("Window")!.AddFigure("characterSpine", Art + "seller", "", -236, -264, 0.58f),
            icecreamSpine = niche.AddFigure("icecreamSpine", Art + "sundae", "", 140, -246, 0.66f),
        });
        panel.Object.AddText("Rule", "", 0, -232, 900, 70, 46).Says("truck.rule");
        panel.Object.AddTimer(ActivityType.DailyEvent_FoodTruck_A, -270, -346);
        panel.Object.AddTextButton("buttonPlay", ButtonLook.Green, "", 190, -346, 440, 130).Says("level.play").Clicked +=
            box.PlayLevel;
        panel.AddCloseButton().Clicked += box.ClosePanel;
    }

    /// <summary>
    /// Returns the empty label inside the bubble, which the box receives as its next field.
    /// </summary>
    private static Label AddSellersLine(SceneObject window)
    {
        var sheet = window.AddImage("Next", HouseStyle.Art("bubble"), 118, 184, 430, 136).Object;
        sheet.AddImage("Tail", HouseStyle.Art("bubble_tail_long"), -191, -118);
        return sheet.AddText("Text", "", 0, 2, 370, 100, 42);
    }

    /// <summary>A bar that rises past the four gifts.</summary>
    private static (UiRect Bar, SceneObject[] Gifts) AddMeasure(SceneObject scale)
    {
        // The bar's position for 0 points is one full height below its place when full, so its
        // negative is the height of the whole scale.
        var height = -FoodTruckActivityMainUI.progressBarPosesY[0];
        scale.LocalScale = new(1.2f, 1.2f, 1);
        // The tube's middle is RoomForLast above the scale's, and the window goes down by as much
        // inside it, so the window is centred on the scale again. The tube then reaches 10 below
        // the window and 30 above it.
        var tube = scale.AddImage("Tube", Picture("tube"), -38, RoomForLast, 60, height + 20 + (2 * RoomForLast)).Object;
        var window = tube.AddBox("Window", 0, -RoomForLast, 44, height);
        window.AddComponent<Mask>();
        // Starting a whole height down, the bar lies just outside the window and the mask hides
        // it. Raising it to y = 0 fills the window.
        var bar = window.AddImage("progressBar", Picture("tube_fill"), 0, -height, 40, height);
        List<SceneObject> gifts = [];
        foreach (var milestone in FoodTruckActivityController.Milestones)
        {
            // The height of the bar's top edge when it stands at this milestone. With a height of
            // 400 and a bar position of -100, for example, the edge is at 200 - 100 = 100, and so
            // are the number and the gifts, apart from small shifts.
            var y = (height / 2f) + FoodTruckActivityMainUI.progressBarPosesY[milestone];
            scale.AddCaption($"Mark{milestone}", $"{milestone}", -38, y - 12, 60, 44, 36);
            var opened = scale.AddImage($"Opened{milestone}", Picture("gift_open"), 36, y - 8, GiftSize, GiftSize);
            opened.Object.AddImage("Done", HouseStyle.Art("icon_done"), 4, 12, 38, 38);
            var closed = scale.AddImage($"Closed{milestone}", Picture("gift"), 36, y - 8, GiftSize, GiftSize);
            opened.KeepsAspect = closed.KeepsAspect = true;
            // Each turn of the loop has its own milestone variable, so each hint asks for the
            // gifts of its own milestone.
            closed.Object.AddPresentHint(0, 0, 80, 76, () => FoodTruckActivityController.GiftsAt(milestone));
            opened.Object.SetActive(false);
            // The order matters to whoever reads the array: milestone number i, from 0, has its
            // closed gift at 2 * i and its opened one at 2 * i + 1.
            gifts.AddRange(closed.Object, opened.Object);
        }

        return (bar.Rect, [.. gifts]);
    }

    /// <summary>
    /// Builds the cup, the stage and the hidden present of the reward panel. The pivots on the cup
    /// carry the milestone in their names, and stand 90 apart from 180 upwards: 180, 270, 360 and
    /// 450 for four milestones.
    /// </summary>
    private static void BuildLevelReward(SceneObject root)
    {
        const float Size = 0.76f;
        root.GetUiRect();
        var cup = root.AddFigure("IceCreamSpine", Art + "sundae", "", 226, -274, 0.32f);
        var stage = root.AddBox("stage", 272, 0);
        stage.LocalScale = new(Size, Size, 1);
        root.AddBox("TargetTrans", 0, 250);
        var present = root.AddFigure("present", "bonus/gift", "still1", 0, 10, 1);
        present.Object.SetActive(false);

        // The present leaps out of the row that the scoop has fallen into.
        foreach (var (row, milestone) in FoodTruckActivityController.Milestones.Index())
            cup.Object.AddBox($"RewardPivot{milestone}", 0, 180 + (row * 90)).LocalScale = new(1 / Size, 1 / Size, 1);
        root.AddComponent(
            new FoodTruckActivityLvRewardUI
            {
                _iceCream = cup,
                stage = stage,
                present = present,
                count = root.AddAmount("count", 0, -242, 500, 140, 116),
            });
    }
}
