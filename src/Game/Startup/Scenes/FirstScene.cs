namespace orvel.game;

/// <summary>Where the program starts: sets up what outlives every scene and leads on to the title.</summary>
public static class FirstScene
{
    public const string Name = "Launcher";

    public static void Build()
    {
        new SceneObject("Camera").AddComponent(new Camera { ClearColor = LoadingParts.Cloth });
        var pools = PoolList.Entries();
        new SceneObject("Pools").AddComponent(new BrumePoolsManager { poolConfig = pools });
        PermissionPanel.AddLoader(new("Loader"));
    }
}
