namespace orvel.game;

/// <summary>Base of what happens only under the conditions that stand on the same object.</summary>
public class ConditionListener : Component
{
    /// <summary>Asks about the player first and about cutscenes then, and stops at the first no.</summary>
    public bool IsSatisfy(UserModel user) =>
        Object.Components.OfType<UserModelCondition>().All(condition => condition.IsSatisfy(user))
        && Object.Components.OfType<CutsceneCondition>().All(condition => condition.IsSatisfy());
}
