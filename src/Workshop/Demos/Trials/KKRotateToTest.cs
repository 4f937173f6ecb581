/*
 * A finite action whose state notes the target's angles at the start and blends them with the
 * wanted ones as plain numbers.
 */
namespace Velkit.Actions;

/// <summary>Turns to three angles, each by itself and as a number: so also the long way round.</summary>
public sealed class KKRotateToTest(float duration, float x, float y, float z) : KKFiniteTimeAction(duration)
{
    public Vector3 TargetAngle { get; } = new(x, y, z);

    public override CustomActionState StartAction(SceneObject? target) => new KKRotateToStateTest(this, target);

    private sealed class KKRotateToStateTest(KKRotateToTest action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        /// <summary>
        /// Read once, when the state is made; a missing target gives zero angles.
        /// </summary>
        private readonly Vector3 _from = target.Exists() ? target.LocalEuler : default;
        private readonly Vector3 _to = action.TargetAngle;
        private float _time;

        public override void Update(float time)
        {
            // No shorter way is sought: from 350 to 10 it turns back through 180, not on through
            // 360.
            if (Target.Exists()) Target.LocalEuler = Vector3.Lerp(_from, _to, Math.Clamp(_time / Duration, 0, 1));
            _time += World.Current.Clock.Delta;
        }
    }
}
