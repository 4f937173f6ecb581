namespace orvel.game;

/// <summary>A decoration in a corner of the screen, and how far from it it stands, in world units.</summary>
public sealed class LevelBgCorner : Component
{
    public Vector2 OffsetDesignDevice { get; init; }

    public Vector2 OffsetLongestDevice { get; init; }

    public Vector2 OffsetShortestDevice { get; init; }

    /// <param name="percentage">How far the screen is on the way to the longest shape, from 0 to 1.</param>
    public void ApplyOffsetBaseLongest(float percentage) => Move(OffsetLongestDevice, percentage);

    /// <param name="percentage">How far the screen is on the way to the shortest shape, from 0 to 1.</param>
    public void ApplyOffsetBaseShortest(float percentage) => Move(OffsetShortestDevice, percentage);

    private void Move(Vector2 extreme, float share) =>
        Object.LocalPosition += new Vector3(Vector2.Lerp(OffsetDesignDevice, extreme, share), 0);
}
