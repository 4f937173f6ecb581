/*
 * Checks the number helpers against values worked out beforehand: a random generator, a spline and
 * clamping, blending and angle functions, none of which need a world or an object.
 */
namespace Game.Tests.Animation;

public sealed class NumberHelperTests
{
    [Fact]
    public void The_small_generator_gives_the_numbers_of_xorshift128()
    {
        var random = new KKFastRandom(1);
        Assert.Equal([273329069u, 2660063188u, 3082854365u], new[] { random.NextUInt(), random.NextUInt(), random.NextUInt() });

        // Six bytes take two numbers, 32 answers one.
        random.Reinitialise(1);
        // Six bytes use up two whole numbers, so the answers after them come from the third,
        // 3082854365. They start at its highest bit, and a 0 bit answers true.
        random.NextBytes(new byte[6]);
        var bits = Enumerable.Range(0, 32).Aggregate(0u, (number, _) => (number << 1) | (random.NextBool() ? 0u : 1));
        Assert.Equal(3082854365u, bits);
        // The span from -5 to int.MaxValue is wider than an int can hold.
        Assert.InRange(random.Next(-5, int.MaxValue), -5, int.MaxValue);
    }

    [Fact]
    public void A_cardinal_spline_runs_between_its_middle_points()
    {
        Vector3 At(float t) => KKSplineMath.QKCardinalSplineAt(new(0, 0, 0), new(1, 1, 0), new(2, 1, 0), new(3, 0, 0), 0, t);
        // With tension 0, the middle is 0.5625 * (1 + 1) - 0.0625 * (0 + 0) = 1.125 in y.
        Assert.Equal([new(1, 1, 0), new(1.5f, 1.125f, 0), new(2, 1, 0)], new[] { At(0), At(0.5f), At(1) });
    }

    [Fact]
    public void Whole_numbers_between_two_are_cut_towards_zero_and_crossed_limits_give_the_lower()
    {
        // Halfway to -3 is -1.5, which is cut to -1 and not rounded down to -2.
        Assert.Equal((-1, 1.5f), (KKMathHelper.Lerp(0, -3, 0.5f), KKMathHelper.Lerp(1f, 2f, 0.5f)));
        Assert.Equal(
            [1, 3, 5, 7],
            new[] { KKMathHelper.Clamp(0, 1, 5), KKMathHelper.Clamp(3, 1, 5),
                KKMathHelper.Clamp(9, 1, 5), KKMathHelper.Clamp(0, 7, 5) });
        Assert.Equal((7, 5), (KKMathHelper.Clamp(6f, 7, 5), KKMathHelper.Clamp(9f, 1, 5)));
        Assert.Equal((90, 1), (KKMathHelper.ToDegrees(KKMathHelper.Pi_2), KKMathHelper.Sin(KKMathHelper.ToRadians(90))));
        Assert.Equal(-1, KKMathHelper.Cos(KKMathHelper.Pi));
    }
}
