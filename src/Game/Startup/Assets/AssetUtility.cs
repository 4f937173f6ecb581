namespace orvel.game;

/// <summary>Makes and gives back everything that is built from a template.</summary>
public static partial class AssetUtility
{
    /// <summary>A living copy of a template, or null and an error in the log where nobody registered the path.</summary>
    public static SceneObject? InstantiatePrefab(string assetName) => World.Current.Templates.Create(assetName);

    /// <summary>A fresh flight, named like its curve.</summary>
    public static CurveTemplate? CreateCurveTemplate(string name)
    {
        if (InstantiatePrefab("CurveTemplate/" + name) is not { } made) return null;
        made.Name = name;
        return made.GetComponent<CurveTemplate>();
    }

    /// <summary>Gives an object back to where it came from, after so many seconds.</summary>
    public static void PoolDestroy(SceneObject? obj, float delay = 0) => obj?.Destroy(delay);
}
