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

        // The templates are made from these. Where one is gone or damaged, whoever starts the game hears of it in plain words.
        foreach (var folder in (string[])[HomePlan.Folder, SceneScript.Folder])
        {
            if (assets.ReadBundle(folder).Count == 0)
            {
                throw new InvalidDataException(
                    $"The game's file {SourceBundle.PathOf(folder)} is missing. Please install the game again.");
            }
        }

        TemplateBook.RegisterAll(world);
        PoolList.Mark(world.Templates);
        GameScene.RegisterAll(world, hasHome);
        _ = UIManager.Instance;
        UI_Manager.OnInitializeLoad();
        world.Scenes.Load(0);
    }
}
