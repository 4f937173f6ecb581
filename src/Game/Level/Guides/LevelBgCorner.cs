namespace orvel.game;

/// <summary>A decoration in a corner of the screen, and how far from it it stands, in world units.</summary>
public sealed class LevelBgCorner : Component
{
    public Vector2 OffsetDesignDevice { get; init; }

    public Vector2 OffsetLongestDevice { get; init; }

    public Vector2 OffsetShortestDevice { get; init; }

    /// <param name="corner">The corner of the screen.</param>
    /// <param name="isLong">The screen is longer than it was drawn for.</param>
    /// <param name="share">How far it is on the way to the most extreme shape, from 0 to 1.</param>
    public void Place(Vector2 corner, bool isLong, float share) => Object.LocalPosition = new(
        corner + Vector2.Lerp(OffsetDesignDevice, isLong ? OffsetLongestDevice : OffsetShortestDevice, share), Object.LocalPosition.Z);
}
