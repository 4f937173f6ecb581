namespace Stage;

/// <summary>A point that a curve passes.</summary>
/// <param name="Time">In seconds, or as a share of the whole: as its reader takes it.</param>
/// <param name="Value">What the curve is there.</param>
/// <param name="In">How steeply it arrives, in values per time.</param>
/// <param name="Out">How steeply it leaves.</param>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0)
{
    /// <summary>Where given, the way from the key before to this one follows it, and the slopes don't count.</summary>
    public Ease? By { get; init; }
}
