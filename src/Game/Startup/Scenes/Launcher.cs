namespace orvel.game;

/// <summary>
/// The title. It starts the game, loads the home behind its picture, and fades into it when the player presses Play.
/// </summary>
public sealed partial class Launcher : Component
{
    private const float FadeInterval = 0.02f;
    private const float FadeDuration = 0.2f;

    /// <summary>The title is ready and waits for the player.</summary>
    public static bool active => SingleObject.Get<Launcher>() is { _isReady: true };

    /// <summary>Behind its picture the home is being loaded, or comes to life behind the black that this fades into.</summary>
    public static bool IsCovering => SingleObject.Get<Launcher>() is { _isReady: false };

    private bool _isReady;

    public required Canvas canvas { get; init; }

    public required ProgressBar loadingTips { get; init; }

    public required Button playButton { get; init; }

    /// <summary>
    /// For signing in to a social network. The title keeps it in a group that is switched off, since there is none.
    /// </summary>
    public required Button facebookButton { get; init; }

    /// <summary>The picture; the first one says when the logo comes.</summary>
    public required SkeletonRenderer[] AnimList { get; init; }

    public required SkeletonRenderer AnimLogo { get; init; }

    public required Image BlackMask { get; init; }

    /// <summary>Tells that the game can't start, in words that need no files.</summary>
    public required TitleQuestion question { get; init; }

    private static GameManager Game => GameManager.Instance;

    public void OnBtStartClick()
    {
        if (!_isReady) return;
        _isReady = false;
        StartRoutine(PlayFadeAnim());
    }

    protected override void OnFirstFrame()
    {
        DevTools.Current.StretchBegins?.Invoke(nameof(SceneType.MenuScene));
        UIManager.Instance.SetCanvas(canvas);
        ShowButtons(false);
        BlackMask.Object.SetActive(false);
        foreach (var anim in AnimList) anim.Play("still_2");
        if (Game.isLaunched) LaunchActionFinished();
        else StartRoutine(StartLauchAction());
    }

    protected override void OnDestroyed() => Game?.LaunchComplete -= GameManagerLaunchFinished;

    private void LaunchActionFinished()
    {
        _isReady = true;
        UIManager.Instance.HideUILoadingOverlay();
        SoundManager.Instance?.PlayOpeningMelody();
        loadingTips.Object.SetActive(false);
        StartRoutine(PlayAnim());
        Game.MarkSyncUserData();
        facebookButton.Object.Find("Free/GoldText")!.GetComponent<Label>()!.Text =
            StringUtil.FormatNum(CommonConfig.facebookConnectBoxDiamondAward);
        Subscriptions.Of(this).On(ModelPropKey.FacebookLoginLogout, OnFacebookLoginLogoutChanged);
        OrderActionManager.RegisterAction(new OrderActionPurchaseNotice());
        OrderActionManager.RegisterAction(new OrderActionUserSyncChoose());
    }

    private void OnFacebookLoginLogoutChanged()
    {
        GameDebug.Log("OnFacebookLoginLogoutChanged called");
        ConnectingServerCanvas.instance?.Hide();
        ShowButtons(true);
    }

    private void ShowButtons(bool areShown)
    {
        playButton.Object.SetActive(areShown);
        facebookButton.Object.SetActive(areShown);
    }

    private IEnumerator<Wait?> PlayAnim()
    {
        var logo = AnimLogo.Object.GetOrAddComponent<CanvasGroup>();
        for (var time = FadeDuration; time > 0;)
        {
            time = Math.Max(0, time - FadeInterval);
            logo.Alpha = time / FadeDuration;
            yield return Wait.Seconds(FadeInterval);
        }

        foreach (var anim in AnimList)
        {
            anim.Play("move");
            anim.Queue("still_1", true);
        }

        yield return Wait.Until(() => AnimList[0].CurrentAnimation != "move");
        AnimLogo.Object.SetActive(true);
        logo.Alpha = 1;
        AnimLogo.Play("animation").Completed += _ =>
        {
            AnimLogo.Play("biaotizi_stand", true);
            ShowButtons(true);
            playButton.Object.GetComponentInParent<UIElementEffect>()!.ShowAnim();
            facebookButton.GetComponent<UIElementEffect>()!.ShowAnim();
        };
    }

    private IEnumerator<Wait?> PlayFadeAnim()
    {
        EventManager.ExecuteEvent(BrumeEnvController.BeforeEnterMapAnimEvent);
        BlackMask.Object.SetActive(true);
        for (var time = 0f; time < FadeDuration;)
        {
            time += FadeInterval;
            BlackMask.Tint = BlackMask.Tint.WithAlpha(Math.Min(1, time / FadeDuration));
            yield return Wait.Seconds(FadeInterval);
        }

        Game.GotoMapScene();
        EventManager.ExecuteEvent(BrumeEnvController.AfterEnterMapAnimEvent);
        ArtDelivery.Settle();
    }
}
