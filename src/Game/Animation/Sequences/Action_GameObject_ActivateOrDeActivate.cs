namespace OrvelCore;

/// <summary>Switches the object on, off or over.</summary>
public sealed class Action_GameObject_ActivateOrDeActivate : ActionBase
{
    public override string ActionTypeName => "GameObject/激活与解除激活";

    public bool activate { get; set; } = true;

    /// <summary>True switches it over instead.</summary>
    public bool reverseSet { get; set; }

    public override void Link(SceneObject obj, TweenSequence parentSequence) =>
        parentSequence.AppendCallback(() => obj.SetActive(reverseSet ? !obj.ActiveSelf : activate));
}
