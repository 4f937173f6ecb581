/*
 * Draws a focused input field's selection as one translucent quad per character, then the blinking
 * caret bar, both placed by asking the shown label for caret positions.
 */
namespace Stage;

/// <summary>Draws the caret and the selection of an input field over its label.</summary>
internal sealed class CaretGraphic : Graphic
{
    private const double BlinkSeconds = 1;

    private static readonly Color Marked = Color.Hex("#2f8ff0").WithAlpha(0.3f);

    /// <summary>
    /// Lets the pointer through to the field.
    /// </summary>
    public CaretGraphic() => CatchesPointer = false;

    public InputField? Field { get; set; }

    public override void Draw(DrawBrush brush)
    {
        if (Field is not { IsFocused: true, Label: { } label }) return;

        // While nothing is written, it stands before the hint and not in its middle.
        var written = Field.Placeholder is Label { Enabled: true } hint ? hint : label;
        var (place, size) = written.CaretAt(Field.Caret);
        var toWorld = written.Object.ToWorld;
        if (Field.Anchor != Field.Caret)
        {
            for (var i = Math.Min(Field.Anchor, Field.Caret); i < Math.Max(Field.Anchor, Field.Caret); i++)
            {
                var from = label.CaretAt(i).Place;
                var to = label.CaretAt(i + 1).Place;
                // A line break puts the two places on different lines, with no strip between them
                // to mark.
                if (from.Y != to.Y) continue;
                brush.Quad(Sprite.White, new(from.X, from.Y - (size * 0.25f), to.X - from.X, size * 1.15f), toWorld, Marked);
            }
        }

        // Counted from the last caret move: visible for the first 0.5 s of each second, so at 1.7
        // s it is hidden.
        if ((World.Clock.Unscaled - Field.CaretSince) % BlinkSeconds > BlinkSeconds / 2) return;
        var bar = new Stage.Rect(place.X - (size * 0.03f), place.Y - (size * 0.2f), size * 0.06f, size * 1.05f);
        brush.Quad(Sprite.White, bar, toWorld, label.Color);
    }
}
