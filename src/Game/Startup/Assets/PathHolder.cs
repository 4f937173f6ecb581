namespace orvel.game;

/// <summary>Keeps one object for the whole run that flights along a path can hang on.</summary>
public sealed class PathHolder : Singleton<PathHolder>
{
    public const string TemplatePath = "Effects/Path/Path";

    private SceneObject? _path;

    public void Init()
    {
        if (_path.Exists()) return;
        _path = AssetUtility.InstantiatePrefab(TemplatePath);
        _path?.SetParent(Object, true);
    }
}
