namespace Velkit.Actions;

/// <summary>Moves an object along a curve whose points are distances from its start, on top of other movement.</summary>
public class VaxoBezierBy(float duration, VaxoBezierConfig config) : KKFiniteTimeAction(duration)
{
    public VaxoBezierConfig BezierConfig { get; } = config;

    public override CustomActionState StartAction(SceneObject? target) => new VaxoBezierByState(this, target);

    public override KKFiniteTimeAction Reverse()
    {
        var end = BezierConfig.EndPosition;
        return new VaxoBezierBy(Duration, new(BezierConfig.ControlPoint2 - end, BezierConfig.ControlPoint1 - end, -end));
    }

    /// <summary>The points as distances for an object that starts here.</summary>
    protected virtual VaxoBezierConfig PointsFrom(Vector3 start) => BezierConfig;

    private sealed class VaxoBezierByState : RelativeMoveState
    {
        private readonly VaxoBezierConfig _points;

        public VaxoBezierByState(VaxoBezierBy action, SceneObject? target)
            : base(action, target) => _points = action.PointsFrom(StartPosition);

        protected override Vector3 Offset(float time)
        {
            var left = 1 - time;
            return (_points.ControlPoint1 * (3 * time * left * left)) + (_points.ControlPoint2 * (3 * time * time * left))
                + (_points.EndPosition * (time * time * time));
        }
    }
}
