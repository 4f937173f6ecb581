namespace Stage;

/// <summary>
/// Keeps everything drawn on its object and below together: towards the rest it has one place in the drawing order, and
/// inside the group its members are sorted among themselves.
/// </summary>
public class SortingGroup : Layered
{
    private bool _drawsInTreeOrder;
    private bool _standsAlone;
    private Camera? _camera;

    /// <summary>
    /// Members of equal layer and order are drawn as they stand in the tree, parents first, instead of by depth.
    /// </summary>
    public bool DrawsInTreeOrder
    {
        get => _drawsInTreeOrder;
        set => Change(ref _drawsInTreeOrder, value);
    }

    /// <summary>True sorts the group among everything in the world, even below another group.</summary>
    public bool StandsAlone
    {
        get => _standsAlone;
        set => Change(ref _standsAlone, value);
    }

    /// <summary>
    /// The only camera that sees an outermost group, whatever its layers. Without one, cameras choose by layer.
    /// </summary>
    public Camera? Camera
    {
        get => _camera;
        set => Change(ref _camera, value);
    }

    /// <summary>The camera that alone sees it right now.</summary>
    internal virtual Camera? Viewer => _camera;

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
