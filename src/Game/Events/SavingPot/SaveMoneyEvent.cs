namespace orvel.game;

/// <summary>The saving pot: won levels fill a pig with ten times their coins, and the player may buy what is in it.</summary>
public sealed class SaveMoneyEvent : LiveEvent
{
    public const ActivityType Kind = ActivityType.DailyEvent_SaveMoney;
    public const string Folder = "Other/Addon/Activity/DailyEventSaveMoney/";

    /// <summary>None while the calendar has no such event.</summary>
    public static SaveMoneyActivityController? Controller =>
        ActivityManager.Instance.GetController<SaveMoneyActivityController>(Kind);

    public override ActivityType Type => Kind;

    public override string[] Art => ["pot"];

    public override bool IsSmall => true;

    public override IActivityController CreateController() => new SaveMoneyActivityController();

    public override MapButtonEntry CreateSideButton() =>
        new SaveMoneyActivityEntry { buttonPrafebName = SaveMoneyActivityEntry.ButtonPath };
}
