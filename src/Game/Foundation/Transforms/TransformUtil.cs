/*
 * Reads and writes positions through Place and Put, where the local flag chooses between
 * LocalPosition and Position. The setters and adders read the whole vector, change some axes and
 * write it back, so the other axes keep their values. Removing children detaches each one before
 * destroying it.
 */
namespace Velkit.Utils;

/// <summary>Moves objects along single axes, in their parent's units or in the world's, and clears them of children.</summary>
public static class TransformUtil
{
    public static void SetPositionX(this SceneObject t, float x, bool local) => Put(t, Place(t, local) with { X = x }, local);

    public static void SetPositionY(this SceneObject t, float y, bool local) => Put(t, Place(t, local) with { Y = y }, local);

    public static void SetPositionZ(this SceneObject t, float z, bool local) => Put(t, Place(t, local) with { Z = z }, local);

    public static void SetPositionXY(this SceneObject t, float x, float y, bool local) =>
        Put(t, new(x, y, Place(t, local).Z), local);

    public static void AddPositionX(this SceneObject t, float delta, bool local) => t.AddPositionXY(delta, 0, local);

    public static void AddPositionY(this SceneObject t, float delta, bool local) => t.AddPositionXY(0, delta, local);

    public static void AddPositionZ(this SceneObject t, float delta, bool local) =>
        t.SetPositionZ(Place(t, local).Z + delta, local);

    /// <summary>
    /// Depth stays: (1, 2, 3) moved by 4 and 0 becomes (5, 2, 3).
    /// </summary>
    public static void AddPositionXY(this SceneObject t, float dx, float dy, bool local) =>
        Put(t, Place(t, local) + new Vector3(dx, dy, 0), local);

    public static void SwapPosition(SceneObject t1, SceneObject t2, bool local)
    {
        // Both places are read before either is written, or the second object would get its own
        // place back. With local set, the objects trade coordinates, which means trading places
        // only under the same parent.
        var first = Place(t1, local);
        var second = Place(t2, local);
        Put(t1, second, local);
        Put(t2, first, local);
    }

    /// <summary>Each keeps its depth.</summary>
    public static void SwapPositionXY(SceneObject t1, SceneObject t2, bool local)
    {
        // For example, (1, 2, 3) and (4, 5, 6) become (4, 5, 3) and (1, 2, 6).
        var first = Place(t1, local);
        var second = Place(t2, local);
        t1.SetPositionXY(second.X, second.Y, local);
        t2.SetPositionXY(first.X, first.Y, local);
    }

    /// <summary>They leave their parent at once and are gone at the end of the frame.</summary>
    public static void RemoveAllChildren(this SceneObject? parent) => parent.RemovePartChildren([]);

    /// <summary>
    /// Does nothing without an existing parent. An empty collection spares no child, which is how
    /// RemoveAllChildren uses it.
    /// </summary>
    public static void RemovePartChildren(this SceneObject? parent, IReadOnlyCollection<SceneObject> exceptChildren)
    {
        if (!parent.Exists()) return;
        // The loop runs over a copy, because SetParent changes the parent's children as it goes.
        foreach (var child in parent.Children.Except(exceptChildren).Reverse().ToArray())
        {
            child.SetParent(null, false);
            child.Destroy();
        }
    }

    private static Vector3 Place(SceneObject t, bool local) => local ? t.LocalPosition : t.Position;

    private static void Put(SceneObject t, Vector3 place, bool local)
    {
        if (local) t.LocalPosition = place;
        else t.Position = place;
    }
}
