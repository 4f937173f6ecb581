using System.Numerics;
using orvel.game;
using Stage;

namespace ContentBuilder.Names;

/// <summary>What the code of the screens calls its windows and their controls. It is asked in a world without pictures.</summary>
internal static class ScreenNames
{
    private static readonly Lazy<IReadOnlyCollection<string>> AllTemplates = new(() => Ask(world => world.Templates.Paths));

    private static readonly Lazy<(Dictionary<string, string> Art, List<Shown> Shown)> AllArt = new(ReadArt);

    public static IReadOnlyCollection<string> Templates => AllTemplates.Value;

    public static IEnumerable<string> Windows => Templates.Where(path => path.StartsWith("Window_", StringComparison.Ordinal));

    /// <summary>Paths of the art that templates show, with one of these for each. Code may put them together.</summary>
    public static IReadOnlyDictionary<string, string> Art => AllArt.Value.Art;

    /// <summary>How templates show pictures and skeletons.</summary>
    public static IReadOnlyList<Shown> Looks => AllArt.Value.Shown;

    public static IReadOnlyCollection<string> ControlsOf(string window) => Ask(world =>
        world.Templates.Get(window)?.GetComponentsInChildren<Control>(true).Select(control => control.Object.Name) ?? []);

    private static (Dictionary<string, string> Art, List<Shown> Shown) ReadArt()
    {
        var looks = new List<Shown>();
        var art = new AskedArt();
        var templates = new Dictionary<string, string>();
        _ = Ask(
            world =>
            {
                foreach (var path in world.Templates.Paths.ToList())
                {
                    if (Make(world, path) is not { } made) continue;
                    foreach (var image in made.GetComponentsInChildren<Image>(true))
                    {
                        var size = image.Rect.Rect.Size;
                        if (image is { Sprite: { } sprite, KeepsAspect: false, Shape.How: SpriteShape.Mode.Simple }
                            && size != image.NativeSize) looks.Add(new(path, "art/" + sprite.Name, size));
                    }

                    foreach (var moving in made.GetComponentsInChildren<SkeletonRenderer>(true))
                    {
                        if (moving.Skeleton == "") continue;
                        art.Names.Add("skeletons/" + moving.Skeleton);
                        looks.Add(new(path, "skeletons/" + moving.Skeleton, default, moving.FirstAnimation, moving.Skin));
                    }

                    foreach (var effect in made.GetComponentsInChildren<ParticleSystem>(true))
                        if (effect.Effect != "") art.Names.Add("particles/" + effect.Effect);
                    foreach (var name in art.Names) templates.TryAdd(name, path);
                }

                return [];
            },
            art);
        return (templates, looks);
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

    /// <param name="Template">What shows it.</param>
    /// <param name="Art">The path of the picture or the skeleton.</param>
    /// <param name="Size">Into which a picture is pulled.</param>
    /// <param name="Animation">With which a skeleton begins.</param>
    /// <param name="Skin">That it wears.</param>
    public sealed record Shown(string Template, string Art, Vector2 Size, string Animation = "", string Skin = "");

    private static string[] Ask(Func<World, IEnumerable<string>> question, AssetStore? assets = null)
    {
        using var world = new World();
        world.Folders.Content = AppContext.BaseDirectory;
        AssetStore.Use(assets ?? new AskedArt());
        TemplateBook.RegisterAll(world);
        return [.. question(world)];
    }
}
