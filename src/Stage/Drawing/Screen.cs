using System.Numerics;

namespace Stage;

/// <summary>
/// The picture that the player sees, in pixels from its lower left corner. The game is designed for 1920 × 1080; a window
/// of another shape shows the whole design in its middle and more around it.
/// </summary>
public sealed class Screen
{
    public static readonly Vector2 Design = new(1920, 1080);

    /// <summary>Raised after the size changed.</summary>
    public event Action? Resized;

    public int Width { get; private set; } = 1920;

    public int Height { get; private set; } = 1080;

    public Vector2 Size => new(Width, Height);

    public float Aspect => (float)Width / Height;

    /// <summary>How many pixels one design unit takes.</summary>
    public float DesignScale => Math.Min(Width / Design.X, Height / Design.Y);

    public void Resize(int width, int height)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        if (width == Width && height == Height) return;
        Width = width;
        Height = height;
        Resized?.Invoke();
    }

    public Vector2 ToDesign(Vector2 pixels) => ((pixels - (Size / 2)) / DesignScale) + (Design / 2);

    public Vector2 FromDesign(Vector2 design) => ((design - (Design / 2)) * DesignScale) + (Size / 2);
}
