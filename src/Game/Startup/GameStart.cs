namespace orvel.game;

/// <summary>Opens the game in a world, with or without a window around it.</summary>
public static class GameStart
{
    public static void Run(World world, AssetStore assets)
    {
        world.MakeCurrent();
        _ = ExceptionLogger.Instance;
        AssetStore.Use(assets);
        TemplateBook.RegisterAll(world);
        PoolList.Mark(world.Templates);
        GameScene.RegisterAll(world);
        _ = UIManager.Instance;
        UI_Manager.OnInitializeLoad();
        world.Scenes.Load(0);
    }
}
