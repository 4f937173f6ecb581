using System.Text;

namespace Stage.Tests.Assets;

/// <summary>Assets written down in a test. Every sprite name is known: a white square of 100 pixels.</summary>
internal sealed class MemoryAssetStore : AssetStore
{
    private static readonly Texture White = new("white", 100, 100, () => Enumerable.Repeat((byte)255, 40000).ToArray());

    private readonly Dictionary<string, string> _files = [];

    public string this[string path]
    {
        set => _files[path] = value;
    }

    public override byte[]? Read(string path) => _files.TryGetValue(path, out var text) ? Encoding.UTF8.GetBytes(text) : null;

    public override bool HasSprite(string name) => true;

    public override IReadOnlyList<Sprite> SpritesBelow(string folder) => [];

    protected override Sprite? FindSprite(string name) => new(name, White, new(0, 0, 100, 100), new(0.5f, 0.5f));
}
