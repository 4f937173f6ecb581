namespace orvel.game;

/// <summary>The ice-cream truck: a scoop for every won level, and gifts on the way to fifteen.</summary>
public sealed class FoodTruckEvent : LiveEvent
{
    public override ActivityType Type => ActivityType.DailyEvent_FoodTruck_A;

    public override string[] Art => ["events/truck"];

    public override string ClosingMail => "Localmail_FoodTruck";

    public override bool IsSmall => true;

    public override IActivityController CreateController() => new FoodTruckActivityController();

    public override MapButtonEntry CreateSideButton() =>
        new FoodTruckActivityEntry { buttonPrafebName = TruckTemplates.EntryIcon };

    public override ActivityMapPlayBtnDeco CreateDecoration() => new FoodTruckActivityLvBtnDeco();
}
