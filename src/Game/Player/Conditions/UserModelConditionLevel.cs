namespace orvel.game;

/// <summary>Asks for the highest level passed.</summary>
public sealed class UserModelConditionLevel : UserModelComparison
{
    public int level { get; init; }

    public override bool IsSatisfy(UserModel? user) => user != null && Holds(user.CurrMaxLevel, level);
}
