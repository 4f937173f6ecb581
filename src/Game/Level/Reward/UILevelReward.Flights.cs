/*
 * Moves the won amount from the panel's label to the player's counters. The collecting click
 * reaches OnClickGenaral, which stops the growing number and starts FlyCoins; for a main level
 * OnClick then calls StartStarFly. The flights are pictures only, while delay infos on the gold
 * counter hold the amount back until each coin lands. OnUpdate runs GrowCoins and reads
 * goldFlyTime to tell when the panel is done.
 */
namespace orvel.game;

/// <content>The coins and the star on their way to the counters.</content>
public sealed partial class UILevelReward
{
    public const string LEVEL_WIN_GOT_COIN_AD = "LEVEL_WIN_GOT_COIN_AD";

    private const int CoinsInAFlight = 5;
    private const int EmptyFlights = 4;
    private const float BetweenCoins = 0.1f;
    private const float CoinSeconds = 0.8f;
    /// <summary>
    /// Has to agree with StarArrives, after which OnUpdate lets the counter show the star.
    /// </summary>
    private const float StarSeconds = 1;
    private const double GrowingSeconds = 0.8;

    private PropertyViewDelayInfo<int>? _goldDelayInfoAds;
    /// <summary>
    /// Start on the real clock and the number to grow from, towards coinReward; null while nothing
    /// grows.
    /// </summary>
    private (double Since, int From)? _growing;

    /// <summary>Raised when the player collects.</summary>
    public event Action? Collected;

    /// <summary>Where the coins set out.</summary>
    public required SceneObject ImageCoinRewardTran { get; init; }

    /// <summary>The coins that have not flown yet.</summary>
    public required Label LabelCoinReward { get; init; }

    public required SceneObject flyStarObj { get; init; }

    public required SceneObject starFlyCtlPoint1 { get; init; }

    public required SceneObject starFlyCtlPoint2 { get; init; }

    public int coinReward { get; private set; }

    /// <summary>What stands there now, while it grows and while it flies away.</summary>
    public int coinsShown { get; private set; }

    /// <summary>Seconds from the start of the first coin to the arrival of the last.</summary>
    public float goldFlyTime { get; private set; }

    private static SceneObject EffectHolder => UIManager.Instance.GetHolderByType(UIHolderType.Effect);

    /// <summary>What each flight carries: five coins, and the last one the rest as well.</summary>
    public static int[] SplitCoins(int coins)
    {
        // Fewer than five coins, 0 included, give four flights that carry 0; without this case the
        // array would be empty and flights[^1] would throw. Otherwise 23 gives 5, 5, 5 and 8.
        if (coins < CoinsInAFlight) return new int[EmptyFlights];
        var flights = Enumerable.Repeat(CoinsInAFlight, coins / CoinsInAFlight).ToArray();
        flights[^1] += coins % CoinsInAFlight;
        return flights;
    }

    /// <summary>The player has watched a video for more coins.</summary>
    public void DoubleCoins()
    {
        var before = LevelTopBar.Current?.CoinReward ?? 0;
        _growing = (World.Clock.Real, before);
        // With levelWinCoinsTimes at 1.5, 20 coins become 50, fractions being cut off. Only the 30
        // on top are paid and held back here.
        coinReward = (int)(before * (VideoAdsConfig.Current.levelWinCoinsTimes + 1f));
        var more = coinReward - before;
        Game.User!.AddCash(more, TrackGotSource.VideoAds);
        EventManager.ExecuteEvent(LEVEL_WIN_GOT_COIN_AD, more);
        _goldDelayInfoAds = UserInfo.Current?.goldPropertyView.AddDelayInfo(float.MaxValue, more, true);
    }

    private void OnClickGenaral()
    {
        ShowContinueText(false);
        // Must be cleared before the flights, or GrowCoins would write over the number that
        // FlyCoins counts down.
        _growing = null;
        ShowCoins(coinReward);
        Collected?.Invoke();
        starAwardSpine.Play("reward_out");
        StartRoutine(FlyCoins());
        _guest?.OnCollected();
    }

    private void ShowCoins(int coins)
    {
        coinsShown = coins;
        LabelCoinReward.Text = StringUtil.FormatNum(coins);
    }

    private void GrowCoins()
    {
        if (_growing is not var (since, from)) return;
        var done = Math.Min(1, (World.Clock.Real - since) / GrowingSeconds);
        // From 20 to 40, half of GrowingSeconds gives 30; at done = 1 it is exactly coinReward.
        ShowCoins((int)(from + (done * (coinReward - from))));
        if (done >= 1) _growing = null;
    }

    /// <summary>
    /// Runs as the coins set out and again in OnDestroyed, for a panel that goes before that. The
    /// fields keep their values, so the same hold may be handed in twice.
    /// </summary>
    private void ReleaseCoins()
    {
        if (UserInfo.Current?.goldPropertyView is not { } counter) return;
        if (_goldDelayInfo != null) counter.RemoveDelayInfo(_goldDelayInfo);
        if (_goldDelayInfoAds != null) counter.RemoveDelayInfo(_goldDelayInfoAds);
    }

    private IEnumerator<Wait?> FlyCoins()
    {
        var flights = SplitCoins(coinReward);
        // Four flights take 3 * 0.1 + 0.8 = 1.1 seconds. OnUpdate waits for this plus another
        // CoinSeconds, and at least ShortestLeaving.
        goldFlyTime = ((flights.Length - 1) * BetweenCoins) + CoinSeconds;
        // The hold without end gives way to one for each flight, timed to its coin's landing: 0.8,
        // 0.9, 1.0 seconds and so on. A yield in between could show the whole sum early.
        ReleaseCoins();
        for (var i = 0; i < flights.Length; i++)
        {
            UserInfo.Current?.goldPropertyView.AddDelayInfo((i * BetweenCoins) + CoinSeconds, flights[i]);
        }

        // Counted from the start, or long frames would send the last ones after the panel has gone on.
        var start = World.Clock.Now;
        var left = coinReward;
        for (var i = 0; i < flights.Length; i++)
        {
            var wait = start + (i * BetweenCoins) - World.Clock.Now;
            if (wait > 0) yield return Wait.Seconds(wait);
            ShowCoins(left -= flights[i]);
            FlyCoin();
            _guest?.OnCoinFlight(flights[i], left);
        }

        LabelCoinReward.Object.Parent!.Parent!.SetActive(false);
        collectedTick.Show();
    }

    private void FlyCoin()
    {
        if (UserInfo.Current is not { } counters || AnimCurveManager.Current is not { } curves) return;
        if (AssetUtility.InstantiatePrefab("Effects/Spine/Gold2") is not { } coin) return;
        coin.SetParent(EffectHolder, false);
        coin.Position = ImageCoinRewardTran.Position;
        var trail = AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_flying_y");
        trail?.SetParent(coin, false);
        // An offset within the holder, so the coin needs its parent and position first.
        var way = counters.GetGoldViewPos(EffectHolder) - coin.LocalPosition;
        curves.CurveFlyTo(new(coin, way.X, way.Y, 1, 1, CoinSeconds) { endCallBack = Arrive }, "GoldFlyCurve1");

        void Arrive()
        {
            counters.goldPropertyView.PlayArrivedAni();
            AssetUtility.PoolDestroy(trail);
            AssetUtility.PoolDestroy(coin);
        }
    }

    private void StartStarFly()
    {
        if (UserInfo.Current is not { } counters) return;
        var star = flyStarObj;
        var holder = EffectHolder;
        star.SetActive(true);
        AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Star_flying_y")?.SetParent(star, false);
        // Keeps the star's place in the world, and the path below is converted to the holder's
        // coordinates. No longer a child of the panel, the star destroys itself at the end.
        star.SetParent(holder, true);
        var way = new VaxoBezierConfig(
            holder.WorldToLocal(starFlyCtlPoint1.Position),
            holder.WorldToLocal(starFlyCtlPoint2.Position), counters.GetStarViewPos(holder));
        star.RunActions(
            new KKSpawn(new VaxoBezierTo(StarSeconds, way), new KKScaleTo(StarSeconds, 0.4f, 0.4f, 1)),
            new KDelayTime(0.2f),
            new VaxoCallFunc(() => star.Destroy()));
    }
}
