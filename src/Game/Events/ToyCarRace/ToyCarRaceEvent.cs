/*
 * Tells the game's event system which parts belong to ToyCarEvent: its art folder, a new
 * controller, the side button built from ToyCarMapTemplates.Entry, and the play button's
 * decoration.
 */
namespace orvel.game;

/// <summary>The toy-car race joins the game.</summary>
public sealed class ToyCarRaceEvent : LiveEvent
{
    public override ActivityType Type => ActivityType.ToyCarEvent;

    public override string[] Art => ["events/toyCar"];

    public override IActivityController CreateController() => new ToyCarRacingActivityController();

    public override MapButtonEntry CreateSideButton() =>
        new ToyCarRacingActivityEntry { buttonPrafebName = ToyCarMapTemplates.Entry };

    public override ActivityMapPlayBtnDeco CreateDecoration() => new ToyCarRacingActivityLvBtnDeco();
}
