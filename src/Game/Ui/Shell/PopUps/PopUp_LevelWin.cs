using System.Globalization;

namespace OrvelCore;

/// <summary>The end of a won level: the star, and the coins that the player sends to the purse.</summary>
public sealed class PopUp_LevelWin : UI_WindowBase
{
    public const string NAME = "PopUp_LevelWin";

    private const string StarLoop = "shenglichuchang_";
    private const int FirstLevelWithAdvert = 8;
    private const float LeastPause = 0.03f;
    private const int MostCoinsInFlight = 25;
    private const double BeforeLeaving = 1.3;

    private float _collectTime = 0.2f;
    private int _m_rewardCoinCount;
    private int _m_showLevelCoinCount;

    /// <summary>The purse that the coins fly to.</summary>
    public SkeletonRenderer iconCoin { get; set; } = null!;

    public Label TB_CoinTotal { get; set; } = null!;

    public Label TB_StarTotal { get; set; } = null!;

    /// <summary>Begins with its way in.</summary>
    public SkeletonRenderer Spine_StarShow { get; set; } = null!;

    public SkeletonRenderer flyCoin { get; set; } = null!;

    public RollingNumber TB_CoinCount { get; set; } = null!;

    public Button BTN_Collect { get; set; } = null!;

    private static UserModel User => GameManager.Instance.User!;

    /// <summary>Opens it for a level that brought so many coins, which the player owns already.</summary>
    public void InitByRewardCoinCount(int count)
    {
        _m_rewardCoinCount = count;
        _m_showLevelCoinCount = User.Cash - count;
        ShowTotal();
        TB_StarTotal.Text = User.StarInfo.Star.ToString(CultureInfo.InvariantCulture);
        BTN_Collect.Clicked += () =>
        {
            BTN_Collect.RemoveListeners();
            StartRoutine(OnCollectCoin());
        };
    }

    public override void Init()
    {
        Raise("WindowPlayingClose");
        var level = GameManager.Instance.currLevel;
        if (level >= FirstLevelWithAdvert) IPublisherServices.Current?.ShowInterstitial("passlevel");
        StatisticsManager.Instance.startUploadLevelSuccessVer(level);
        flyCoin.Object.LocalScale = TB_CoinCount.Object.LocalScale = Vector3.Zero;
        BTN_Collect.Object.SetActive(false);
        TB_CoinCount.Jump(0);
        Spine_StarShow.Completed += OnStarShown;
    }

    public override bool GoBack() => Press(BTN_Collect);

    private void OnStarShown(SkeletonPlay play)
    {
        Spine_StarShow.ClearHandlers();
        Spine_StarShow.Play(StarLoop, true);
        flyCoin.Object.RunActions(new KKEaseBackOut(new KKScaleTo(0.3f, 0.8f)));
        TB_CoinCount.Object.RunActions(
            new KKEaseBackOut(new KKScaleTo(0.3f, 1)),
            new VaxoCallFunc(() => TB_CoinCount.Value = _m_rewardCoinCount),
            new KDelayTime(TB_CoinCount.Seconds),
            new VaxoCallFunc(ShowCollect));
    }

    private void ShowCollect()
    {
        if (!this.Exists()) return;
        BTN_Collect.Object.SetActive(true);
        BTN_Collect.Object.RunActions(EffectUtil.CreateJellyPopAction(BTN_Collect.Object, 0));
    }

    private IEnumerator<Wait?> OnCollectCoin()
    {
        BTN_Collect.Object.SetActive(false);
        var most = Math.Max(5, _m_rewardCoinCount / MostCoinsInFlight);
        while (_m_rewardCoinCount >= 1)
        {
            var batch = Math.Min(_m_rewardCoinCount, most + KKRandom.GetRandomInt(0, 2));
            _m_rewardCoinCount -= batch;
            TB_CoinCount.Jump(_m_rewardCoinCount);
            CoinFlight.Start(flyCoin.Object, iconCoin.Object, new(-1.5f + Scatter(), -1.5f + Scatter()), 0.8f + (Scatter() / 8), 0, () => Arrive(batch));
            _collectTime = Math.Max(LeastPause, _collectTime - 0.05f);
            yield return Wait.Seconds(_collectTime);
        }

        flyCoin.Object.SetActive(false);
        TB_CoinCount.Object.SetActive(false);
        iconCoin.Play("show").Completed += _ =>
        {
            iconCoin.Play("still");
            _m_showLevelCoinCount = User.Cash;
            ShowTotal();
        };
        yield return Wait.Seconds(BeforeLeaving);
        GotoLevelSelect();
    }

    /// <summary>Many coins fly as a shower, not as a chain.</summary>
    private float Scatter() => World.Chance.Float(-1.2f, 1.2f);

    private void Arrive(int coins)
    {
        if (!this.Exists()) return;
        _m_showLevelCoinCount = Math.Min(User.Cash, _m_showLevelCoinCount + coins);
        ShowTotal();
        TB_CoinTotal.Object.LocalScale = new(0.7f, 0.7f, 1);
        TB_CoinTotal.RunActions(new KKEaseBounceOut(new KKScaleTo(0.3f, 1)));
    }

    private void ShowTotal() => TB_CoinTotal.Text = StringUtil.FormatNum(_m_showLevelCoinCount, 9);

    private static void GotoLevelSelect() => LoadingTips.Instance.Show(true, () =>
    {
        // A level that was played once more brings nobody further.
        var isNew = GameManager.Instance.CurrLevelStatus == User.LevelStatus;
        GameManager.Instance.ReturnFromLevel();
        GameManager.Instance.IsReadyShowStarAct = isNew;
    });
}
