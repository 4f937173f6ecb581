/*
 * Shows the player's settings and writes changes straight back to the user model. Each showing
 * copies the model into the toggles, and their handlers carry later changes the other way. Other
 * buttons open further boxes or platform screens. While it is open, updates watch for answers from
 * support and for another box on top, fading this one out and in again; events from elsewhere
 * refresh the names and picture or close it.
 */
namespace orvel.game;

/// <summary>The settings at home. It keeps none of them itself.</summary>
[Box("Popup/SettingBox", PopupPanelType.SettingBox)]
public sealed class SettingBox : PopupPanel
{
    /// <summary>
    /// The state that the last fade was started for. Comparing with it starts one fade per change
    /// instead of one per update.
    /// </summary>
    private bool _isCovered;

    public required Toggle musicToggle { get; init; }

    public required Toggle soundToggle { get; init; }

    public required NameItem[] nameItems { get; init; }

    public required HeadIcon avatar { get; init; }

    public required SceneObject achievementButton { get; init; }

    /// <summary>Who plays without a server has no id to tell.</summary>
    public required SceneObject userInfoButton { get; init; }

    /// <summary>Seen while support has answered.</summary>
    public required SkeletonRenderer newSupportCautionAnim { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    private static PopupPanelManager Boxes => PopupPanelManager.Current!;

    /// <summary>
    /// Reads the toggle itself; the argument goes unused.
    /// </summary>
    public void OnMusic(bool value) => User.MusicEnabled = musicToggle.IsOn;

    public void OnSound(bool value) => User.SoundEnabled = soundToggle.IsOn;

    public void OnLanguage() => Boxes.ShowLanguageSettingBox();

    public static void OnSupport()
    {
        // An unread answer leads to the conversation, anything else to the common questions.
        if (CustomerSupport.Instance.hasNewMessage) CustomerSupport.Instance.ShowConversation();
        else CustomerSupport.Instance.ShowFAQs();
    }

    public static void OnAvatar() => Boxes.ShowChooseAvatarBox();

    public static void OnRate() => Boxes.ShowEvaluationBox();

    public static void OnAchievement() => PlatformSocial.Instance.ShowAchievementsUI();

    public void OnUserInfo() => Boxes.ShowAlert(
        PopupPanelType.Alert_UserId,
        new() { content = UIDText.Of(User), escapeEvent = static () => { } },
        AlertType.Close);

    /// <summary>
    /// Reached from the close button, the back key and the sure choice of a language. A second call
    /// during the way out does nothing, as HidePopupPanel returns early.
    /// </summary>
    public void OnClose() => Boxes.HideSettingBox(this, PopupPanelCloseType.Close);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        // Has to come first: it marks the box as showing, which keeps MakeWay from fading during
        // the OnUpdate call below.
        base.OnShowEffectStart();
        StartRoutine(LanguageSettingBox.PrepareNames());
        // The same instance may be shown again, so a state left from last time must not count.
        _isCovered = false;
        musicToggle.IsOn = User.MusicEnabled;
        soundToggle.IsOn = User.SoundEnabled;
        achievementButton.SetActive(PlatformSocial.Instance.Activeable);
        userInfoButton.SetActive(User.devId.Length > 0 || User.fbId.Length > 0);
        UpdatePlayer();
        // Sets the support sign now, not one update later.
        OnUpdate(0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Subscribes once per instance, not per showing. The overlay event is what brings in a
        // name or picture changed in a box above.
        Subscriptions.Of(this)
            .On(LanguageSettingComfirmBox.ON_SURE, OnClose)
            .On(ModelPropKey.FacebookLoginLogout, static () => ConnectingServerCanvas.instance?.Hide())
            .On(UIBoxOverlay.UIBoxOverlayInfoChangedEvent, UpdatePlayer);
    }

    protected override void OnUpdate(float delta)
    {
        // IsInstantiated is asked first, so Instance is not touched here before support exists.
        newSupportCautionAnim.Object.SetActive(CustomerSupport.IsInstantiated && CustomerSupport.Instance.hasNewMessage);
        MakeWay();
    }

    /// <summary>It makes way for the boxes that it opens, and comes back after them.</summary>
    private void MakeWay()
    {
        // A change during a move is not lost: the flag stays as it was, and a later update sees
        // the difference. For example, an alert on top makes isCovered true against false and
        // fades this box out; once this box is on top again, false against true fades it in.
        if (IsShowingOrHiding() || UIBoxOverlay.Current?.lastUIBoxOverlayInfo is not { } top) return;
        var isCovered = top.Object != Object;
        if (isCovered == _isCovered) return;
        _isCovered = isCovered;
        // PopupPanel.OnCreated puts this component on the main content, so it is there by now.
        var fade = mainContent.GetComponent<CanvasGroupFade>()!;
        if (isCovered) fade.FadeOutAnim(null);
        else fade.FadeInAnim(null);
    }

    /// <summary>Names and picture are changed in boxes that lie over this one.</summary>
    private void UpdatePlayer()
    {
        foreach (var item in nameItems) item.UpdateView(User);
        avatar.SetFaceBookId(User.fbId, User.avataId);
    }
}
