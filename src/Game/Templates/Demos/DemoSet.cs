namespace orvel.game;

/// <summary>Finds demos by name and opens them.</summary>
public static class DemoSet
{
    public static IReadOnlyList<string> Names { get; } =
        [.. typeof(Demo).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Demo)) && !type.IsAbstract).Select(type => type.Name).Order()];

    /// <summary>Puts the demo into a fresh world, and makes that the current one. Step it to see something.</summary>
    public static void Open(string name, World world, AssetStore assets)
    {
        var type = typeof(Demo).Assembly.GetTypes().FirstOrDefault(type => type.IsSubclassOf(typeof(Demo)) && type.Name == name)
            ?? throw new ArgumentException($"No demo is called \"{name}\". Known are: {string.Join(", ", Names)}.");
        var demo = (Demo)Activator.CreateInstance(type)!;
        world.MakeCurrent();
        world.Chance.Seed(1);
        AssetStore.Use(assets);
        TemplateBook.RegisterAll(world);
        world.Scenes.Register(name, () =>
        {
            new SceneObject("Main Camera").AddComponent(new Camera { IsMain = true, Size = demo.ViewSize, ClearColor = demo.Background });
            demo.Build();
        });
        world.Scenes.Load(name);
    }
}
