namespace orvel.game;

/// <summary>Shows the text of a key in the player's language, and follows a change of language.</summary>
public class UITextLanguage : Component
{
    public const string CHANGE_UI_LANG_CONTENT_EVENT = "UITextLanguage_CHANGE_UI_LANG_CONTENT_EVENT";

    private string _argument = "";
    private string _keyTail = "";
    private Label? _label;

    /// <summary>Empty takes what the label says at first.</summary>
    public string langKey { get; set; } = "";

    /// <summary>Added to the key, for labels that show one of several texts.</summary>
    public string langKeyTail
    {
        get => _keyTail;
        set
        {
            _keyTail = value;
            Refresh(false);
        }
    }

    /// <summary>Fills the text's place; empty leaves the text as it stands.</summary>
    public string arg
    {
        get => _argument;
        set
        {
            _argument = value;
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
        get => _label ??= GetComponent<Label>()!;
        set => _label = value;
    }

    /// <summary>Shows the text of the key, or the key itself where somebody has put a ready text there.</summary>
    public virtual void Refresh(bool isTutor)
    {
        var key = langKey + _keyTail;
        textStr = isTutor ? key : _argument.Length > 0 ? LangConfig.Current.GetLangByKey(key, _argument) : LangConfig.Current.GetLangByKey(key);
        text.Enabled = isTutor || LangConfig.Current.IsLoaded;
    }

    protected override void OnFirstFrame()
    {
        if (langKey.Length == 0) langKey = textStr;
        Refresh(false);
        EventManager.RegisterEvent(CHANGE_UI_LANG_CONTENT_EVENT, RefreshAfterLangChange);
    }

    /// <summary>A text that comes before the tables waits for them unseen.</summary>
    protected override void OnEnabled()
    {
        if (!LangConfig.Current.IsLoaded) StartRoutine(RefreshWhenLoaded());
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent(CHANGE_UI_LANG_CONTENT_EVENT, RefreshAfterLangChange);

    private IEnumerator<Wait?> RefreshWhenLoaded()
    {
        yield return Wait.Until(static () => LangConfig.Current.IsLoaded);
        Refresh(false);
    }

    private void RefreshAfterLangChange() => Refresh(false);
}
