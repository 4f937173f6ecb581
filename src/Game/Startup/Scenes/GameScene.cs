namespace orvel.game;

/// <summary>A scene of the game. Write a subclass beside what it builds; the program finds it by itself.</summary>
public abstract class GameScene
{
    /// <summary>Which one it is, and by which name it is loaded.</summary>
    public abstract SceneType Type { get; }

    /// <summary>
    /// Folders of pictures that it shows, be it only in a box. They go to the device while it loads, or it would stutter when
    /// they first show.
    /// </summary>
    protected virtual string[] Art => [];

    /// <summary>The folder of what is drawn for the player's language alone, such as the title.</summary>
    protected static string ArtOfLanguage => "MultiLanguage/" + LangConfig.Current.CurLangCode;

    /// <summary>The game has a house to come home to. Otherwise it is all about levels.</summary>
    public static bool HasHome => World.Current.Scenes.Knows(nameof(SceneType.AreaScene));

    /// <summary>Puts the scene together. Its main camera gets an adapter by itself.</summary>
    public abstract void Build();

    internal IEnumerable<Texture> Textures() => Art.SelectMany(AssetStore.Current.SpritesBelow).Select(sprite => sprite.Texture);

    private void Open()
    {
        World.Current.Drawing.Expected.UnionWith(Textures());
        Build();
        var cameras = World.Current.Scenes.Active.Roots.SelectMany(root => root.GetComponentsInChildren<Camera>()).ToList();
        (cameras.Find(camera => camera.IsMain) ?? cameras.FirstOrDefault())?.Object.GetOrAddComponent<CameraAdapter>();
    }

    /// <summary>Makes all scenes known to a world. The first one is where the program starts.</summary>
    public static void RegisterAll(World world, bool hasHome = true)
    {
        world.Scenes.Register(FirstScene.Name, FirstScene.Build);
        foreach (var scene in ReflectionUtils.OneOfEach<GameScene>(world.Single<DevTools>().Assemblies))
        {
            if (scene.Type == SceneType.AreaScene && !hasHome) continue;
            world.Scenes.Register(scene.Type.ToString(), scene.Open, () => ArtDelivery.Current.Send(scene.Textures()));
        }
    }
}
