namespace orvel.game;

/// <summary>What all windows of the shell share.</summary>
internal static class ShellParts
{
    private const float HighestRim = 376;

    /// <summary>Shows the text of a key, in whatever language is set.</summary>
    public static Label Says(this Label label, string key)
    {
        label.Object.AddComponent(new UITextLanguage { langKey = key });
        return label;
    }

    /// <summary>The same for the word on a button.</summary>
    public static Button Says(this Button button, string key)
    {
        button.Object.Find("Text")!.GetComponent<Label>()!.Says(key);
        return button;
    }

    /// <summary>Puts a sign before the word on a button.</summary>
    public static Button WithSign(this Button button, string glyph)
    {
        var size = button.Object.GetUiRect().Size;
        var word = button.Object.Find("Text")!.GetComponent<Label>()!;
        button.Object.AddImage("Sign", HouseStyle.Art("glyph_" + glyph), 82 - (size.X / 2), 5, 84, 84).CatchesPointer = false;
        word.Rect.Place(42, 6, size.X - 184, size.Y * 0.7f);
        word.Size = Math.Min(word.Size, 52);
        return button;
    }

    /// <summary>Gives an element a way in and a way out.</summary>
    public static UI_Base Moves(this SceneObject element, string enter = "", string leave = "")
    {
        element.GetOrAddComponent<CanvasGroup>();
        return element.AddComponent(new UI_Base { enterActionDescription_ = enter, outActionDescription_ = leave });
    }

    /// <summary>A window over everything else: what lies behind grows dark, and the panel pops in.</summary>
    public static Image AddPopUp(this SceneObject root, float width, float height, string titleKey = "", float ribbonWidth = 720)
    {
        root.AddShade();

        // The ribbon of a high panel stays below the counters.
        var panel = root.AddFit(width + 80).AddPanel("Panel", width, height, 0, Math.Min(-20, HighestRim - (height / 2)));
        panel.Object.Moves("Pop in", "Pop out and close");
        if (titleKey.Length > 0) panel.AddTitle("Title", "", ribbonWidth).Says(titleKey);
        return panel;
    }

    /// <summary>Shows the player's coins while the window is open, and the lives where they matter.</summary>
    public static void ShowsPurse(this SceneObject root, bool withLives = false) =>
        root.AddComponent(new ShowsCounters { Counters = new(withLives, false, true, false, false) });

    /// <summary>A box over the whole window in which so much width can always be seen.</summary>
    public static SceneObject AddFit(this SceneObject root, float width = 1080, string name = "Fit")
    {
        var fit = root.AddBox(name);
        fit.AddComponent(new SquareFit { Needs = new(Math.Max(1080, width), 1080) });
        return fit;
    }

    /// <summary>Makes an object a window before a festive veil that hides the scene.</summary>
    public static void AddVeil(this SceneObject root)
    {
        var veil = root.AddShade();
        veil.Sprite = AssetStore.Current.Sprite("shell/veil");
        veil.Tint = Color.White;
        veil.Rect.Stretch(-40, -40, -40, -40);
    }

    /// <summary>Makes an object a window before a dark ground.</summary>
    public static Image AddShade(this SceneObject root)
    {
        root.AddComponent<Canvas>();
        root.AddComponent<UI_Window>();
        var shade = root.AddImage("Shade", null);
        shade.Tint = HouseStyle.Shade.WithAlpha(UIBoxOverlayInfo.DefaultAlpha);
        shade.Rect.Stretch();
        shade.Object.Moves("Fade in", "Fade out");
        return shade;
    }

    /// <summary>A round button that stays on or off, and is struck through while it is off.</summary>
    public static Toggle AddRoundToggle(
        this SceneObject parent, string name, string glyph, float x, float y, float size, bool strikesOut = true)
    {
        var ground = parent.AddImage(name, HouseStyle.Art("button_round"), x, y, size, size).Object;
        Image AddSign(string sign, float share) =>
            ground.AddImage(sign, HouseStyle.Art("glyph_" + sign), 0, size * 0.035f, size * share, size * share);
        AddSign(glyph, 0.64f);
        return ground.AddComponent(new Toggle { OffMark = strikesOut ? AddSign("off", 0.72f) : null });
    }

    /// <summary>A round switch for music or sounds.</summary>
    public static SwitchButton AddSwitch(
        this SceneObject parent, string name, string kind, string glyph, float x, float y, float size)
    {
        var button = parent.AddRoundButton(name, glyph, x, y, size);
        var icon = button.Object.Find("Icon")!.GetComponent<Image>()!;
        icon.Object.Name = "img" + kind;
        var stroke = button.Object.AddImage(
            "imgLine" + kind, HouseStyle.Art("glyph_off"), 0, size * 0.035f, size * 0.72f, size * 0.72f);
        stroke.CatchesPointer = false;
        return button.Object.AddComponent(new SwitchButton { Icon = icon, Stroke = stroke });
    }
}
