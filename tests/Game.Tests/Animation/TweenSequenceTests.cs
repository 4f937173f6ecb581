/*
 * Checks how a tween sequence lays its parts out in time, repeats them, nests and ends. Each test
 * builds a sequence, plays it on Target and moves time on by hand with Steps, then compares the
 * pose or what callbacks left in Calls. The first step after Play only starts the sequence at time
 * zero, whatever its size, so elapsed time counts from the second step.
 */
namespace Game.Tests.Animation;

public sealed class TweenSequenceTests : ActionTestBase
{
    /// <summary>
    /// Relative by default, so moves in a row add up: two of one unit end at 2, not at 1.
    /// </summary>
    private static TweenAction MoveX(float seconds, float x, bool relative = true) =>
        new(seconds, TweenProperty.LocalPosition, new(x, 0, 0)) { IsRelative = relative };

    [Fact]
    public void Parts_follow_each_other_or_stand_where_they_were_put()
    {
        new TweenSequence()
            .Append(MoveX(0.5f, 2))
            .AppendInterval(0.25f)
            .AppendCallback(() => Calls.Add("after the pause"))
            .Insert(0.25f, new TweenAction(0.5f, TweenProperty.LocalScale, new(3)))
            .Play(Target);
        // Elapsed time is 0.5: the move has ended, while the scale, inserted at 0.25, is halfway
        // from 1 to 3. The callback waits for 0.75, when the pause is over.
        Steps(0.1, 0.25, 0.25);
        Near(new(2, 0, 0), Target.LocalPosition);
        Near(new(2, 2, 2), Target.LocalScale);
        Assert.Empty(Calls);
        Steps(0.25);
        Assert.Equal(["after the pause"], Calls);
        Near(new(3, 3, 3), Target.LocalScale);
    }

    [Theory]
    [InlineData(LoopType.Restart, 1, 2, 1, 2)]
    [InlineData(LoopType.Yoyo, 1, 2, 1, 0)]
    [InlineData(LoopType.Incremental, 1, 2, 3, 4)]
    public void Rounds_repeat_turn_back_or_go_on(LoopType type, float a, float b, float c, float d)
    {
        new TweenSequence { Loops = 2, LoopType = type }.Append(MoveX(0.25f, 1)).Append(MoveX(0.25f, 1)).Play(Target);
        Steps(0.1);
        var seen = new List<float>();
        for (var i = 0; i < 4; i++)
        {
            // Steps just short of 0.25 keep the readings off the border between two rounds, where
            // the end of one and the start of the next coincide. The third reading falls at
            // 0.7497, which is 0.2497 into round two.
            Steps(0.2499);
            seen.Add(MathF.Round(Target.LocalPosition.X, 1));
        }

        Assert.Equal([a, b, c, d], seen);
    }

    [Theory]
    [InlineData(LoopType.Restart, 0.4f)]
    [InlineData(LoopType.Yoyo, 1.6f)]
    public void A_sequence_inside_another_plays_all_its_rounds_each_time(LoopType type, float later)
    {
        var inner = new TweenSequence { Loops = 2 }.Append(MoveX(0.125f, 1))
            .Append(MoveX(0.125f, 1)).AppendCallback(() => Calls.Add("round"));
        new TweenSequence { Loops = 2, LoopType = type }.Append(inner).Play(Target);
        Steps(0.1, 0.05);
        var seen = new List<float> { MathF.Round(Target.LocalPosition.X, 3) };
        for (var i = 0; i < 3; i++)
        {
            Steps(0.25);
            seen.Add(MathF.Round(Target.LocalPosition.X, 3));
        }

        Steps(0.2);
        // Readings fall at 0.05, 0.3, 0.55 and 0.8 of one second. Played backwards, 0.55 shows
        // what stood at 0.45, which is 0.2 into the inner round: 0.2 / 0.125 = 1.6. The callback
        // runs in both directions, two inner rounds times two outer ones.
        Assert.Equal([0.4f, 0.4f, later, later], seen);
        Assert.Equal(4, Calls.Count);
    }

    [Fact]
    public void What_comes_from_somewhere_stands_there_from_the_start()
    {
        Target.LocalPosition = new(1, 5, 0);
        var tween = new TweenAction(0.25f, TweenProperty.LocalPosition, new(-4, 0, 0)) { IsRelative = true, IsFrom = true };
        // The tween runs from 1 - 4 = -3 back to 1. Its start pose shows right after Play,
        // although its turn comes only at 0.25.
        var state = new TweenSequence().Insert(0.25f, tween, posesAtOnce: true).Play(Target)!;
        Near(new(-3, 5, 0), Target.LocalPosition);
        Steps(0.1, 0.25, 0.125);
        Near(new(-1, 5, 0), Target.LocalPosition);
        state.Completed += () => Calls.Add("complete");
        state.Complete();
        Near(new(1, 5, 0), Target.LocalPosition);
        state.Complete();
        Steps(0.1, 0.1);
        Assert.Equal(["complete"], Calls);
        Assert.False(state.IsPlaying);
    }

    [Fact]
    public void An_endless_sequence_without_length_runs_once_a_frame_until_it_is_killed()
    {
        var state = new TweenSequence { Loops = -1 }.AppendCallback(() => Calls.Add("tick")).Play(Target)!;
        // With no length to wait for, the starting step counts as a round too, hence three calls
        // for three steps.
        Steps(0.1, 0.1, 0.1);
        state.Kill();
        Steps(0.1);
        Assert.Equal(3, Calls.Count);
    }

    [Fact]
    public void Angles_take_the_short_way()
    {
        Target.LocalAngle = 350;
        new TweenSequence().Append(new TweenAction(0.2f, TweenProperty.LocalRotation, new(0, 0, 10))).Play(Target);
        Steps(0.1, 0.05);
        Assert.Equal(355, Target.LocalAngle, 0.01f);
    }
}
