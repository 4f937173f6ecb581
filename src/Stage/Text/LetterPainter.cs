/*
 * Paints the letters of a label as textured quads cut from a distance field, in up to three passes
 * over the same letters. Draw settles pen, softness and colours for each letter and pass, where
 * the look from a tag goes before the label's own setting. Quad then limits these to what the
 * field can show and turns letter units into label units.
 */
using System.Numerics;

namespace Stage;

/// <summary>
/// Draws placed letters: first all shadows, then all rims, then the letters, so that rims never cover a neighbour.
/// </summary>
internal static class LetterPainter
{
    public static void Draw(DrawBrush brush, Label label, ShapedText text, Span<TextLayout.Letter> letters, Vector2 corner)
    {
        var toWorld = label.Object.ToWorld;
        // The root of the determinant is the mean scale of both axes, whatever the rotation: 2 by
        // 8 gives 4. A label squashed to nothing has 0, which would be a divisor below.
        var stretch = MathF.Sqrt(MathF.Abs((toWorld.M11 * toWorld.M22) - (toWorld.M12 * toWorld.M21)));
        if (stretch == 0) return;

        // Half a pixel and a bit on both sides of an edge makes it smooth but not blurred.
        var softness = 0.65f / (stretch * brush.PixelsPerUnit);
        Lettering.Current.Atlas.Find(letters);
        var hasShadow = label.Shadow != null;
        var hasOutline = label.Outline != null;
        // One tagged letter is enough to need a pass, even where the label itself has no shadow or
        // outline.
        foreach (ref readonly var letter in letters)
        {
            var look = text.Look(letter.Look);
            hasShadow |= look.Shadow != null;
            hasOutline |= look.Outline != null;
        }

        for (var pass = 0; pass < 3; pass++)
        {
            if (pass == 0 && !hasShadow) continue;
            if (pass == 1 && !hasOutline) continue;
            foreach (ref readonly var letter in letters)
            {
                if (letter.Shape.IsEmpty) continue;
                var look = text.Look(letter.Look);
                // Half the stroke's width, measured from its middle: weight 11.5 gives 5.75, and
                // bold adds 1.6 to that.
                var pen = (label.Weight / 2) + look.Heavier;
                var outline = look.Outline ?? label.Outline;
                var place = letter.Place + corner;
                var soft = softness / letter.Unit;
                // The shadow takes the rim's width too, so that it falls from the letter with its
                // outline.
                if (pass < 2) pen += outline?.Width ?? 0;
                if (pass == 0)
                {
                    if ((look.Shadow ?? label.Shadow) is not { } shadow) continue;
                    place += shadow.Offset * letter.Unit;
                    Quad(brush, letter, place, pen, soft + shadow.Blur, toWorld, shadow.Color, null);
                }
                else if (pass == 1)
                {
                    if (outline is { } rim) Quad(brush, letter, place, pen, soft, toWorld, rim.Color, null);
                }
                else
                {
                    // A colour from a tag fills its letters evenly, without the label's gradient.
                    var lower = look.Color == null ? label.LowerColor : null;
                    Quad(brush, letter, place, pen, soft, toWorld, look.Color ?? label.Color, lower);
                }
            }
        }
    }

    private static void Quad(
        DrawBrush brush,
        in TextLayout.Letter letter,
        Vector2 place,
        float pen,
        float soft,
        in Matrix4x4 toWorld,
        Color color,
        Color? lower)
    {
        // Distances end at Reach, so pen and softness together must stay within it; the pen leaves
        // at least 1 for the soft edge.
        pen = Math.Min(pen, DistanceField.Reach - 1);
        soft = Math.Min(soft, DistanceField.Reach - pen);
        var rim = Math.Min(pen + soft + 0.5f, DistanceField.Reach);
        var bounds = letter.Shape.Bounds;
        var part = new Rect(bounds.X - rim, bounds.Y - rim, bounds.Width + (2 * rim), bounds.Height + (2 * rim));
        var area = new Rect(
            place.X + (part.X * letter.Unit), place.Y + (part.Y * letter.Unit),
            part.Width * letter.Unit, part.Height * letter.Unit);
        if (lower is { } end)
        {
            // The colours belong to the baseline and the top of capitals; the corners lie beyond.
            lower = Color.Lerp(end, color, part.Y / 72);
            // Comes second because the line above still needs the colour as it was passed.
            color = Color.Lerp(end, color, part.Top / 72);
        }

        brush.Quad(
            letter.Cell!.Texture, letter.Cell.Pixels(part), area, toWorld,
            color, DistanceField.Edge(pen), soft / DistanceField.Reach, lower);
    }
}
