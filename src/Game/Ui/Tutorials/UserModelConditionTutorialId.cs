namespace orvel.game;

/// <summary>Holds for a player who has, or has not yet, been through a tutorial of the home.</summary>
public sealed class UserModelConditionTutorialId : UserModelCondition
{
    public int id { get; set; }

    public bool completed { get; set; }

    public override bool IsSatisfy(UserModel? user) => user != null && user.IsCompletedTutorialId(id) == completed;
}
