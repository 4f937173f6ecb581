using System.Numerics;

namespace Stage;

/// <summary>Shows a part of the world, straight from the front, on the screen or a part of it.</summary>
public sealed class Camera : Component
{
    /// <summary>The main camera of this thread's world: the one that says so, else the first enabled one.</summary>
    public static Camera? Main => World.Current.Drawing.MainCamera;

    /// <summary>
    /// The scene's own camera: it shows the whole width of the design in narrower windows too, and more above and below.
    /// </summary>
    public bool IsMain { get; set; }

    /// <summary>Half the height that it shows, in world units, in a window that is as wide as the design or wider.</summary>
    public float Size { get; set; } = 5.4f;

    /// <summary>Half the height that it shows in this window.</summary>
    public float HalfHeight => IsMain ? Size * Math.Max(1, Screen.Design.X / Screen.Design.Y / World.Screen.Aspect) : Size;

    /// <summary>The part of the screen it draws on, in shares of its size.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Cameras with a higher order draw later, over the others.</summary>
    public int Order { get; set; }

    /// <summary>What it paints its part of the screen with before it draws; nothing leaves what is there.</summary>
    public Color? ClearColor { get; set; }

    /// <summary>
    /// The sorting layers it sees; all where none are given. Groups with a camera of their own are seen by that one alone.
    /// </summary>
    public string[]? Layers { get; set; }

    /// <summary>Width through height of what it shows.</summary>
    public float Aspect => World.Screen.Aspect * Viewport.Width / Viewport.Height;

    /// <summary>The rectangle of the world that it shows; where it is turned, the smallest upright one around it.</summary>
    public Rect View
    {
        get
        {
            var half = new Vector2(HalfHeight * Aspect, HalfHeight);
            var angle = Object.Euler.Z;
            if (angle != 0)
            {
                var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
                sin = MathF.Abs(sin);
                cos = MathF.Abs(cos);
                half = new((half.X * cos) + (half.Y * sin), (half.X * sin) + (half.Y * cos));
            }

            var center = Object.Position;
            return new(center.X - half.X, center.Y - half.Y, half.X * 2, half.Y * 2);
        }
    }

    /// <summary>Takes the world to the square from -1 to 1 that a graphics device draws.</summary>
    public Matrix4x4 ViewProjection
    {
        get
        {
            var toWorld = Matrix4x4.CreateFromQuaternion(Object.Rotation) with { Translation = Object.Position };
            Matrix4x4.Invert(toWorld, out var view);
            var projection = Matrix4x4.CreateScale(1 / (HalfHeight * Aspect), 1 / HalfHeight, 0);
            return view * projection;
        }
    }

    /// <summary>The place in the world below a point of the screen in pixels, at a world z.</summary>
    public Vector3 ScreenToWorld(Vector2 pixels, float z = 0)
    {
        var share = (pixels / World.Screen.Size) - new Vector2(Viewport.X, Viewport.Y);
        var local = new Vector3(
            ((share.X / Viewport.Width * 2) - 1) * HalfHeight * Aspect,
            ((share.Y / Viewport.Height * 2) - 1) * HalfHeight,
            0);
        var point = Vector3.Transform(local, Object.Rotation) + Object.Position;
        return point with { Z = z };
    }

    /// <summary>The point of the screen in pixels where a place in the world is seen.</summary>
    public Vector2 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point, ViewProjection);
        var share = new Vector2((seen.X + 1) / 2 * Viewport.Width, (seen.Y + 1) / 2 * Viewport.Height);
        return (share + new Vector2(Viewport.X, Viewport.Y)) * World.Screen.Size;
    }

    /// <summary>Cameras of equal order draw as they were enabled.</summary>
    internal int Ticket { get; set; }

    internal bool Sees(Layered thing) => thing is SortingGroup { Viewer: { } own }
        ? own == this
        : Layers == null || Array.IndexOf(Layers, thing.SortingLayer) >= 0;

    internal override void RunningChanged(bool isRunning)
    {
        if (isRunning) World.Drawing.Add(this);
        else World.Drawing.Remove(this);
    }
}
