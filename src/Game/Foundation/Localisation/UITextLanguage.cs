namespace orvel.game;

/// <summary>Shows the text of a key in the player's language, and follows a change of language.</summary>
public partial class UITextLanguage : Component
{
    public const string CHANGE_UI_LANG_CONTENT_EVENT = "UITextLanguage_CHANGE_UI_LANG_CONTENT_EVENT";

    private string _arg = "";
    private string _langKeyTail = "";
    private Label? _text;

    /// <summary>
    /// Hidden until the tables are there. A text that others hide, such as a field's hint, stays as they want it.
    /// </summary>
    private bool _waits;

    /// <summary>Empty takes what the label says at first.</summary>
    public string langKey { get; set; } = "";

    /// <summary>Added to the key, for labels that show one of several texts.</summary>
    public string langKeyTail
    {
        get => _langKeyTail;
        set
        {
            _langKeyTail = value;
            Refresh(false);
        }
    }

    /// <summary>Fills the text's place; empty leaves the text as it stands.</summary>
    public string arg
    {
        get => _arg;
        set
        {
            _arg = value;
            Refresh(false);
        }
    }

    /// <summary>What the label shows.</summary>
    public string textStr
    {
        get => text.Text;
        set => text.Text = value;
    }

    public Label text
    {
        get => _text ??= GetComponent<Label>()!;
        set => _text = value;
    }

    /// <summary>Shows the text of the key, or the key itself where somebody has put a ready text there.</summary>
    public virtual void Refresh(bool isTutor)
    {
        var key = langKey + _langKeyTail;
        textStr = isTutor ? key : GetLangByKey(key, _arg);
        var isReady = isTutor || LangConfig.Current.IsLoaded;
        if (isReady != _waits) return;
        _waits = !isReady;
        text.Enabled = isReady;
    }

    public string GetLangByKey(string key, string argument) =>
        minFontSize != -1 && useLongestText ? longestContent : LangConfig.Current.GetLangByKey(key, Arguments(argument));

    protected override void OnFirstFrame()
    {
        if (langKey.Length == 0) langKey = textStr;
        if (checkStartKeys.Count == 0) Refresh(false);
        EventManager.RegisterEvent(CHANGE_UI_LANG_CONTENT_EVENT, RefreshAfterLangChange);
    }

    /// <summary>A text that comes before the tables waits for them unseen.</summary>
    protected override void OnEnabled()
    {
        if (!LangConfig.Current.IsLoaded) StartRoutine(RefreshWhenLoaded());
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent(CHANGE_UI_LANG_CONTENT_EVENT, RefreshAfterLangChange);

    private static object?[] Arguments(string argument) => argument.Length > 0 ? [argument] : [];

    private IEnumerator<Wait?> RefreshWhenLoaded()
    {
        yield return Wait.Until(static () => LangConfig.Current.IsLoaded);
        if (!text.Enabled) Refresh(false);
    }

    private void RefreshAfterLangChange() => Refresh(false);
}
