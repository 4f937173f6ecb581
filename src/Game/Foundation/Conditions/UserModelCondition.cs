namespace orvel.game;

/// <summary>
/// Something that must be true of the player, for the <see cref="ConditionListener"/> beside it. Without a player none holds.
/// </summary>
public abstract class UserModelCondition : Component
{
    public abstract bool IsSatisfy(UserModel? user);
}
