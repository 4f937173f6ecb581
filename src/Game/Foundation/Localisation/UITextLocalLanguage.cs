namespace orvel.game;

/// <summary>Shows texts that bring their translations along, for what the player must read before the tables are loaded.</summary>
public sealed class UITextLocalLanguage : Component
{
    /// <summary>The texts by key, and then by language.</summary>
    public Dictionary<string, Dictionary<string, string>> infos { get; set; } = [];

    /// <summary>Shows a text; nothing where it has no translation.</summary>
    public void Refresh(string key) =>
        GetComponent<Label>()!.Text = infos.GetValueOrDefault(key)?.GetValueOrDefault(LangConfig.Current.CurLangCode) ?? "";
}
