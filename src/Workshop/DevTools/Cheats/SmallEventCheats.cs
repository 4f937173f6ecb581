/*
 * Offers two single commands that MapCheats lists. Both look up their event's controller at the
 * click and do nothing without it.
 */
namespace orvel.game;

/// <summary>The commands of the saving pot and the lucky streak.</summary>
internal static class SmallEventCheats
{
    public static readonly CheatCommand ChangeMoney = new("Save Money Change Money", panel =>
    {
        if (SaveMoneyEvent.Controller is not { } pot) return;
        pot.State.AddMoney(panel.NumberOr(0), true);
        GameManager.Instance.SaveData();
    });

    /// <summary>
    /// The former count becomes the last one in the same assignment: setting 5 over 3 leaves 3 as
    /// last and 5 as current. The map hook and the button are refreshed afterwards, so they see
    /// both.
    /// </summary>
    public static readonly CheatCommand SetStreak = new("Streak Set Count", panel =>
    {
        if (LuckyStreakEvent.Controller is not { } streak
            || streak.GetActivityStatus() != ActivityStatus.Started
            || panel.NumberOr(0) < 0)
        {
            return;
        }

        (streak.State.lastStreakCount, streak.State.streakCount) = (streak.State.streakCount, panel.NumberOr(0));
        streak.OnEnteredMapScene();
        streak.UpdateBtnStatus();
        panel.OnClose();
    });
}
