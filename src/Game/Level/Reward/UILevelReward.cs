namespace orvel.game;

/// <summary>
/// A won level, for a player who came from the home: somebody cheers, and star and coins fly to their counters.
/// </summary>
[Box("Popup/StarAwards", PopupPanelType.Endboxwin)]
public sealed partial class UILevelReward : PopupPanel
{
    private const float StarArrives = 1;
    private const float ShortestLeaving = 1.6f;

    private PropertyViewDelayInfo<int>? _starDelayInfo;
    private PropertyViewDelayInfo<int>? _goldDelayInfo;
    private ILevelRewardGuest? _guest;
    private float _delayTime;
    private bool _isStarDue;
    private bool _isComplete;
    private bool _isLeaving;

    /// <summary>The award of a main level, of a bonus level and of a level at the beach.</summary>
    public required SkeletonRenderer starAwardSpine1 { get; init; }

    public required SkeletonRenderer starAwardSpine2 { get; init; }

    public required SkeletonRenderer starAwardSpine3 { get; init; }

    public SkeletonRenderer starAwardSpine { get; private set; } = null!;

    public required SceneObject _lunittaHolder { get; init; }

    /// <summary>Where a live event puts what it shows.</summary>
    public required SceneObject eventHolder { get; init; }

    public required UITextLanguage Title { get; init; }

    public required CollectedTick collectedTick { get; init; }

    /// <summary>For whoever has won the last level.</summary>
    public required SceneObject Fireworks { get; init; }

    /// <summary>For events that only tell what they have gained.</summary>
    public required LevelGainNiche eventGain { get; init; }

    /// <summary>Asks the player to go on. A click anywhere does as well.</summary>
    public required Button continueWord { get; init; }

    public UIRewardState curState { get; set; }

    private static GameManager Game => GameManager.Instance;

    /// <param name="starDelayInfo">What holds the won star back from its counter.</param>
    /// <param name="goldDelayInfo">The same for the coins.</param>
    public static void Show(PropertyViewDelayInfo<int>? starDelayInfo, PropertyViewDelayInfo<int>? goldDelayInfo)
    {
        var info = PopupPanelManager.CreateDefaultPopupPanelAnimInfo<UILevelReward>();
        info.Art = [.. ActivityManager.Instance.ArtInReward, .. Closeup.PortraitsOf(WinCompany.Now)];
        info.onLoadDone = box =>
        {
            var panel = (UILevelReward)box;
            panel._starDelayInfo = starDelayInfo;
            panel._goldDelayInfo = goldDelayInfo;
        };
        info.onLoadFailed = Finish;
        PopupPanelManager.Current?.ShowBox(info);
        LevelTopBar.Current?.Object.SetActive(false);
        LevelBottomBar.Current?.Object.SetActive(false);
        LevelController.Current?.board?.Object.SetActive(false);
        SettingsBar.Current?.Object.SetActive(false);
    }

    /// <summary>
    /// Lets the next one come and closes the panel. On the way home it stays until the curtain has closed over it.
    /// </summary>
    public void Hide()
    {
        if (!Object.IsActive || _isLeaving) return;
        _isLeaving = true;
        Finish();
        if (Game.IsChangingScene) return;
        AnimInfo!.trackV3 = PopupPanelCloseType.Close;
        HidePopupPanel(AnimInfo);
    }

    /// <summary>Brings the lives in, for a heart to fly to.</summary>
    public void ShowLives()
    {
        userInfoParams.showHeart = true;
        SetUserInfo(true);
    }

    public void ShowContinueText(bool open)
    {
        if (_guest is not { IsBusy: true }) continueWord.Object.SetActive(open);
    }

    /// <summary>The player goes on: first to collect, later through what an event has to show.</summary>
    public void OnClick()
    {
        if (_guest is { IsBusy: true }) return;
        if (_isComplete)
        {
            _guest?.OnContinue();
        }
        else if (curState is UIRewardState.ScreenStill or UIRewardState.ScreenStillBonus)
        {
            curState = curState == UIRewardState.ScreenStill ? UIRewardState.ScreenOut : UIRewardState.ScreenOutBonus;
            OnClickGenaral();
            if (curState == UIRewardState.ScreenOut) StartStarFly();
        }
    }

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => PopupEffectType.NONE;

    protected override void OnEscape() => OnClick();

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        EventTriggerListener.Get(Object).onClick += _ => OnClick();
    }

    protected override void OnShowEffectStart()
    {
        var status = Game.CurrLevelStatus;
        var isBeach = status?.IsBeachActivityLevel() == true;
        var isBonus = status?.IsBonusLevel() == true;
        if (isBeach) userInfoParams.showStar = false;
        base.OnShowEffectStart();
        flyStarObj.SetActive(false);
        GameDebug.Log("I removed ads Button");
        coinReward = LevelTopBar.Current?.CoinReward ?? 0;
        ShowCoins(coinReward);
        LabelCoinReward.Tint = LabelCoinReward.Tint.WithAlpha(0);
        ShowContinueText(false);
        _isStarDue = true;

        if (status?.Level == GameConfig.Instance.LastReleasedLevel)
        {
            Title.langKey = "level.wonAll";
            Title.Refresh(false);
            Fireworks.SetActive(true);
        }

        starAwardSpine = isBonus ? starAwardSpine2 : starAwardSpine1;
        if (isBeach) starAwardSpine = starAwardSpine3;
        curState = isBeach || isBonus ? UIRewardState.ScreenInBonus : UIRewardState.ScreenIn;
        InitLunittaSpine(
            isBeach ? "Other/Addon/Activity/BeachPartyEvent/UI_Spine_Lunetta" : "Popup/UI_Spine_Lunetta",
            isBeach ? null : WinCompany.SkeletonOf(WinCompany.Now));
        starAwardSpine.Object.SetActive(true);
        starAwardSpine.Happened += (_, _) =>
        {
            LabelCoinReward.Tint = LabelCoinReward.Tint.WithAlpha(1);
            ShowCoins(0);
            _growing = (World.Clock.Real, 0);
        };
        starAwardSpine.Play("reward_in").Completed += _ => OnAnimComplete();

        (_guest, var gains) = ActivityManager.Instance.JoinRewardPanel(this);
        if (gains.Count > 0) _guest?.MakeRoomForGains();
        eventGain.Show(gains);
    }

    protected override void OnUpdate(float delta)
    {
        GrowCoins();
        if (_isComplete || curState is not (UIRewardState.ScreenOut or UIRewardState.ScreenOutBonus)) return;
        _delayTime += delta;
        if (_delayTime > Math.Max(goldFlyTime + CoinSeconds, ShortestLeaving) && !_isStarDue)
        {
            CompleteGeneral();
        }
        else if (_delayTime > StarArrives && _isStarDue)
        {
            _isStarDue = false;
            if (curState != UIRewardState.ScreenOut || UserInfo.Current?.starPropertyView is not { } stars) return;
            if (_starDelayInfo != null) stars.RemoveDelayInfo(_starDelayInfo);
            stars.PlayArrivedAni();
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!GameManager.GameIsActive) return;
        ReleaseCoins();
        if (_starDelayInfo != null) UserInfo.Current?.starPropertyView.RemoveDelayInfo(_starDelayInfo);
    }

    private static void Finish()
    {
        LevelController.Current?.ReleaseHeldRewards();
        LevelController.Current?.RewardPanelCtrl.FinishOnePanel();
    }

    /// <param name="skeleton">Whoever stands there in place of the template's own.</param>
    private void InitLunittaSpine(string template, string? skeleton)
    {
        if (AssetUtility.InstantiatePrefab(template) is not { } heroine) return;
        heroine.SetParent(_lunittaHolder, false);
        if (heroine.GetComponent<SkeletonRenderer>() is not { } figure) return;
        if (skeleton != null) figure.Skeleton = skeleton;
        figure.Play("Celebrate", true);
    }

    private void OnAnimComplete()
    {
        if (curState is not (UIRewardState.ScreenIn or UIRewardState.ScreenInBonus)) return;
        starAwardSpine.Play("reward_still", true);
        ShowContinueText(true);
        curState = curState == UIRewardState.ScreenIn ? UIRewardState.ScreenStill : UIRewardState.ScreenStillBonus;
    }

    private void CompleteGeneral()
    {
        _isComplete = true;
        if (_guest == null)
        {
            Hide();
            return;
        }

        // He may write over it.
        eventGain.Hide();
        if (_guest.TakesPlaceOfCoins) collectedTick.Object.SetActive(false);
        _guest.Complete();
    }
}
