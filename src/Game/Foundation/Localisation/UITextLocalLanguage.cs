namespace orvel.game;

/// <summary>
/// Shows texts that bring their translations along, for what the player must read before the tables are loaded. Each is a
/// <see cref="UITextLocalLanguageInfo"/> on the same object.
/// </summary>
public sealed class UITextLocalLanguage : Component
{
    /// <summary>Shows a text; nothing where it has no translation.</summary>
    public void Refresh(string key)
    {
        var label = GetComponent<Label>()!;
        var texts = Object.Components.OfType<UITextLocalLanguageInfo>();
        label.Text = texts.SingleOrDefault(info => info.key == key)?.GetLocalContent() ?? "";
        var isFromLeft = label.Alignment is Alignment.UpperLeft or Alignment.MiddleLeft or Alignment.LowerLeft;
        if (isFromLeft && LangConfig.Current.IsArabic()) label.Alignment = ReadingRow.Turn(label.Alignment);
    }
}
