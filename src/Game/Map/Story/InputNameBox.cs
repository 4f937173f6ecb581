namespace orvel.game;

/// <summary>
/// Asks for a name: the player's own, or an animal's. The first time it suggests one, and can't be closed without any.
/// </summary>
[Box("Popup/InputNameBox", PopupPanelType.InputNameBox)]
public sealed class InputNameBox : PopupPanel
{
    private const float SlideSeconds = 0.3f;

    private string _objName = "";

    public required SceneObject inputContent { get; init; }

    /// <summary>Where the content slides to.</summary>
    public required SceneObject endHolder { get; init; }

    public required SceneObject closeButton { get; init; }

    public required UITextLanguage titleText { get; init; }

    public required InputField inputField { get; init; }

    /// <summary>Who gets the name; the player is asked by Lunetta.</summary>
    public required CharacterUISpine guest { get; init; }

    /// <summary>How many letters the name has, and how many fit.</summary>
    public required Label lengthText { get; init; }

    public required Button okButton { get; init; }

    private static UserModel User => MapManager.Current?.User ?? GameManager.Instance.User!;

    /// <summary>Who looks over the rim while somebody gets a name.</summary>
    public static string GuestFor(string objName) => objName == "P0" ? "C1" : objName;

    public void OnClick()
    {
        var name = inputField.Text.Trim();
        if (name.Length == 0 || IsHiding()) return;
        User.SetObjectName(_objName, name);
        GameManager.Instance.SaveData();
        OnClose();
    }

    public void OnClose() => PopupPanelManager.Current?.HideInputNameBox(this);

    /// <summary>The first name can't be put off.</summary>
    protected override void OnEscape()
    {
        if (closeButton.ActiveSelf) OnClose();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        inputField.Changed += ShowWhetherItIsAName;
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        titleText.langKeyTail = _objName = (string)AnimInfo!.data!;
        guest.UpdateView(GuestFor(_objName) + "_happy", "still");
        closeButton.SetActive(User.HasObjectName(_objName));
        inputField.Text = User.GetObjectName(_objName);
        ShowWhetherItIsAName(inputField.Text);
        EventManager.ExecuteEvent("InputNamePanelShowed");
        inputContent.RunActions(new KKMoveTo(SlideSeconds, endHolder.LocalPosition));
    }

    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        inputContent.StopAllActions();
    }

    /// <summary>There is nothing else to type into, so the field takes the keys back after every click beside it.</summary>
    protected override void OnUpdate(float delta)
    {
        if (!IsShowingOrHiding() && !inputField.IsFocused && World.Input.Touches.Count == 0)
        {
            inputField.Focus();
            inputField.SelectAll();
        }

        if (string.IsNullOrWhiteSpace(inputField.Text) && inputField.Text.Length > 0) SuggestAgain();
    }

    /// <summary>
    /// The field has taken the last letters by now: a fast typist presses Enter in the same frame. The Enter that has read on to
    /// this question is no answer to it.
    /// </summary>
    protected override void OnLateUpdate(float delta)
    {
        if (!IsShowingOrHiding() && World.Input.Keys.Contains(Key.Enter)) OnClick();
    }

    /// <summary>No name begins with a blank: whoever reads a scene with the space bar has pressed it once too often.</summary>
    private void SuggestAgain()
    {
        inputField.Text = User.GetObjectName(_objName);
        inputField.SelectAll();
        ShowWhetherItIsAName(inputField.Text);
    }

    private void ShowWhetherItIsAName(string text)
    {
        okButton.IsInteractable = text.Trim().Length > 0;
        lengthText.Text = $"{text.Length}/{inputField.Limit}";
    }
}
