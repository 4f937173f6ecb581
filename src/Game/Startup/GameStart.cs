namespace orvel.game;

/// <summary>Opens the game in a world, with or without a window around it.</summary>
public static class GameStart
{
    /// <param name="hasHome">False leaves out the house with its story: the title then leads to the levels.</param>
    public static void Run(World world, AssetStore assets, bool hasHome = true)
    {
        world.MakeCurrent();
        _ = ExceptionLogger.Instance;
        AssetStore.Use(assets);
        TemplateBook.RegisterAll(world);
        PoolList.Mark(world.Templates);
        GameScene.RegisterAll(world, hasHome);
        _ = UIManager.Instance;
        UI_Manager.OnInitializeLoad();
        world.Scenes.Load(0);
    }
}
