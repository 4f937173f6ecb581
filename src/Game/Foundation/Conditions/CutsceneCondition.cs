namespace orvel.game;

/// <summary>Something that must be true of the running cutscenes, for the <see cref="ConditionListener"/> beside it.</summary>
public abstract class CutsceneCondition : Component
{
    public abstract bool IsSatisfy();
}
