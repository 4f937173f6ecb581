/*
 * Hands its scale and flags to a TweenAction on the local scale, which Put eases, delays and
 * inserts after the step before or, if parallel, at its set time.
 */
namespace OrvelCore;

/// <summary>Scales the object.</summary>
public sealed class ActionScale : ActionBase
{
    public override string GetActionTypeName() => "Transform/缩放行为";

    public Vector3 scale_ { get; set; } = Vector3.One;

    public float duration_ { get; set; } = 1;

    public bool relative_ { get; set; } = true;

    public bool from_ { get; set; }

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) =>
        Put(new(duration_, TweenProperty.LocalScale, scale_) { IsRelative = relative_, IsFrom = from_ }, parentSequence);
}
