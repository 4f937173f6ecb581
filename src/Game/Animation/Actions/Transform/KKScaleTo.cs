/*
 * Grows or shrinks evenly from the local scale found at the start. The state asks EndFrom for the
 * final size once, while it is being built, which lets a subclass derive the end from the start.
 */
namespace Velkit.Actions;

/// <summary>Scales an object to a size.</summary>
public class KKScaleTo(float duration, Vector3 scale) : KKFiniteTimeAction(duration)
{
    public KKScaleTo(float duration, float scale)
        : this(duration, new Vector3(scale))
    {
    }

    public KKScaleTo(float duration, float scaleX, float scaleY, float scaleZ)
        : this(duration, new Vector3(scaleX, scaleY, scaleZ))
    {
    }

    public Vector3 EndScale { get; } = scale;

    public override CustomActionState StartAction(SceneObject? target) => new KKScaleToState(this, target);

    /// <summary>The size to reach for an object that starts at this one.</summary>
    protected virtual Vector3 EndFrom(Vector3 start) => EndScale;

    private sealed class KKScaleToState : KKFiniteTimeActionState
    {
        private readonly Vector3 _start;
        private readonly Vector3 _delta;

        public KKScaleToState(KKScaleTo action, SceneObject? target)
            : base(action, target)
        {
            // Without an object both vectors stay zero, and Update does its own check before using
            // them.
            if (!target.Exists()) return;
            _start = target.LocalScale;
            _delta = action.EndFrom(_start) - _start;
        }

        public override void Update(float time)
        {
            // Progress isn't clamped, so an ease may overshoot: from 1 to 2, progress 1.1 gives
            // 2.1. The scale is set outright, replacing other changes.
            if (Target.Exists()) Target.LocalScale = _start + (_delta * time);
        }
    }
}
