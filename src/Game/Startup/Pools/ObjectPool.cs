namespace orvel.game;

/// <summary>The way back for things that may carry pooled effects.</summary>
public static class ObjectPool
{
    /// <summary>Gives an object back with everything pooled that hangs in it.</summary>
    public static void PoolDestroy(SceneObject? obj, float delay = 0) => AssetUtility.PoolDestroy(obj, delay, true);
}
