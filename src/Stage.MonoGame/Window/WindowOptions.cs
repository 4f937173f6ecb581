namespace Stage.MonoGame;

/// <summary>How the program's window starts.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "Kestrand";

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>Begins in the size that the player gave it last, in place of these, and keeps the next one.</summary>
    public bool RemembersSize { get; init; }

    /// <summary>Draws without a screen, and every frame takes exactly 1/60 s, so that a run can be repeated.</summary>
    public bool Offscreen { get; init; }

    /// <summary>
    /// Without a screen, goes through the frames that nobody sees as well, so that a texture that comes late is told.
    /// </summary>
    public bool Rehearses { get; init; }

    /// <summary>How much faster than real time the game runs.</summary>
    public double Speed { get; init; } = 1;
}
