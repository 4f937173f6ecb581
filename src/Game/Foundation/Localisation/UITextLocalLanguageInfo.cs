namespace orvel.game;

/// <summary>One text of a <see cref="UITextLocalLanguage"/>.</summary>
public sealed class UITextLocalLanguageInfo : Component
{
    public string key { get; set; } = "";

    /// <summary>Its words by the code of their language.</summary>
    public Dictionary<string, string> infos { get; set; } = [];

    public string GetLocalContent() => infos.GetValueOrDefault(LangConfig.Current.CurLangCode, "");
}
