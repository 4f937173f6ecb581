/*
 * Lists the sprites and sounds of a built content folder in the constructor and answers lookups by
 * name from memory afterwards. The two plain dictionaries are filled only during construction, so
 * several threads can read them later without a lock; results worked out on demand sit in a Lazy
 * and a ConcurrentDictionary. Pixels, sound data and other files are read from disk when they are
 * needed.
 */
using System.Collections.Concurrent;

namespace Stage;

/// <summary>The assets in a folder that the content build filled.</summary>
public sealed class FileAssetStore : AssetStore
{
    private readonly string _folder;
    private readonly Dictionary<string, Sprite> _sprites = [];
    private readonly Dictionary<string, AudioClip> _clips = [];
    private readonly ConcurrentDictionary<string, Sprite[]> _folders = new();
    private readonly Lazy<Texture[]> _textures;

    public FileAssetStore(string folder)
    {
        _folder = folder;
        // Runs at the first request, when the sprites are listed; here there are none yet. Sprites
        // on one page share a texture, hence Distinct.
        _textures = new(() => [.. _sprites.Values.Select(sprite => sprite.Texture).Distinct()]);
        // Comes before the early return below, so that a folder without art still has its sounds.
        ListClips("sounds");
        ListClips("music");
        var art = Path.Combine(folder, "art");
        if (!Directory.Exists(art)) return;
        foreach (var path in Directory.GetFiles(art, "*.atlas"))
        {
            try
            {
                // Atlas.Read returns a whole list or throws, so a damaged atlas adds no sprites
                // and the others still load. Of two sprites with one name, the later stays.
                foreach (var sprite in Atlas.Read(path)) _sprites[sprite.Name] = sprite;
            }
            catch (Exception fault)
            {
                // Damaged numbers end in all kinds of exceptions.
                Log.Error($"The atlas {path} can't be read: {fault.Message}");
            }
        }
    }

    /// <summary>Opens what the content build made, where <see cref="AppFolders.Content"/> looks for it.</summary>
    public static FileAssetStore Find()
    {
        var folder = AppFolders.FindContent();
        // The constructor accepts an absent folder and would give an empty store, so the check is
        // made here.
        return Directory.Exists(folder)
            ? new(folder)
            : throw new DirectoryNotFoundException(
                $"The game's content is neither beside the program nor in a folder above {AppContext.BaseDirectory}.");
    }

    public override IReadOnlyList<Texture> Textures => _textures.Value;

    public override byte[]? Read(string path)
    {
        try
        {
            return File.ReadAllBytes(Path.Combine(_folder, path));
        }
        catch (IOException fault)
        {
            // An absent file is an ordinary answer, told by null alone.
            if (fault is not (FileNotFoundException or DirectoryNotFoundException))
            {
                Log.Error($"{path} can't be read: {fault.Message}");
            }
            return null;
        }
    }

    public override AudioClip? FindClip(string name) => _clips.GetValueOrDefault(name);

    /// <summary>
    /// The added slash keeps "sounds/level" from matching "sounds/levels/win".
    /// </summary>
    public override IReadOnlyList<AudioClip> ClipsIn(string folder) => [.. _clips
        .Where(clip => clip.Key.StartsWith(folder + "/", StringComparison.Ordinal))
        .OrderBy(clip => clip.Key, StringComparer.Ordinal).Select(clip => clip.Value)];

    public override bool HasSprite(string name) => _sprites.ContainsKey(name);

    /// <summary>Sorted once, since there are thousands, and each journey asks for the same folders.</summary>
    public override IReadOnlyList<Sprite> SpritesBelow(string folder) =>
        _folders.GetOrAdd(folder + "/", below => [.. _sprites.Values
            .Where(sprite => sprite.Name.StartsWith(below, StringComparison.Ordinal))
            .OrderBy(sprite => sprite.Name, StringComparer.Ordinal)]);

    public override void Prepare(string folder)
    {
        // Without a window, most are never drawn.
        if (!World.Current.Drawing.IsWatched) return;
        foreach (var texture in SpritesBelow(folder).Select(sprite => sprite.Texture).Distinct()) texture.Prepare();
    }

    protected override Sprite? FindSprite(string name) => _sprites.GetValueOrDefault(name);

    private void ListClips(string below)
    {
        var root = Path.Combine(_folder, below);
        if (!Directory.Exists(root)) return;
        foreach (var file in Directory.GetFiles(root, "*", SearchOption.AllDirectories))
        {
            // On every system "sounds/level/hit.ogg" gets the key "sounds/level/hit", with the
            // slashes that ClipsIn and AudioClip.IsMusic compare. Of two files that differ only in
            // their ending, the one listed later stays.
            var path = Path.GetRelativePath(_folder, file).Replace('\\', '/');
            _clips[Path.ChangeExtension(path, null)] = new(path, () => File.OpenRead(file));
        }
    }
}
