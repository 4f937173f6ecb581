namespace orvel.game;

/// <summary>Where the template of a pool comes from.</summary>
public enum PoolObjectResource
{
    Resource,
    AssetsBundle,
}
