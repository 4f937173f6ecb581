namespace orvel.game;

/// <summary>
/// The egg hunt: like the ducks, with painted eggs. Only our own calendar starts it, in the two weeks before Easter.
/// </summary>
public sealed class EasterDayEvent : LiveEvent
{
    public override ActivityType Type => ActivityType.EasterDay;

    public override string[] Art => ["events/eggs"];

    public override bool IsSmall => true;

    public override bool IsAdmitted => false;

    public override IActivityController CreateController() => new EasterDayActivityController();

    public override MapButtonEntry CreateSideButton() => new EasterDayActivityEntry { buttonPrafebName = EggTemplates.EntryIcon };

    public override ActivityMapPlayBtnDeco CreateDecoration() => new EasterDayActivityLvBtnDeco();
}
