/*
 * Checks the actions that move, scale and turn an object over time. The two theories hand their
 * rows to Passes, which sets a known pose, runs the action and compares the points it goes
 * through; the other tests deal with world places, angles and round ways. An action uses its first
 * step only to start, so the tests spend 0.1 s on that before they count time.
 */
namespace Game.Tests.Animation;

public sealed class TransformActionTests : ActionTestBase
{
    /// <summary>
    /// An object at (1, 2, 0) of size (1, 3, 1), with each action at 0, a quarter, half and the end of its way.
    /// </summary>
    public static TheoryData<string, KKFiniteTimeAction, Vector3[]> Moves => new()
    {
        { "move by", new KKMoveBy(1, new(4, 0, 2)), [new(1, 2, 0), new(2, 2, 0.5f), new(3, 2, 1), new(5, 2, 2)] },
        { "move back", new KKMoveBy(1, new(4, 0, 2)).Reverse(),
            [new(1, 2, 0), new(0, 2, -0.5f), new(-1, 2, -1), new(-3, 2, -2)] },
        { "move to", new KKMoveTo(1, new(5, 2, 4)), [new(1, 2, 0), new(2, 2, 1), new(3, 2, 2), new(5, 2, 4)] },
        { "jump by", new KKJumpBy(1, new(4, 0, 0), 1, 2), [new(1, 2, 0), new(2, 3, 0), new(3, 2, 0), new(5, 2, 0)] },
        { "jump back", new KKJumpBy(1, new(4, 0, 0), 1, 2).Reverse(),
            [new(1, 2, 0), new(0, 3, 0), new(-1, 2, 0), new(-3, 2, 0)] },
        { "jump to", new KKJumpTo(1, new(1, 6, 0), 2, 1), [new(1, 2, 0), new(1, 4.5f, 0), new(1, 6, 0), new(1, 6, 0)] },
        {
            "curve by", new VaxoBezierBy(1, new(new(0, 4, 0), new(4, 4, 0), new(4, 0, 0))),
            [new(1, 2, 0), new(1.625f, 4.25f, 0), new(3, 5, 0), new(5, 2, 0)]
        },
        {
            "curve back", new VaxoBezierBy(1, new(new(0, 4, 0), new(4, 4, 0), new(4, 0, 0))).Reverse(),
            [new(1, 2, 0), new(0.375f, 4.25f, 0), new(-1, 5, 0), new(-3, 2, 0)]
        },
        {
            "curve to", new VaxoBezierTo(1, new(new(5, 2, 0), new(5, 2, 0), new(5, 2, 0))),
            [new(1, 2, 0), new(3.3125f, 2, 0), new(4.5f, 2, 0), new(5, 2, 0)]
        },
    };

    /// <summary>
    /// ScaleTo goes to the given size, while ScaleBy multiplies the one it finds: 3 * 2 = 6. Its
    /// reverse divides, so a quarter of the way from 1 to 0.5 is 0.875.
    /// </summary>
    public static TheoryData<string, KKFiniteTimeAction, Vector3[]> Scales => new()
    {
        { "scale to", new KKScaleTo(1, 5, 3, 1), [new(1, 3, 1), new(2, 3, 1), new(3, 3, 1), new(5, 3, 1)] },
        { "scale by", new KKScaleBy(1, 2), [new(1, 3, 1), new(1.25f, 3.75f, 1.25f), new(1.5f, 4.5f, 1.5f), new(2, 6, 2)] },
        { "scale back", new KKScaleBy(1, 2).Reverse(),
            [new(1, 3, 1), new(0.875f, 2.625f, 0.875f), new(0.75f, 2.25f, 0.75f), new(0.5f, 1.5f, 0.5f)] },
    };

    /// <summary>
    /// The rows can be worked out by hand. "jump to" rises 4 in one jump of height 2, so at a
    /// quarter y = 2 + 4 * 0.25 + 2 * 4 * 0.25 * 0.75 = 4.5. "curve to" has its three points in one
    /// place, so at half x = 1 + 4 * (1 - 0.125) = 4.5.
    /// </summary>
    [Theory]
    [MemberData(nameof(Moves), DisableDiscoveryEnumeration = true)]
    public void Moves_pass_their_points(string name, KKFiniteTimeAction action, Vector3[] expected) =>
        Passes(name, action, expected, () => Target.LocalPosition);

    [Theory]
    [MemberData(nameof(Scales), DisableDiscoveryEnumeration = true)]
    public void Scales_pass_their_sizes(string name, KKFiniteTimeAction action, Vector3[] expected) =>
        Passes(name, action, expected, () => Target.LocalScale);

    [Fact]
    public void A_place_in_the_world_is_reached_below_any_parent()
    {
        Target.SetParent(new SceneObject("parent") { LocalPosition = new(3, 0, 0), LocalScale = new(2, 2, 1) });
        // The true asks for a world place. Below this parent, (7, 8) is the local place (2, 4).
        Target.RunAction(new KKMoveTo(0.1f, new(7, 8, 0), true));
        Steps(0.1, 0.1);
        Near(new(7, 8, 0), Target.Position);
        // KKPlace acts within RunAction, so no step is needed before the check.
        Target.RunAction(new KKPlace(new(1, 1, 0), true));
        Near(new(1, 1, 0), Target.Position);
        Target.RunAction(new KKPlace(1, 1, 0));
        // Without the flag the place is local: 3 + 2 * 1 = 5 and 2 * 1 = 2.
        Near(new(5, 2, 0), Target.Position);
    }

    [Fact]
    public void Turns_go_to_an_angle_or_on_from_one()
    {
        Target.LocalAngle = 350;
        Target.RunAction(new KKRotateTo(1, 0, 0, 10));
        Steps(0.1, 0.25, 0.25);
        // Halfway from 350 to 10 the angle may read 0 or 360, and the sine takes both alike.
        Assert.Equal(0, MathF.Sin(Target.LocalAngle * MathF.PI / 180), 0.001f);
        Steps(0.25, 0.25);
        Target.RunAction(new KKRotateBy(1, 0, 0, 300));
        Steps(0.1, 0.25, 0.25, 0.25);
        // 10 + 300 * 0.75 = 235: a turn by an angle goes the full 300 degrees and does not take
        // the shorter way back.
        Assert.Equal(235, Target.LocalAngle, 0.01f);
        Steps(0.25);
        Assert.Equal(310, Target.LocalAngle, 0.01f);
        Assert.Throws<NotSupportedException>(() => new KKRotateTo(1, 0, 0, 10).Reverse());
    }

    [Fact]
    public void Round_ways_face_outward_and_may_draw_in()
    {
        Target.RunAction(new KKRotateRoundTo(1, 1, new(0, 0, 5), 0, 90));
        Steps(0.1);
        // The depth of the centre, 5, is not taken over; the object stays at z = 0.
        Near(new(1, 0, 0), Target.LocalPosition);
        World.Run(0.95);
        // The run stops just short of the end, so the place and the angle get wide tolerances.
        Near(new(0, 1, 0), Target.LocalPosition, 0.2f);
        Assert.Equal(90, Target.LocalAngle, 10f);

        // The first way is not over yet and would go on setting the position alongside the second.
        Target.StopAllActions();
        Target.RunAction(new KKRotateMoveRoundTo(1, 1, 3, Vector3.Zero, 0, 90));
        World.Run(0.86);
        // The distance from the centre holds at 1 for most of the way and grows only in the last
        // stretch.
        Assert.Equal(1, Target.LocalPosition.Length(), 0.06f);
        World.Run(0.14);
        Assert.InRange(Target.LocalPosition.Length(), 1.2f, 1.6f);
    }

    private void Passes(string name, KKFiniteTimeAction action, Vector3[] expected, Func<Vector3> read)
    {
        Target.LocalPosition = new(1, 2, 0);
        Target.LocalScale = new(1, 3, 1);
        Target.RunAction(action);
        // Starts the action without moving it, so the first point read is the pose set above.
        Steps(0.1);
        var seen = new List<Vector3> { read() };
        foreach (var step in (double[])[0.25, 0.25, 0.25, 0.25])
        {
            Steps(step);
            seen.Add(read());
        }

        // Five points were read, at 0, 0.25, 0.5, 0.75 and 1. The tables leave out three quarters,
        // so it goes before the two are compared by index.
        seen.RemoveAt(3);
        for (var i = 0; i < expected.Length; i++)
            Assert.True(Vector3.Distance(expected[i], seen[i]) < 0.001f, $"{name}, point {i}: {seen[i]}, not {expected[i]}");
    }
}
