/*
 * Builds the tab and returns its MapUITask. A strip that scrolls sideways holds one task card and
 * one video card; the farewell, the gift bar and the two flights lie outside the scrolling window,
 * under the same Content. The flights are made before the card, because MapUITaskItem keeps
 * references to both. Nothing is remembered here between calls: the components carry all state.
 */
namespace orvel.game;

/// <summary>The tab with the tasks.</summary>
internal static class TaskListTemplate
{
    /// <summary>
    /// The width of a slot in the strip. The panel in it is 16 narrower, 376, which leaves 8 free
    /// at either side.
    /// </summary>
    private const float CardWidth = 392;

    /// <summary>Cards reach down to the bar with the presents, and up to the counters.</summary>
    private const float CardHeight = 670;

    /// <summary>
    /// Lifts the panel above the middle of its slot: at 670 high it reaches from -255 to 415.
    /// </summary>
    private const float CardPlace = 80;
    /// <summary>
    /// Counted from the middle of the panel, whose lower edge is at -335. A button 130 high spans
    /// -367 to -237, so it hangs 32 over the edge.
    /// </summary>
    private const float ButtonPlace = -302;

    public static MapUIBase Build(SceneObject root)
    {
        var content = root.AddBox("Content");
        content.GetUiRect().Stretch();
        var window = content.AddBox("Window");
        window.GetUiRect().Stretch();
        var strip = window.AddBox("Strip", 0, 0, CardWidth, 640);
        window.AddComponent(new ScrollView { Content = strip.GetUiRect(), IsHorizontal = true, IsVertical = false });

        var soon = content.AddBox("CommingSoon");
        var note = soon.AddBox("Content");
        AddFarewell(note);
        var gift = AddGiftBar(content);
        var star = AddFlight(content, SysteItemType.Star, "icon_star");
        var coin = AddFlight(content, SysteItemType.Diamond, "icon_coin");
        return root.AddComponent(new MapUITask
        {
            mapUIGift = gift,
            commingsoon = soon.AddComponent(new SlidingCard { content = note, InSeconds = 23 / 30f }),
            itemTemplate = AddCard(strip, star, coin),
            _adsButton = AddVideoCard(strip),
        });
    }

    /// <summary>After the last task: everybody in a photograph, a look back, and what goes on.</summary>
    private static void AddFarewell(SceneObject note)
    {
        var panel = note.AddPanel("Panel", 1020, 450).Object;
        MessageTemplates.AddFalcon(panel, 215, "happy");
        var photo = panel.AddInset("Photograph", -274, -4, 384, 298).Object;
        photo.AddImage("Picture", AssetStore.Current.Sprite("LocalMailPhotos/everybody"), 0, 0, 360, 273);
        panel.AddText("Text", "", 202, 112, 500, 120, 50).Says("task.allDone");
        panel.AddText("Afterwards", "", 202, -62, 500, 210, 38).Says("task.afterwards");
    }

    /// <summary>
    /// Makes the flight for one kind of prop and names it after the type, such as FlyStar. The
    /// coins fly as SysteItemType.Diamond. Both control points lie to the right and bend the path
    /// that way.
    /// </summary>
    private static MapUiTaskFlyStars AddFlight(SceneObject parent, SysteItemType type, string icon)
    {
        var flight = parent.AddBox("Fly" + type);
        var content = flight.AddBox("Content");
        content.AddBox("Trail").AddComponent(new ParticleSystem { Effect = "rewards/star_trail" });
        var star = flight.AddComponent(new MapUiTaskFlyStar
        {
            content = content,
            image = content.AddImage("Image", HouseStyle.Art(icon), 0, 0, 100, 100),
            bezierCtlPoint1 = flight.AddBox("Control1", 520, 420),
            bezierCtlPoint2 = flight.AddBox("Control2", 560, -160),
        });
        return flight.AddComponent(new MapUiTaskFlyStars { propType = type, star = star });
    }

    /// <summary>
    /// AdsButtonTask sits on the button, which starts hidden, but gets the content box, so it can
    /// act on the whole card.
    /// </summary>
    private static AdsButtonTask AddVideoCard(SceneObject strip)
    {
        var slot = strip.AddBox("VideoAds", 0, 0, CardWidth, 600);
        slot.AddComponent<CanvasGroup>();
        slot.AddComponent<TutorialedObjTaskAds>();
        var content = slot.AddBox("Content");
        var panel = content.AddPanel("Card", CardWidth - 16, CardHeight, 0, CardPlace).Object;
        panel.AddShowcase("Showcase", ShowcaseLook.Violet, 0, 60, 300, 394)
            .AddImage("icon", AssetStore.Current.Sprite("shell/coins_2"), 0, 0, 250, 240).KeepsAspect = true;
        var button = panel.AddTextButton("adsButton", ButtonLook.Blue, "", 0, ButtonPlace, 340, 130)
            .Says("video.watch").WithSign("video").Object;
        button.SetActive(false);
        return button.AddComponent(new AdsButtonTask { _content = content });
    }

    /// <summary>
    /// Builds one card with the parts for different states of a task: duration, chain progress,
    /// tick and four buttons. MapUITaskItem receives them and has to choose what shows.
    /// </summary>
    private static MapUITaskItem AddCard(SceneObject strip, MapUiTaskFlyStars star, MapUiTaskFlyStars coin)
    {
        var root = strip.AddBox("Item", 0, 0, CardWidth, 600);
        var content = root.AddBox("Content");
        var panel = content.AddPanel("Card", CardWidth - 16, CardHeight, 0, CardPlace).Object;
        var icon = panel.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 168, 300, 260).AddImage("icon", null, 0, 0, 240, 220);
        icon.KeepsAspect = true;
        var title = panel.AddText("title", "", 0, 0, 290, 112, 46);
        title.Weight = 14;
        var clock = panel.AddBox("buildView");
        clock.AddText("Text", "", 76, 0, 124, 50, 40).Weight = 14;
        AddWord(clock, "task.takes");
        var group = panel.AddBox("groupView");
        var fill = group.AddProgressBar("Bar", 76, 0, 124, 46, "bar_fill_green").GetComponent<Image>()!;
        group.AddCaption("Text", "", 76, 2, 112, 42, 36);
        AddWord(group, "task.steps");

        // All four lie at the same place, so just one should show at a time. The order counts: the
        // item and the price signs below pick them by index, and moving an entry would swap their
        // roles.
        Button[] buttons =
        [
            panel.AddTextButton("activeButton", ButtonLook.Green, "", 0, ButtonPlace, 300, 130),
            panel.AddTextButton("activeFreeButton", ButtonLook.Green, "", 0, ButtonPlace, 340, 130).Says("task.active.free"),
            panel.AddTextButton("buildingButton", ButtonLook.Gold, "", 0, ButtonPlace, 300, 130),
            panel.AddTextButton("buildfinishButton", ButtonLook.Green, "", 0, ButtonPlace, 340, 130).Says("task.build.finish"),
        ];

        // The golden one takes coins.
        buttons[2].IsReadFirst = true;
        var item = root.AddComponent(new MapUITaskItem
        {
            card = root.AddComponent(new SlidingCard { content = content }),
            iconImage = icon,
            titleText = title.Object.AddComponent(
                new UITextLanguage { text = title, langKey = "task.title.", langKeyTail = "T_EntranceSweep" }),
            groupView = group,
            groupImage = fill,
            buildView = clock,
            gouAnim = RewardWindowTemplates.AddSkeleton(
                panel.AddBox("Tick", 0, ButtonPlace + 22), "gouAnim", "story/tick", "", false),
            activeButton = buttons[0],
            activeFreeButton = buttons[1].Object,
            buildingButton = buttons[2].Object,
            buildfinishButton = buttons[3].Object,
            startIcon = AddPriceSign(buttons[0], "shell/star"),
            coinIcon = AddPriceSign(buttons[2], "shell/coin"),
            flyStar = star,
            flyCoins = coin,
        });
        root.AddComponent<TutorialedObj>();
        // One handler serves all four, so the item itself has to tell which action is due.
        foreach (var button in buttons) button.Clicked += item.OnButtonClick;
        return item;
    }

    /// <summary>
    /// Puts the word into the left half: 136 wide around -72 it ends at -4, and the value, 124 wide
    /// around 76, begins at 14.
    /// </summary>
    private static void AddWord(SceneObject fact, string word) =>
        fact.AddText("Word", "", -72, 0, 136, 50, 36).Says(word).Alignment = Alignment.MiddleLeft;

    /// <summary>
    /// Makes room for a price: the text moves right to 48, and the sign stands left of it at -72.
    /// The button must have a child named Text, or this throws.
    /// </summary>
    private static SkeletonRenderer AddPriceSign(Button button, string skeleton)
    {
        button.Object.Find("Text")!.GetUiRect().Place(48, 6, 140, 90);
        var holder = button.Object.AddBox("Sign", -72, 8);
        holder.LocalScale = new(0.74f, 0.74f, 1);
        return holder.AddComponent(new SkeletonRenderer { Skeleton = skeleton });
    }

    private static MapUIGift AddGiftBar(SceneObject content)
    {
        var shade = content.AddImage("grayImg", null);
        shade.Rect.Stretch(-8, -8, -8, -8);
        // The shade stretches over the tab, and would otherwise take the clicks meant for the
        // cards.
        shade.CatchesPointer = false;
        var root = content.AddCorner("MapUIGift", 0.5f, 0, 0, 100);
        root.Upright(0, 256); // Above the tabs, which leave no room beside them.
        var bar = root.AddPanel("Content", 580, 130).Object;
        var fill = bar.AddProgressBar("Bar", -14, 0, 370, 56).GetComponent<Image>()!;
        // Fixed to the right end of the fill, at half its height, so it goes along when that edge
        // moves.
        var light = fill.Object.AddCorner("flowLight", 1, 0.5f, 0, 0);
        light.AddComponent(new ParticleSystem { Effect = "rewards/star_trail" });
        bar.AddImage("Star", HouseStyle.Art("icon_star"), -210, 4, 110, 110);
        var box = bar.AddBox("boxAnimationContainer", 218, 10);
        box.LocalScale = new(0.42f, 0.42f, 1);
        // Lies at the same place as the box. It gets a function, so the contents are read when it
        // asks and not while the bar is built.
        bar.AddPresentHint(218, 10, 120, 120, static () => MapUIGift.Contents);
        return root.AddComponent(new MapUIGift
        {
            text = bar.AddCaption("Text", "", -14, 2, 300, 54, 44), image = fill,
            grayImg = shade, flowLight = light, boxAnimationContainer = box,
            uiElementEffect = root.SlidesIn(new(0, -260)), promise = bar.AddStylePromiseForStars(190, 102, 104),
        });
    }
}
