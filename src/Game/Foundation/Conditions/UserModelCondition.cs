namespace orvel.game;

/// <summary>Something that must be true of the player, for the <see cref="ConditionListener"/> beside it.</summary>
public abstract class UserModelCondition : Component
{
    public abstract bool IsSatisfy(UserModel user);
}
