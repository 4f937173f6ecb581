/*
 * Turns the progress of a run into eased progress with stateless functions that the ease actions
 * call from Ease. Most "Out" curves are their "In" curve turned around, 1 - In(1 - time), while
 * bounce starts from its "Out" form. The circle and power curves build their "InOut" form with
 * BothWays; the elastic ones share Spring.
 */
namespace Velkit.Actions;

/// <summary>
/// Curves from 0 to 1. "In" starts slowly, "Out" arrives slowly. Back and elastic ones go beyond their ends on the way;
/// the exponential ones stop a thousandth short.
/// </summary>
public static class KKEaseMath
{
    private const float Swing = 1.70158f;
    /// <summary>
    /// About 1.525 times Swing, since BackInOut halves each dip.
    /// </summary>
    private const float WideSwing = 2.5949094f;

    /// <summary>
    /// Negative until time passes Swing / (Swing + 1), about 0.63; time 0.5 gives about -0.088.
    /// </summary>
    public static float BackIn(float time) => time * time * (((Swing + 1) * time) - Swing);

    public static float BackOut(float time) => 1 - BackIn(1 - time);

    public static float BackInOut(float time)
    {
        static float Half(float t) => t * t * (((WideSwing + 1) * t) - WideSwing) / 2;
        return time < 0.5f ? Half(2 * time) : 1 - Half(2 - (2 * time));
    }

    /// <summary>Falls and bounces three times, each time lower.</summary>
    public static float BounceTime(float time)
    {
        // A parabola whose lowest point is floor, at top. As 7.5625 is 2.75 squared, each arc
        // meets its neighbours at 1, which leaves no jump between the cases.
        static float Arc(float t, double top, float floor) => (7.5625f * (t - (float)top) * (t - (float)top)) + floor;
        return (double)time switch
        {
            < 1 / 2.75 => 7.5625f * time * time,
            < 2 / 2.75 => Arc(time, 1.5 / 2.75, 0.75f),
            < 2.5 / 2.75 => Arc(time, 2.25 / 2.75, 0.9375f),
            _ => Arc(time, 2.625 / 2.75, 0.984375f),
        };
    }

    public static float BounceIn(float time) => 1 - BounceTime(1 - time);

    public static float BounceOut(float time) => BounceTime(time);

    /// <summary>
    /// The second half squeezes bounce-out into 0.5 to 1: time 0.75 gives 0.765625 / 2 + 0.5, about
    /// 0.883.
    /// </summary>
    public static float BounceInOut(float time) =>
        time < 0.5f ? BounceIn(2 * time) / 2 : (BounceTime((2 * time) - 1) / 2) + 0.5f;

    /// <summary>
    /// Needs time from -1 to 1; beyond that the root is NaN.
    /// </summary>
    public static float CircIn(float time) => 1 - MathF.Sqrt(1 - (time * time));

    public static float CircOut(float time) => 1 - CircIn(1 - time);

    public static float CircInOut(float time) => BothWays(CircIn, time);

    public static float CubicIn(float time) => time * time * time;

    public static float CubicOut(float time) => 1 - CubicIn(1 - time);

    public static float CubicInOut(float time) => BothWays(CubicIn, time);

    /// <summary>
    /// The ends are returned as they are, because the spring still has a remnant of up to 2^-10 at
    /// time 0.
    /// </summary>
    public static float ElasticIn(float time, float period) =>
        time is 0 or 1 ? time : -Spring(time - 1, time - 1, period);

    public static float ElasticOut(float time, float period) =>
        time is 0 or 1 ? time : 1 + Spring(-time, time, period);

    public static float ElasticInOut(float time, float period)
    {
        if (time is 0 or 1) return time;
        // Spring divides by the period, so 0 would give NaN.
        if (period == 0) period = 0.45f;
        var t = (2 * time) - 1;
        return t < 0 ? -Spring(t, t, period) / 2 : 1 + (Spring(-t, t, period) / 2);
    }

    /// <summary>
    /// Subtracting 0.001 cancels nearly all of the 2^-10 left at the start, and makes time 1 give
    /// 0.999.
    /// </summary>
    public static float ExpoIn(float time) => time == 0 ? 0 : (float)Math.Pow(2, 10 * (time - 1)) - 0.001f;

    /// <summary>
    /// Without the case for 1 the run would end at 1 - 2^-10, about 0.999.
    /// </summary>
    public static float ExpoOut(float time) => time == 1 ? 1 : 1 - (float)Math.Pow(2, -10 * time);

    public static float ExpoInOut(float time) => time < 0.5f
        ? (float)Math.Pow(2, 10 * ((2 * time) - 1)) / 2
        : 1 - ((float)Math.Pow(2, -10 * ((2 * time) - 1)) / 2);

    public static float SineIn(float time) => 1 - MathF.Cos(time * MathF.PI / 2);

    public static float SineOut(float time) => MathF.Sin(time * MathF.PI / 2);

    public static float SineInOut(float time) => (1 - MathF.Cos(time * MathF.PI)) / 2;

    public static float QuadIn(float time) => time * time;

    public static float QuadOut(float time) => 1 - QuadIn(1 - time);

    public static float QuadInOut(float time) => BothWays(QuadIn, time);

    public static float QuartIn(float time) => time * time * time * time;

    public static float QuartOut(float time) => 1 - QuartIn(1 - time);

    public static float QuartInOut(float time) => BothWays(QuartIn, time);

    public static float QuintIn(float time) => time * time * time * time * time;

    public static float QuintOut(float time) => 1 - QuintIn(1 - time);

    public static float QuintInOut(float time) => BothWays(QuintIn, time);

    /// <summary>The first half as given, the second mirrored.</summary>
    private static float BothWays(Func<float, float> curveIn, float time) =>
        time < 0.5f ? curveIn(2 * time) / 2 : 1 - (curveIn(2 - (2 * time)) / 2);

    /// <summary>
    /// A sine wave, shifted by a quarter period to be -1 at time 0, whose height halves with each
    /// 0.1 that strength falls.
    /// </summary>
    private static float Spring(float strength, float time, float period) =>
        (float)(Math.Pow(2, 10 * strength) * Math.Sin((time - (period / 4)) * 2 * Math.PI / period));
}
