namespace Velkit.Utils;

/// <summary>What lies under the mouse.</summary>
public static class EventUtil
{
    /// <summary>True over the interface, and not over a thing of the world that can be clicked.</summary>
    public static bool IsPointerOverEventSystem() =>
        World.Current.Input.Mouse is { } mouse && World.Current.Pointers.Topmost(mouse)?.UiRect != null;

    /// <summary>True when this very object is the first that can be picked under the mouse.</summary>
    public static bool CheckMouseHit2D(SceneObject go) =>
        World.Current.Input.Mouse is { } mouse && Camera.Main is { } camera &&
        camera.ScreenToWorld(mouse) is var point && World.Current.Picking.At(new Vector2(point.X, point.Y))?.Object == go;

    /// <summary>True while the mouse rests on an interface object, and on nothing before it.</summary>
    public static bool IsUnderMouse(SceneObject thing) =>
        World.Current.Input.Mouse is { } mouse && thing.GetUiRect().Rect.Contains(PointerSet.ToLocal(thing, mouse))
        && World.Current.Pointers.Topmost(mouse)?.IsBelow(thing) == true;
}
