/*
 * Moves the object along an arc whose radius changes frame by frame. RoundState supplies the share
 * of time passed, summed from the clock and not taken from the progress; Place derives the angle
 * from that share but accumulates the radius, so it must run once per frame.
 */
namespace Velkit.Actions;

/// <summary>
/// Leads an object round a centre while it draws in from one radius to another and, at the end, swings out again.
/// </summary>
public sealed class KKRotateMoveRoundTo(
    float duration, float radius, float radiusOri, Vector3 center, float startAngle, float angleDuration)
    : KKFiniteTimeAction(duration)
{
    /// <summary>
    /// The share of the duration after which the radius stops shrinking and grows again.
    /// </summary>
    private const float DrawnInAt = 0.85f;
    private const float SwingOutRate = 1.5f;
    private const float MostDegreesAStep = 0.3f;

    public float Radius { get; } = radius;

    public float RadiusOri { get; } = radiusOri;

    public Vector3 Center { get; } = center;

    public float StartAngle { get; } = startAngle;

    public float AngleDuration { get; } = angleDuration;

    public override CustomActionState StartAction(SceneObject? target) => new KKRotateMoveRoundToState(this, target);

    private sealed class KKRotateMoveRoundToState(KKRotateMoveRoundTo action, SceneObject? target) : RoundState(action, target)
    {
        private readonly KKRotateMoveRoundTo _way = action;
        private float _radius = action.RadiusOri;

        protected override void Place(SceneObject target, float share)
        {
            var step = (_way.RadiusOri - _way.Radius) * target.World.Clock.Delta / Duration;
            // Dividing by 0.85 fits the whole change into the first 85 percent of the time. From
            // 10 to 4, the radius is near 4 by then; the remaining 15 percent at rate 1.5 adds
            // back 6 * 0.15 * 1.5 = 1.35, ending near 5.35.
            _radius += share < DrawnInAt ? -step / DrawnInAt : step * SwingOutRate;

            var angle = _way.StartAngle + (_way.AngleDuration * share);
            target.LocalPosition = PointAt(_way.Center, angle, _radius);
            target.Rotation = Angles.TurnTowards(target.LocalRotation, Angles.Flat(angle), MostDegreesAStep);
        }
    }
}
