/*
 * Turns a tree of XML elements into placed solids, flat drawings and planes for shadows. The
 * constructor does it all: Read walks the tree, multiplies each element by its copies and hands
 * its style down. Sheets and shapes are kept per element, so copies share them. A Solid tells its
 * sheets which area to cover as it is made, so they are drawn only after the whole tree is read.
 */
using System.Numerics;
using System.Xml.Linq;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

/// <summary>Reads a solids element into a flat list.</summary>
internal sealed class Model
{
    private static readonly HashSet<string> Words =
    [
        .. "id href wall shadow margin size round puff d depth on through radius soft at turn tip lean scale".Split(' '),
        .. "mirror repeat ring color vary line stuff worn folds quilt lumps flutes bend".Split(' '),
    ];

    private readonly Dictionary<string, XElement> _ids;
    private readonly Dictionary<XElement, Sheet> _sheets = [];
    private readonly Dictionary<XElement, Shape> _shapes = [];

    public Model(XElement source, Dictionary<string, XElement> ids)
    {
        Source = source;
        _ids = ids;
        Read(source, Style.Plain, Solids);
        if (source.Text("shadow") != "none") Grounds.Add(new(Vector3.UnitZ, 0));
        if (source.Text("wall") != null)
            Grounds.Add(Plane.Transform(new(Vector3.UnitY, -source.Number("wall")), Placement(source)));
        foreach (var sheet in _sheets.Values) sheet.Draw(ids);
    }

    public XElement Source { get; }

    public List<Solid> Solids { get; } = [];

    /// <summary>The unseen floor and wall that take the shadow.</summary>
    public List<Plane> Grounds { get; } = [];

    public List<XElement> Flats { get; } = [];

    /// <summary>
    /// Vectors are rows here, so the leftmost step comes first: scale, lean, tip, turn, then move.
    /// Angles are in degrees.
    /// </summary>
    private static Matrix4x4 Placement(XElement e) =>
        Matrix4x4.CreateScale(e.Vector("scale", 1)) * Matrix4x4.CreateRotationY(e.Number("lean") * PI / 180)
        * Matrix4x4.CreateRotationX(e.Number("tip") * PI / 180) * Matrix4x4.CreateRotationZ(e.Number("turn") * PI / 180)
        * Matrix4x4.CreateTranslation(e.Vector("at"));

    /// <summary>
    /// Each attribute multiplies the copies so far: repeat="3 10 0 0" with ring="4" gives 12,
    /// shifted first and then turned about the parent's Z axis. A ring without a step spreads its
    /// spokes over the full circle. Mirror keeps the original and adds its reflection.
    /// </summary>
    private static IEnumerable<Matrix4x4> Copies(XElement e)
    {
        IEnumerable<Matrix4x4> copies = [Placement(e)];
        if (e.Numbers("repeat") is [var count, var x, var y, var z])
            Times(count, i => Matrix4x4.CreateTranslation(x * i, y * i, z * i));
        if (e.Numbers("ring") is [var spokes, .. var step])
            Times(spokes, i => Matrix4x4.CreateRotationZ(i * step.FirstOrDefault(360 / spokes) * PI / 180));
        foreach (var axis in e.Text("mirror") ?? "")
            Times(2, i => axis == 'x' ? Matrix4x4.CreateScale(1 - (2 * i), 1, 1) : Matrix4x4.CreateScale(1, 1 - (2 * i), 1));
        return copies;

        void Times(float n, Func<int, Matrix4x4> move) =>
            copies = [.. copies.SelectMany(copy => Enumerable.Range(0, (int)n).Select(i => copy * move(i)))];
    }

    private void Read(XElement e, Style outer, List<Solid> into)
    {
        var kind = e.Name.LocalName;
        // Paint and cut are read by WithPaintAndCuts for their parent, and what defs holds appears
        // only through use.
        if (kind is "paint" or "cut" or "defs") return;

        if (e.Attributes().FirstOrDefault(a => !Words.Contains(a.Name.LocalName)) is { } stray)
            throw new FormatException($"<{kind}> knows no {stray}.");

        var colours = e.Text("color")?.Split(' ');
        // Colours are dealt out by the index of the copy, so with two colours and mirror="x" the
        // originals get the first and their reflections the second.
        foreach (var (index, copy) in Copies(e).Index())
        {
            var style = outer with
            {
                ToWorld = copy * outer.ToWorld,
                Colour = colours == null ? outer.Colour : Colour(colours[index % colours.Length]),
                Stuff = e.Text("stuff") is { } stuff ? Stuff.Named(stuff) : outer.Stuff,
                Worn = e.Number("worn", outer.Worn),
                Vary = e.Number("vary", outer.Vary),
                Line = e.Number("line", outer.Line),
            };
            if (kind == "flat")
            {
                Flats.Add(Flat(e, style.ToWorld));
                continue;
            }

            style = WithPaintAndCuts(e, style);
            // The count so far becomes the solid's seed, so an element put in earlier can change
            // the tint of those after it.
            if (kind is "use") Read(_ids[e.Text("href")!], style, into);
            else if (kind is "g" or "solids") e.Elements().ToList().ForEach(child => Read(child, style, into));
            else into.Add(new(ShapeOf(e), style, into.Count));
        }
    }

    private Shape ShapeOf(XElement e)
    {
        if (_shapes.TryGetValue(e, out var known)) return known;
        // Children are read in the shape's own space and with a plain style, for only their
        // distances and corners count.
        var inside = new List<Solid>();
        foreach (var child in e.Elements()) Read(child, Style.Plain, inside);
        return _shapes[e] = Shape.Read(e, inside);
    }

    private Style WithPaintAndCuts(XElement e, Style style)
    {
        foreach (var paint in e.Elements(e.Name.Namespace + "paint"))
        {
            // All copies share one sheet, and each brings the inverse of its own matrix to lead
            // world points back to it. A paint on a group is measured in the group's space and so
            // runs on across its children.
            _sheets.TryAdd(paint, new(paint));
            style = style with { Paints = [.. style.Paints, (_sheets[paint], Inverse(style.ToWorld))] };
        }

        foreach (var cut in e.Elements(e.Name.Namespace + "cut"))
        {
            var colour = cut.Text("color");
            // Hollows carry neither the paints nor the cuts of the solid they hollow out. Their
            // colour shows only if the cut names one.
            var bare = style with { Paints = [], Cuts = [], Colour = colour == null ? style.Colour : Colour(colour) };
            var hollows = new List<Solid>();
            foreach (var child in cut.Elements()) Read(child, bare, hollows);
            var cuts = hollows.Select(hollow => (hollow, cut.Number("soft", 1), colour != null));
            style = style with { Cuts = [.. style.Cuts, .. cuts] };
        }

        return style;
    }

    private static XElement Flat(XElement e, Matrix4x4 toWorld)
    {
        // With no known plane the drawing stays unturned and unscaled, and only its place is
        // projected.
        var (u, v) = e.Text("on") switch
        {
            "front" => (Axis(Vector3.UnitX), Axis(Vector3.UnitZ)),
            "side" => (Axis(Vector3.UnitY), Axis(Vector3.UnitZ)),
            "top" => (Axis(Vector3.UnitX), Axis(Vector3.UnitY)),
            _ => (Vector2.UnitX, Vector2.UnitY),
        };
        var at = View.Project(toWorld.Translation);
        var matrix = Invariant($"matrix({u.X} {u.Y} {v.X} {v.Y} {at.X} {at.Y})");
        return new(e.Name.Namespace + "g", new XAttribute("transform", matrix), e.Elements());

        Vector2 Axis(Vector3 axis) => View.Project(Vector3.TransformNormal(axis, toWorld));
    }
}
