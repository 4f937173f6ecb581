/*
 * Plays the filling of the pot on the reward panel. Join creates the guest, hands it panel and pot
 * and calls Init, which starts from the money before the level. OnCoinFlight then sends off a coin
 * through FlyOneGold, and OnLanded adds it to the count, moves the bar and strikes the pig. Coins
 * sent off and coins landed are counted apart, because many are in the air at once. The saved
 * money is only read here; the controller has already raised it.
 */
using static orvel.game.SaveMoneyActivityController;

namespace orvel.game;

/// <summary>
/// The pig on the reward panel: for each coin that flies to the counter, one worth ten times as much drops into it.
/// </summary>
public sealed class SaveMoneyActivityLvRewardUI : Component, ILevelRewardGuest
{
    public const string Path = SaveMoneyEvent.Folder + "SaveMoneyActivityLvRewardUI";

    /// <summary>The share of the bar's picture that is its tube; above it is a star for a full pot.</summary>
    public const float EmptyFill = 0.045f, NearlyFullFill = 0.78f;

    private const float Stagger = 0.03f;
    private const float HideDelay = 1.3f;

    /// <summary>
    /// Join sets the panel and the pot before Init, which needs the pot.
    /// </summary>
    private UILevelReward _panel = null!;
    private SaveMoneyActivityController _pot = null!;
    /// <summary>
    /// Counts coins when they set off, so it runs ahead of LastGoldCount.
    /// </summary>
    private int _lastGoldOfQuick;
    private float _delayTime;
    /// <summary>
    /// The pig's size at the start, counted from 1 as in the animation names.
    /// </summary>
    private int _aniIndex = 1;
    /// <summary>
    /// No real amount is -1, so the first update writes the text even for 0 coins.
    /// </summary>
    private int _coinsShown = -1;
    private int _layer;
    /// <summary>
    /// Turned off by the coin that reaches the pot's amount, so the closing animations play once.
    /// </summary>
    private bool _showAnimation = true;
    private bool _quitting;

    public required SceneObject _goldTemplete { get; init; }

    public required SceneObject _goldTarget { get; init; }

    public required Image _progress { get; init; }

    /// <summary>Its parent rides up the bar.</summary>
    public required Label _progressLable { get; init; }

    public required Vector3 _lableStart { get; init; }

    public required Vector3 _lableEnd { get; init; }

    public required SkeletonRenderer _pig { get; init; }

    public required SkeletonRenderer _tapMax { get; init; }

    public required SceneObject _fullText { get; init; }

    /// <summary>The "X10" that comes in first.</summary>
    public required SceneObject _timesTen { get; init; }

    /// <summary>The coin and the amount that are still to drop.</summary>
    public required Label _goldLeft { get; init; }

    public bool IsBusy { get; private set; }

    /// <summary>The pig has a place of its own.</summary>
    public bool TakesPlaceOfCoins => false;

    /// <summary>The coins that have landed.</summary>
    public int LastGoldCount { get; private set => field = Math.Clamp(value, 0, MONEY_FULL); }

    public bool IsFull => LastGoldCount >= MONEY_FULL;

    public static SaveMoneyActivityLvRewardUI? Join(UILevelReward panel, SaveMoneyActivityController pot)
    {
        if (AssetUtility.InstantiatePrefab(Path)?.GetComponent<SaveMoneyActivityLvRewardUI>() is not { } guest) return null;
        guest.Object.SetParent(panel.eventHolder, false);
        guest.GetComponent<SaveMoneyRewardLayout>()?.Join(panel);
        guest._panel = panel;
        guest._pot = pot;
        guest.Init();
        return guest;
    }

    public void OnCoinFlight(int coins, int left)
    {
        FlyOneGold(_goldTemplete, coins * REWARD_TIMES);
        // After the last coin nothing is left to multiply.
        if (left == 0) _timesTen.Parent!.SetActive(false);
    }

    public void FlyOneGold(SceneObject begin, int count)
    {
        // Checked before adding, so the coin that crosses the limit still flies: from 5900 a coin
        // of 200 makes 6100, and the next one stays away. LastGoldCount is clamped to 6000.
        if (_lastGoldOfQuick >= MONEY_FULL) return;
        _lastGoldOfQuick += count;
        // Each coin leaves 0.03 seconds after the one before, even when several are sent off
        // together.
        _delayTime += Stagger;
        var coin = _goldTemplete.Copy(Object);
        coin.Position = begin.Position;
        coin.RunActions(new KDelayTime(_delayTime + 0.6f), new KKFadeTo(0.15f, 0));
        if (AssetUtility.CreateCurveTemplate("Savings_jinbi_FlyCurve") is not { } flight) return;
        AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_flying_y")?.SetParent(coin, false);
        // Measured after the coin has taken its starting position, or the way would be wrong.
        var way = _goldTarget.LocalPosition - coin.LocalPosition;
        flight.info.distanceX = way.X;
        flight.info.distanceY = way.Y;
        flight.info.delay = _delayTime;
        flight.info.path = 0;
        flight.info.pathRate = World.Chance.Float(0, 2);
        flight.target = coin;
        flight.endCallBack = () => coin.RunActions(new KKFadeTo(0.01f, 0), new VaxoCallFunc(() => OnLanded(coin, count)));
        // Switched on last, when target, distance and end are set.
        flight.isExecute = true;
    }

    public void Complete()
    {
        // Repeated calls must not queue a second Hide.
        if (_quitting) return;
        _quitting = true;
        Object.RunActions(new KDelayTime(HideDelay), new VaxoCallFunc(_panel.Hide));
    }

    /// <summary>Ten times what the panel shows, also while a video doubles it.</summary>
    protected override void OnLateUpdate(float delta)
    {
        if (_coinsShown == _panel.coinsShown) return;
        _coinsShown = _panel.coinsShown;
        _goldLeft.Text = StringUtil.FormatNum(_coinsShown * REWARD_TIMES);
    }

    private void Init()
    {
        // The pot's money already includes this level, so the count begins at lastMoney and the
        // landing coins make up the difference.
        _lastGoldOfQuick = LastGoldCount = _pot.GetLastMoney();
        UpdateProgress();
        _aniIndex = (LastGoldCount / CoinsAStage) + 1;
        _pig.Play($"still_{_aniIndex}");
        FullTapMaxAnimation(0.4f);
        // With a pot that was full before, nothing is multiplied and IsBusy stays false.
        if (!IsFull) StartRoutine(Multiply());
    }

    /// <summary>
    /// Shows the "X10", then the amount, and is busy for 0.8 + 0.4 + 0.5 = 1.7 seconds before the
    /// panel may show its text to continue.
    /// </summary>
    private IEnumerator<Wait?> Multiply()
    {
        IsBusy = true;
        yield return Wait.Seconds(0.8);
        _timesTen.SetActive(true);
        yield return Wait.Seconds(0.4);
        _goldLeft.Object.Parent!.SetActive(true);
        yield return Wait.Seconds(0.5);
        IsBusy = false;
        _panel.ShowContinueText(true);
    }

    private void UpdateProgress()
    {
        var share = LastGoldCount / (float)MONEY_FULL;
        // Half full, 3000, gives 0.045 + 0.5 * 0.735 = 0.4125. Only a full pot jumps past 0.78 to
        // light the star.
        _progress.FillAmount = IsFull ? 1 : float.Lerp(EmptyFill, NearlyFullFill, share);
        _progressLable.Text = StringUtil.FormatNum(LastGoldCount);
        _progressLable.Object.Parent!.LocalPosition = Vector3.Lerp(_lableStart, _lableEnd, share);
    }

    private void OnLanded(SceneObject coin, int count)
    {
        coin.Destroy();
        LastGoldCount += count;
        UpdateProgress();
        if (!_showAnimation) return;
        // GetMoney is clamped to 6000 like LastGoldCount, so the count can reach it even when more
        // was saved.
        if (LastGoldCount < _pot.GetMoney())
        {
            _pig.Play($"strike_{_aniIndex}", false, _layer++);
            return;
        }

        _showAnimation = false;
        // The pig grows once, at the end, and straight to its last step: from 1000 to 3200 coins
        // _aniIndex is 1 and passed is 2, which plays "strike_2_3". From 1600 to 2000 passed is 1,
        // below _aniIndex 2, and it keeps its size.
        if (LastGoldCount / CoinsAStage is var passed && passed >= _aniIndex)
        {
            _pig.Play($"strike_{passed}_{passed + 1}", false, _layer);
        }

        FullTapMaxAnimation(1);
    }

    /// <summary>
    /// Does nothing unless the pot is full. Init calls it for a pot that was full already, OnLanded
    /// for one that has just filled up.
    /// </summary>
    private void FullTapMaxAnimation(float delay)
    {
        if (!IsFull) return;
        _fullText.SetActive(true);
        Object.RunActions(
            new KDelayTime(delay), new VaxoCallFunc(() => _tapMax.Play("strike")),
            new KDelayTime(0.7f), new VaxoCallFunc(() => _tapMax.Play("still_1")));
    }
}
