namespace orvel.game;

/// <summary>
/// Puts the button to the daily bonus on the map when one is due, and once a day lets the heroine remind the player of it.
/// </summary>
public sealed class OrderActionDailyBonus() : OnceAtRest(IOrderActionType.DailyBonus)
{
    protected override bool Show()
    {
        var bundles = AssetBundleManager.Instance;
        string[] art = [BrumeUIDailyBonusEntry.ASSET_BUNDLE_NAME];
        if (bundles.HasMissingAssets(true, art))
        {
            bundles.SetMissingAssetsHighestPriority(true, art);
            bundles.DownloadMissingAssets(true, art);
            return true;
        }

        var user = GameManager.Instance.User!;
        if (!user.dailybonus.Check()) return true;
        if (!user.dailybonus.hasShowTipToday && user.CurrentMap == MapType.House)
            MapManager.Current?.NextCutsceneId = BrumeUIDailyBonusEntry.CUTSCENE_NAME;
        BrumeUIDailyBonusEntry.Instance?.Show();
        return true;
    }
}
