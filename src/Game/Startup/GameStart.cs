namespace orvel.game;

/// <summary>Opens the game in a world, with or without a window around it.</summary>
public static class GameStart
{
    public static void Run(World world, AssetStore assets)
    {
        world.MakeCurrent();
        _ = ExceptionLogger.Instance;
        AssetStore.Use(assets);

        // The templates are made from these. Where one is damaged, whoever starts the game hears of it in plain words.
        foreach (var folder in (string[])[HomePlan.Folder, SceneScript.Folder]) assets.ReadBundle(folder);
        TemplateBook.RegisterAll(world);
        PoolList.Mark(world.Templates);
        GameScene.RegisterAll(world);
        _ = UIManager.Instance;
        UI_Manager.OnInitializeLoad();
        world.Scenes.Load(0);
    }
}
