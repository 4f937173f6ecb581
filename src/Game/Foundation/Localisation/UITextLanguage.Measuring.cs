namespace orvel.game;

/// <content>For those who lay out an interface: how small must the letters be so that the text fits in every language?</content>
public partial class UITextLanguage
{
    private float _defaultFontSize;

    /// <summary>For developers: every measured label shows its longest text.</summary>
    public static bool useLongestText
    {
        get => World.Current.Single<Switch>().IsOn;
        set => World.Current.Single<Switch>().IsOn = value;
    }

    /// <summary>Beginnings of all keys that this label may be given later. With any, it looks nothing up by itself.</summary>
    public IReadOnlyList<string> checkStartKeys { get; set; } = [];

    /// <summary>
    /// The size at which everything fits; -1 before it is measured, and where the label or its parent adapts by itself.
    /// </summary>
    public int minFontSize { get; private set; } = -1;

    public string longestContent { get; private set; } = "";

    public float maxArea { get; private set; }

    public float maxHeight { get; private set; }

    private bool AdaptsByItself => text.Fits
        || Object.Parent?.GetComponent<LineLayout>() is { ControlsWidth: true } or { ControlsHeight: true }
        || Object.Parent?.GetComponent<SizeFitter>()
            is { Horizontal: SizeFitter.Fit.Preferred } or { Vertical: SizeFitter.Fit.Preferred };

    public virtual bool KeyMatchCheck(string key) =>
        key.Length > 0 && checkStartKeys.Any(beginning => key.StartsWith(beginning, StringComparison.Ordinal));

    /// <summary>Fills in the widest names that a player can give.</summary>
    public virtual string FormateString(string value) =>
        value.Replace("<P0>", new string('脚', 15)).Replace("<C9>", new string('脚', 15)).Replace("<C4>", new string('脚', 7));

    /// <summary>Whether there is any text for this label. Every language has the same keys.</summary>
    public virtual bool CheckHasAnyKeyMatch(LangConfig lang)
    {
        if (KeysIn(lang).Any(lang.HasLangByKey)) return true;
        GameDebug.LogError($"没有找到任何匹配的多语言字段：key == {langKey} {Object.Path}");
        return false;
    }

    /// <summary>
    /// Tries all its texts in all languages, and leaves the longest on the label. The player keeps their language.
    /// </summary>
    public virtual void AutoCalculateMinFontSize(LangConfig lang) => AutoCalculateMinFontSize(lang, [this]);

    /// <summary>The same for many labels, while each language is read only once.</summary>
    public static void AutoCalculateMinFontSize(LangConfig lang, IEnumerable<UITextLanguage> labels)
    {
        var measured = labels.Where(label => label.BeginMeasuring(lang)).ToList();
        var chosen = lang.CurLangCode;
        foreach (var code in LangConfig.ActiveLang)
        {
            lang.CurLangCode = code;
            measured.ForEach(label => label.MeasureIn(lang));
        }

        lang.CurLangCode = chosen;
        measured.ForEach(static label => label.EndMeasuring());
    }

    /// <summary>Gives a measured label the largest of three sizes at which its text fits: its own, halfway, the least.</summary>
    public void CheckUseMinSize()
    {
        if (minFontSize == -1) return;
        foreach (var size in (float[])[_defaultFontSize, MathF.Floor((minFontSize + _defaultFontSize) / 2) + 1, minFontSize])
        {
            text.Size = size;
            if (text.PreferredHeight <= text.Rect.Height) return;
        }
    }

    private bool BeginMeasuring(LangConfig lang)
    {
        maxArea = maxHeight = 0;
        longestContent = "";
        minFontSize = -1;
        if (langKey.Length == 0) langKey = textStr;
        CheckHasAnyKeyMatch(lang);
        _defaultFontSize = text.Size;
        return !AdaptsByItself;
    }

    private void MeasureIn(LangConfig lang)
    {
        foreach (var key in KeysIn(lang))
            CheckRectSize(FormateString(lang.GetDefaultLangByKey(key, Arguments(arg))), text.Rect.Height);
    }

    private void EndMeasuring()
    {
        minFontSize = (int)text.Size;
        text.Size = _defaultFontSize;
        textStr = longestContent;
    }

    private IEnumerable<string> KeysIn(LangConfig lang) =>
        checkStartKeys.Count == 0 ? [langKey] : lang.LangKeys?.Keys.Where(KeyMatchCheck) ?? [];

    /// <summary>Shrinks the letters until this text fits as well.</summary>
    private void CheckRectSize(string content, float height)
    {
        for (textStr = content; height > 0; text.Size--)
        {
            maxHeight = Math.Max(maxHeight, text.PreferredHeight);
            var area = text.PreferredHeight * text.PreferredWidth;
            if (area > maxArea)
            {
                maxArea = area;
                longestContent = content;
            }

            if (text.PreferredHeight <= height || text.Size <= 1) return;
        }
    }

    private sealed class Switch
    {
        public bool IsOn { get; set; }
    }
}
