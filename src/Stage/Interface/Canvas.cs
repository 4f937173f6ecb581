using System.Numerics;

namespace Stage;

/// <summary>
/// Everything below it is an interface, drawn in the order of the tree. An outermost canvas fills the picture of its
/// camera: 100 of its units are 1 world unit while the camera shows the height of the design, and whatever the shape of
/// the window, the whole design can be seen. A canvas below another one is an ordinary part of it until it stands alone.
/// </summary>
public sealed class Canvas : SortingGroup, IUsesUiRect
{
    public Canvas()
    {
        DrawsInTreeOrder = true;
        SortingLayer = "UI";
    }

    /// <summary>How large the interface was drawn.</summary>
    public Vector2 Design { get; set; } = Screen.Design;

    /// <summary>
    /// In windows of another shape: 0 keeps the width of the design, 1 its height, and numbers between mix both.
    /// Unset, it keeps whichever shows the whole design.
    /// </summary>
    public float? Match { get; set; }

    /// <summary>True leaves it where it stands in the world, with its own size: for bubbles and signs.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>
    /// True draws it over everything that cameras show, whether or not there is one: for curtains that outlast a scene. What
    /// flies between the world and the interface needs a canvas before the world's camera instead.
    /// </summary>
    public bool IsOverScreen { get; set; }

    /// <summary>How far before the camera it stands.</summary>
    public float PlaneDistance { get; set; } = 0.5f;

    /// <summary>How many pixels of the window one canvas unit takes.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>The canvas that it belongs to, or itself.</summary>
    public Canvas Root
    {
        get
        {
            var root = this;
            for (var at = Object.Parent; at != null; at = at.Parent)
            {
                if (at.SortingGroup is Canvas outer) root = outer;
            }

            return root;
        }
    }

    internal override Camera? Viewer
    {
        get
        {
            var root = Root;
            if (root.IsInWorld) return root.Camera.OrNull();
            return root.IsOverScreen ? World.ScreenCamera : root.Camera.OrNull() ?? World.Drawing.MainCamera;
        }
    }

    /// <summary>The canvas that this object stands on.</summary>
    public static Canvas? Of(SceneObject thing)
    {
        for (var at = thing; at != null; at = at.Parent)
        {
            if (at.SortingGroup is Canvas found) return found;
        }

        return null;
    }

    internal override void RunningChanged(bool isRunning)
    {
        base.RunningChanged(isRunning);
        if (isRunning)
        {
            World.Canvases.Add(this);
            Fit();
        }
        else
        {
            World.Canvases.Remove(this);
        }
    }

    /// <summary>Fills what the camera shows.</summary>
    internal void Fit()
    {
        var rect = Object.UiRect!;
        if (IsInWorld || Root != this)
        {
            if (rect.IsDriven) rect.StopDriving();
            return;
        }

        if (IsOverScreen) World.NeedScreenCamera();
        var camera = Viewer;
        var pixels = World.Screen.Size * (camera?.Viewport.Size ?? Vector2.One);
        var share = pixels / Design;
        PixelsPerUnit = Match is { } match
            ? MathF.Pow(share.X, 1 - match) * MathF.Pow(share.Y, match)
            : Math.Min(share.X, share.Y);
        var size = pixels / PixelsPerUnit;
        var unit = camera == null ? 0.01f : camera.HalfHeight * 2 / size.Y;
        if (camera != null)
        {
            Object.Position = camera.Object.Position + Vector3.Transform(new(0, 0, PlaneDistance), camera.Object.Rotation);
            Object.Rotation = camera.Object.Rotation;
        }

        var outer = Object.Parent?.WorldScale ?? Vector3.One;
        Object.LocalScale = new Vector3(unit) / outer;
        rect.Drive(size);
    }
}
