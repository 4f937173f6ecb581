/*
 * Draws a specimen of the typeface on one canvas. The left side holds its signs in a single block,
 * and the right side a column of sample lines from large to small with a coloured title below. Add
 * places the labels by their upper left corner, so Build can count y downwards.
 */
namespace orvel.game;

/// <summary>Every letter and sign of our typeface, in several sizes and weights.</summary>
public sealed class LetteringDemo : Demo
{
    public override Color Background => Color.Hex("#fff6df");

    public override void Build()
    {
        var canvas = new SceneObject("UI");
        canvas.AddComponent<Canvas>();
        // Whitespace has no shape to show and would only widen the gaps that Join puts between the
        // signs.
        var signs = Typeface.Own.Signs.Where(static sign => !char.IsWhiteSpace(sign)).ToArray();
        Add(canvas, string.Join(" ", signs.Order()), 40, 30, 1240, 1040, 54);

        var y = 40f;
        foreach (var (size, weight) in new[] { (120, 15f), (84, 14), (60, 13), (46, 12), (34, 11.5f), (26, 11.5f), (20, 11.5f) })
        {
            // Shorter words for larger sizes, to fit the width of 580: 84 gives "Cosy", 46 "Tea
            // for three" and 26 the long line.
            var text = size switch
            {
                > 80 => "Cosy",
                > 50 => "Sweet home",
                > 30 => "Tea for three",
                _ => "A house full of sweets, 1234567890",
            };
            Add(canvas, text, 1320, y, 580, size * 1.3f, size).Weight = weight;
            // Steps by the label's own height, so lines never overlap: the first is 156 high and
            // the second starts at 196.
            y += size * 1.3f;
        }

        var title = Add(canvas, "Hooray!", 1320, y + 20, 580, 180, 140);
        title.Weight = 16;
        title.Color = Color.Hex("#fff3a0");
        title.LowerColor = Color.Hex("#ffa81f");
        title.Outline = new(Color.Hex("#9c5205"), 7);
        title.Shadow = new(Color.Hex("#5e2f00").WithAlpha(0.5f), new(0, -6), 3);
    }

    private static Label Add(SceneObject canvas, string text, float x, float y, float width, float height, float size)
    {
        var label = canvas.AddLabel("label", text, 0, 0, width, height, size);
        label.Rect.Pivot = new(0, 1);
        // Pivot and anchor are both the upper left corner, and y is negated because it grows
        // upwards in the interface.
        label.Rect.AnchorAt(0, 1).Place(x, -y, width, height);
        label.Alignment = Alignment.UpperLeft;
        return label;
    }
}
