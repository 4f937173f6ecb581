namespace orvel.game;

/// <summary>Brings the tools into a world. The game runs without them just as well.</summary>
public static class WorkshopStart
{
    /// <summary>Opens the game with the tools at hand.</summary>
    public static void Run(World world, AssetStore assets, bool hasHome = true)
    {
        Join(world);
        ScriptStepBook.AddAll(ScriptSteps.Current);
        _ = ErrorLogHook.Instance;
        _ = LevelEnds.Instance;
        _ = FPSHelper.Instance;
        DevTools.Current.DeveloperChanged += TestPublisher.Switch;
        GameStart.Run(world, assets, hasHome);
        VaxoCheat.Instance.TryLocalGetAuth();
    }

    /// <summary>Lets the game find the tools' templates and scenes beside its own.</summary>
    public static void Join(World world)
    {
        world.MakeCurrent();
        DevTools.Current.Assembly = typeof(WorkshopStart).Assembly;
    }
}
