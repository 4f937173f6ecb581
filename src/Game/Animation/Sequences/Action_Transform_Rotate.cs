/*
 * Builds one rotation tween, in world or local angles, and hands it to the base class to put into
 * the parent sequence.
 */
namespace OrvelCore;

/// <summary>Turns the object.</summary>
public sealed class Action_Transform_Rotate : ActionBase
{
    public override string GetActionTypeName() => "Transform/旋转行为(世界或本地坐标系)";

    public bool useWorldCoordinate { get; set; }

    /// <summary>In degrees.</summary>
    public Vector3 rotation_ { get; set; }

    public float duration_ { get; set; } = 1;

    public bool relative_ { get; set; } = true;

    /// <summary>
    /// True here but false in the move step: by default a z of 22 starts 22 degrees off and ends at
    /// the present angle.
    /// </summary>
    public bool from_ { get; set; } = true;

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) =>
        Put(new(duration_, useWorldCoordinate ? TweenProperty.Rotation : TweenProperty.LocalRotation, rotation_)
        {
            IsRelative = relative_,
            IsFrom = from_,
        }, parentSequence);
}
