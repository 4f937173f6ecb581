/*
 * Turns the data of a particle file into a ParticleEffect and throws an error from the node
 * concerned where a value does not fit. Read settles the space and whether the file is one layer
 * or names several, and ReadLayer builds each layer from its node. The small readers below it each
 * accept the short and long ways to write one kind of value. Nothing is kept between calls, and
 * sprites come only from the findSprite that is passed in.
 */
using System.Numerics;

namespace Stage;

/// <summary>Reads particle files. content/particles/README.md shows how to write them.</summary>
public static class ParticleReader
{
    /// <summary>More particles at once make any machine slow.</summary>
    private const int Most = 500;

    /// <summary>Twice as long as the longest.</summary>
    private const int MostSeconds = 10;

    /// <summary>
    /// ReadLayer checks a node against this list before it reads anything, so a new key has to be
    /// added here as well.
    /// </summary>
    private static readonly string[] Known =
    [
        "sprite", "additive", "delay", "duration", "loops", "warmup",
        "rate", "bursts", "after", "along", "shape", "direction", "spread",
        "life", "speed", "size", "angle", "spin", "gravity", "drag", "facesFlight", "stretch", "color", "overLife",
    ];

    /// <param name="name">The effect's own name.</param>
    /// <param name="file">Its content.</param>
    /// <param name="findSprite">Finds a sprite; null where there is none of that name.</param>
    public static ParticleEffect Read(string name, DataNode file, Func<string, Sprite?> findSprite)
    {
        var space = file["space"];
        var inWorld = space?.Text == "world";
        // A missing space means local; only a wrong word is an error.
        if (!inWorld && space != null && space.Text != "local") throw space.Error("The space is \"local\" or \"world\".");
        // Without "layers" the file itself is the only layer. It gets an empty list of names, so
        // "after" or "along" in it finds no layer and throws.
        if (file["layers"] is not { } layers) return new(name, [ReadLayer("", file, [], findSprite)], inWorld);
        file.Only("layers", "space");
        // Collected before any layer is read, so that a layer may name one further down. The order
        // must stay that of the layers, because a place in this list becomes ParticleLayer.Parent,
        // by which ParticleSystem picks the parent's cloud.
        var names = layers.Members.Select(member => member.Key).ToList();
        return new(name, [.. layers.Members.Select(member => ReadLayer(member.Key, member.Value, names, findSprite))], inWorld);
    }

    private static ParticleLayer ReadLayer(string name, DataNode node, List<string> layers, Func<string, Sprite?> findSprite)
    {
        // An empty list of names means that the file is the layer, and only then may "space" stand
        // beside the layer's keys.
        node.Only(layers.Count == 0 ? [.. Known, "space"] : Known);
        var parent = node["after"] ?? node["along"];
        var bursts = node["bursts"]?.Items.Select(ReadBurst).ToArray() ?? [];
        // Without a duration, a layer with a rate lasts 1 second, and one with bursts alone lasts
        // until its latest burst: 0.5 for bursts at 0 and 0.5, or 0 if there are none.
        var duration =
            node["duration"]?.Number ?? (node["rate"] == null ? bursts.Select(burst => burst.Time).DefaultIfEmpty().Max() : 1);
        // ParticleCloud.Emit takes the duration off its clock until the rest is shorter, which
        // would not end with a duration of 0. A looping layer with a single burst at 0 and no
        // duration is therefore refused.
        if (node["loops"] is { Flag: true } loops && duration <= 0) throw loops.Error("What loops needs a \"duration\".");
        // A single colour becomes a list of one, so that it serves as both the first and the last
        // colour below.
        var colors = node["color"] switch
        {
            null => [],
            { IsList: true } list => list.Items,
            var color => [color],
        };
        var overLife = node["overLife"]?.Only("size", "alpha", "color");
        // Missing keys take the defaults given here; only "sprite" must be there. The error for
        // "life" can rely on its node, since a missing one reads as 1 second and passes the check.
        return new()
        {
            Name = name,
            Sprites = ReadSprites(node["sprite"] ?? throw node.Error("Particles need a \"sprite\"."), findSprite),
            Additive = node["additive"]?.Flag ?? false,
            Delay = node["delay"]?.Number ?? 0,
            Duration = duration,
            Loops = node["loops"]?.Flag ?? false,
            Warmup = node["warmup"]?.Number ?? 0,
            Rate = node["rate"] is { Number: < 0 or > Most } rate
                ? throw rate.Error($"The rate is so many a second, from 0 to {Most}.") : node["rate"]?.Number ?? 0,
            Bursts = bursts,
            Parent = parent == null ? -1 : FindLayer(parent, layers),
            IsBornAlong = node["along"] != null,
            Shape = node["shape"] is { } shape ? ReadShape(shape) : default,
            Direction = node["direction"]?.Number,
            Spread = node["spread"]?.Number ?? 0,
            Life = ReadRange(node["life"], 1) is { Low: > 0, High: <= MostSeconds } life ? life
                : throw node["life"]!.Error($"A particle must live for more than 0 seconds, and {MostSeconds} at most."),
            Speed = ReadRange(node["speed"], 0),
            Size = ReadRange(node["size"], 32),
            Angle = ReadRange(node["angle"], 0),
            Spin = ReadRange(node["spin"], 0),
            Gravity = ReadGravity(node["gravity"]),
            Drag = node["drag"]?.Number ?? 0,
            FacesFlight = node["facesFlight"]?.Flag ?? false,
            Stretch = node["stretch"]?.Number ?? 1,
            FirstColor = colors.Count > 0 ? ColorCurve.ReadColor(colors[0]) : Color.White,
            SecondColor = colors.Count > 0 ? ColorCurve.ReadColor(colors[^1]) : Color.White,
            SizeOverLife = overLife?["size"] is { } size ? CurveReader.Read(size) : Curve.Always(1),
            AlphaOverLife = overLife?["alpha"] is { } alpha ? CurveReader.Read(alpha) : Curve.Always(1),
            ColorOverLife = overLife?["color"] is { } tones ? ColorCurve.Read(tones) : ColorCurve.White,
        };
    }

    private static int FindLayer(DataNode node, List<string> layers) =>
        layers.Contains(node.Text) ? layers.IndexOf(node.Text)
            : throw node.Error($"No layer is called \"{node.Text}\". Known are: {string.Join(", ", layers)}.");

    /// <summary>
    /// Takes one name or a list of names, and the error comes from the very item whose sprite was
    /// not found.
    /// </summary>
    private static Sprite[] ReadSprites(DataNode node, Func<string, Sprite?> findSprite) =>
        [.. (node.IsList ? node.Items : [node])
            .Select(item => findSprite(item.Text) ?? throw item.Error($"There is no picture art/{item.Text}.svg."))];

    /// <summary>
    /// A single 5 becomes 5 to 5, which ParticleRange.Draw returns without using up a random
    /// number. [2, 6] becomes 2 to 6, while [6, 2] falls through to the error.
    /// </summary>
    private static ParticleRange ReadRange(DataNode? node, float otherwise) => node switch
    {
        null => new(otherwise, otherwise),
        { IsNumber: true } => new(node.Number, node.Number),
        { Items: [var low, var high] } when low.Number <= high.Number => new(low.Number, high.Number),
        _ => throw node.Error("Write a number, or [least, most] with the smaller one first."),
    };

    /// <summary>
    /// [0, 20] gives 20 particles at second 0, and [0, 10, 20] draws a count from 10 to 20. The
    /// limit is checked against the largest count.
    /// </summary>
    private static ParticleBurst ReadBurst(DataNode node) => node.Items switch
    {
        [var time, var count] when count.Number <= Most => new(time.Number, new(count.Number, count.Number)),
        [var time, var low, var high] when high.Number <= Most => new(time.Number, new(low.Number, high.Number)),
        _ => throw node.Error($"Write a burst as [time, count] or [time, least, most], with {Most} at most."),
    };

    private static ParticleShape ReadShape(DataNode node)
    {
        // Exactly one member is allowed, as its key is the form and its value the size.
        var (form, size) = node.Members is [var only]
            ? only
            : throw node.Error("A shape is {\"box\": [width, height]}, {\"disc\": radius} or {\"ring\": radius}.");
        return form switch
        {
            "box" => new(ParticleShape.Form.Box, ReadPair(size)),
            "disc" => new(ParticleShape.Form.Disc, ReadPair(size)),
            "ring" => new(ParticleShape.Form.Ring, ReadPair(size)),
            _ => throw node.Error($"No shape is called \"{form}\". Known are: box, disc, ring."),
        };
    }

    /// <summary>
    /// A single number pulls down: 300 becomes (0, -300). A pair is taken as written, so there the
    /// sign is up to the file.
    /// </summary>
    private static Vector2 ReadGravity(DataNode? node) => node switch
    {
        null => default,
        { IsNumber: true } => new(0, -node.Number),
        _ => ReadPair(node),
    };

    /// <summary>
    /// One number serves for both axes: a disc of 50 is round, while [50, 20] makes it an ellipse
    /// with those radii.
    /// </summary>
    private static Vector2 ReadPair(DataNode node) => node switch
    {
        { IsNumber: true } => new(node.Number),
        { Items: [var x, var y] } => new(x.Number, y.Number),
        _ => throw node.Error("Write a number or [x, y]."),
    };
}
