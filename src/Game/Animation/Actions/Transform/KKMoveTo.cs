/*
 * Interpolates between a start read once, when the run begins, and a fixed end. The end travels
 * through the base class as its delta, but the run has its own state in place of the relative one,
 * so each update sets the position outright.
 */
namespace Velkit.Actions;

/// <summary>Moves an object to a place, local or in the world. Other movement meanwhile is overwritten.</summary>
public sealed class KKMoveTo(float duration, Vector3 position, bool isWorld = false) : KKMoveBy(duration, position)
{
    public Vector3 PositionEnd => PositionDelta;

    public bool IsWorld { get; } = isWorld;

    public override CustomActionState StartAction(SceneObject? target) => new KKMoveToState(this, target);

    private sealed class KKMoveToState : KKFiniteTimeActionState
    {
        private readonly bool _isWorld;
        private readonly Vector3 _start;
        private readonly Vector3 _end;

        public KKMoveToState(KKMoveTo action, SceneObject? target)
            : base(action, target)
        {
            _isWorld = action.IsWorld;
            _end = action.PositionEnd;
            // Start and end must be in the same space, so the flag that picks the property read
            // here also picks the one written in Update.
            if (target.Exists()) _start = _isWorld ? target.Position : target.LocalPosition;
        }

        public override void Update(float time)
        {
            if (!Target.Exists()) return;
            // Uses the end itself at progress 1, so float rounding can't leave the object slightly
            // off.
            var position = time == 1 ? _end : _start + ((_end - _start) * time);
            if (_isWorld) Target.Position = position;
            else Target.LocalPosition = position;
        }
    }
}
