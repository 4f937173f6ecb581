namespace orvel.game;

/// <summary>The egg hunt: like the ducks, with painted eggs. It is whole, but no calendar starts it; demos and tests do.</summary>
public sealed class EasterDayEvent : LiveEvent
{
    public override ActivityType Type => ActivityType.EasterDay;

    public override string[] Art => ["events/eggs"];

    public override bool IsSmall => true;

    public override IActivityController? CreateController() => null;

    public override MapButtonEntry CreateSideButton() => new EasterDayActivityEntry { buttonPrafebName = EggTemplates.EntryIcon };

    public override ActivityMapPlayBtnDeco CreateDecoration() => new EasterDayActivityLvBtnDeco();
}
