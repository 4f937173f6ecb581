namespace OrvelCore;

/// <summary>Switches the object on, off or over.</summary>
public sealed class Action_GameObject_ActivateOrDeActivate : ActionBase
{
    public override string GetActionTypeName() => "GameObject/激活与解除激活";

    public bool activate { get; set; } = true;

    /// <summary>True switches it over instead.</summary>
    public bool reverseSet { get; set; }

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) =>
        Call(parentSequence, () => obj.SetActive(reverseSet ? !obj.ActiveSelf : activate));
}
