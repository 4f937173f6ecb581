/*
 * Lists the observed values whose member names serve as keys: Subscriptions binds under
 * key.ToString(), so after a rename any announcer that spells the key as text must follow.
 */
namespace Velkit;

/// <summary>Values that views watch. <see cref="ModelBinder"/> knows them by their names.</summary>
public enum ModelPropKey
{
    UserMusic,
    UserSound,
    UserCash,
    UserEnergy,
    UserStar,
    UserLevel,
    UserProps,
    UserStartProps,
    UserTask,
    UserUnlimitedEnergy,
    LevelMoves,
    LevelStars,
    LevelScore,
    LevelTargets,
    LevelTargetsInstantly,
    UserFriends,
    FriendMaxLevel,
    FriendsAction,
    Picture,
    SuccessfulSwitch,
    LevelTargetSatisfied,
    OnExitElement,
    CurrentMap,
    FacebookLoginLogout,
    UserLevelInfo,
    FriendsLevelInfo,
    StarAwardIndex,
}
