/*
 * Compares each ease with a table of expected values at five points and checks which class its
 * reverse has. The ease wraps a move of one unit along x, so the distance moved is the value of
 * the curve itself. The states are updated directly with a progress value, without stepping the
 * world. A second test checks the settings that a reversed ease carries over.
 */
namespace Game.Tests.Animation;

/// <summary>
/// The values in the table may leave the range from 0 to 1, as the back and elastic curves do, and
/// the custom curve ends at 7, so nothing may be clamped. The exponential ones do not all meet
/// their ends exactly: one stops at 0.999 and another starts at 0.0005.
/// </summary>
public sealed class EaseTests : ActionTestBase
{
    /// <summary>Each curve with its values at 0, 0.2, 0.5, 0.8 and 1, and the class that plays it backwards.</summary>
    private static readonly (Func<KKFiniteTimeAction, CustomActionEase> Make, float[] Values, Type Reverse)[] Curves =
    [
        (a => new CustomActionEase(a), [0, 0.2f, 0.5f, 0.8f, 1], typeof(CustomActionEase)),
        (a => new KKEaseBackIn(a), [0, -0.0465f, -0.0877f, 0.2942f, 1], typeof(KKEaseBackOut)),
        (a => new KKEaseBackOut(a), [0, 0.7058f, 1.0877f, 1.0465f, 1], typeof(KKEaseBackIn)),
        (a => new KKEaseBackInOut(a), [0, -0.0926f, 0.5f, 1.0926f, 1], typeof(KKEaseBackInOut)),
        (a => new KKEaseBounceIn(a), [0, 0.06f, 0.2344f, 0.6975f, 1], typeof(KKEaseBounceOut)),
        (a => new KKEaseBounceOut(a), [0, 0.3025f, 0.7656f, 0.94f, 1], typeof(KKEaseBounceIn)),
        (a => new KKEaseBounceInOut(a), [0, 0.1138f, 0.5f, 0.8862f, 1], typeof(KKEaseBounceInOut)),
        (a => new KKEaseCircIn(a), [0, 0.0202f, 0.134f, 0.4f, 1], typeof(KKEaseCircOut)),
        (a => new KKEaseCircOut(a), [0, 0.6f, 0.866f, 0.9798f, 1], typeof(KKEaseCircIn)),
        (a => new KKEaseCircInOut(a), [0, 0.0417f, 0.5f, 0.9583f, 1], typeof(KKEaseCircInOut)),
        (a => new KKEaseCubicIn(a), [0, 0.008f, 0.125f, 0.512f, 1], typeof(KKEaseCubicOut)),
        (a => new KKEaseCubicOut(a), [0, 0.488f, 0.875f, 0.992f, 1], typeof(KKEaseCubicIn)),
        (a => new KKEaseCubicInOut(a), [0, 0.032f, 0.5f, 0.968f, 1], typeof(KKEaseCubicInOut)),
        (a => new KKEaseElasticIn(a), [0, -0.002f, -0.0156f, -0.125f, 1], typeof(KKEaseElasticOut)),
        (a => new KKEaseElasticIn(a, 0.5f), [0, -0.0032f, 0.0313f, -0.2023f, 1], typeof(KKEaseElasticOut)),
        (a => new KKEaseElasticOut(a), [0, 1.125f, 1.0156f, 1.002f, 1], typeof(KKEaseElasticIn)),
        (a => new KKEaseElasticInOut(a), [0, 0.0078f, 0.5f, 0.9922f, 1], typeof(KKEaseElasticInOut)),
        (a => new KKEaseElasticInOut(a, 0), [0, -0.0039f, 0.5f, 1.0039f, 1], typeof(KKEaseElasticInOut)),
        (a => new KKEaseExponentialIn(a), [0, 0.0029f, 0.0302f, 0.249f, 0.999f], typeof(KKEaseExponentialOut)),
        (a => new KKEaseExponentialOut(a), [0, 0.75f, 0.9688f, 0.9961f, 1], typeof(KKEaseExponentialIn)),
        (a => new KKEaseExponentialInOut(a), [0.0005f, 0.0078f, 0.5f, 0.9922f, 0.9995f], typeof(KKEaseExponentialInOut)),
        (a => new KKEaseIn(a, 2), [0, 0.04f, 0.25f, 0.64f, 1], typeof(KKEaseIn)),
        (a => new KKEaseOut(a, 2), [0, 0.4472f, 0.7071f, 0.8944f, 1], typeof(KKEaseOut)),
        (a => new KKEaseInOut(a, 2), [0, 0.08f, 0.5f, 0.92f, 1], typeof(KKEaseInOut)),
        (a => new KKEaseQuadIn(a), [0, 0.04f, 0.25f, 0.64f, 1], typeof(KKEaseQuadOut)),
        (a => new KKEaseQuadOut(a), [0, 0.36f, 0.75f, 0.96f, 1], typeof(KKEaseQuadIn)),
        (a => new KKEaseQuadInOut(a), [0, 0.08f, 0.5f, 0.92f, 1], typeof(KKEaseQuadInOut)),
        (a => new KKEaseQuartIn(a), [0, 0.0016f, 0.0625f, 0.4096f, 1], typeof(KKEaseQuartOut)),
        (a => new KKEaseQuartOut(a), [0, 0.5904f, 0.9375f, 0.9984f, 1], typeof(KKEaseQuartIn)),
        (a => new KKEaseQuartInOut(a), [0, 0.0128f, 0.5f, 0.9872f, 1], typeof(KKEaseQuartInOut)),
        (a => new KKEaseQuintIn(a), [0, 0.0003f, 0.0312f, 0.3277f, 1], typeof(KKEaseQuintOut)),
        (a => new KKEaseQuintOut(a), [0, 0.6723f, 0.9688f, 0.9997f, 1], typeof(KKEaseQuintIn)),
        (a => new KKEaseQuintInOut(a), [0, 0.0051f, 0.5f, 0.9949f, 1], typeof(KKEaseQuintInOut)),
        (a => new KKEaseSineIn(a), [0, 0.0489f, 0.2929f, 0.691f, 1], typeof(KKEaseSineOut)),
        (a => new KKEaseSineOut(a), [0, 0.309f, 0.7071f, 0.9511f, 1], typeof(KKEaseSineIn)),
        (a => new KKEaseSineInOut(a), [0, 0.0955f, 0.5f, 0.9045f, 1], typeof(KKEaseSineInOut)),
        (a => new KKEaseCustom(a, t => t * 7), [0, 1.4f, 3.5f, 5.6f, 7], typeof(KKReverseTime)),
    ];

    [Fact]
    public void Every_ease_moves_along_its_curve()
    {
        // Must match the values of each row in number and order, since one index serves both.
        float[] times = [0, 0.2f, 0.5f, 0.8f, 1];
        foreach (var (make, values, reverse) in Curves)
        {
            // The duration of 2 has no effect on the curve. It differs from the distance of 1 so
            // that the check below shows the ease taking its length from the action inside it.
            var ease = make(new KKMoveBy(2, Vector3.UnitX));
            // Starting by hand skips the manager, so no first step is spent on progress 0 and the
            // loop can ask for it directly.
            var state = ease.StartAction(Target);
            var before = Target.LocalPosition;
            for (var i = 0; i < times.Length; i++)
            {
                // Takes the share of the run, from 0 to 1, and not seconds. At 0.2, for example,
                // an ease in of rate 2 moves the object by 0.2 squared, which is 0.04.
                state.Update(times[i]);
                var moved = (Target.LocalPosition - before).X;
                // The table has four decimals, so rounding accounts for at most 0.00005 of the
                // difference and the rest is left for float error.
                Assert.True(
                    MathF.Abs(values[i] - moved) < 0.0001f, $"{ease.GetType().Name} at {times[i]}: {moved}, not {values[i]}");
            }

            Assert.Equal(2, ease.Duration);
            // IsType wants the exact class, not one derived from it. Most pairs swap In and Out,
            // the InOut kinds give their own class, and the custom curve gives KKReverseTime since
            // its function is not known.
            Assert.IsType(reverse, ease.Reverse());
            // The rows share one object, and their distances would otherwise add up and cost
            // precision in the small differences measured.
            Target.LocalPosition = Vector3.Zero;
        }
    }

    [Fact]
    public void Reversed_eases_keep_their_settings()
    {
        // The reverse keeps its class and turns the rate 2 into 1 / 2. A power of 0.5 is the curve
        // that KKEaseOut gives for rate 2, so the class stays In while the motion becomes that of
        // an ease out.
        Assert.Equal(0.5f, Assert.IsType<KKEaseIn>(new KKEaseIn(new KDelayTime(1), 2).Reverse()).Rate);
        // The period is carried over unchanged, although the class changes from In to Out.
        Assert.Equal(0.7f, Assert.IsType<KKEaseElasticOut>(new KKEaseElasticIn(new KDelayTime(1), 0.7f).Reverse()).Period);
    }
}
