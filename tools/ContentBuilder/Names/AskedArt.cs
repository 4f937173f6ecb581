using Stage;

namespace ContentBuilder.Names;

/// <summary>Has nothing but the names of pictures, and remembers what it was asked for.</summary>
internal sealed class AskedArt : AssetStore
{
    /// <summary>Paths such as "art/ui/panel", without ending.</summary>
    public HashSet<string> Names { get; } = [];

    public override byte[]? Read(string path)
    {
        if (path.Contains('/')) Names.Add(Path.ChangeExtension(path, null));
        return null;
    }

    public override bool HasSprite(string name) => false;

    public override IReadOnlyList<Sprite> SpritesBelow(string folder) => [];

    protected override Sprite? FindSprite(string name)
    {
        Names.Add("art/" + name);
        return Stage.Sprite.Blank with { Name = name };
    }
}
