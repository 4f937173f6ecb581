namespace orvel.game;

/// <summary>What the home's panels are put together from.</summary>
internal static class MapPanelParts
{
    /// <summary>A place that keeps its distance from a corner or an edge of the window.</summary>
    public static SceneObject AddCorner(this SceneObject parent, string name, float anchorX, float anchorY, float x, float y)
    {
        var corner = parent.AddBox(name);
        corner.GetUiRect().AnchorAt(anchorX, anchorY).Place(x, y, 100, 100);
        return corner;
    }

    /// <summary>Lets the child "Content" slide in from so far away, and out again. Until it is shown it is not there.</summary>
    public static UIElementEffect SlidesIn(this SceneObject holder, Vector2 from) => holder.AddComponent(new UIElementEffect
    {
        effectView = holder.Find("Content"),
        activeChange = true,
        showAction = holder.AddComponent(new UIElementEffectSlideAction { way = from, comesIn = true }),
        hideAction = holder.AddComponent(new UIElementEffectSlideAction { way = from }),
    });
}
