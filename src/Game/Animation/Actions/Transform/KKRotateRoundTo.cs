/*
 * Keeps a fixed radius and derives both place and facing from a single angle, so the two can't
 * drift apart. RoundState calls Place on each update with the share of time passed, counted from
 * the clock.
 */
namespace Velkit.Actions;

/// <summary>Leads an object round a centre, always facing outward.</summary>
public sealed class KKRotateRoundTo(float duration, float radius, Vector3 center, float startAngle, float angleDuration)
    : KKFiniteTimeAction(duration)
{
    public float Radius { get; } = radius;

    public Vector3 Center { get; } = center;

    public float StartAngle { get; } = startAngle;

    /// <summary>How many degrees it goes round; its sign is the direction.</summary>
    public float AngleDuration { get; } = angleDuration;

    public override CustomActionState StartAction(SceneObject? target) => new KKRotateRoundToState(this, target);

    private sealed class KKRotateRoundToState(KKRotateRoundTo action, SceneObject? target) : RoundState(action, target)
    {
        private readonly KKRotateRoundTo _way = action;

        protected override void Place(SceneObject target, float share)
        {
            // Computed afresh from the share, with nothing accumulated: a start of 90 and a sweep
            // of -180 give 0 halfway, which is the point at +X from the centre.
            var angle = _way.StartAngle + (_way.AngleDuration * share);
            target.LocalPosition = PointAt(_way.Center, angle, _way.Radius);
            target.LocalRotation = Angles.Flat(angle);
        }
    }
}
