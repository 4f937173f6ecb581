namespace orvel.game;

/// <summary>The event that gives the feature promotion its time. The calendar has no turn for it.</summary>
public sealed class FeatureEvent : LiveEvent
{
    public override ActivityType Type => ActivityType.Apple_Feature_0801;

    public override IActivityController CreateController() => new IOSFeaturePromotionController();
}
