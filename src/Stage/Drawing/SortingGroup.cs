namespace Stage;

/// <summary>
/// Keeps everything drawn on its object and below together: towards the rest it has one place in the drawing order, and
/// inside the group its members are sorted among themselves.
/// </summary>
public class SortingGroup : Layered
{
    private bool drawsInTreeOrder;
    private bool standsAlone;
    private Camera? camera;

    /// <summary>Members of equal layer and order are drawn as they stand in the tree, parents first, instead of by depth.</summary>
    public bool DrawsInTreeOrder
    {
        get => drawsInTreeOrder;
        set => Change(ref drawsInTreeOrder, value);
    }

    /// <summary>True sorts the group among everything in the world, even below another group.</summary>
    public bool StandsAlone
    {
        get => standsAlone;
        set => Change(ref standsAlone, value);
    }

    /// <summary>The only camera that sees an outermost group, whatever its layers. Without one, cameras choose by layer.</summary>
    public Camera? Camera
    {
        get => camera;
        set => Change(ref camera, value);
    }

    /// <summary>The camera that alone sees it right now.</summary>
    internal virtual Camera? Viewer => camera;

    internal DrawOrder Members { get; private set; } = new();

    internal override void RunningChanged(bool isRunning)
    {
        if (isRunning) Members = new();
        Object.SortingGroup = isRunning ? this : null;
        base.RunningChanged(isRunning);
    }

    private void Change<T>(ref T field, T value)
    {
        field = value;
        if (IsLive) World.Drawing.TreeChanged();
    }
}
