/*
 * Offers more coins after a won level and has the UILevelReward above it double them. Despite its
 * name it derives from AdsButton and knows no rest: remainCountLevelWin limits it, and
 * CheckColdDown stays false.
 */
namespace orvel.game;

/// <summary>A video that multiplies the coins of a won level.</summary>
public sealed class AdsButtonColdDownDoubleLevelWinCoins : AdsButton
{
    protected override string PlacementBase => BrumeVideoAds.PLACEMENT_DOUBLE_REWARDS;

    public override VideoAdsTrackSource GetTrackSource() => VideoAdsTrackSource.LevelWin;

    public override string GetAward()
    {
        // With 20 coins and the default factor 2 the amount is 40; without a bar it is reported as
        // -1.
        if (LevelTopBar.Current is { } bar) return Award(SysteItemType.Diamond, null, bar.CoinReward * Rules.levelWinCoinsTimes);
        GameDebug.LogError("AdsButtonColdDownDoubleLevelWinCoins LevelTopBar.Current is null");
        return Award(SysteItemType.Diamond, null, -1);
    }

    public override void CheckVisibleAndSetActive(bool sendTrack)
    {
        // Beach levels switch the button off here and skip the base class. A missing level status
        // counts as no beach level.
        if (GameManager.Instance.CurrLevelStatus?.IsBeachActivityLevel() == true) Object.SetActive(false);
        else base.CheckVisibleAndSetActive(sendTrack);
    }

    public void FadeAway() => GetComponent<CanvasGroupFade>()?.FadeOutAnim(null);

    protected override void OnFirstFrame() => GetComponent<CanvasGroupFade>()?.FadeInAnim(null);

    protected override void Pay()
    {
        Counts.remainCountLevelWin--;
        Object.GetComponentInParent<UILevelReward>()?.DoubleCoins();
    }

    protected override int GetUnlockLevel() => Rules.LevelWinUnlockLevel;

    protected override bool CheckClosed() => Rules.levelWinShowCountMax < 1;

    protected override bool CheckCountEnough() => Counts.remainCountLevelWin < 1;
}
