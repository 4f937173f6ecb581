using System.Collections.Concurrent;

namespace Stage;

/// <summary>
/// Everything the content build made, by name. What is missing or unreadable is logged once and a visible stand-in
/// returned, so that the game goes on. Several worlds on several threads may share a store.
/// </summary>
public abstract class AssetStore
{
    private readonly ConcurrentDictionary<string, SkeletonData?> _skeletons = new();
    private readonly ConcurrentDictionary<string, ParticleEffect?> _particles = new();
    private readonly ConcurrentDictionary<string, CurveSet?> _curves = new();

    /// <summary>The store of this thread's world.</summary>
    public static AssetStore Current => World.Current.Single<AssetStoreHolder>().Store
        ?? throw new InvalidOperationException("The world has no assets: call AssetStore.Use first.");

    /// <summary>Gives this thread's world its assets.</summary>
    public static void Use(AssetStore store) => World.Current.Single<AssetStoreHolder>().Store = store;

    /// <summary>Any built file by its path, such as "packs/levels.bin", or null.</summary>
    public abstract byte[]? Read(string path);

    public abstract bool HasSprite(string name);

    /// <summary>All sprites whose names begin with this folder, in order of their names.</summary>
    public abstract IReadOnlyList<Sprite> SpritesBelow(string folder);

    /// <summary>Those of all sprites.</summary>
    public virtual IReadOnlyList<Texture> Textures => [];

    /// <summary>Begins to load the pixels of all sprites below a folder, so that drawing them first costs no time.</summary>
    public virtual void Prepare(string folder)
    {
    }

    /// <summary>A sound or piece of music by its path without ending, such as "music/Defeat", or null.</summary>
    public virtual AudioClip? FindClip(string name) => null;

    /// <summary>All sounds in a folder such as "sounds/level", in order of their names.</summary>
    public virtual IReadOnlyList<AudioClip> ClipsIn(string folder) => [];

    /// <summary>A sprite by its path below content/art without ending, such as "pieces/red".</summary>
    public Sprite Sprite(string name)
    {
        if (FindSprite(name) is { } found) return found;
        Log.ErrorOnce($"No sprite is called \"{name}\".");
        return StandIn.Sprite;
    }

    public bool HasSkeleton(string name) => Load(_skeletons, "skeletons", name, ReadSkeleton) != null;

    public bool HasParticles(string name) => Load(_particles, "particles", name, ReadParticles) != null;

    /// <summary>A skeleton by its path below content/skeletons without ending.</summary>
    public SkeletonData Skeleton(string name) =>
        Load(_skeletons, "skeletons", name, ReadSkeleton) ?? Missing(StandIn.Skeleton, "skeleton", name);

    /// <summary>A particle effect by its path below content/particles without ending.</summary>
    public ParticleEffect Particles(string name) =>
        Load(_particles, "particles", name, ReadParticles) ?? Missing(StandIn.Particles, "particle effect", name);

    /// <summary>The curves of a file by its path below content/curves without ending.</summary>
    public CurveSet Curves(string name) =>
        Load(_curves, "curves", name, ReadCurves) ?? Missing(StandIn.Curves, "file of curves", name);

    protected abstract Sprite? FindSprite(string name);

    private static T Missing<T>(T standIn, string kind, string name)
    {
        Log.ErrorOnce($"No {kind} is called \"{name}\".");
        return standIn;
    }

    private SkeletonData ReadSkeleton(string name, DataNode file) =>
        SkeletonReader.Read(name, file, other => Load(_skeletons, "skeletons", other, ReadSkeleton), Sprite);

    private ParticleEffect ReadParticles(string name, DataNode file) => ParticleReader.Read(name, file, Sprite);

    private CurveSet ReadCurves(string name, DataNode file) => CurveSet.Read(file);

    private T? Load<T>(ConcurrentDictionary<string, T?> known, string folder, string name, Func<string, DataNode, T> read)
        where T : class
    {
        if (known.TryGetValue(name, out var found)) return found;
        try
        {
            var path = $"{folder}/{name}.json";
            if (Read(path) is { } bytes) found = read(name, DataNode.Parse(bytes, path));
        }
        catch (ContentException fault)
        {
            Log.Error(fault.Message);
        }

        return known.GetOrAdd(name, found);
    }

    private sealed class AssetStoreHolder
    {
        public AssetStore? Store { get; set; }
    }
}
