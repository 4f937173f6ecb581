/*
 * Lets the player watch again from inside a VideoAdsRewardBox, which must be among its parents;
 * the coins come from AdsButtonTaskCoins, their animation from the box.
 */
namespace orvel.game;

/// <summary>One more video for coins, in the box that shows those of the last.</summary>
public sealed class AdsButtonTaskReward : AdsButtonTaskCoins
{
    public const string ADS_BUTTON_HIDE = "ADS_BUTTON_HIDE";

    private VideoAdsRewardBox Box => Object.GetComponentInParent<VideoAdsRewardBox>()!;

    public override VideoAdsTrackSource GetTrackSource() => VideoAdsTrackSource.TaskReward;

    public override void ShowAds()
    {
        var box = Box;
        if (box.blockEvent || box.inAnimationIsPlaying) return;
        // Blocks further clicks until the box calls back, so one video is asked for at a time.
        box.blockEvent = true;
        box.RewardWatchAnother(() => box.blockEvent = false);
    }

    public override void ShowOver(bool succ)
    {
        base.ShowOver(succ);
        if (!succ) PopupPanelManager.Current?.HideVideoAdsRewardBox(Box);
        if (!succ || !Object.ActiveSelf) EventManager.ExecuteEvent(ADS_BUTTON_HIDE);
    }

    protected override void Pay()
    {
        base.Pay();
        // Comes after base.Pay, which has the counter hold the coins back until they fly.
        Box.DelayPlayCoinAnim();
    }
}
