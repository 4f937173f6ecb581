namespace orvel.game;

/// <summary>Asks for the stock of a start booster.</summary>
public sealed class UserModelConditionStartProp : UserModelComparison
{
    public StartPropType type { get; init; }

    public int num { get; init; }

    public override bool IsSatisfy(UserModel? user) => user != null && Holds(user.GetStartProp(type, true), num);
}
