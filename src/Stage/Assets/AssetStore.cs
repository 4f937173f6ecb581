namespace Stage;

/// <summary>
/// Everything the content build made, by name. What is missing or unreadable is logged once and a visible stand-in
/// returned, so that the game goes on.
/// </summary>
public abstract class AssetStore
{
    /// <summary>The store of this thread's world.</summary>
    public static AssetStore Current => World.Current.Single<AssetStoreHolder>().Store
        ?? throw new InvalidOperationException("The world has no assets: set AssetStore.Current first.");

    public static void Use(AssetStore store) => World.Current.Single<AssetStoreHolder>().Store = store;

    /// <summary>A sprite by its path below content/art without ending, such as "pieces/red".</summary>
    public abstract Sprite Sprite(string name);

    public abstract bool HasSprite(string name);

    /// <summary>Any other built file, or null.</summary>
    public abstract byte[]? Read(string path);

    private sealed class AssetStoreHolder
    {
        public AssetStore? Store { get; set; }
    }
}
