/*
 * Builds the level select and fills the properties of Window_LevelSelect as it goes. Build adds
 * the window component first, then GardenPicture's background, then the bars and the play button
 * in a fitted box, and last a hidden star and the scene change. The helpers for the bars get the
 * window and store in it what they build. Several labels and icons are found by the child names
 * "Text" and "Icon" and renamed afterwards, so the search must come before the renaming.
 */
namespace orvel.game;

/// <summary>The level select: the garden with its path in the middle, bars along the edges of the window.</summary>
public sealed class LevelSelectTemplate : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register(Window_LevelSelect.NAME, Build);

    private static void Build(SceneObject root)
    {
        root.AddComponent<Canvas>();
        root.AddComponent<UI_Window>();
        var window = root.AddComponent<Window_LevelSelect>();
        // Comes before the bars so that they lie over the garden, and before AddSign, which needs
        // the BTN_Gate made in here.
        GardenPicture.Build(root, window);
        var bars = root.AddFit(TopBarTemplate.FullWidth, "Bars");
        BuildTopBar(bars, window);
        BuildLeftBar(bars, window);
        BuildBottomBar(bars, window);
        BuildPlay(bars, window);
        AddSign(window.BTN_Gate.Object, "shell.chapters", 224, -128);
        // Added after the bars to lie over them, and it lets the pointer through, so that it can't
        // block the buttons beneath while it is shown.
        window.imgStar = root.AddImage("imgStar", HouseStyle.Art("icon_star"), 0, 0, 96, 96);
        window.imgStar.CatchesPointer = false;
        window.imgStar.Object.SetActive(false);
        window.Spine_SceneChange = root.AddSceneChange();
    }

    /// <summary>Says what a thing without a word is for.</summary>
    private static void AddSign(SceneObject thing, string key, float width, float y)
    {
        // The text is 48 narrower than its panel, which leaves 24 free on each side: a width of
        // 224 gives it 176.
        var sign = thing.AddPanel("Sign", width, 76, 0, y);
        sign.PixelScale = 0.42f;
        sign.Object.AddText("Text", "", 0, 2, width - 48, 48, 36).Says(key).Weight = 14;
    }

    private static void BuildTopBar(SceneObject root, Window_LevelSelect window)
    {
        var bar = AddBar(root, "TopBar", 1, 128);
        window.TopBar = bar.Moves();

        var heart = AddCounter(bar, "BTN_BuyHeart", "icon_heart", TopBarTemplate.Lives);
        window.BTN_BuyHeart = heart.Object.AddComponent(new Button { GreysOut = false });
        window.TB_Heart = heart.Object.Find("Text")!.GetComponent<Label>()!;
        window.TB_Heart.Object.Name = "TB_Heart";
        window.TB_HeartCount = heart.Object.Find("Icon")!.AddCaption("TB_HeartCount", "", 0, 2, 70, 60, 50, "#7a0a1f");
        // It has the same middle as the number and is larger, 100 against 70, so it covers the
        // number while it is active.
        var endless = heart.Object.Find("Icon")!.AddImage("Endless", HouseStyle.Art("icon_heart_unlimited"), 0, 0, 100, 100);
        endless.CatchesPointer = false;
        window.EndlessHeart = endless.Object;
        window.IMG_Add = AddPlus(heart, "IMG_Add");

        var gold = AddCounter(bar, "BTN_Gold", "icon_coin", TopBarTemplate.Coins);
        window.BTN_Gold = gold.Object.AddComponent<Button>();
        // The rolling number joins the label on the same object, so both go by the name TB_Gold.
        window.TB_Gold = gold.Object.Find("Text")!.AddComponent<RollingNumber>();
        window.TB_Gold.Object.Name = "TB_Gold";
        window.GoldPlus = AddPlus(gold, "imgGoldAdd").Object;

        var star = AddCounter(bar, "BTN_Star", "icon_star", TopBarTemplate.Stars);
        // For display only: the button can't be pressed, and GreysOut is off so that it doesn't
        // look disabled.
        window.BTN_Star = star.Object.AddComponent(new Button { IsInteractable = false, GreysOut = false });
        window.TB_Star = star.Object.Find("Text")!.GetComponent<Label>()!;
        window.TB_Star.Object.Name = "TB_Star";
        star.Object.Find("Icon")!.Name = "ImageIcon";

        window.BTN_Options = bar.AddRoundButton("BTN_Options", "gear", 0, 0, 108);
        // Replaces the 0, 0 passed above. Tied to the upper right corner, the button keeps its
        // distance from that edge at any window width.
        window.BTN_Options.Object.GetUiRect().AnchorAt(1, 1).Place(-92, TopBarTemplate.FromTop - 6, 108, 108);
        window.BTN_Options.Named("settings.title", -1);
    }

    /// <summary>As wide as the window, at its lower (0) or upper (1) edge.</summary>
    private static SceneObject AddBar(SceneObject root, string name, int edge, float height)
    {
        var bar = root.AddBox(name);
        var rect = bar.GetUiRect();
        rect.AnchorMin = new(0, edge);
        rect.AnchorMax = new(1, edge);
        rect.Pivot = new(0.5f, edge);
        // Edge 1 with height 128 gives offsets from -128 to 0, a strip below the upper edge; edge
        // 0 with 140 gives 0 to 140, a strip above the lower one. The formulas hold for these two
        // edges only.
        rect.OffsetMin = new(0, -edge * height);
        rect.OffsetMax = new(0, (1 - edge) * height);
        return bar;
    }

    private static Image AddCounter(SceneObject bar, string name, string icon, (float X, float Width) place)
    {
        var counter = bar.AddCounter(name, icon, "", 0, 0, place.Width);
        // The zeros above are just a start: the place is measured from the upper left corner, and
        // the width set here is what AddPlus reads.
        counter.Rect.AnchorAt(0, 1).Place(place.X, TopBarTemplate.FromTop, place.Width, 74);
        return counter;
    }

    private static Image AddPlus(Image counter, string name)
    {
        // The plus is centred 22 inside the counter's right edge, so it stands out by 31 - 22 = 9.
        // The counter must have its final width by now.
        var plus = counter.Object.AddImage(name, HouseStyle.Art("button_round_green"), (counter.Rect.Width / 2) - 22, 0, 62, 62);
        plus.Object.AddImage("Sign", HouseStyle.Art("glyph_plus"), 0, 2, 40, 40).CatchesPointer = false;
        return plus;
    }

    /// <summary>It stands at the right edge.</summary>
    private static void BuildLeftBar(SceneObject root, Window_LevelSelect window)
    {
        var bar = root.AddBox("LeftBar");
        window.LeftBar = bar.Moves();
        bar.GetUiRect().AnchorAt(1, 1).Place(-100, -400, 200, 500);

        window.BTN_FreeVideo = bar.AddRoundButton("BTN_FreeVideo", "video", 0, -104, 136, "button_round_blue");
        window.imgVideo = window.BTN_FreeVideo.Object.Find("Icon")!.GetComponent<Image>()!;
        window.imgVideo.Object.Name = "imgVideo";
        var gain = window.BTN_FreeVideo.Object.AddImage("Gain", HouseStyle.Art("bar_back"), 6, -66, 128, 46).Object;
        gain.AddImage("Coin", HouseStyle.Art("icon_coin"), -48, 0, 54, 54);
        // A fixed text: nothing here ties it to the coins that the video really pays, so a change
        // there has to be repeated here.
        gain.AddCaption("Coins", "+10", 16, 2, 80, 40, 32);

        window.BTN_StarGift = bar.AddButton("BTN_StarGift", HouseStyle.Art("medallion"), 0, 142, 176, 176)
            .Named("starGift.title", -1);
        var gift = window.BTN_StarGift.Object;
        gift.AddImage("Chest", AssetStore.Current.Sprite("shell/chest"), 0, 8, 128, 116);
        window.GiftNews =
            RewardWindowTemplates.AddSkeleton(gift.AddBox("News", -62, 58), "GiftNews", "story/caution", "still", true).Object;
        // A bare box without a picture; the window takes just its rect, as a position on the gift.
        window.starTargetPos = gift.AddBox("starTargetPos", 0, -8, 10, 10).GetUiRect();
        var fill = gift.AddProgressBar("PB_StarGift", 0, -84, 168, 48, "bar_fill_green");
        // AddProgressBar returns the fill, which lies two levels below the object of the whole
        // bar. Slider and caption belong on that outer object, so a change in the nesting would
        // put both in the wrong place.
        window.PB_StarGift = fill.Object.Parent!.Parent!.AddComponent<Slider>();
        window.PB_StarGift.Fill = fill;
        // It only shows progress: the player can't drag it, and it keeps its colours all the same.
        window.PB_StarGift.IsInteractable = false;
        window.PB_StarGift.GreysOut = false;
        window.TB_StarGiftProgress = fill.Object.Parent!.Parent!.AddCaption("TB_StarGiftProgress", "", 0, 2, 150, 40, 32);
    }

    private static void BuildBottomBar(SceneObject root, Window_LevelSelect window)
    {
        var bar = AddBar(root, "BottomBar", 0, 140);
        window.BottomBar = bar.Moves();

        window.BTN_Home = bar.AddRoundButton("BTN_Home", "home", 0, 0, 120);
        // Tied to the lower left corner, as the practice button is to the lower right one, so both
        // stay at their edges when the window gets wider.
        window.BTN_Home.Object.GetUiRect().AnchorAt(0, 0).Place(92, 84, 120, 120);
        window.BTN_Home.Named("worldMap.name.House", 1);

        AddPractice(bar, window);
    }

    /// <summary>A button like the way home. A click opens the note, and the number that is typed appears there.</summary>
    private static void AddPractice(SceneObject bar, Window_LevelSelect window)
    {
        // A plain image rather than a button, because the InputField added at the end sits on this
        // object and takes the clicks.
        var button = bar.AddImage("LevelInput", HouseStyle.Art("button_round"), 0, 0, 120, 120);
        button.Rect.AnchorAt(1, 0).Place(-142, 144, 120, 120);
        button.Object.AddImage("Icon", HouseStyle.Art("glyph_retry"), 0, 4, 77, 77).CatchesPointer = false;
        AddSign(button.Object, "shell.goToLevel", 246, -94);

        // It belongs to the field: a click on the note doesn't end the typing.
        var note = button.Object.AddImage("PracticeNote", HouseStyle.Art("bubble"), -138, 274, 520, 310);
        note.Object.AddImage("Tail", HouseStyle.Art("bubble_tail"), 134, -167).CatchesPointer = false;
        note.Object.AddText("Text", "", 0, 52, 450, 160, 38).Says("shell.practice");
        // Text and hint share this inset: the field shows the hint as its placeholder and writes
        // what is typed into the text.
        var inset = note.Object.AddInset("Number", 0, -86, 240, 84).Object;
        var text = inset.AddText("Text", "", 0, 2, 170, 60, 48);
        var hint = inset.AddText("Hint", "", 0, 2, 200, 64, 46);
        hint.Tint = Color.White.WithAlpha(0.7f);
        window.PracticeNote = note.Object;
        window.BTN_EndPractice = note.Object.AddButton("BTN_EndPractice", HouseStyle.Art("button_close"), 222, 142, 84, 84);
        // Whole numbers of up to four characters, so 9999 is the highest that can be typed. The
        // label lies in the note, while the field itself sits on the round button.
        window.input = button.Object.AddComponent(
            new InputField { Label = text, Placeholder = hint, Limit = 4, Accepts = InputField.Content.WholeNumber });
    }

    private static void BuildPlay(SceneObject root, Window_LevelSelect window)
    {
        var holder = root.AddBox("PlayHolder");
        // Place and entrance move belong to the holder; the button lies at 0, 0 in it with the
        // same 460 by 150.
        holder.GetUiRect().AnchorAt(0.5f, 0).Place(0, 112, 460, 150);
        holder.Moves("Pop in, second");
        window.BTN_Play = holder.AddTextButton("BTN_Play", ButtonLook.Green, "", 0, 0, 460, 150);
        window.BTN_Play.GreysOut = false;
        // The button's own label serves as the window's TB_CurrentLevel; it is built empty and
        // left for the window to fill.
        window.TB_CurrentLevel = window.BTN_Play.Object.Find("Text")!.GetComponent<Label>()!;
        window.TB_CurrentLevel.Object.Name = "TB_CurrentLevel";
    }
}
