namespace orvel.game;

/// <content>What is in the pot, and what buying it brings.</content>
public sealed partial class SaveMoneyActivityController
{
    /// <summary>The product that breaks the pot.</summary>
    public const string IAP_KEY = "com.quillaby.kestrand.savingpot499";

    /// <summary>The pack of the same price, which the shop shows beside it.</summary>
    public const string IAP_KEY_TARGET = "com.quillaby.kestrand.coinpackage499";

    public const string ACTIVITY_PIG_SPINE_PATH = SaveMoneyEvent.Folder + "SaveMoneyPigSpine";
    public const int MONEY_FULL = 6000;
    public const int MONEY_MININUM = 3000;

    /// <summary>With so many more coins the pig is a size rounder.</summary>
    public const int CoinsAStage = 1500;

    /// <summary>What the product brings. A purchase may be delivered after its run has gone.</summary>
    public static IReadOnlyList<SystemAwardItem> AwardItems
    {
        get
        {
            var awards = World.Current.Single<Shared>().AwardItems;
            awards[0].num =
                Math.Clamp(SaveMoneyEvent.Controller?.State.money ?? GetHistoryLastMoney(), MONEY_MININUM, MONEY_FULL);
            return awards;
        }
    }

    public bool IsStarted => GetActivityStatus() == ActivityStatus.Started;

    /// <summary>What was in the pot of the last saved run.</summary>
    public static int GetHistoryLastMoney()
    {
        var events = ActivityManager.Instance;
        return World.Current.Single<Shared>().HistoryLastMoney ??= events.GetActivityConfigDataModel().Definitions
            .Where(definition => ActivityConfig.TypeOf(definition) == SaveMoneyEvent.Kind)
            .Select(ActivityConfig.IdOf).OrderDescending()
            .Select(id => events.GetActivityUserModel()?.GetActivityData(id)?.GetInt("money", 0))
            .FirstOrDefault(money => money != null) ?? 0;
    }

    public static SkeletonRenderer? CreatePig() =>
        AssetUtility.InstantiatePrefab(ACTIVITY_PIG_SPINE_PATH)?.GetComponentInChildren<SkeletonRenderer>();

    public int GetMoney() => Math.Clamp(State.money, 0, MONEY_FULL);

    public int GetLastMoney() => Math.Clamp(State.lastMoney, 0, MONEY_FULL);

    public SaveMoneyState GetSaveMoneyState() => State.money switch
    {
        >= MONEY_FULL => SaveMoneyState.Full,
        >= MONEY_MININUM => SaveMoneyState.ReceiveMininumButNotFull,
        _ => SaveMoneyState.NotReachMininum,
    };

    public SaveMoneyPigState GetSaveMoneyPigState() => (SaveMoneyPigState)(GetMoney() / CoinsAStage);

    /// <summary>Goes on to the purchase; with less in the pot than it pays at least, the player is asked first.</summary>
    public void BreakSavePot(Action? ensureAction, Action? cancelAction, Action? closeAction, Action? escapeAction = null)
    {
        if (GetMoney() >= MONEY_MININUM)
        {
            ensureAction?.Invoke();
            return;
        }

        PopupPanelManager.Current?.ShowConfirmBox(new()
        {
            content = LangConfig.Current.GetLangByKey("DailyEvent_SaveMoney_Ensure"),
            num = MONEY_MININUM,
            icon = AssetUtility.CreateDiamondImage(),
            onEnsure = ensureAction,
            onCancel = cancelAction,
            onClose = closeAction,
            escapeEvent = escapeAction ?? closeAction,
        });
    }

    private sealed class Shared
    {
        public SystemAwardItem[] AwardItems { get; } = [new(SysteItemType.Diamond, 0, MONEY_MININUM)];

        public int? HistoryLastMoney { get; set; }
    }
}
