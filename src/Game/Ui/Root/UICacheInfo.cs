namespace orvel.game;

/// <summary>An interface object of which there is one, kept by <see cref="UIManager"/> under its class.</summary>
public interface UICacheInfo
{
    UIHolderType HolderType { get; }

    /// <summary>True lets it outlive the scene.</summary>
    bool GlobalCache { get; }

    SceneObject CacheGameObject { get; }
}
