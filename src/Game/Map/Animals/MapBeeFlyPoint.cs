namespace orvel.game;

/// <summary>A flower that bees hover over or sit on.</summary>
public sealed class MapBeeFlyPoint : MapButterflyPoint
{
    /// <summary>Here they sit.</summary>
    public bool isIdlePoint { get; init; }
}
