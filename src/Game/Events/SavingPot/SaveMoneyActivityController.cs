/*
 * Adds ten times the coins of won levels and videos to the saved State, and ends the run once the
 * pot is bought. Init subscribes to the coin and purchase events and OnEnded unsubscribes, with
 * _isInited keeping the two in step. A purchase only marks State as completed; the next Refresh
 * sees the mark and closes the run. For the reward panel, OnLevelWin notes that the pig is due,
 * ShowLevelReward hands that note over and JoinRewardPanel creates the pig.
 */
namespace orvel.game;

/// <summary>Fills the pot, and ends the run when it has been bought. It has no scenes: its first box is its opening.</summary>
public sealed partial class SaveMoneyActivityController : ActivityController
{
    public const int REWARD_TIMES = 10;

    private bool _isInited;
    private bool _needShowLevelRewardUI;

    public SaveMoneyActivityUserModel State { get; } = new();

    public override bool HasLvBtnDeco => false;

    public static int GetLevelRewardMoney() => (LevelTopBar.Current?.CoinReward ?? 0) * REWARD_TIMES;

    public override ActivityType GetActivityType() => SaveMoneyEvent.Kind;

    public override string GetActivityName() => "储蓄罐（活动 B）";

    public override ActivityUserModel GetUserModel() => State;

    public override bool GetIsCanShowMapEntry() => IsStarted && State.isOpenCutsceneFinished && IsResReady;

    public override bool GetIsShowAwardsInLevel() => GetIsCanShowMapEntry() && IsLevelCounted;

    public override void Init()
    {
        // Subscribing twice would add the coins of a level twice.
        if (_isInited) return;
        _isInited = true;
        EventManager.RegisterEvent<int>(LevelController.LEVEL_WIN_GOT_COIN, OnLevelCoins);
        EventManager.RegisterEvent<int>(UILevelReward.LEVEL_WIN_GOT_COIN_AD, OnVideoCoins);
        EventManager.RegisterEvent<string, VaxoPurchaseResult, string>(VaxoPurchaseManager.PurchaseFinished, OnPurchaseFinished);
    }

    public override bool Refresh(float delta)
    {
        if (!base.Refresh(delta)) return false;
        if (State.isCompleted) Close(false);
        // False tells the caller that the run is over, also in the very call that closed it.
        return !State.isCompleted;
    }

    public override bool CheckMapSceneAutoShow(MapType mapType)
    {
        if (!mapType.IsHome() || State.hasAutoPopup || State.timeLeft <= 0 || !IsResReady) return false;
        // The mark is saved with State, so the box opens by itself once in a run, and later calls
        // return false.
        State.hasAutoPopup = true;
        PopupPanelManager.Current?.ShowSaveMoneyActivityBox(true);
        MarkOpened();
        return true;
    }

    public override void OnLevelWin() => _needShowLevelRewardUI |= GetIsShowAwardsInLevel();

    /// <summary>
    /// Reading the note clears it, so a win is reported once.
    /// </summary>
    public override bool ShowLevelReward()
    {
        (var isDue, _needShowLevelRewardUI) = (_needShowLevelRewardUI, false);
        return isDue;
    }

    public override ILevelRewardGuest? JoinRewardPanel(UILevelReward panel) => SaveMoneyActivityLvRewardUI.Join(panel, this);

    public override int RewardPanelRank => 1;

    public override void Close(bool byServer)
    {
        // Once the opening has been triggered, closing waits for the resources. A bought pot stays
        // marked as completed, so Refresh asks again.
        if (IsResReady || !State.isOpenCutsceneTriggered) base.Close(byServer);
    }

    protected override IReadOnlyList<string> GetABNames() => ["dailyeventsavemoney.ab"];

    protected override void OnEnded()
    {
        // Lets a later Init subscribe again.
        _isInited = false;
        EventManager.UnregisterEvent<int>(LevelController.LEVEL_WIN_GOT_COIN, OnLevelCoins);
        EventManager.UnregisterEvent<int>(UILevelReward.LEVEL_WIN_GOT_COIN_AD, OnVideoCoins);
        EventManager.UnregisterEvent<string, VaxoPurchaseResult, string>(
            VaxoPurchaseManager.PurchaseFinished, OnPurchaseFinished);
    }

    private void OnLevelCoins(int coins)
    {
        // True keeps the sum from before the win as lastMoney. With 1000 in the pot, 50 coins make
        // money 1500 and lastMoney 1000.
        if (GetIsShowAwardsInLevel()) State.AddMoney(coins * REWARD_TIMES, true);
    }

    private void OnVideoCoins(int coins)
    {
        // False leaves lastMoney alone, so the reward panel still counts up from before the level:
        // 50 more coins make 2000, counted from 1000.
        if (GetIsShowAwardsInLevel()) State.AddMoney(coins * REWARD_TIMES, false);
    }

    /// <summary>
    /// Saved at once: a program that ends before the coins are handed over must not find the pot for sale again.
    /// </summary>
    private void OnPurchaseFinished(string iapId, VaxoPurchaseResult result, string message)
    {
        // The event carries the store's id, which is turned into a key to compare; an id without
        // an item matches nothing.
        if (result != VaxoPurchaseResult.Succ || IAPConfig.Current.GetIAPItemByID(iapId)?.iapKey != IAP_KEY) return;
        State.isCompleted = true;
        GameManager.Instance.SaveData();
    }
}
