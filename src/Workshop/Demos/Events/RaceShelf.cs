/*
 * Opens the boxes of the toy car race and the balloon race at chosen points of the event. WithCar
 * and WithBombs start a sample run, write the user model, let it work out what follows from the
 * new numbers, and then call the action that shows the box. The balloon's give-up box is opened
 * without a run.
 */
namespace orvel.game;

/// <summary>The boxes of the two races.</summary>
public sealed class RaceShelf : BoxShelf
{
    protected override Dictionary<string, Action<PopupPanelManager>> Boxes => new()
    {
        ["toyCar/intro"] = static boxes => WithCar(0, () => boxes.ShowToyCarRacingActivityIntroUI(false)),
        ["toyCar/choice"] = static boxes => WithCar(0, boxes.ShowToyCarRacingActivitySelectTeamUI),
        ["toyCar/joined"] = static boxes => WithCar(0, boxes.ShowToyCarRacingActivityStartRaceUI),
        ["toyCar/race"] = static boxes => WithCar(90, boxes.ShowToyCarRacingActivityMainUI),
        ["toyCar/presents"] = static boxes => WithCar(600, boxes.ShowToyCarRacingActivityMainUI),
        ["toyCar/finish"] = static boxes => WithCar(400, () =>
        {
            var race = ToyCarRacingActivityController.Current!.GetUserModel();
            // The rivals are refreshed before GetFinish is asked, as the result is handed straight
            // to the box.
            race.RefreshNPCs();
            boxes.ShowToyCarRacingActivityFinishUI(race.GetFinish());
        }),
        ["toyCar/giveUp"] = static boxes => WithCar(0, () => boxes.ShowToyCarRacingLevelQuitConfirm(default)),
        ["balloon/rules"] = static boxes => WithBombs(0, () => boxes.ShowBalloonActivityMainUI(false)),
        ["balloon/ranks"] = static boxes => WithBombs(9, () => boxes.ShowBalloonActivityMainUI(false)),
        ["balloon/giveUp"] = static boxes => boxes.ShowBalloomPromptAddFive(),
    };

    /// <summary>
    /// The score must be in place before the awards log is updated, and both before show. The same
    /// box thus serves two entries: 90 for the race and 600 for the presents.
    /// </summary>
    private static void WithCar(int score, Action show)
    {
        var race = SampleEvent.Run<ToyCarRacingActivityController>(ActivityType.ToyCarEvent).GetUserModel();
        race.period = 1;
        race.carId = 2;
        race.score = score;
        race.UpdatePersonalAwardsLog();
        show();
    }

    private static void WithBombs(int count, Action show)
    {
        var race = SampleEvent.Run<BalloonActivityController>(ActivityType.DailyEvent_Balloon_A).GetUserModel();
        race.bombCache = count;
        // The count also picks the period: 9 opens the box in RankRace, 0 in Collecting.
        race.period = count > 0 ? BalloonActivityUserModel.RankRace : BalloonActivityUserModel.Collecting;
        race.OnBombCountChanged();
        show();
    }
}
