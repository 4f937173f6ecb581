namespace orvel.game;

/// <summary>Find the ducks: one for every won level and seven a day on the map; every five bring an hour of lives.</summary>
public sealed class FindDucksEvent : LiveEvent
{
    public override ActivityType Type => ActivityType.DailyEvent_Ducks;

    public override string[] Art => ["events/ducks"];

    public override bool IsSmall => true;

    public override IActivityController CreateController() => new FindDucksActivityController();

    public override MapButtonEntry CreateSideButton() =>
        new FindDucksActivityEntry { buttonPrafebName = DuckTemplates.EntryIcon };

    public override ActivityMapPlayBtnDeco CreateDecoration() => new FindDucksActivityLvBtnDeco();
}
