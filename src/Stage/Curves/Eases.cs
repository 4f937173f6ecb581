/*
 * Turns a share of time into a share of change through one switch, whose first arms pin both ends.
 * Shapes without a formula of their own mirror or halve their In shape by calling At with the enum
 * value one or two lower, so Ease must keep each family in the order In, Out, InOut.
 */
namespace Stage;

/// <summary>The shapes of all <see cref="Ease"/> values.</summary>
public static class Eases
{
    /// <summary>
    /// Makes InBack dip to about -0.1 near time 0.42, and so OutBack rise to about 1.1.
    /// </summary>
    private const float Overshoot = 1.70158f;

    /// <summary>The share of the change done when a share of the time is over; 0 at 0 and 1 at 1.</summary>
    public static float At(this Ease ease, float time) => ease switch
    {
        _ when time <= 0 => 0,
        _ when time >= 1 => 1,
        Ease.Linear => time,
        Ease.Hold => 0,
        Ease.InSine => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(time * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(time * MathF.PI)) / 2,
        Ease.InQuad => time * time,
        Ease.InCubic => time * time * time,
        Ease.InQuart => time * time * time * time,
        Ease.InExpo => MathF.Pow(2, 10 * (time - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - (time * time)),
        Ease.InBack => time * time * (((Overshoot + 1) * time) - Overshoot),
        Ease.InElastic => -MathF.Pow(2, 10 * (time - 1)) * MathF.Sin((time - 1.075f) * MathF.Tau / 0.3f),
        Ease.InBounce => 1 - Bounce(1 - time),
        Ease.OutBounce => Bounce(time),
        Ease.OutQuad or Ease.OutCubic or Ease.OutQuart or Ease.OutExpo or Ease.OutCirc or Ease.OutBack or Ease.OutElastic =>
            1 - (ease - 1).At(1 - time),
        _ => time < 0.5f ? (ease - 2).At(time * 2) / 2 : 1 - ((ease - 2).At(2 - (time * 2)) / 2),
    };

    private static float Bounce(float time)
    {
        // Steep is Width squared, so the first arc reaches 1 at time 1 / 2.75 and the next starts
        // from there.
        const float Steep = 7.5625f, Width = 2.75f;
        // At time 0.5 the product is 1.375, which picks the second arc and gives about 0.766.
        return (time * Width) switch
        {
            < 1 => Steep * time * time,
            < 2 => (Steep * Square(time - (1.5f / Width))) + 0.75f,
            < 2.5f => (Steep * Square(time - (2.25f / Width))) + 0.9375f,
            _ => (Steep * Square(time - (2.625f / Width))) + 0.984375f,
        };
    }

    private static float Square(float value) => value * value;
}
