namespace orvel.game;

/// <summary>Asks for the stars in hand.</summary>
public sealed class UserModelConditionStar : UserModelComparison
{
    public int num { get; init; }

    public override bool IsSatisfy(UserModel? user) => user != null && Holds(user.StarInfo.Star, num);
}
