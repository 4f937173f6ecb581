namespace orvel.game;

/// <summary>The commands for the two races. They do nothing unless their race runs.</summary>
internal static class RaceCheats
{
    public static readonly CheatCommand BalloonAddBomb = new("Balloon Add Bomb", AddBombs);

    public static readonly CheatCommand AddToyCarScore = new("Add Toy Car Score", AddScore);

    private static void AddBombs(CheatPanel panel)
    {
        if (BalloonActivityController.Current is not { } race || race.GetActivityStatus() != ActivityStatus.Started) return;
        var state = race.GetUserModel();
        state.bombCache = panel.NumberOr(0);

        // Through the manager, or the side button would never show the gain and let the race go on.
        ActivityManager.Instance.OnEnteredMapScene();
        if (panel.NumberOr(0) < 0)
        {
            state.lastShownRank = state.lastShowIndex = 0;
            state.RefreshRankList();
        }

        panel.OnClose();
    }

    private static void AddScore(CheatPanel panel)
    {
        if (ToyCarRacingActivityController.Current is not { } race
            || race.GetActivityStatus() != ActivityStatus.Started
            || panel.NumberOr(0) < 1)
        {
            return;
        }

        race.GetUserModel().score += panel.NumberOr(0);
        race.GetUserModel().UpdatePersonalAwardsLog();
        race.UpdateLvBtnDecoStatus();
        panel.OnClose();
    }
}
