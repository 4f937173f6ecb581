/*
 * Scales the three angles by progress, turns them into a rotation and applies that to the
 * orientation read at the start. Each update works from that fixed start, so errors don't pile up,
 * but other local rotation made meanwhile is overwritten.
 */
namespace Velkit.Actions;

/// <summary>Turns an object by so many degrees from where it is.</summary>
public sealed class KKRotateBy(float duration, float deltaAngleX, float deltaAngleY, float deltaAngleZ)
    : KKFiniteTimeAction(duration)
{
    /// <summary>
    /// Uses the one angle for all three axes, not for a single one.
    /// </summary>
    public KKRotateBy(float duration, float deltaAngle)
        : this(duration, deltaAngle, deltaAngle, deltaAngle)
    {
    }

    public float AngleX { get; } = deltaAngleX;

    public float AngleY { get; } = deltaAngleY;

    public float AngleZ { get; } = deltaAngleZ;

    public override CustomActionState StartAction(SceneObject? target) => new KKRotateByState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKRotateBy(Duration, -AngleX, -AngleY, -AngleZ);

    private sealed class KKRotateByState(KKRotateBy action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        private readonly Vector3 _angles = new(action.AngleX, action.AngleY, action.AngleZ);
        private readonly Quaternion _start = target.Exists() ? target.LocalRotation : Quaternion.Identity;

        public override void Update(float time)
        {
            // Scaling the angles before the conversion keeps large turns whole: 360 degrees at
            // progress 0.25 is a quarter turn, though start and end orientation are the same.
            if (Target.Exists()) Target.LocalRotation = _start * Angles.FromEuler(_angles * time);
        }
    }
}
