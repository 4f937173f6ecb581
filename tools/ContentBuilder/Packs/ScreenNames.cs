using orvel.game;
using Stage;

namespace ContentBuilder.Packs;

/// <summary>What the code of the screens calls its windows and their controls. It is asked in a world without pictures.</summary>
internal static class ScreenNames
{
    private static readonly Lazy<IReadOnlyCollection<string>> AllTemplates = new(() => Ask(world => world.Templates.Paths));

    private static readonly Lazy<Dictionary<string, string>> AllArt = new(ReadArt);

    public static IReadOnlyCollection<string> Templates => AllTemplates.Value;

    public static IEnumerable<string> Windows => Templates.Where(path => path.StartsWith("Window_", StringComparison.Ordinal));

    /// <summary>Paths of the art that templates show, with one of these for each. Code may put them together.</summary>
    public static IReadOnlyDictionary<string, string> Art => AllArt.Value;

    public static IReadOnlyCollection<string> ControlsOf(string window) => Ask(world =>
        world.Templates.Get(window)?.GetComponentsInChildren<Control>(true).Select(control => control.Object.Name) ?? []);

    private static Dictionary<string, string> ReadArt()
    {
        var art = new AskedArt();
        var templates = new Dictionary<string, string>();
        _ = Ask(
            world =>
            {
                foreach (var path in world.Templates.Paths.ToList())
                {
                    if (Make(world, path) is not { } made) continue;
                    foreach (var moving in made.GetComponentsInChildren<SkeletonRenderer>(true))
                        if (moving.Skeleton != "") art.Names.Add("skeletons/" + moving.Skeleton);
                    foreach (var effect in made.GetComponentsInChildren<ParticleSystem>(true))
                        if (effect.Effect != "") art.Names.Add("particles/" + effect.Effect);
                    foreach (var name in art.Names) templates.TryAdd(name, path);
                }

                return [];
            },
            art);
        return templates;
    }

    /// <summary>A map can't be made without the plan of the home, whose own names are checked with that.</summary>
    private static SceneObject? Make(World world, string path)
    {
        try
        {
            return world.Templates.Get(path);
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    private static string[] Ask(Func<World, IEnumerable<string>> question, AssetStore? assets = null)
    {
        using var world = new World();
        world.Folders.Content = AppContext.BaseDirectory;
        AssetStore.Use(assets ?? new AskedArt());
        TemplateBook.RegisterAll(world);
        return [.. question(world)];
    }
}
