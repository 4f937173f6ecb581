/*
 * Gives the activity system what it asks of a controller: the type, the name, the one asset bundle
 * and an empty user model that stays the same object for the controller's life; Init does nothing.
 */
namespace orvel.game;

/// <summary>Only a definition and a clock, for the feature promotion.</summary>
public sealed class IOSFeaturePromotionController : ActivityController
{
    private readonly IOSFeaturePromotionUserModel _userModel = new();

    public override bool HasLvBtnDeco => false;

    public override ActivityType GetActivityType() => ActivityType.Apple_Feature_0801;

    public override string GetActivityName() => "IOS_20180801_促销礼包";

    public override ActivityUserModel GetUserModel() => _userModel;

    public override void Init()
    {
    }

    protected override IReadOnlyList<string> GetABNames() => ["commonfeature.ab"];

    private sealed class IOSFeaturePromotionUserModel : ActivityUserModel;
}
