namespace orvel.game;

/// <summary>Out of moves in a level that was started from the home: what is still missing, and more moves for coins.</summary>
[Box("Popup/Add5", PopupPanelType.Add5)]
public sealed class AddFiveStep : PopupPanel
{
    private const int CountFrom = 10;

    /// <summary>Each of these says that the player has been warned by a live event, and gives up all the same.</summary>
    public static readonly IReadOnlyList<string> CloseEvents =
        ["BalloonCollectPromptAddFive_CLOSE_EVENT", "LuckyStreakPomptAddFive_CLOSE_EVENT", "SummerPromptQuitLevel_CLOSE_EVENT"];

    private AddMovesData? _addMovesData;
    private bool _showFromLevelFailed;
    private bool _confirmed;

    public required MovesOffer offer { get; init; }

    /// <summary>How warm the cup of tea still is that stands by while the player thinks.</summary>
    public required Label LabelCountdown { get; init; }

    public required SkeletonRenderer Steam { get; init; }

    private static LevelController Play => LevelController.Current!;

    private bool CanChoose => !IsShowingOrHiding() && !_confirmed;

    /// <summary>Buys the moves, or tells where the missing coins come from.</summary>
    public void OnAdd5Moves()
    {
        if (!CanChoose || _addMovesData == null) return;
        var user = GameManager.Instance.User!;
        if (user.Cash < _addMovesData.Cost)
        {
            PopupPanelManager.Current?.ShowDiamondShopBox(new(PaySourceVia.AddFiveStep));
            return;
        }

        user.ReduceCash(_addMovesData.Cost, UseCashSourceType.AddFiveMoves);
        OnAdd5MovesAds();
    }

    /// <summary>Takes the moves without paying: a video was watched for them.</summary>
    public void OnAdd5MovesAds()
    {
        if (!CanChoose || _addMovesData == null) return;
        SoundManager.Instance?.AddFiveStep();
        SoundManager.Instance?.PlayLevelContinue();
        _confirmed = true;
        Play.OnConfirmAddFive(_addMovesData);
        LevelTopBar.Current?.ShowNoMoves();
        LevelTopBar.Current?.PlayAdd5Animation(_addMovesData.AddMove, offer.Add5Icon.Position);
        PopupPanelManager.Current?.HideAdd5Box(this, PopupPanelCloseType.OK);
    }

    /// <summary>The player wants no more moves: the attempt is lost, and the level is offered again.</summary>
    public void OnClose()
    {
        if (CanChoose && !TryShowToastBeforeClose()) CloseSelf();
    }

    public void CloseSelf()
    {
        if (this.Exists() && Object.IsActive) PopupPanelManager.Current?.HideAdd5Box(this, PopupPanelCloseType.Close);
    }

    /// <summary>Whether a live event has a warning of its own, which then closes this box or leaves it open.</summary>
    public static bool TryShowToastBeforeClose() => ActivityManager.Instance.WarnBeforeDecliningMoves();

    /// <summary>The key is pressed by habit, so it never gives a level up without a question.</summary>
    protected override void OnEscape()
    {
        if (CanChoose && !TryShowToastBeforeClose()) PopupPanelManager.Current?.ShowQuitConfirmBox(CloseSelf);
    }

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => PopupEffectType.DIY;

    protected override void PlayShowEffectSound() => SoundManager.Instance?.PopupWindowDown();

    protected override void PlayHideEffectSound() => SoundManager.Instance?.PopupWindowUp();

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var name in CloseEvents) EventManager.RegisterEvent(name, CloseSelf);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var name in CloseEvents) EventManager.UnregisterEvent(name, CloseSelf);
    }

    protected override void OnShowEffectStart()
    {
        _showFromLevelFailed = AnimInfo!.data is true;
        _addMovesData = offer.Show(Play);
        LabelCountdown.Text = $"{CountFrom}°";
        if (_showFromLevelFailed) SoundManager.Instance?.StopBGMusic();
        base.OnShowEffectStart();
        Slide("YunSlideDown", 0.85f, OnShowEffectDone);
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        if (_showFromLevelFailed) SoundManager.Instance?.PlayAdd5MovesBGM();
        StartRoutine(Countdown());
    }

    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        Slide("YunSlideUp", 0.6f, OnHideEffectDone);
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        LevelController.Current?.OnAddFiveLevelHide(_confirmed ? _addMovesData : null);
    }

    /// <summary>
    /// The tea cools while it runs, and nothing happens at its end. The number is in degrees: seconds would hurry the player.
    /// </summary>
    private IEnumerator<Wait?> Countdown()
    {
        for (var left = CountFrom; left >= 0; left--)
        {
            LabelCountdown.Text = $"{left}°";
            Steam.Object.RunAction(new KKFadeTo(1, left / (float)CountFrom));
            yield return Wait.Seconds(1);
        }
    }

    private void Slide(string curve, float seconds, Action done) =>
        SlidingBox.Slide(mainContent, curve, seconds, 0, (Object.UiRect!.Height / 2) + 670, done);
}
