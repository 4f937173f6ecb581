namespace orvel.game;

/// <summary>
/// The look of every box and window, one call for each part, so that all of them are of one house. Places count from the
/// middle of the parent; change the anchors afterwards where a part belongs to an edge.
/// </summary>
public static class HouseStyle
{
    public static readonly Color Cream = Color.Hex("#fff6df");
    public static readonly Color Ink = Color.Hex("#4a2a12");
    public static readonly Color Strong = Color.Hex("#b3122a");

    /// <summary>What lies between an open box and the things behind it.</summary>
    public static readonly Color Shade = Color.Hex("#0b1f2c").WithAlpha(0.6f);

    /// <summary>What a button keeps free on each side of its word.</summary>
    public const float ButtonAir = 50;

    private static readonly TextShadow SoftShadow = new(Color.Hex("#3a1046").WithAlpha(0.45f), new(0, -5));

    /// <summary>The cream board with its wooden rim that carries a box.</summary>
    public static Image AddPanel(this SceneObject parent, string name, float width, float height, float x = 0, float y = 0) =>
        parent.AddImage(name, Art("panel"), x, y, width, height);

    /// <summary>A field let into a panel, for texts, lists and icons.</summary>
    public static Image AddInset(this SceneObject parent, string name, float x, float y, float width, float height) =>
        parent.AddImage(name, Art("panel_inset"), x, y, width, height);

    /// <summary>The ribbon over the upper rim of a panel, with the title on it.</summary>
    public static Label AddTitle(this Image panel, string name, string text, float ribbonWidth = 720)
    {
        var ribbon = panel.Object.AddImage(name + "Ribbon", Art("ribbon"), 0, -32, ribbonWidth, 150);
        ribbon.Rect.AnchorAt(0.5f, 1);
        return ribbon.Object.AddHeadline(name, text, 0, 11, ribbonWidth - 170, 92, 66);
    }

    /// <summary>A coloured niche in a panel, with light turning behind what is put into it.</summary>
    public static SceneObject AddShowcase(
        this SceneObject parent, string name, ShowcaseLook look, float x, float y, float width, float height, float lightY = 0)
    {
        var niche = parent.AddImage(name, Art("showcase_" + look.ToString().ToLowerInvariant()), x, y, width, height).Object;
        var window = niche.AddBox("Window");
        window.GetUiRect().Stretch(12, 14, 12, 12);
        window.AddComponent<Mask>();
        var light = window.AddBox("Light", 0, lightY);
        light.LocalScale = new(new Vector2(Math.Max(width, height) / 560), 1);
        light.AddComponent(new SkeletonRenderer { Skeleton = "shell/shine", FirstAnimation = "turn" });
        return niche;
    }

    /// <summary>An amount in gold with a dark rim, which reads on cream as well as on colour.</summary>
    public static Label AddAmount(this SceneObject parent, string name, float x, float y, float width, float height, float size)
    {
        var label = parent.AddHeadline(name, "", x, y, width, height, size);
        label.Color = Color.Hex("#fffbd0");
        label.LowerColor = Color.Hex("#ffc02a");
        label.Outline = new(Color.Hex("#5e2d10"));
        label.Shadow = new(Color.Hex("#3d1f0b"), new(0, -4));
        return label;
    }

    /// <summary>Large cream letters with a purple rim: titles, numbers to be proud of.</summary>
    public static Label AddHeadline(
        this SceneObject parent, string name, string text, float x, float y, float width, float height, float size = 78)
    {
        var label = parent.AddLabel(name, text, x, y, width, height, size);
        label.Fits = true;
        label.Weight = 15;
        label.Color = Cream;
        label.Outline = new(Color.Hex("#431175"));
        label.Shadow = new(Color.Hex("#2b0a50"), new(0, -5));
        return label;
    }

    /// <summary>Running text in dark ink; it wraps and grows smaller before it leaves its place.</summary>
    public static Label AddText(
        this SceneObject parent, string name, string text, float x, float y, float width, float height, float size = 42)
    {
        var label = parent.AddLabel(name, text, x, y, width, height, size);
        label.Fits = true;
        label.Weight = 12;
        label.Color = Ink;
        return label;
    }

    /// <summary>A number or word on a dark ground or a picture: white with a rim in the given colour.</summary>
    public static Label AddCaption(
        this SceneObject parent, string name, string text, float x, float y, float width, float height,
        float size = 46, string rim = "#3d1f0b")
    {
        var label = parent.AddLabel(name, text, x, y, width, height, size);
        label.Fits = true;
        label.Weight = 14;
        label.Color = Color.White;
        label.Outline = new(Color.Hex(rim), 5);
        label.Shadow = SoftShadow;
        return label;
    }

    /// <summary>A button with a word on it. The word is its child "Text".</summary>
    public static Button AddTextButton(
        this SceneObject parent, string name, ButtonLook look, string text, float x, float y,
        float width = 380, float height = 120)
    {
        var button = parent.AddButton(name, Art("button_" + look.ToString().ToLowerInvariant()), x, y, width, height);
        button.Object.AddCaption("Text", text, 0, 6, width - (2 * ButtonAir), height * 0.75f, height * 0.47f, RimOf(look));
        return button.LightsUp();
    }

    /// <summary>Gives a button with a word another colour.</summary>
    public static void Wear(this Button button, ButtonLook look)
    {
        button.Object.GetComponent<Image>()!.Sprite = Art("button_" + look.ToString().ToLowerInvariant());
        var word = button.Object.GetComponentInChildren<Label>(true)!;
        word.Outline = new(Color.Hex(RimOf(look)), 5);
    }

    /// <summary>Lets the button grow up to this width where its word is long in some language.</summary>
    public static Button GrowsTo(this Button button, float width)
    {
        var word = button.Object.Find("Text")!.GetComponent<Label>()!;
        button.Object.AddComponent(new GrowsWithWord { Word = word, Least = button.Object.GetUiRect().Width, Most = width });
        return button;
    }

    /// <summary>
    /// Puts a price in coins beside the button's word, and returns its number. Without a key the caller writes the word.
    /// </summary>
    public static Label AddPrice(this Button button, string name, string key = "")
    {
        const float coin = 84;
        const float size = 60;
        button.IsReadFirst = true;
        var thing = button.Object;
        var height = thing.GetUiRect().Height;
        var row = thing.AddBox("Price");
        row.GetUiRect().Stretch(ButtonAir - 6, 12, ButtonAir - 6, 0);
        row.AddComponent(new HorizontalLayout { Alignment = Alignment.MiddleCenter, Spacing = 16, ControlsWidth = true });
        var word = thing.GetComponentInChildren<Label>()!;
        word.Object.SetParent(row, false);
        word.Size = size;
        if (key.Length > 0) word.Says(key);
        var picture = row.AddImage("Coin", Art("icon_coin"), 0, 0, coin, coin);
        picture.CatchesPointer = false;
        picture.Object.AddComponent(new LayoutElement { MinWidth = coin, PreferredWidth = coin });
        return row.AddCaption(name, "", 0, 0, 100, height * 0.75f, size, RimOf(ButtonLook.Gold));
    }

    /// <summary>A round wooden button with a sign on it. The sign is its child "Icon".</summary>
    public static Button AddRoundButton(
        this SceneObject parent, string name, string glyph, float x, float y, float size = 112, string ground = "button_round")
    {
        var button = parent.AddButton(name, Art(ground), x, y, size, size);
        button.Object.AddImage("Icon", Art("glyph_" + glyph), 0, size * 0.035f, size * 0.64f, size * 0.64f)
            .CatchesPointer = false;
        return button.LightsUp();
    }

    /// <summary>
    /// Names a thing without a word while the mouse rests on it. The plate stands to the left (-1) or right (1) of it, or
    /// above it (0), where it ends with the thing's right side.
    /// </summary>
    public static T Named<T>(this T thing, string key, int side) where T : Component
    {
        const float gap = 26;
        const float height = 74;
        const float air = 34;
        const float widest = 620;
        var size = thing.Object.GetUiRect().Size / 2;
        var plate = thing.Object.AddImage("NameTag", Art("counter"), 0, 0, widest, height);
        plate.Rect.Pivot = side == 0 ? new(1, 0) : new((1 - side) / 2f, 0.5f);
        plate.Rect.AnchoredPosition = side == 0 ? new(size.X, size.Y + (gap / 2)) : new(side * (size.X + gap), 0);
        var word = plate.Object.AddCaption("Text", "", 0, 2, widest - (2 * air), height - 12, 44).Says(key);
        plate.Object.AddComponent(new GrowsWithWord { Word = word, Air = air, Least = 120, Most = widest });
        var group = plate.Object.AddComponent(new CanvasGroup { Alpha = 0, CatchesPointer = false });
        plate.Object.SetActive(false);
        thing.Object.AddComponent(new NameTag { Plate = group });
        return thing;
    }

    /// <summary>The red cross on the upper right corner of a panel.</summary>
    public static Button AddCloseButton(this Image panel, string name = "CloseButton")
    {
        var button = panel.Object.AddButton(name, Art("button_close"), -42, -42).LightsUp();
        button.Object.GetUiRect().AnchorAt(1, 1);
        return button;
    }

    /// <summary>A dark field with an icon on its left end and a number: its children are "Icon" and "Text".</summary>
    public static Image AddCounter(
        this SceneObject parent, string name, string icon, string text, float x, float y, float width = 260)
    {
        var field = parent.AddImage(name, Art("counter"), x, y, width, 74);
        field.Object.AddCaption("Text", text, 16, 2, width - 130, 62, 46);
        field.Object.AddImage("Icon", Art(icon), (-width / 2) + 24, 2, 100, 100).CatchesPointer = false;
        return field;
    }

    /// <summary>
    /// A progress bar. The returned fill shows a progress from 0 to 1 as the x of its <see cref="UiRect.AnchorMax"/>.
    /// </summary>
    public static UiRect AddProgressBar(
        this SceneObject parent, string name, float x, float y, float width, float height = 46, string fill = "bar_fill")
    {
        var back = parent.AddImage(name, Art("bar_back"), x, y, width, height);
        var track = back.Object.AddBox("Track");
        track.GetUiRect().Stretch(7, 7, 7, 7);
        var bar = track.AddImage("Fill", Art(fill));
        bar.CatchesPointer = false;
        return bar.Rect.Stretch();
    }

    /// <summary>
    /// A sheet for speech. Its tail grows out of the left (-1) or right (1) side, at this height from the middle.
    /// </summary>
    public static Image AddSpeech(
        this SceneObject parent, string name, float x, float y, float width, float height, float side, float tailY)
    {
        const float beyond = 28; // From the sheet's side to the middle of the tail, which covers the rim there.
        var sheet = parent.AddImage(name, Art("bubble"), x, y, width, height);
        var tail = sheet.Object.AddImage("Tail", Art("bubble_tail_side"), side * ((width / 2) + beyond), tailY);
        tail.Object.LocalScale = new(-side, 1, 1);
        return sheet;
    }

    public static Sprite Art(string name) => AssetStore.Current.Sprite("ui/" + name);

    private static Button LightsUp(this Button button)
    {
        button.Object.AddComponent<HighLightButton>();
        return button;
    }

    private static string RimOf(ButtonLook look) => look switch
    {
        ButtonLook.Green => "#0f5a1e",
        ButtonLook.Gold => "#6b3203",
        ButtonLook.Red => "#750a1e",
        ButtonLook.Blue => "#0b3577",
        _ => "#7a5430",
    };
}
