namespace orvel.game;

/// <summary>An item that writes on the first label below its actor.</summary>
public abstract class LabelItem : TimelineItem
{
    protected Label? Label => Actor.OrNull()?.GetComponentInChildren<Label>(true);

    /// <summary>The text of a key; anything else as it stands.</summary>
    public static string Translated(string text) =>
        LangConfig.Current.HasLangByKey(text) ? LangConfig.Current.GetLangByKey(text) : text;

    public override Action? CacheState() => Label is { Text: var before } label ? () => label.Text = before : null;

    /// <summary>Shows the beginning of a text. Half a sign rounds to the even number.</summary>
    protected void Show(string text, float share) =>
        Label?.Text = text[..(int)MathF.Round(text.Length * Math.Clamp(share, 0, 1))];
}
