namespace orvel.game;

/// <summary>Finds demos by name and opens them.</summary>
public static class DemoSet
{
    public static IReadOnlyList<string> Names { get; } = [.. Types().Select(type => type.Name).Order(), .. MoveDemo.Names, .. ThingsDemo.Names, .. FeatureDemo.Names, .. BoxDemo.Names, .. WindowDemo.Names];

    /// <summary>
    /// Puts the demo into a fresh world, and makes that the current one. Step it to see something. Instead of a demo's name
    /// it may be a piece of content, such as "skeletons/pieces/sweets" or "levels/7".
    /// </summary>
    public static void Open(string name, World world, AssetStore assets)
    {
        var type = Types().FirstOrDefault(type => type.Name == name);
        if (type == null && !name.Contains('/')) throw new ArgumentException($"No demo is called \"{name}\". Known are: {string.Join(", ", Names)}.");
        var demo = type != null ? (Demo)Activator.CreateInstance(type)! : MoveDemo.Names.Contains(name) ? new MoveDemo(name)
            : ThingsDemo.Names.Contains(name) ? new ThingsDemo(name) : FeatureDemo.Names.Contains(name) ? new FeatureDemo(name) : BoxDemo.Names.Contains(name) ? new BoxDemo(name)
            : WindowDemo.Names.Contains(name) ? new WindowDemo(name)
            : name.StartsWith("levels/", StringComparison.Ordinal) ? new LevelPictureDemo(name) : new ContentDemo(name);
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

    private static IEnumerable<Type> Types() =>
        typeof(Demo).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Demo)) && type is { IsAbstract: false, IsPublic: true });
}
