/*
 * Blends from the local orientation read at the start to a fixed target. Both ends stay as they
 * were when the run began, so other local rotation made meanwhile is overwritten. The angle
 * constructors only convert to a quaternion.
 */
namespace Velkit.Actions;

/// <summary>Turns an object to a local orientation, the short way round.</summary>
public sealed class KKRotateTo(float duration, Quaternion rotation) : KKFiniteTimeAction(duration)
{
    public KKRotateTo(float duration, Vector3 angles)
        : this(duration, Angles.FromEuler(angles))
    {
    }

    public KKRotateTo(float duration, float x, float y, float z)
        : this(duration, new Vector3(x, y, z))
    {
    }

    public Quaternion TargetQuaternion { get; } = rotation;

    public override CustomActionState StartAction(SceneObject? target) => new KKRotateToState(this, target);

    private sealed class KKRotateToState(KKRotateTo action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        private readonly Quaternion _from = target.Exists() ? target.LocalRotation : Quaternion.Identity;
        private readonly Quaternion _to = action.TargetQuaternion;

        public override void Update(float time)
        {
            // The clamp holds the turn at its ends: an ease that passes 1 doesn't carry it beyond
            // the target.
            if (Target.Exists()) Target.LocalRotation = Quaternion.Lerp(_from, _to, Math.Clamp(time, 0, 1));
        }
    }
}
