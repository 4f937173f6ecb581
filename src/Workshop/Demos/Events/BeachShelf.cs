/*
 * Maps names to actions that open the boxes of the beach party in a chosen state. Most go through
 * In, which starts a sample run of the event, overwrites its state and only then opens the box.
 * The prize box takes its awards from the config and starts no run.
 */
namespace orvel.game;

/// <summary>The boxes of the beach party.</summary>
public sealed class BeachShelf : BoxShelf
{
    protected override Dictionary<string, Action<PopupPanelManager>> Boxes => new()
    {
        ["beach/invitation"] = In(0, 0, 3, static boxes => boxes.ShowBeachActivityMainUI()),
        ["beach/rules"] = In(0, 0, 3, static boxes => boxes.ShowBeachActivityIntroUI()),
        ["beach/castles"] = In(1, 3, 3, static boxes => boxes.ShowBeachActivityStatusUI()),
        ["beach/shovels"] = In(0, 0, 2, static boxes => boxes.ShowBeachActivityBuyEnergyUI()),
        ["beach/no-shovels"] = In(0, 0, 0, static boxes => boxes.ShowBeachActivityBuyEnergyUI()),
        ["beach/leaving"] = In(0, 1, 2, static boxes =>
        {
            GameManager.Instance.CurrLevelStatus = ActivityManager.Instance.GetLevelStatus(LevelGroupType.BeachActivity);
            BeachPartyEvent.Controller!.OnLevelStart();
            boxes.ShowSummerPromptQuitLevel(true);
        }),
        ["beach/prize"] =
            static boxes =>
                boxes.ShowOpenGiftView(new(BeachActivityConfig.Current.GetAwards(2), BeachActivityController.GiftPath)),
    };

    /// <summary>
    /// Only wraps: the event is started when the returned action is called, so each opening begins
    /// from a new state.
    /// </summary>
    private static Action<PopupPanelManager> In(int period, int wins, int shovels, Action<PopupPanelManager> open) => boxes =>
    {
        var state = SampleEvent.Run<BeachActivityController>(BeachPartyEvent.Kind).State;
        state.period = period;
        state.winCount = wins;
        // Run has just set lastRefreshTime to now, so recovery counts from this moment.
        state.energyRecoverStartTime = state.lastRefreshTime;
        state.energyLeft = shovels;
        open(boxes);
    };
}
