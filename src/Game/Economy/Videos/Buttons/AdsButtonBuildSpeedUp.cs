/*
 * Shortens the build of taskInfo by the hours in the rules, after AdsButton.ShowOver has taken one
 * from the total count and called Pay.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>A video that shortens a build.</summary>
public sealed class AdsButtonBuildSpeedUp : AdsButton
{
    /// <summary>Set by the box before it shows the button.</summary>
    public TaskInfo? taskInfo { get; set; }

    public required Label _text { get; init; }

    protected override string PlacementBase => BrumeVideoAds.PLACEMENT_SHORTEN_BUILD_TIME;

    /// <summary>
    /// Invariant culture keeps the point in a fraction: 1.5 hours give "BuildingSpeedUp.1.5"
    /// whatever the language of the device.
    /// </summary>
    public override string GetAward() =>
        string.Create(CultureInfo.InvariantCulture, $"BuildingSpeedUp.{Rules.buildingSpeedUpHours}");

    public override VideoAdsTrackSource GetTrackSource() => VideoAdsTrackSource.BuildingSpeedUp;

    protected override void OnCreated()
    {
        base.OnCreated();
        _text.Text = LangConfig.Current.GetLangByKey("timeDisplay.hours", Rules.buildingSpeedUpHours);
    }

    protected override void Pay()
    {
        Counts.remainCountBuildingSpeedUp--;
        // One hour takes 3600 from SBuildTime. Without a taskInfo only the count changes.
        taskInfo?.SBuildTime -= Rules.buildingSpeedUpSecs;
    }

    protected override int GetUnlockLevel() => Rules.buildingSpeedUpUnlockLevel;

    protected override bool CheckClosed() => Rules.buildingSpeedUpCountMax < 1;

    protected override bool CheckCountEnough() => Counts.remainCountBuildingSpeedUp < 1;
}
