/*
 * Translates the text once on Trigger and then shows a growing part of it; Reverse puts the
 * label's earlier text back.
 */
namespace orvel.game;

/// <summary>Types a text over its span.</summary>
public sealed class TextGenerationEvent : LabelItem
{
    private string _typed = "";
    private string _initialTextValue = "";

    /// <summary>The text, or its key.</summary>
    public string textValue { get; set; } = "";

    public override void Trigger()
    {
        _initialTextValue = Label?.Text ?? "";
        Show(_typed = Translated(textValue), 0);
    }

    /// <summary>
    /// Ten signs after 1 of 4 seconds give 2.5, so two are shown.
    /// </summary>
    public override void UpdateTime(float time) => Show(_typed, time / Duration);

    public override void EndSpan() => Show(_typed, 1);

    public override void Reverse() => Show(_initialTextValue, 1);
}
