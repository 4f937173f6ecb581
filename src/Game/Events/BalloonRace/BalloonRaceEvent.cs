/*
 * Ties the balloon race to the live events: it names the activity type, art folder and closing
 * mail, and makes a new controller, map side button or level button decoration on each call.
 */
namespace orvel.game;

/// <summary>The balloon race joins the game.</summary>
public sealed class BalloonRaceEvent : LiveEvent
{
    public override ActivityType Type => ActivityType.DailyEvent_Balloon_A;

    public override string[] Art => ["events/balloon"];

    public override string ClosingMail => "Localmail_Balloon";

    public override IActivityController CreateController() => new BalloonActivityController();

    public override MapButtonEntry CreateSideButton() =>
        new BalloonActivityEntry { buttonPrafebName = BalloonMapTemplates.Entry };

    public override ActivityMapPlayBtnDeco CreateDecoration() => new BalloonActivityLvBtnDeco();
}
