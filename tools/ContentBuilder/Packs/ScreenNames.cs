using orvel.game;
using Stage;

namespace ContentBuilder.Packs;

/// <summary>What the code of the screens calls its windows and their controls. It is asked in a world without pictures.</summary>
internal static class ScreenNames
{
    private static readonly Lazy<IReadOnlyCollection<string>> AllTemplates = new(() => Ask(world => world.Templates.Paths));

    public static IReadOnlyCollection<string> Templates => AllTemplates.Value;

    public static IEnumerable<string> Windows => Templates.Where(path => path.StartsWith("Window_", StringComparison.Ordinal));

    public static IReadOnlyCollection<string> ControlsOf(string window) => Ask(world =>
        world.Templates.Get(window)?.GetComponentsInChildren<Control>(true).Select(control => control.Object.Name) ?? []);

    private static string[] Ask(Func<World, IEnumerable<string>> question)
    {
        using var world = new World();
        world.Folders.Content = AppContext.BaseDirectory;
        AssetStore.Use(new FileAssetStore(world.Folders.Content));
        TemplateBook.RegisterAll(world);
        return [.. question(world)];
    }
}
