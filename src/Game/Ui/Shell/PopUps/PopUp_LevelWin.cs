/*
 * Presents the star and the coins of a won level, which the account holds already, and plays their
 * collecting. Init hides what comes later, and InitByRewardCoinCount fills in the totals and wires
 * the button. When the star's first animation completes, OnStarShown brings the coins and then the
 * button, whose press runs OnCollectCoin or, after mere practice, goes straight to
 * GotoLevelSelect. The two coin fields only drive the display: one is what has yet to fly, the
 * other what the purse shows.
 */
namespace OrvelCore;

/// <summary>The end of a won level: the star, and the coins that the player sends to the purse.</summary>
public sealed class PopUp_LevelWin : UI_WindowBase
{
    public const string NAME = "PopUp_LevelWin";

    private const string StarLoop = "shenglichuchang_";
    private const int FirstLevelWithAdvert = 8;
    private const int LastBatch = 10;
    private const float CountSeconds = 1;
    private const float StarSeconds = 0.8f;
    private const double BeforeLeaving = 2;
    private const double BeforeEventPrize = 2;

    /// <summary>Seconds from one flying coin to the next; the last one goes for all that follow.</summary>
    private static readonly double[] CollectTimes = [0.25, 0.2, 0.15, 0.1, 0.01];

    private int _rewardCoinCount;
    private int _showLevelCoinCount;

    /// <summary>The purse that the coins fly to.</summary>
    public SkeletonRenderer iconCoin { get; set; } = null!;

    public Label TB_CoinTotal { get; set; } = null!;

    public Label TB_StarTotal { get; set; } = null!;

    /// <summary>Flies from the large star to the total.</summary>
    public SceneObject flyStar { get; set; } = null!;

    /// <summary>Begins with its way in.</summary>
    public SkeletonRenderer Spine_StarShow { get; set; } = null!;

    public SkeletonRenderer flyCoin { get; set; } = null!;

    public RollingNumber TB_CoinCount { get; set; } = null!;

    public Button BTN_Collect { get; set; } = null!;

    public Label TB_CollectCoint { get; set; } = null!;

    /// <summary>Stands in the place of the coins where a level was only practised.</summary>
    public SceneObject Practised { get; set; } = null!;

    public CollectedTick Collected { get; set; } = null!;

    public LevelGainNiche EventGain { get; set; } = null!;

    public SceneChangeCover Spine_SceneChange { get; set; } = null!;

    private static UserModel User => GameManager.Instance.User!;

    /// <summary>Opens it for a level that brought so many coins, which the player owns already.</summary>
    public void InitByRewardCoinCount(int count)
    {
        _rewardCoinCount = count;
        // The purse starts as it was before the level: with 530 owned and 30 won it shows 500, and
        // Arrive adds the rest batch by batch.
        _showLevelCoinCount = User.Cash - count;
        ShowTotal();

        // The star is the player's already, but it counts only when it has been collected.
        TB_StarTotal.Text = StringUtil.FormatNum(User.StarInfo.Star - (IsNewLevel ? 1 : 0));
        // Both must hold: a replay that still brought coins is collected in the usual way, and so
        // is a new level that brought none.
        var isPractice = count == 0 && !IsNewLevel;
        Practised.SetActive(isPractice);
        if (isPractice) TB_CollectCoint.GetComponent<UITextLanguage>()!.langKey = "level.continue";
        if (ActivityManager.Instance.TakeLevelGains() is { Count: > 0 } gains) ShowEvents(gains);
        BTN_Collect.Clicked += () =>
        {
            // First of all, so that a second press can't start another round of collecting.
            BTN_Collect.RemoveListeners();
            EventGain.Prize.IsHeldOpen = false;
            if (isPractice) GotoLevelSelect();
            else StartRoutine(OnCollectCoin());
        };
    }

    /// <summary>A level that was played once more brings no star, and nobody further.</summary>
    private static bool IsNewLevel => GameManager.Instance.CurrLevelStatus == User.LevelStatus;

    public override void Init()
    {
        Window_Playing.CloseQuestion();
        checkAds();
        StatisticsManager.Instance.startUploadLevelSuccessVer(GameManager.Instance.currLevel);
        // Both wait at no size until OnStarShown lets them spring open.
        flyCoin.Object.LocalScale = TB_CoinCount.Object.LocalScale = Vector3.Zero;
        BTN_Collect.Object.SetActive(false);
        TB_CoinCount.Jump(0);
        TB_CoinCount.Seconds = CountSeconds;
        Spine_StarShow.Completed += OnStarShown;
    }

    public override bool GoBack() => Press(BTN_Collect);

    private void ShowEvents(IReadOnlyList<LevelGain> gains)
    {
        const float nearer = 32; // Coin and number, to each other.
        EventGain.Show(gains);
        // Moves the coin aside by half the room that the niche takes, less the 32 by which coin
        // and number close up.
        flyCoin.Object.Parent!.LocalPosition -= new Vector3((LevelGainNiche.Room / 2) - nearer, 0, 0);
        TB_CoinCount.Object.LocalPosition -= new Vector3(nearer, 0, 0);
        TB_CoinCount.Object.GetUiRect().Size -= new Vector2(2 * nearer, 0);
        if (!gains.Any(static gain => gain.Prize.Count > 0)) return;
        After(BeforeEventPrize, () => EventGain.Prize.IsHeldOpen = BTN_Collect.Object.Exists());
    }

    private static void checkAds()
    {
        if (GameManager.Instance.currLevel >= FirstLevelWithAdvert) IPublisherServices.Current?.ShowInterstitial("passlevel");
    }

    private void OnStarShown(SkeletonPlay play)
    {
        // Cleared before the loop starts, or each round of it would complete and bring the coins
        // again.
        Spine_StarShow.ClearHandlers();
        Spine_StarShow.Play(StarLoop, true);
        // Set by InitByRewardCoinCount, which therefore has to run before the star has finished.
        if (Practised.ActiveSelf)
        {
            ShowCollect();
            return;
        }

        flyCoin.Object.RunActions(new KKEaseBackOut(new KKScaleTo(0.3f, 0.8f)));
        // One after the other: 0.3 seconds to grow, then the rolling starts, and the button
        // follows when its 1 second is over.
        TB_CoinCount.Object.RunActions(
            new KKEaseBackOut(new KKScaleTo(0.3f, 1)),
            new VaxoCallFunc(() => TB_CoinCount.Value = _rewardCoinCount),
            new KDelayTime(TB_CoinCount.Seconds),
            new VaxoCallFunc(ShowCollect));
    }

    private void ShowCollect()
    {
        if (!this.Exists()) return;
        BTN_Collect.Object.SetActive(true);
        BTN_Collect.Object.RunActions(EffectUtil.CreateJellyPopAction(BTN_Collect.Object, 0));
        TB_CollectCoint.Object.LocalScale = new(1.25f, 1.25f, 1);
        TB_CollectCoint.RunActions(new KKEaseBounceOut(new KKScaleTo(0.5f, 1)));
    }

    private IEnumerator<Wait?> OnCollectCoin()
    {
        BTN_Collect.Object.SetActive(false);
        if (IsNewLevel) FlyStar();
        for (var flown = 0; _rewardCoinCount >= 1; flown++)
        {
            // 25 coins with draws of 8 go 25, 17, 9, and the last 9 fly together because they are
            // not more than 10. A draw is made only from 11 coins up, so it can't take more than
            // there are.
            var batch = _rewardCoinCount > LastBatch ? KKRandom.GetRandomInt(7, 9) : _rewardCoinCount;
            _rewardCoinCount -= batch;
            TB_CoinCount.Jump(_rewardCoinCount);
            // Each pass has its own batch, so every flight reports the amount it set out with.
            CoinFlight.Start(flyCoin.Object, iconCoin.Object, new(-1.5f, -1.5f), 0.8f, 0, () => Arrive(batch));
            // The pauses shrink from 0.25 to 0.1 seconds over four batches, and from the fifth on
            // they are 0.01, so a large reward does not take long.
            yield return Wait.Seconds(CollectTimes[Math.Min(flown, CollectTimes.Length - 1)]);
        }

        flyCoin.Object.SetActive(false);
        TB_CoinCount.Object.SetActive(false);
        Collected.Show();
        iconCoin.Play("show").Completed += _ =>
        {
            iconCoin.Play("still");
            // Ends on the true balance, whatever the flights have added up to so far.
            _showLevelCoinCount = User.Cash;
            ShowTotal();
        };
        yield return Wait.Seconds(BeforeLeaving);
        GotoLevelSelect();
    }

    private void Arrive(int coins)
    {
        if (!this.Exists()) return;
        // A batch that lands after the total was set to the balance must not push it further: at
        // 530 of 530, another 8 still shows 530.
        _showLevelCoinCount = Math.Min(User.Cash, _showLevelCoinCount + coins);
        ShowTotal();
        TB_CoinTotal.Object.LocalScale = new(0.7f, 0.7f, 1);
        TB_CoinTotal.Object.StopAllActions();
        TB_CoinTotal.RunActions(new KKEaseBounceOut(new KKScaleTo(0.3f, 1)));
    }

    private void FlyStar()
    {
        var start = Spine_StarShow.Object.Position;
        // The star stands at its goal in the layout, so that place is read before the star is
        // moved to the start.
        var end = flyStar.Position;
        flyStar.SetActive(true);
        flyStar.Position = start;
        flyStar.RunActions(
            new KKEaseSineInOut(Flight.Through(flyStar, ((start + end) / 2) + new Vector3(0, 0.8f, 0), end, StarSeconds)),
            new VaxoCallFunc(() =>
            {
                flyStar.SetActive(false);
                // Now the total includes the star that InitByRewardCoinCount held back.
                TB_StarTotal.Text = StringUtil.FormatNum(User.StarInfo.Star);
                TB_StarTotal.RunActions(EffectUtil.CreateJellyAction(TB_StarTotal.Object, 0));
                SoundManager.Instance?.GainStar();
            }));
    }

    private void ShowTotal() => TB_CoinTotal.Text = StringUtil.FormatNum(_showLevelCoinCount);

    private void GotoLevelSelect() => Spine_SceneChange.Cover(static () =>
    {
        // Read before the level is left, because IsNewLevel compares the current level's status,
        // which may change with that.
        var isNew = IsNewLevel;
        GameManager.Instance.ReturnFromLevel();
        GameManager.Instance.IsReadyShowStarAct = isNew;
    });
}
