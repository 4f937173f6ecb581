namespace Velkit.Actions;

/// <summary>Plays an action along a curve instead of evenly. This base is the straight line.</summary>
public class CustomActionEase(KKFiniteTimeAction action) : KKFiniteTimeAction(action.Duration)
{
    public KKFiniteTimeAction InnerAction { get; } = action;

    public override CustomActionState StartAction(SceneObject? target) => new CustomActionEaseState(this, target);

    public override KKFiniteTimeAction Reverse() => new CustomActionEase(InnerAction.Reverse());

    /// <summary>The progress that the inner action shows at this progress. It may leave 0 to 1 on the way.</summary>
    public virtual float Ease(float time) => time;
}
