/*
 * Supplies a straight offset that grows evenly with progress; RelativeMoveState adds it to a start
 * that shifts with other movement. A delta of 10 at progress 0.25 puts the object 2.5 from that
 * start.
 */
namespace Velkit.Actions;

/// <summary>Moves an object by a distance, on top of other movement.</summary>
public class KKMoveBy(float duration, Vector3 delta) : KKFiniteTimeAction(duration)
{
    public Vector3 PositionDelta { get; } = delta;

    public override CustomActionState StartAction(SceneObject? target) => new KKMoveByState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKMoveBy(Duration, -PositionDelta);

    private sealed class KKMoveByState(KKMoveBy action, SceneObject? target) : RelativeMoveState(action, target)
    {
        private readonly Vector3 _delta = action.PositionDelta;

        protected override Vector3 Offset(float time) => _delta * time;
    }
}
