namespace orvel.game;

public static partial class AssetUtility
{
    /// <summary>A new copy of a scene; none for an empty name or a missing template.</summary>
    public static Cutscene? GetCutscene(string name, SceneObject parent) =>
        name.Length == 0 ? null : LoadAsset(name)?.Copy(parent).GetComponent<Cutscene>();
}
