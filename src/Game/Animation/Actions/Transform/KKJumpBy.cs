namespace Velkit.Actions;

/// <summary>Moves an object by a distance in jumps of equal length and height, on top of other movement.</summary>
public class KKJumpBy(float duration, Vector3 position, float height, uint jumps) : KKFiniteTimeAction(duration)
{
    public Vector3 Position { get; } = position;

    public float Height { get; } = height;

    public uint Jumps { get; } = jumps;

    public override CustomActionState StartAction(SceneObject? target) => new KKJumpByState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKJumpBy(Duration, -Position, Height, Jumps);

    /// <summary>The way to go for an object that starts here.</summary>
    protected virtual Vector3 DeltaFrom(Vector3 start) => Position;

    private sealed class KKJumpByState : RelativeMoveState
    {
        private readonly KKJumpBy _jump;
        private readonly Vector3 _delta;

        public KKJumpByState(KKJumpBy action, SceneObject? target)
            : base(action, target)
        {
            _jump = action;
            _delta = action.DeltaFrom(StartPosition);
        }

        protected override Vector3 Offset(float time)
        {
            var part = _jump.Jumps * time % 1;
            return (_delta * time) + (Vector3.UnitY * (_jump.Height * 4 * part * (1 - part)));
        }
    }
}
