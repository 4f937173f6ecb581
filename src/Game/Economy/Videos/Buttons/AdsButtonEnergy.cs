/*
 * Pays one life through EnergyStatus.AddEnergy and sends flyProp off with the same item;
 * remainCountEnergy limits how often, by default 3 times a window.
 */
namespace orvel.game;

/// <summary>A video for one life.</summary>
public sealed class AdsButtonEnergy : AdsButton
{
    public required FlyProp flyProp { get; init; }

    protected override string PlacementBase => BrumeVideoAds.PLACEMENT_P1_ADD_LIFE;

    public override string GetAward() => Award(SysteItemType.Energy, null, 1);

    public override VideoAdsTrackSource GetTrackSource() => VideoAdsTrackSource.EnergyBox;

    /// <summary>
    /// AdsButton.ShowOver saves right after Pay, so the count and the life must both be changed
    /// before this returns.
    /// </summary>
    protected override void Pay()
    {
        Counts.remainCountEnergy--;
        flyProp.item = new(SysteItemType.Energy, null, 1);
        flyProp.Fly(null, null);
        User.EnergyStatus.AddEnergy(1, TrackGotSource.VideoAds, false);
    }

    protected override int GetUnlockLevel() => Rules.energyUnlockLevel;

    protected override bool CheckClosed() => Rules.energyShowCountMax < 1;

    protected override bool CheckCountEnough() => Counts.remainCountEnergy < 1;
}
