/*
 * Copies the label's text on Trigger and cuts every shorter version from that copy, since the
 * label itself is overwritten.
 */
namespace orvel.game;

/// <summary>Erases a text from its end.</summary>
public sealed class TextDegenerationEvent : LabelItem
{
    private string _textValue = "";

    public override void Trigger() => _textValue = Label?.Text ?? "";

    public override void UpdateTime(float time) => Show(_textValue, 1 - (time / Duration));

    public override void EndSpan() => Show(_textValue, 0);
}
