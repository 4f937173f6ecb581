namespace Stage.MonoGame;

/// <summary>How the program's window starts.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "Kestrand";

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>Draws without a screen, and every frame takes exactly 1/60 s, so that a run can be repeated.</summary>
    public bool Offscreen { get; init; }

    /// <summary>How much faster than real time the game runs.</summary>
    public double Speed { get; init; } = 1;
}
