namespace Velkit.Actions;

/// <summary>Changes one property of an object, to a value or from a value to where it is.</summary>
public sealed class TweenAction(float duration, TweenProperty property, Vector3 value) : KKFiniteTimeAction(duration)
{
    /// <summary>True counts the value from where the property is at the start.</summary>
    public bool IsRelative { get; init; }

    /// <summary>True starts at the value and ends where the property is.</summary>
    public bool IsFrom { get; init; }

    /// <summary>1 for every axis that it changes, 0 for those it leaves alone.</summary>
    public Vector3 Axes { get; init; } = Vector3.One;

    private TweenProperty Property { get; } = property;

    public override CustomActionState StartAction(SceneObject? target) => new TweenActionState(this, target);

    private (Vector3 Start, Vector3 Change) WayFrom(Vector3 now)
    {
        var change = IsRelative ? value : value - now;
        if (!IsRelative && Property.IsAngle) change = new(ShortWay(change.X), ShortWay(change.Y), ShortWay(change.Z));
        return IsFrom ? (now + change, -change) : (now, change);
    }

    private static float ShortWay(float degrees) => MathF.IEEERemainder(degrees, 360);

    private sealed class TweenActionState : KKFiniteTimeActionState
    {
        private readonly TweenAction _tween;
        private readonly Vector3 _start;
        private readonly Vector3 _change;

        public TweenActionState(TweenAction action, SceneObject? target)
            : base(action, target)
        {
            _tween = action;
            if (target.Exists()) (_start, _change) = action.WayFrom(action.Property.Read(target));
        }

        public override void Update(float time)
        {
            if (!Target.Exists()) return;
            var value = _start + (_change * time);
            if (_tween.Axes != Vector3.One)
                value = (value * _tween.Axes) + (_tween.Property.Read(Target) * (Vector3.One - _tween.Axes));
            _tween.Property.Write(Target, value);
        }
    }
}
