namespace orvel.game;

/// <summary>
/// A bundle in use, and who still needs it. What bundles hold lies in the one folder of content, where the paths of the manifest
/// lead: templates by their whole path, pictures below "bundles", sounds below "sounds/bundles".
/// </summary>
public sealed class LoadedAssetBundle(string name)
{
    private readonly HashSet<string> _tags = [];
    private readonly HashSet<Texture> _textures = [];

    public string name { get; } = name;

    public bool unloadable => _tags.Count == 0;

    public void AddTag(string? tag)
    {
        if (!string.IsNullOrEmpty(tag)) _tags.Add(tag);
    }

    public bool RemoveTag(string? tag) => tag != null && _tags.Remove(tag);

    /// <summary>
    /// A sound, a sprite or its texture, a template or one of its components. Null where the bundle has no such thing.
    /// </summary>
    internal T? Take<T>(string fullPath) where T : class
    {
        var assets = AssetStore.Current;
        var file = Path.GetFileNameWithoutExtension(fullPath);
        if (typeof(T) == typeof(AudioClip)) return assets.FindClip("sounds/bundles/" + file) as T;
        if (typeof(T) != typeof(Sprite) && typeof(T) != typeof(Texture))
            return AssetUtility.LoadAsset(fullPath, false) is { } template ? template as T ?? template.GetComponent<T>() : null;

        if (AssetUtility.FindSprite("bundles/" + file) is not { } sprite) return null;
        _textures.Add(sprite.Texture);
        return sprite as T ?? sprite.Texture as T;
    }

    /// <summary>Lets go of the pixels of everything that was taken from it.</summary>
    internal void ReleaseObjects()
    {
        foreach (var texture in _textures) texture.Release();
    }
}
