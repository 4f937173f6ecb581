namespace orvel.game;

/// <summary>The videos for coins: in the task list, and one more in the box that follows. Both share one count.</summary>
public abstract class AdsButtonTaskCoins : AdsButton
{
    protected override string PlacementBase => BrumeVideoAds.PLACEMENT_EXTRA_TASKS;

    public override string GetAward() => Award(SysteItemType.Diamond, null, Rules.taskCoinsReward);

    /// <summary>The counter does not show them before the reward box lets them fly.</summary>
    protected override void Pay()
    {
        Counts.remainCountTask--;
        UserInfo.Current?.goldPropertyView.AddDelayInfo(float.MaxValue, Rules.taskCoinsReward);
        User.AddCash(Rules.taskCoinsReward, TrackGotSource.VideoAds);
    }

    protected override int GetUnlockLevel() => Rules.taskUnlockLevel;

    protected override bool CheckClosed() => Rules.taskShowCountMax < 1;

    protected override bool CheckCountEnough() => Counts.remainCountTask < 1;
}
