namespace orvel.game;

/// <summary>
/// Brings pictures to the graphics device a few a frame, so that a loading bar goes on moving and a home at rest does not
/// stutter.
/// </summary>
internal static class ArtDelivery
{
    /// <summary>One large texture, or several small ones.</summary>
    private const int PixelsAFrame = 2048 * 1024;

    /// <summary>How many are unpacked on other threads while one is sent.</summary>
    private const int Ahead = 3;

    /// <summary>How much may stay on the device, with the smaller versions of each. More is only held while it shows.</summary>
    private const long Room = 380_000_000;

    /// <summary>Yields whenever a frame has enough, and says how many of them are on their way, from 0 to 1.</summary>
    public static IEnumerator<float> Send(IEnumerable<Texture> textures)
    {
        var drawing = World.Current.Drawing;
        var all = textures.Distinct().ToList();
        foreach (var texture in all) texture.LastNeeded = drawing.Collections;
        var missing = all.FindAll(texture => drawing.Unwanted.Remove(texture) || texture.Device == null);
        MakeRoom(drawing, missing.Sum(SizeOf));
        var isDrawn = World.Current.Single<Snapshots>().Paint != null;
        for (int i = 0, pixels = 0; i < missing.Count; i++)
        {
            if (isDrawn) missing.Skip(i).Take(Ahead).ToList().ForEach(texture => texture.Prepare());
            drawing.Expected.Add(missing[i]);
            pixels += missing[i].Width * missing[i].Height;
            if (pixels < PixelsAFrame) continue;
            pixels = 0;
            yield return (i + 1f) / missing.Count;
        }
    }

    /// <summary>
    /// Gives the room of unpacked pictures back to the system, some 100 MB. It takes a moment, so only behind the curtain.
    /// </summary>
    public static void ClearUp()
    {
        if (World.Current.Single<Snapshots>().Paint != null)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        }
    }

    /// <summary>Sends away what was needed longest ago.</summary>
    private static void MakeRoom(DrawList drawing, long wanted)
    {
        const int Recently = 120;
        var held = AssetStore.Current.TexturesInMemory.Where(texture => texture.Device != null)
            .OrderBy(texture => texture.LastNeeded).ToList();
        var tooMuch = held.Sum(SizeOf) + wanted - Room;
        foreach (var texture in held.TakeWhile(texture => tooMuch > 0 && texture.LastNeeded < drawing.Collections - Recently))
        {
            drawing.Unwanted.Add(texture);
            tooMuch -= SizeOf(texture);
        }
    }

    private static long SizeOf(Texture texture) => texture.Width * texture.Height * 4L * 4 / 3;
}
