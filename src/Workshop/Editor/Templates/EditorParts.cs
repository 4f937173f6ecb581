/*
 * Extends scene objects with the controls that the editor's windows are made of. They build on
 * each other: AddPlate gives the ground, AddWords the caption, and keys, choices, fields and lists
 * are put together from these. A starting value is set before or without telling the handlers, so
 * building a window stores nothing. Captions are translated, while object names stay as given and
 * serve to find parts again.
 */
namespace orvel.game;

/// <summary>The editor's plain controls. Every text given to them goes through <see cref="EditorTexts"/>.</summary>
public static class EditorParts
{
    /// <summary>
    /// Height of keys and choices; fields are 4 lower.
    /// </summary>
    public const float Line = 56;

    public static readonly Color Slate = Color.Hex("#12293a"), Raised = Color.Hex("#2a4d66"), Sunk = Color.Hex("#0a1b28");
    public static readonly Color Gold = Color.Hex("#ffc53d"), Blue = Color.Hex("#2f7fd6"), Green = Color.Hex("#2f9e4f"), Red =
        Color.Hex("#b8404d");

    public static Sprite Art(string name) => AssetStore.Current.Sprite("editor/" + name);

    public static SceneObject AddPlate(
        this SceneObject parent, string name, float x, float y, float width, float height, Color color)
    {
        var plate = parent.AddImage(name, Art("plate"), x, y, width, height);
        plate.Tint = color;
        return plate.Object;
    }

    public static Label AddWords(
        this SceneObject parent, string name, string text, float x, float y, float width, float size = 26,
        Alignment alignment = Alignment.MiddleCenter)
    {
        // The box is 1.6 times as high as the letters, so size 26 gets 41.6.
        var label = parent.AddText(name, EditorTexts.Say(text), x, y, width, size * 1.6f, size);
        label.Color = HouseStyle.Cream;
        label.Alignment = alignment;
        label.HasTags = false;
        // Lets a click on the caption reach the key or choice beneath it.
        label.CatchesPointer = false;
        return label;
    }

    public static Button AddKey(
        this SceneObject parent, string name, string text, float x, float y, float width, Action? click, Color? color = null)
    {
        var button = parent.AddPlate(name, x, y, width, Line, color ?? Raised).AddComponent<Button>();
        button.Object.AddWords("TB_Name", text, 0, 1, width - 16);
        // Callers may pass null and add to Clicked later, as lists do whose add key is made before
        // its handler.
        if (click != null) button.Clicked += click;
        return button;
    }

    /// <summary>A plate with a golden rim while it is on. Filling it tells nobody.</summary>
    public static Toggle AddChoice(
        this SceneObject parent, string name, string text, float x, float y, float width, bool on, Action<bool>? changed,
        ToggleGroup? group = null)
    {
        var toggle = parent.AddPlate(name, x, y, width, Line, Raised).AddComponent<Toggle>();
        var rim = toggle.Object.AddImage("CheckBoxSprite", Art("ring"));
        rim.Tint = Gold;
        rim.CatchesPointer = false;
        rim.Rect.Stretch();
        toggle.Object.AddWords("TB_Name", text, 0, 1, width - 18);
        // Comes before the handler is attached and makes no event, so callers must bring their own
        // state in line with a choice that starts on.
        toggle.SetSilently(on);
        toggle.Mark = rim;
        toggle.Group = group;
        if (changed != null) toggle.Changed += changed;
        return toggle;
    }

    /// <summary>One of several, of which one is always on.</summary>
    public static Toggle AddOption(
        this SceneObject parent, string name, string text, float x, float y, float width, bool on, Action chosen) =>
        parent.AddChoice(name, text, x, y, width, on, isOn => { if (isOn) chosen(); }, parent.GetOrAddComponent<ToggleGroup>());

    public static InputField AddField(
        this SceneObject parent, string name, string text, float x, float y, float width, bool isNumber = true)
    {
        var plate = parent.AddPlate(name, x, y, width, Line - 4, HouseStyle.Cream);
        var label = plate.AddWords("Text", "", 0, 1, width - 20, 28);
        var hint = plate.AddWords("Placeholder", "", 0, 1, width - 20);
        label.Color = HouseStyle.Ink;
        label.Wraps = false;
        hint.Color = HouseStyle.Ink.WithAlpha(0.45f);
        var field = plate.AddComponent(new InputField
        {
            Label = label,
            Placeholder = hint,
            PressedScale = 1,
            Accepts = isNumber ? InputField.Content.WholeNumber : InputField.Content.Anything,
        });
        // The value goes in as it is, without translation, and calls no handler.
        field.SetSilently(text);
        return field;
    }

    /// <summary>
    /// A field that stores every whole number typed. Anything else is ignored, or replaced where a stand-in is given.
    /// </summary>
    public static InputField AddNumber(
        this SceneObject parent, string name, int value, float x, float y, float width, Action<int> store, string? standIn = null)
    {
        var field = parent.AddField(name, $"{value}", x, y, width);
        field.Changed += text =>
        {
            if (int.TryParse(text, out var number)) store(number);
            else if (standIn != null) field.Replace(standIn);
        };
        return field;
    }

    /// <summary>Puts in a stand-in, which the next key overwrites.</summary>
    public static void Replace(this InputField field, string standIn)
    {
        field.Text = standIn;
        field.SelectAll();
    }

    /// <summary>A list that scrolls. Its entries go into the returned object.</summary>
    public static SceneObject AddList(
        this SceneObject parent, string name, float x, float y, float width, float height, int columns, float rowHeight)
    {
        const float Gap = 8;
        var back = parent.AddPlate(name, x, y, width, height, Sunk);
        var view = back.AddBox("Viewport");
        view.GetUiRect().Stretch(Gap, Gap, Gap, Gap);
        view.AddComponent<Mask>();
        var content = view.AddBox("Content");
        // Hung from its top edge, the content grows downwards as the SizeFitter adds height for
        // new rows.
        content.GetUiRect().Pivot = new(0.5f, 1);
        // Starts with no height, which the SizeFitter sets from the rows.
        content.GetUiRect().AnchorAt(0.5f, 1).Place(0, 0, width - (2 * Gap), 0);
        // Cells and the gaps between them fill the content exactly: a width of 1360 leaves 1344
        // inside, and two columns get 668 each with 8 between. Spacing and the margin of the
        // viewport share Gap, so the sum depends on both.
        content.AddComponent(new GridLayout
        {
            Columns = columns,
            CellSize = new(((width - Gap) / columns) - Gap, rowHeight),
            Spacing = new(Gap),
            Alignment = Alignment.UpperLeft,
        });
        content.AddComponent(new SizeFitter { Vertical = SizeFitter.Fit.Preferred });
        back.AddComponent(new ScrollView { Content = content.GetUiRect(), IsElastic = false });
        return content;
    }

    /// <summary>Lets the list that holds these entries glide to its end.</summary>
    public static void ScrollToEnd(this SceneObject content)
    {
        // Takes the content that AddList returned, as the ScrollView sits on the plate above it.
        var view = content.GetComponentInParent<ScrollView>()!;
        view.StartRoutine(Glide());

        IEnumerator<Wait?> Glide()
        {
            const double Seconds = 2.5;
            // Waits a frame, so that the layout can take in an entry just added before the
            // position is read.
            yield return null;
            var from = view.VerticalPosition;
            var start = view.World.Clock.Now;
            for (var left = 1.0; left > 0;)
            {
                left = Math.Max(0, 1 - ((view.World.Clock.Now - start) / Seconds));
                // Position 0 is the end of the list. The square makes the glide slow down: after
                // 1.25 of the 2.5 seconds left is 0.5, and a quarter of the way remains. The last
                // step has left at 0 and lands exactly on the end.
                view.VerticalPosition = from * (float)(left * left);
                yield return null;
            }
        }
    }

    /// <summary>Switches a control off, and lets it fade.</summary>
    public static void SetUsable(this Control control, bool usable)
    {
        control.IsInteractable = usable;
        // The group fades the control together with its caption, and is reused when the state
        // changes again.
        control.Object.GetOrAddComponent<CanvasGroup>().Alpha = usable ? 1 : 0.25f;
    }

    /// <summary>
    /// Works on keys and choices, which are built with a TB_Name; a field from AddField has no such
    /// child and would fail here.
    /// </summary>
    public static Label NameLabel(this Control control) => control.Object.Find("TB_Name")!.GetComponent<Label>()!;
}
