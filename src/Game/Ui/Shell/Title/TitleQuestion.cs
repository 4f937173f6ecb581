namespace OrvelCore;

/// <summary>The title's one panel: a text and two answers.</summary>
public sealed class TitleQuestion : Component
{
    private Action? _onLeft, _onRight;

    public Label Text { get; set; } = null!;

    public Button Left { get; set; } = null!;

    public Button Right { get; set; } = null!;

    public void Ask(string text, string left, Action answeredLeft, string right, Action answeredRight)
    {
        Say(Text, text);
        Say(Left.Object.GetComponentInChildren<Label>(true)!, left);
        Say(Right.Object.GetComponentInChildren<Label>(true)!, right);
        _onLeft = answeredLeft;
        _onRight = answeredRight;
        Object.SetActive(true);
        Text.Object.Parent!.RunActions(EffectUtil.CreateJellyPopAction(Text.Object.Parent!, 0));
    }

    /// <summary>What the back key does: the right answer never ends anything.</summary>
    public void GoBack() => Answer(_onRight);

    protected override void OnCreated()
    {
        Left.Clicked += () => Answer(_onLeft);
        Right.Clicked += () => Answer(_onRight);
    }

    /// <summary>Texts that the panel brings along serve while the tables can't be read.</summary>
    private static void Say(Label label, string key)
    {
        if (LangConfig.Current.IsLoaded) label.Text = LangConfig.Current.GetLangByKey(key);
        else label.Object.GetComponent<UITextLocalLanguage>()!.Refresh(key);
    }

    private void Answer(Action? answer)
    {
        Object.SetActive(false);
        answer?.Invoke();
    }
}
