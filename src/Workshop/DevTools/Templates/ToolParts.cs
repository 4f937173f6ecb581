/*
 * Extension methods that add ready-styled controls to a parent object and return the part that
 * callers go on working with. A scrolling list takes two calls: AddToolScroll builds the view and
 * its content, then InColumns gives that content a grid and returns the object to which the
 * entries are added.
 */
namespace orvel.game;

/// <summary>The plain controls of the tools: small, flat, and many to a screen.</summary>
internal static class ToolParts
{
    public static readonly Color Night = Color.Hex("#12303f");

    /// <summary>Its word is its first child.</summary>
    public static Button AddToolButton(
        this SceneObject parent, string name, string text, float x, float y, float width, float height = 56)
    {
        var button = parent.AddButton(name, HouseStyle.Art("panel_inset"), x, y, width, height);
        button.GetComponent<Image>()!.PixelScale = 0.5f;
        // The size already allows for the margins set by Stretch: 10 + 10 across and 4 + 4 down.
        var word = button.Object.AddText("Text", text, 0, 0, width - 20, height - 8, 25);
        word.Rect.Stretch(10, 4, 10, 4);
        return button;
    }

    public static Label AddToolLine(
        this SceneObject parent, string name, float x, float y, float width, float height, float size = 25)
    {
        var line = parent.AddText(name, "", x, y, width, height, size);
        line.Alignment = Alignment.UpperLeft;
        line.CatchesPointer = false;
        return line;
    }

    public static InputField AddToolInput(this SceneObject parent, string name, string hint, float x, float y, float width)
    {
        var field = parent.AddImage(name, Sprite.White, x, y, width, 60).Object;
        var placeholder = field.AddText("Placeholder", hint, 0, 0, width - 24, 52, 28);
        placeholder.Color = placeholder.Color.WithAlpha(0.5f);
        var text = field.AddText("Text", "", 0, 0, width - 24, 52, 28);
        // Typed text is shown as it is, so that something like <b> is not taken for a tag.
        text.HasTags = false;
        return field.AddComponent(new InputField { Label = text, Placeholder = placeholder });
    }

    /// <summary>A view that scrolls up and down. Its content hangs from the top.</summary>
    public static ScrollView AddToolScroll(this SceneObject parent, string name, float x, float y, float width, float height)
    {
        var view = parent.AddImage(name, Sprite.White, x, y, width, height);
        view.Tint = Color.Clear;
        view.Object.AddComponent<Mask>();
        // With pivot and anchor both at the top middle, Place(0, 0) lays the content's top edge on
        // that of the view, and added height goes downwards.
        var content = view.Object.AddBox("List").GetUiRect();
        content.Pivot = new(0.5f, 1);
        content.AnchorAt(0.5f, 1).Place(0, 0, width, height);
        return view.Object.AddComponent(new ScrollView { Content = content });
    }

    /// <summary>Lays out what is put into a scroll view in columns, and lets it grow with them.</summary>
    public static SceneObject InColumns(this ScrollView view, int columns, float rowHeight, float gap = 8)
    {
        var content = view.Content!;
        // Only the gaps between columns count: 4 columns in 600 with a gap of 8 are (600 - 24) / 4
        // = 144 wide. Columns must be at least 1. The width is read once, so a later change of the
        // content's width leaves the cells as they are.
        var width = (content.Width - (gap * (columns - 1))) / columns;
        content.Object.AddComponent(new GridLayout { Columns = columns, CellSize = new(width, rowHeight), Spacing = new(gap) });
        // Lets the height follow the rows; the width stays as AddToolScroll set it.
        content.Object.AddComponent(new SizeFitter { Vertical = SizeFitter.Fit.Preferred });
        return content.Object;
    }
}
