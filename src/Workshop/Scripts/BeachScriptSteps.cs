/*
 * Gives scripts a step that clicks through to the beach party and a switch that sets its progress.
 * SetWins turns a total of won levels into a period and the wins within it, then marks the earlier
 * periods as finished.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>What scripts may do at the beach party.</summary>
public sealed class BeachScriptSteps : ScriptStepBook
{
    public const string HomeButton = "MapUIBeachParty_Normal/Home/Content";

    protected override string Help => """
          go-beach                 by clicks from a scene, a prize or a won level to the beach at rest
          set beach-wins N         so many levels of the beach party are won; it shows at the next arrival
        """;

    /// <summary>Earlier castles count as paid for and celebrated.</summary>
    public static void SetWins(int wins)
    {
        var party = BeachPartyEvent.Controller ?? throw new ArgumentException("There is no beach party.");
        var state = party.State;
        var config = BeachActivityConfig.Current;
        // If the periods started after 0, 10 and 25 levels, 12 wins would give period 1 with
        // winCount 2, and exactly 10 would give period 1 with 0.
        state.period =
            Enumerable.Range(0, BeachActivityController.PERIOD_AMOUNT).Last(period => config.CountLevelsBefore(period) <= wins);
        state.winCount = wins - config.CountLevelsBefore(state.period);
        for (var period = 0; period < state.period; period++)
        {
            state.SetGotPeriodAwards(period);
            state.isCompleteCutsceneFinished[period] = state.isCompleteCutscene2Finished[period] = true;
        }

        // Comes last, since the level id is asked for once the new progress is set.
        ActivityManager.Instance.AddLevelStatus(LevelGroupType.BeachActivity, party.GetLevelId());
    }

    protected override void AddTo(ScriptSteps steps)
    {
        steps.Add("go-beach", static _ => HomeScriptSteps.PressOnTo(HomeButton));
        steps.AddSwitch("beach-wins", static value => SetWins(int.Parse(value, CultureInfo.InvariantCulture)));
    }
}
