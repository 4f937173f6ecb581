namespace orvel.game;

/// <summary>The saving pot as the shop sees it. The event's controller implements it.</summary>
public interface ISavingPot
{
    /// <summary>The product that breaks the pot.</summary>
    const string IAP_KEY = "com.quillaby.kestrand.savingpot499";

    /// <summary>The pack of the same price, shown beside it.</summary>
    const string IAP_KEY_TARGET = "com.quillaby.kestrand.coinpackage499";

    static ISavingPot? Current => ActivityManager.Instance.GetController(ActivityType.DailyEvent_SaveMoney) as ISavingPot;

    bool IsStarted { get; }

    double RemainingSeconds { get; }

    IReadOnlyList<SystemAwardItem> AwardItems { get; }

    int GetMoney();

    /// <summary>0 with too little in it to be bought, 1 with enough, 2 full.</summary>
    int GetSaveMoneyState();

    /// <summary>How round the pig is, from 0 to 4.</summary>
    int GetSaveMoneyPigState();

    /// <summary>A new pig for the shop to show.</summary>
    SkeletonRenderer? CreatePig();

    void BreakSavePot(Action confirm, Action cancel, Action close);
}
