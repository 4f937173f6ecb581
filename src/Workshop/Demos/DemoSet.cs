namespace orvel.game;

/// <summary>Finds demos by name and opens them.</summary>
public static class DemoSet
{
    private static readonly DemoShelf[] Shelves =
        [.. ReflectionUtils.OneOfEach<DemoShelf>(typeof(Demo).Assembly).OrderBy(shelf => shelf.GetType().Name)];

    public static IReadOnlyList<string> Names { get; } =
        [.. Types().Select(type => type.Name).Order(), .. Shelves.SelectMany(shelf => shelf.Names)];

    /// <summary>
    /// Puts the demo into a fresh world, and makes that the current one. Step it to see something. Instead of a demo's name
    /// it may be a piece of content, such as "skeletons/pieces/sweets", "levels/7" or "scenes/Entrance/Sweep".
    /// </summary>
    public static void Open(string name, World world, AssetStore assets)
    {
        var type = Types().FirstOrDefault(type => type.Name == name);
        if (type == null && !name.Contains('/'))
        {
            throw new ArgumentException($"No demo is called \"{name}\". Known are: {string.Join(", ", Names)}.");
        }

        var demo = type != null ? (Demo)Activator.CreateInstance(type)!
            : Shelves.FirstOrDefault(shelf => shelf.Names.Contains(name))?.Create(name)
                ?? OfContent(name);
        WorkshopStart.Join(world);
        world.Chance.Seed(1);
        AssetStore.Use(assets);
        TemplateBook.RegisterAll(world);
        world.Scenes.Register(name, () =>
        {
            new SceneObject("Main Camera")
                .AddComponent(new Camera { IsMain = true, Size = demo.ViewSize, ClearColor = demo.Background });
            demo.Build();
        });
        world.Scenes.Load(name);
    }

    private static Demo OfContent(string name) => name[..name.IndexOf('/')] switch
    {
        "levels" => new LevelPictureDemo(name),
        "scenes" => StoryShelf.SceneOf(name["scenes/".Length..]),
        _ => new ContentDemo(name),
    };

    private static IEnumerable<Type> Types() =>
        typeof(Demo).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Demo)) && type is { IsAbstract: false, IsPublic: true });
}
