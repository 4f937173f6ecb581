namespace orvel.game;

/// <summary>
/// Brings pictures to the graphics device: behind a curtain as fast as it takes them, while the loading bar goes on moving, and a
/// few a frame where a home at rest would stutter. Sends away what was needed longest ago.
/// </summary>
internal sealed class ArtDelivery
{
    /// <summary>One large texture, or several small ones.</summary>
    private const int PixelsAFrame = 2048 * 1024;

    /// <summary>How much may stay on the device, with the smaller versions of each. More is only held while it shows.</summary>
    private const long Room = 320_000_000;

    /// <summary>
    /// Frames after which something is no longer on the screen, and after which a story has surely shown what it asked for.
    /// </summary>
    private const int Unseen = 20, Forgotten = 1200;

    /// <summary>
    /// What the running scene needs by itself. Anything else belongs to a box, a story or a journey, and may go.
    /// </summary>
    private HashSet<Texture> _ofScene = [];

    /// <summary>What the running story will show. It stays, however long that takes.</summary>
    public HashSet<Texture> OfStory { get; set; } = [];

    public static ArtDelivery Current => World.Current.Single<ArtDelivery>();

    private static DrawList Drawing => World.Current.Drawing;

    /// <summary>
    /// How many are unpacked on other threads while others are sent. In sight they are few, or many frames in a row would have
    /// one to take.
    /// </summary>
    private static int Ahead => Drawing.IsCovered() ? 8 : 2;

    /// <param name="art">Folders of pictures, or single ones.</param>
    public static IEnumerable<Texture> TexturesIn(params IEnumerable<string> art) =>
        art.SelectMany(SpritesOf).Select(sprite => sprite.Texture).Distinct();

    public static IReadOnlyList<Sprite> SpritesOf(string art) =>
        AssetStore.Current.HasSprite(art) ? [AssetStore.Current.Sprite(art)] : AssetStore.Current.SpritesBelow(art);

    /// <summary>
    /// For a scene: all that it needs. Yields whenever a frame has enough, and says how many of them are on their way, from 0 to
    /// 1.
    /// </summary>
    public IEnumerator<float> Send(IEnumerable<Texture> textures)
    {
        var wanted = textures.ToHashSet();

        // A map is there before its scene, and has asked for more than that.
        if (!wanted.IsSubsetOf(_ofScene)) _ofScene = wanted;
        var missing = Missing(wanted);
        MakeRoom(missing, Unseen);
        for (int i = 0, pixels = 0; i < missing.Count; i++)
        {
            for (var wait = Unpack(missing, i); wait.MoveNext();) yield return (float)i / missing.Count;
            Drawing.Expected.Add(missing[i]);
            pixels += PixelsOf(missing[i]);
            if (pixels < PixelsAFrame) continue;
            do yield return (i + 1f) / missing.Count; while (HasEnoughToDo);

            // Those of the last scene showed a moment ago. They go one by one, or both scenes would be there in the end.
            MakeRoom(missing, Unseen);
            pixels = 0;
        }

        while (AreMoreOnTheirWay) yield return 1;
    }

    /// <summary>All with the next frame, which waits for them.</summary>
    public void SendAtOnce(IEnumerable<Texture> textures)
    {
        var missing = Missing(textures);
        MakeRoom(missing, Unseen);
        Drawing.Expected.UnionWith(missing);
    }

    /// <summary>For a box or a story. Yields until everything is there; without a window that is at once.</summary>
    public IEnumerator<float> Lend(IEnumerable<Texture> textures)
    {
        var all = textures.Distinct().ToList();
        for (var sending = SendInTurn(Missing(all)); sending.MoveNext();)
        {
            yield return sending.Current;

            // Nothing shows the first ones yet, and they must not go while the last, or those of somebody else, are still coming.
            foreach (var texture in all) texture.LastNeeded = Drawing.Collections;
        }
    }

    /// <summary>The same for what will perhaps be asked for soon. Nothing has to make room for it.</summary>
    public IEnumerator<float> LendWhereRoomIs(IEnumerable<Texture> textures)
    {
        var all = textures.Distinct().ToList();
        return Held() + all.Sum(texture => texture.Device == null ? texture.SizeOnDevice : 0) <= Room ? Lend(all) : Lend([]);
    }

    /// <summary>Sends away what boxes, stories and journeys have left behind, if there is too much of it.</summary>
    public void Sweep()
    {
        MakeRoom([], Forgotten);

        // Whoever wanted these has gone before they were sent.
        foreach (var texture in AssetStore.Current.Textures)
            if (texture is { Device: null, IsPrepared: true } && IsOld(texture, Forgotten)) texture.Release();
    }

    /// <summary>
    /// Gives back to the system what the last map and the loading have taken, some 30 MB. It takes a moment, so only behind the
    /// curtain.
    /// </summary>
    public static void ClearUp()
    {
        if (Drawing.IsWatched) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>
    /// To be called before a curtain opens. The collector has yet to go through all that the new scene is made of, which takes
    /// longer than a frame may.
    /// </summary>
    public static void Settle()
    {
        if (Drawing.IsWatched) GC.Collect(1, GCCollectionMode.Forced, blocking: true);
    }

    private static List<Texture> Missing(IEnumerable<Texture> textures)
    {
        var all = textures.Distinct().ToList();
        foreach (var texture in all) texture.LastNeeded = Drawing.Collections;
        Drawing.Unwanted.ExceptWith(all);
        return all.FindAll(texture => texture.Device == null);
    }

    /// <summary>Yields until this one can be sent without a wait.</summary>
    private static IEnumerator<float> Unpack(List<Texture> textures, int index)
    {
        if (!Drawing.IsWatched) yield break;
        for (Prepare(); textures[index] is { Device: null, IsPrepared: false }; Prepare()) yield return 0;

        // Again and again, since whoever leaves a map sends away even what is on its way.
        void Prepare()
        {
            for (var i = index; i < Math.Min(index + Ahead, textures.Count); i++) textures[i].Prepare();
        }
    }

    private static bool IsOld(Texture texture, int age) => texture.LastNeeded < Drawing.Collections - age;

    /// <summary>Some devices take several frames for a picture.</summary>
    private static bool AreMoreOnTheirWay => Drawing is { BringsInTurn: true, Expected.Count: > 0 };

    /// <summary>Behind a curtain more follow before the last has arrived, or the device would wait for the next frame.</summary>
    private static bool HasEnoughToDo =>
        AreMoreOnTheirWay && (!Drawing.IsCovered() || Drawing.Expected.Sum(PixelsOf) >= PixelsAFrame);

    private static int PixelsOf(Texture texture) => texture.Width * texture.Height;

    private IEnumerator<float> SendInTurn(List<Texture> missing)
    {
        MakeRoom(missing, Forgotten);
        for (var i = 0; i < missing.Count; i++)
        {
            for (var wait = Unpack(missing, i); wait.MoveNext();) yield return (float)i / missing.Count;
            Drawing.Expected.Add(missing[i]);
            if (!Drawing.BringsInTurn) continue;
            do yield return (i + 1f) / missing.Count; while (AreMoreOnTheirWay);
        }
    }

    private static long Held()
    {
        var held = 0L;
        foreach (var texture in AssetStore.Current.Textures) held += texture.Device != null ? texture.SizeOnDevice : 0;
        return held;
    }

    private void MakeRoom(List<Texture> coming, int age)
    {
        var tooMuch = Held() + coming.Sum(texture => texture.Device == null ? texture.SizeOnDevice : 0) - Room;
        if (tooMuch <= 0) return;
        var old = AssetStore.Current.Textures.Where(texture => texture.Device != null
            && IsOld(texture, age)
            && !_ofScene.Contains(texture)
            && !OfStory.Contains(texture));
        foreach (var texture in old.OrderBy(texture => texture.LastNeeded).ToList().TakeWhile(_ => tooMuch > 0))
        {
            Drawing.Unwanted.Add(texture);
            tooMuch -= texture.SizeOnDevice;
        }
    }
}
