namespace OrvelCore;

/// <summary>Wanders about in loops that never quite repeat, looking where it goes.</summary>
public sealed class Flutter : Component
{
    private const float Lean = 28;

    private Vector3 _middle;
    private float _time;

    /// <summary>How far it strays from where it was placed.</summary>
    public Vector2 Range { get; set; }

    /// <summary>Seconds of one round.</summary>
    public float Round { get; set; } = 16;

    protected override void OnCreated() => _middle = Object.LocalPosition;

    protected override void OnUpdate(float delta)
    {
        _time += delta;
        var turn = _time * MathF.Tau / Round;
        var before = Object.LocalPosition;
        Object.LocalPosition = _middle + new Vector3(
            MathF.Sin(turn) * Range.X,
            ((MathF.Sin(turn * 2.3f) * 0.7f) + (MathF.Sin(turn * 5.1f) * 0.3f)) * Range.Y,
            0);
        Object.LocalAngle = MathF.Sign(before.X - Object.LocalPosition.X) * Lean * MathF.Min(1, MathF.Abs(MathF.Cos(turn)) * 3);
    }
}
