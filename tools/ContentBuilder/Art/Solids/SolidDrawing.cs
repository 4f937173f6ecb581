/*
 * Expand edits a drawing in place: it gathers the solids elements that will be seen, has a Studio
 * render each one to a PNG, and puts the pictures where those elements stood. Unused solids are
 * removed before leftover "at" positions become transforms, so that a plain SVG renderer can draw
 * the result. Paint is separate and rasterises one SVG element to a bitmap.
 */
using System.Numerics;
using System.Xml.Linq;
using ContentBuilder.Names;
using SkiaSharp;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;
using Svg.Skia;

namespace ContentBuilder.Art.Solids;

internal static class SolidDrawing
{
    /// <summary>Replaces the solids of a drawing, with its parts copied in, by their picture, and sizes it to fit.</summary>
    public static void Expand(XDocument drawing, float scale)
    {
        var root = drawing.Root!;
        if (!root.Descendants(root.Name.Namespace + "solids").Any()) return;

        var ids = root.Descendants().Where(e => e.Attribute("id") != null).ToDictionary(e => "#" + e.Text("id"));
        // Several use elements may lead to the same solids; Distinct has it rendered once and
        // replaced once. Both lists are complete before the loop below changes the tree.
        var models = Shown(root).Distinct().Select(element => new Model(element, ids)).ToList();
        var pictures = models.Select(model => new Studio(model, scale).Shoot()).ToList();
        foreach (var (model, (png, area)) in models.Zip(pictures))
        {
            var image = new XElement(root.Name.Namespace + "image", new XAttribute("x", area.Left), new XAttribute("y", area.Top),
                new XAttribute("width", area.Width), new XAttribute("height", area.Height),
                new XAttribute("href", "data:image/png;base64," + Convert.ToBase64String(png)));
            model.Source.ReplaceWith(image, model.Flats);
            if (root.Attribute("viewBox") == null) root.SetArea(area);
        }

        // What is left of the kit's own elements lies in defs and parts; "at" on plain SVG places it in a scene.
        root.Descendants(root.Name.Namespace + "solids").Remove();
        foreach (var placed in root.Descendants().Where(e => e.Attribute("at") != null))
        {
            var point = View.Project(placed.Vector("at"));
            // The translation comes first, so the element's own transform still acts around its
            // own origin. For example, "at" (10, 0, 4) projects to (10, -1).
            placed.SetAttributeValue("transform", Invariant($"translate({point.X} {point.Y}) {placed.Text("transform")}"));
            placed.SetAttributeValue("at", null);
        }

        // Solids inside defs count only when a use leads to them.
        IEnumerable<XElement> Shown(XElement element) => element.Name.LocalName switch
        {
            "solids" => [element],
            "defs" => [],
            "use" => Shown(ids[element.Text("href")!]),
            _ => element.Elements().SelectMany(Shown),
        };
    }

    /// <summary>
    /// The caller owns the bitmap and must dispose it.
    /// </summary>
    public static SKBitmap Paint(XElement svg, float scale)
    {
        using var painter = new SKSvg();
        using var reader = svg.CreateReader();
        var picture = painter.Load(reader)!;
        int width = (int)Round(picture.CullRect.Width * scale), height = (int)Round(picture.CullRect.Height * scale);
        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(scale);
        canvas.DrawPicture(picture);
        return bitmap;
    }
}
