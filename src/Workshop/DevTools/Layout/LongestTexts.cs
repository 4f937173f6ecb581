namespace orvel.game;

/// <summary>
/// Tries layouts with the longest texts: while it is on, each localised label shows the longest of its translations, also
/// in windows that open later.
/// </summary>
public sealed class LongestTexts : Singleton<LongestTexts>
{
    /// <summary>To measure one in every language takes a while, and a scene may have hundreds.</summary>
    private const int LabelsAFrame = 50;

    private readonly HashSet<UITextLanguage> _measured = [];

    public void Switch()
    {
        UITextLanguage.useLongestText ^= true;
        _measured.RemoveWhere(static label => !label.Exists());
        foreach (var label in _measured) label.Refresh(false);
    }

    protected override void OnUpdate(float delta)
    {
        if (!UITextLanguage.useLongestText) return;
        var texts = LangConfig.Current;
        var fresh = World.Scenes.All.SelectMany(static scene => scene.Roots)
            .SelectMany(static root => root.GetComponentsInChildren<UITextLanguage>())
            .Where(label => texts.HasLangByKey(label.langKey) && _measured.Add(label)).Take(LabelsAFrame).ToList();
        if (fresh.Count == 0) return;

        // Letters that shrink by themselves would hide how long a text is.
        var shrinking = fresh.Where(static label => label.text.Fits).ToList();
        shrinking.ForEach(static label => label.text.Fits = false);
        UITextLanguage.AutoCalculateMinFontSize(texts, fresh);
        shrinking.ForEach(static label => label.text.Fits = true);
    }
}
