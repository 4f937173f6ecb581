/*
 * Checks how actions are put together: in sequence, side by side, repeated, sped up, reversed or
 * aimed at another object. The tests watch where the parts leave an object and in which order the
 * call backs come. What matters most is the time at the joints, where a step may end one part and
 * reach into the next. The first step of a run is not counted, so four steps of 0.25 s make 0.75
 * s.
 */
namespace Game.Tests.Animation;

public sealed class CompositeActionTests : ActionTestBase
{
    [Fact]
    public void A_call_back_after_a_delay_comes_in_the_step_that_reaches_the_time()
    {
        Target.RunActions(new KDelayTime(1), Call("done"));
        // Only 0.75 s has counted after these four. The fifth step reaches 1 s and makes the call,
        // and the sixth must not repeat it.
        Steps(0.25, 0.25, 0.25, 0.25);
        Assert.Empty(Calls);
        Steps(0.25, 0.25);
        Assert.Equal(["done"], Calls);
    }

    [Fact]
    public void A_sequence_plays_all_in_order_even_in_one_long_step()
    {
        Target.RunActions(Call("a"), new KKMoveBy(0.1f, Vector3.UnitX), Call("b"), new KKMoveBy(0.1f, Vector3.UnitY), Call("c"));
        Steps(0.1);
        Assert.Equal(["a"], Calls);
        // One step of 0.3 s is longer than both moves together. Each part passed over still runs
        // to its end, in order, so neither a call nor a distance is lost.
        Steps(0.3);
        Assert.Equal(["a", "b", "c"], Calls);
        Near(new(1, 1, 0), Target.LocalPosition);
    }

    [Fact]
    public void A_spawn_lasts_as_long_as_its_longest_part()
    {
        var spawn = new KKSpawn(new KKMoveBy(1, Vector3.UnitX), new KKScaleTo(0.5f, 3), new KKMoveBy(0.25f, Vector3.UnitY));
        Assert.Equal(1, spawn.Duration);
        Target.RunActions(spawn, Call("end"));
        Steps(0.1, 0.25, 0.25);
        // At 0.5 s the long move is halfway, while the short one finished at 0.25 s and holds its
        // full distance.
        Near(new(0.5f, 1, 0), Target.LocalPosition);
        Near(new(3, 3, 3), Target.LocalScale);
        Assert.Empty(Calls);
        Steps(0.25, 0.25);
        Assert.Equal(["end"], Calls);
    }

    [Fact]
    public void An_endless_action_loses_no_time_between_its_cycles()
    {
        Target.RepeatForever(new KKMoveBy(0.3f, new(3, 0, 0)));
        Steps(0.1, 0.25, 0.25);
        // Of the 0.5 s, 0.3 s fill one cycle and give 3. The remaining 0.2 s carry over into the
        // next cycle and give 2.
        Near(new(3 + 2, 0, 0), Target.LocalPosition, 0.001f);
    }

    [Fact]
    public void A_sequence_that_ends_in_an_endless_action_never_ends()
    {
        Target.RunActions(new KDelayTime(0.1f), new KKRepeatForever(new KDelayTime(0.1f), Call("tick")));
        Steps(0.1);
        for (var i = 0; i < 12; i++) Steps(0.05);
        // Of the 0.6 s stepped, 0.1 s go to the delay, which leaves five cycles. Rounding may push
        // the last one just past the end, so four will do.
        Assert.InRange(Calls.Count, 4, 5);
        Assert.Equal(1, CustomActionManager.Instance.NumberOfRunningActionsInTarget(Target));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_repeat_plays_each_time_in_full(uint times)
    {
        // A call alone has no duration, so its repeats cannot be told apart by time. The listed
        // one shares its cycle with a move, and both must come out at the same count.
        Target.Repeat(times, Call("lone"));
        Target.Repeat(times, new KKMoveBy(0.1f, Vector3.UnitX), Call("listed"));
        for (var i = 0; i < 12; i++) Steps(0.07);
        Assert.Equal(times, (uint)Calls.Count(call => call == "lone"));
        Assert.Equal(times, (uint)Calls.Count(call => call == "listed"));
        Near(new(times, 0, 0), Target.LocalPosition);
    }

    [Fact]
    public void The_speed_may_change_during_the_run()
    {
        var state = (KKSpeedState)Target.RunAction(new KKSpeed(new KKMoveBy(1, Vector3.UnitX), 1))!;
        Steps(0.1, 0.25, 0.25);
        state.Speed = 2;
        Steps(0.125);
        // The new speed applies from here on: 0.5 already covered plus 0.125 s at double speed is
        // 0.75, with no jump.
        Near(new(0.75f, 0, 0), Target.LocalPosition);
        Steps(0.125);
        Assert.True(state.IsDone);
    }

    [Fact]
    public void Backwards_in_time_the_last_part_comes_first()
    {
        var there = new KKSequence(new KKMoveBy(0.5f, Vector3.UnitX), new KKMoveBy(0.5f, Vector3.UnitY));
        Target.RunActions(there);
        Steps(0.1, 0.25, 0.25, 0.25, 0.25);
        Target.RunActions(there.Reverse());
        Steps(0.1, 0.25, 0.25);
        // The y move is undone first, so halfway the object is back on the x axis. The other order
        // would leave it at (0, 1).
        Near(new(1, 0, 0), Target.LocalPosition);
        Steps(0.25, 0.25);
        Near(Vector3.Zero, Target.LocalPosition);
    }

    [Fact]
    public void A_targeted_action_moves_the_other_object()
    {
        var other = new SceneObject("other");
        Target.RunActions(new KKTargetedAction(other, new KKMoveBy(0.1f, Vector3.UnitX)), new KKMoveBy(0.1f, Vector3.UnitY));
        Steps(0.1, 0.1, 0.1);
        Near(Vector3.UnitX, other.LocalPosition);
        Near(Vector3.UnitY, Target.LocalPosition);
    }

    [Fact]
    public void One_action_alone_is_a_sequence_and_a_group()
    {
        // The brackets pass a list holding a single action. Reversed, it moves by -1 while the
        // group moves by 3, which leaves 2.
        Target.RunAction(new KKSequence([new KKMoveBy(0.1f, Vector3.UnitX)]).Reverse());
        Target.RunAction(new KKSpawn([new KKMoveBy(0.1f, 3 * Vector3.UnitX)]));
        Steps(0.1, 0.1, 0.1);
        Near(new(2, 0, 0), Target.LocalPosition);
    }
}
