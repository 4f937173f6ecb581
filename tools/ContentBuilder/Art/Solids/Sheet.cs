/*
 * Paints a flat picture once and lays it on solids from one side or from all. The order of calls
 * matters: each Solid calls Cover while it is made, then Draw fixes the pixels for the area
 * gathered, and after that Over looks them up. A Cover after Draw would shift the lookups against
 * the pixels.
 */
using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

/// <summary>The pixels of a paint element: told first which solids it must cover, then drawn once.</summary>
internal sealed class Sheet(XElement paint)
{
    private const float PixelsPerCentimetre = 3;
    private readonly string _plane = paint.Text("on") ?? "front";
    private SKRect _area;
    private byte[] _pixels = [];

    public void Cover(Bounds bounds)
    {
        string[] planes = _plane == "all" ? ["front", "side", "top"] : [_plane];
        foreach (var plane in planes)
        {
            Vector3 from = View.InPlane(plane, bounds.Min), to = View.InPlane(plane, bounds.Max);
            // Whole units times 3 pixels give a whole width, which Over relies on to find its
            // rows.
            var area = new SKRect(Floor(from.X), Floor(from.Y), Ceiling(to.X), Ceiling(to.Y));
            // The first area is taken as it is, for a union with the empty one would draw in the
            // origin.
            _area = _area.IsEmpty ? area : SKRect.Union(_area, area);
        }
    }

    public void Draw(Dictionary<string, XElement> ids)
    {
        var names = paint.Name.Namespace;
        var all = Invariant($"M{_area.Left} {_area.Top}H{_area.Right}V{_area.Bottom}H{_area.Left}Z");
        var art = new XElement(names + "g", paint.Attributes().Where(a => a.Name != "on"), paint.Elements());
        if (!paint.HasElements) art.Add(new XElement(names + "path", new XAttribute("d", all)));
        var needed = new HashSet<XElement>();
        Gather(art);
        // An element inside another needed one comes along with it, so listing it too would put it
        // in twice.
        var defs = new XElement(names + "defs", needed.Where(e => !e.Ancestors().Any(needed.Contains)));
        var svg = new XElement(names + "svg", defs, art);
        svg.SetArea(_area);
        using var bitmap = SolidDrawing.Paint(svg, PixelsPerCentimetre);
        _pixels = bitmap.Bytes;

        void Gather(XElement from)
        {
            foreach (var link in from.DescendantsAndSelf().Attributes().Select(a => a.Value.Replace("url(", "").TrimEnd(')')))
            {
                // What lies inside this paint is in art already, and Add returning false ends
                // rings of links.
                if (ids.TryGetValue(link, out var target) && !target.Ancestors().Contains(paint) && needed.Add(target))
                    Gather(target);
            }
        }
    }

    public Vector3 Over(Vector3 colour, Vector3 point, Vector3 normal)
    {
        var p = View.InPlane(_plane == "all" ? PlaneFacing(normal) : _plane, point);
        int width = (int)(_area.Width * PixelsPerCentimetre), height = _pixels.Length / 4 / width;
        var x = Math.Clamp((int)((p.X - _area.Left) * PixelsPerCentimetre), 0, width - 1);
        var y = Math.Clamp((int)((p.Y - _area.Top) * PixelsPerCentimetre), 0, height - 1);
        var at = ((y * width) + x) * 4;
        // The pixels count as already multiplied by their alpha: 0 leaves the colour as it is, and
        // 255 replaces it.
        return ((colour * (255 - _pixels[at + 3])) + new Vector3(_pixels[at], _pixels[at + 1], _pixels[at + 2])) / 255;
    }

    private static string PlaneFacing(Vector3 normal)
    {
        var n = Vector3.Abs(normal);
        if (n.Z > Max(n.X, n.Y)) return "top";
        return n.X > n.Y ? "side" : "front";
    }
}
