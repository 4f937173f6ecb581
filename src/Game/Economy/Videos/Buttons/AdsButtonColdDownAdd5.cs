/*
 * Hands the moves to the AddFiveStep above it in the scene and starts a rest of coldDownTimeSecs;
 * it uses up the total count but has none of its own.
 */
namespace orvel.game;

/// <summary>A video for five more moves, once in a level.</summary>
public sealed class AdsButtonColdDownAdd5 : AdsButtonColdDown
{
    protected override string PlacementBase => BrumeVideoAds.PLACEMENT_EXTRA_MOVES;

    public override string GetAward() => Award(SysteItemType.Prop, PropsType.Add5Moves, 1);

    public override VideoAdsTrackSource GetTrackSource() => VideoAdsTrackSource.AddFive;

    protected override void Pay()
    {
        base.Pay();
        Counts.ResetTimeAdd5();
        Object.GetComponentInParent<AddFiveStep>()?.OnAdd5MovesAds();
    }

    protected override int NextResetTime() => Counts.nextResetTimeAdd5;

    protected override int GetUnlockLevel() => Rules.AddFiveUnlockLevel;

    protected override bool CheckClosed() => !Rules.addFiveAdsOpen;

    /// <summary>
    /// Without a LevelController the comparison with null is false, and the button is not held back
    /// here.
    /// </summary>
    protected override bool CheckAddFiveNotFirstTime() => LevelController.Current?.levelLog.addFiveStep > 0;
}
