using System.Numerics;

namespace Stage;

/// <summary>Everything below its object is drawn, and feels the pointer, only within its rectangle.</summary>
public sealed class Mask : Component, IUsesUiRect
{
    /// <summary>How far inside the rectangle the cut lies: left, bottom, right, top.</summary>
    public Vector4 Padding { get; set; }

    internal Rect WorldRect
    {
        get
        {
            var rect = Object.UiRect!.WorldRect;
            if (Padding == default) return rect;
            var scale = Object.WorldScale;
            return new(
                rect.X + (Padding.X * scale.X),
                rect.Y + (Padding.Y * scale.Y),
                rect.Width - ((Padding.X + Padding.Z) * scale.X),
                rect.Height - ((Padding.Y + Padding.W) * scale.Y));
        }
    }
}
