namespace orvel.game;

/// <summary>A side of a road cell of the toy train. These are single bits, not the codes of <see cref="Direction"/>.</summary>
public enum NextRoadNodeDirection
{
    None = 0,
    Up = 2,
    Down = 4,
    Left = 8,
    Right = 16,
}
