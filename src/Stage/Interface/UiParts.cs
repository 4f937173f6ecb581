namespace Stage;

/// <summary>
/// Short ways to put an interface together. Places count from the middle of the parent to the middle of the new part, in
/// canvas units; change the anchors afterwards where a part belongs to an edge.
/// </summary>
public static class UiParts
{
    /// <summary>An empty rectangle to put other parts in.</summary>
    public static SceneObject AddBox(
        this SceneObject parent, string name, float x = 0, float y = 0, float width = 100, float height = 100)
    {
        var box = new SceneObject(name, parent);
        box.GetUiRect().Place(x, y, width, height);
        return box;
    }

    /// <summary>A picture; as large as its sprite where no size is given.</summary>
    public static Image AddImage(
        this SceneObject parent, string name, Sprite? sprite, float x = 0, float y = 0, float width = 0, float height = 0)
    {
        var image = parent.AddBox(name, x, y, width, height).AddComponent<Image>();
        image.Sprite = sprite;
        if (width == 0 && height == 0) image.SetNativeSize();
        return image;
    }

    public static Label AddLabel(
        this SceneObject parent, string name, string text, float x, float y, float width, float height, float size = 36)
    {
        var label = parent.AddBox(name, x, y, width, height).AddComponent<Label>();
        label.Text = text;
        label.Size = size;
        return label;
    }

    /// <summary>A picture to click.</summary>
    public static Button AddButton(
        this SceneObject parent, string name, Sprite? sprite, float x = 0, float y = 0, float width = 0, float height = 0) =>
        parent.AddImage(name, sprite, x, y, width, height).Object.AddComponent<Button>();
}
