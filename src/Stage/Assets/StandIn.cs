using System.Numerics;

namespace Stage;

/// <summary>What shows in place of missing things: a chequered patch that nobody overlooks.</summary>
internal static class StandIn
{
    private const int Side = 64;

    public static Sprite Sprite { get; } =
        new("missing", new Texture("missing", Side, Side, () => Paint(Side, Side)), new(0, 0, Side, Side), new(0.5f, 0.5f));

    public static SkeletonData Skeleton { get; } = SkeletonReader.Read(
        "missing",
        DataNode.Parse(
            """{"bones": {"root": {}}, "slots": {"body": "root"}, "skins": {"default": {"body": "missing"}}}"""u8, "missing"),
        _ => null,
        _ => Sprite);

    public static ParticleEffect Particles { get; } = ParticleReader.Read(
        "missing",
        DataNode.Parse("""{"sprite": "missing", "bursts": [[0, 3]], "life": 0.5, "size": 30, "speed": 60}"""u8, "missing"),
        _ => Sprite);

    /// <summary>Every curve goes straight from 0 to 1 in a second.</summary>
    public static CurveSet Curves { get; } = new(new Dictionary<string, Curve>
    {
        ["x"] = Curve.From(0, 1),
        ["y"] = Curve.From(0, 1),
    });

    /// <summary>Pixels for a picture of any size.</summary>
    public static byte[] Paint(int width, int height)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
        {
            var isPink = ((i % width / 16) + (i / width / 16)) % 2 == 0;
            pixels.AsSpan(i * 4, 4).Fill(255);
            if (isPink) pixels[(i * 4) + 1] = 0;
        }

        return pixels;
    }
}
