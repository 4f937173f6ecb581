namespace orvel.game;

/// <summary>Makes and gives back everything that is built from a template.</summary>
public static partial class AssetUtility
{
    /// <summary>
    /// A living copy of a template, from its pool where it has one. Null where nobody registered the path, with an error in
    /// the log unless the check is off. Without instantiating it returns the template itself, to read from.
    /// </summary>
    public static SceneObject? InstantiatePrefab(string assetName, bool check = true, bool instantiate = true)
    {
        if (string.IsNullOrEmpty(assetName))
        {
            if (check) GameDebug.LogError("AssetUtility::InstantiatePrefab: assetName = " + assetName);
            return null;
        }

        if (instantiate && GameObjectPoolManager.instance?.Get(assetName) is { } pooled)
        {
            // Like a new copy it belongs to the scene, and goes with it where nobody gives it back.
            pooled.Object.SetParent(null, false);
            return pooled.Object;
        }

        var template = LoadAsset(assetName, check);
        return instantiate ? template?.Copy() : template;
    }

    /// <summary>The template itself, to read from, never to change.</summary>
    public static SceneObject? LoadAsset(string assetName, bool check = true)
    {
        var path = assetName.Replace("BrumeEnv/", "environment/");
        if (path.LastIndexOf('.') is >= 0 and var end) path = path[..end];
        var templates = World.Current.Templates;
        if (templates.Knows(path)) return templates.Get(path);
        if (!check) return null;
        GameDebug.LogError("AssetUtility::InstantiatePrefab: Resources.Load perfab = null, assetName = " + path);
        return templates.Get(path);
    }

    /// <summary>A fresh flight, named like its curve.</summary>
    public static CurveTemplate? CreateCurveTemplate(string name) =>
        Create("CurveTemplate/" + name, name)?.GetComponent<CurveTemplate>();

    /// <summary>A character for the interface, named like its id. The ghost looks like the first of them.</summary>
    public static SkeletonRenderer? CreateCharacterSkeletonGraphic(string id) =>
        Create($"{AddonUI}Character/{(id == "Ghost" ? "C1" : id)}/Spine.prefab", id)?.GetComponent<SkeletonRenderer>();

    /// <summary>A copy of a template in a holder of that size.</summary>
    public static SceneObject CreateImageGameObject(string name, float scale)
    {
        var holder = new SceneObject(name) { LocalScale = new(scale) };
        MiscUtils.CreateParticle(holder, name);
        return holder;
    }

    public static SceneObject? CreateSpineRewardAnimationObj(string name) => Create("UIRewardAnimation/" + name);

    /// <summary>What a guest brings along.</summary>
    public static SceneObject? CreateMixedCartoonCustomerProp(MixedCustomerType type) => Create(CustomerPropPath(type));

    /// <summary>
    /// Gives an object back to its pool, or destroys it where it came from none, after so many seconds. With the flag, what
    /// hangs in it and came from a pool goes back as well.
    /// </summary>
    public static void PoolDestroy(SceneObject? obj, float delay = 0, bool checkChildInPool = false)
    {
        if (GameObjectPoolManager.instance is { } manager) manager.Release(obj, delay, checkChildInPool);
        else obj?.Destroy(delay);
    }

    internal static string CustomerPropPath(MixedCustomerType type) =>
        $"Level/CartoonCustomer/{type.ToString().ToLowerInvariant()}Prop";

    private static SceneObject? Create(string path, string? name = null)
    {
        var made = InstantiatePrefab(path);
        if (name != null) made?.Name = name;
        return made;
    }
}
