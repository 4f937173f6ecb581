namespace orvel.game;

/// <summary>For developers: reports the texts of some keys that are too high for their label in any language.</summary>
public class TextCheck : Component
{
    /// <summary>Stands for the longest name a player may choose.</summary>
    private static readonly string _nameMax = new('脚', 9);

    /// <summary>How the keys begin; empty for all.</summary>
    public string findKey { get; set; } = "";

    public virtual void CheckText()
    {
        var config = LangConfig.Current;
        var before = config.CurLangCode;
        var label = GetComponent<Label>()!;
        foreach (var language in LangConfig.ActiveLang)
        {
            config.CurLangCode = language;
            foreach (var key in config.LangKeys?.Keys.Where(key => key.StartsWith(findKey, StringComparison.Ordinal)) ?? [])
            {
                label.Text = Shown(config.GetDefaultLangByKey(key));
                if (label.PreferredHeight > label.Rect.Height) GameDebug.LogError($"{language} {key} {label.Text}");
            }
        }

        config.CurLangCode = before;
    }

    public virtual string FormateString(string text) =>
        LangConfig.NamedObjects.Aggregate(text, (filled, key) => filled.Replace($"<{key}>", _nameMax));

    protected virtual string Shown(string text) => text;
}
