namespace orvel.game;

/// <summary>Holds at the level that opens the task list's video, and then clears the way for a lesson about it.</summary>
public sealed class UserModelConditionLevelVideoAds : UserModelCondition
{
    public override bool IsSatisfy(UserModel? user)
    {
        if (user == null || user.CurrMaxLevel + 1 != VideoAdsConfig.Current.taskUnlockLevel || user.adsPaid) return false;
        user.taskLastAndNewState.ClearTaskLastAndNewState();
        AdsButtonTask.forceShow = true;
        return true;
    }
}
