namespace Stage;

/// <summary>
/// A value that changes over time, drawn by keys. Before the first and after the last key it stays as it is there.
/// </summary>
public sealed class Curve
{
    private readonly CurveKey[] _keys;

    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        _keys = keys.ToArray();
        for (var i = 1; i < keys.Length; i++)
        {
            if (keys[i].Time < keys[i - 1].Time) throw new ArgumentException("The keys of a curve must stand in order of time.");
        }
    }

    /// <summary>A curve without keys: 0 at all times.</summary>
    public static Curve None { get; } = new();

    public bool HasKeys => _keys.Length > 0;

    /// <summary>The time of the last key; 0 without keys.</summary>
    public float Length => _keys.Length == 0 ? 0 : _keys[^1].Time;

    /// <summary>From one value to another in a time.</summary>
    public static Curve From(float start, float end, float time = 1, Ease by = Ease.Linear) =>
        new(new CurveKey(0, start), new CurveKey(time, end) { By = by });

    public static Curve Always(float value) => new(new CurveKey(0, value));

    public float At(float time)
    {
        if (_keys.Length == 0) return 0;
        if (time <= _keys[0].Time) return _keys[0].Value;
        if (time >= _keys[^1].Time) return _keys[^1].Value;

        int low = 0, high = _keys.Length - 1;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (_keys[middle].Time <= time) low = middle;
            else high = middle;
        }

        return Between(_keys[low], _keys[high], time);
    }

    private static float Between(in CurveKey from, in CurveKey to, float time)
    {
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        if (to.By is { } ease) return from.Value + ((to.Value - from.Value) * ease.At(t));

        var rest = 1 - t;
        return (from.Value * rest * rest * (1 + (2 * t)))
            + (to.Value * t * t * (3 - (2 * t)))
            + (span * t * rest * ((from.Out * rest) - (to.In * t)));
    }
}
