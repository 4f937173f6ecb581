/*
 * Requests gather in the world's single pass, and each is widened to the outermost of the layout
 * groups directly above it before anything is placed. From there the tree is walked from the top
 * down, once for each axis, and the size fitters and layout groups on the objects do the work. Run
 * does this at once for one rectangle, without climbing. Measure is the way back up: a group calls
 * it to learn what a child wants.
 */
namespace Stage;

/// <summary>
/// Collects the rectangles whose layout has to be made anew and does so once at the end of the frame: first all widths,
/// then all heights.
/// </summary>
internal sealed class LayoutPass
{
    private readonly List<UiRect> _requested = [];
    private bool _isRunning;

    public static void Request(UiRect rect)
    {
        if (rect.AwaitsLayout || !rect.Object.IsActive) return;
        if (!HasLayout(rect.Object) && rect.Object.Parent?.GetComponent<LayoutGroup>() == null) return;
        var pass = rect.World.Single<LayoutPass>();
        // What is asked for while rectangles are being placed is dropped, not queued.
        if (pass._isRunning) return;
        rect.AwaitsLayout = true;
        pass._requested.Add(rect);
    }

    public static void Run(UiRect rect)
    {
        var pass = rect.World.Single<LayoutPass>();
        if (!pass._isRunning) pass.Arrange(rect);
    }

    public void RunRequested()
    {
        // Handlers of resized widgets may ask again; what they ask for then waits for the next frame.
        var count = _requested.Count;
        for (var i = 0; i < count; i++)
        {
            var rect = _requested[i];
            // Arranging clears the flag in the whole active subtree, so of two queued siblings in
            // one group only the first causes work.
            if (rect.AwaitsLayout && !rect.IsDestroyed && rect.Object.IsActive) Arrange(TopOf(rect));
            rect.AwaitsLayout = false;
        }

        _requested.RemoveRange(0, count);
    }

    public static LayoutSize Measure(UiRect rect, int axis)
    {
        var wish = default(LayoutSize);
        LayoutElement? element = null;
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is LayoutElement { Enabled: true } found) element = found;
            if (components[i] is not ILayoutContent content || !components[i].Enabled) continue;
            var one = content.Measure(axis);
            wish = new(Math.Max(wish.Min, one.Min), Math.Max(wish.Preferred, one.Preferred),
                Math.Max(wish.Flexible, one.Flexible));
        }

        // The element has the last word: contents with minimums of 10 and 30 give 30, but a
        // MinWidth of 20 makes that 20.
        return element?.Correct(axis, wish) ?? wish;
    }

    private static bool HasLayout(SceneObject thing)
    {
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is LayoutGroup or SizeFitter) return true;
        }

        return false;
    }

    /// <summary>The outermost rectangle whose layout depends on this one.</summary>
    private static UiRect TopOf(UiRect rect)
    {
        while (rect.Object.Parent is { UiRect: { } outer } parent && parent.GetComponent<LayoutGroup>() != null) rect = outer;
        return rect;
    }

    private static void Arrange(UiRect rect, int axis)
    {
        var thing = rect.Object;
        rect.AwaitsLayout = false;
        var components = thing.Components;
        // Fitters come first, since a group divides the size that its rectangle has by then.
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is SizeFitter { Enabled: true } fitter) fitter.Apply(axis);
        }

        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is LayoutGroup { Enabled: true } group) group.Arrange(axis);
        }

        // Children follow their group, which may just have set the size that they have to divide.
        var children = thing.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is { ActiveSelf: true, UiRect: { } inner }) Arrange(inner, axis);
        }
    }

    private void Arrange(UiRect rect)
    {
        _isRunning = true;
        try
        {
            Arrange(rect, 0);
            Arrange(rect, 1);
        }
        finally
        {
            // Left set after an exception, this would block every later request and run.
            _isRunning = false;
        }
    }
}
