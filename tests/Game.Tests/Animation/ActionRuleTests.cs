/*
 * Pins down the rules by which CustomActionManager steps, finds and stops runs, by stepping the
 * world by hand and looking at positions, calls and counts. A run's first step shows progress 0
 * however long it is, so the tests spend one step, usually of 0.1 s, before time counts. Probe
 * reports each progress value and each stop call to the test, and Call notes a name when its turn
 * comes.
 */
namespace Game.Tests.Animation;

/// <summary>What the whole game relies on when it runs, finds and stops actions.</summary>
public sealed class ActionRuleTests : ActionTestBase
{
    [Fact]
    public void The_first_step_shows_progress_0_and_time_counts_from_the_second()
    {
        var seen = new List<float>();
        Target.RunAction(new Probe(1, seen.Add));
        // The 0.3 s of the first step are not counted. Four steps of 0.25 s then reach 1, and the
        // sixth brings no further update because the run has ended.
        Steps(0.3, 0.25, 0.25, 0.25, 0.25, 0.25);
        Assert.Equal([0, 0.25f, 0.5f, 0.75f, 1], seen);

        seen.Clear();
        // Even with no duration a run takes two steps, one for 0 and one for 1.
        Target.RunActions(new Probe(0, seen.Add));
        Steps(0.1, 0.1, 0.1);
        Assert.Equal([0, 1], seen);
    }

    [Fact]
    public void Start_values_are_read_when_the_turn_comes()
    {
        Target.RunActions(new KKMoveBy(0.1f, Vector3.UnitX), new KKMoveTo(0.1f, new(3, 3, 0)));
        Steps(0.1);
        Target.LocalPosition = new(5, 0, 0);
        Steps(0.1);
        // The object was put at 5 while the first move was under way, and that move still adds its
        // 1.
        Near(new(6, 0, 0), Target.LocalPosition);
        Steps(0.05);
        // Halfway from (6, 0) to (3, 3). Had the second move read its start at launch, it would be
        // at (1.5, 1.5) instead.
        Near(new(4.5f, 1.5f, 0), Target.LocalPosition, 0.001f);
    }

    [Fact]
    public void A_run_removed_from_outside_gets_no_stop_call()
    {
        var stops = 0;
        var state = Target.RunAction(new Probe(0.1f, _ => { }, () => stops++) { Tag = 7 });
        Steps(0.1);
        // One run is stopped by its state and the next by its tag. Neither may call Stop, which
        // comes only when a run reaches its end by itself, as the last one does.
        Target.StopAction(state);
        Target.RunAction(new Probe(0.1f, _ => { }, () => stops++) { Tag = 7 });
        Target.StopAction(7);
        Steps(0.1, 0.1);
        Assert.Equal(0, stops);

        Target.RunAction(new Probe(0.1f, _ => { }, () => stops++));
        Steps(0.1, 0.1);
        Assert.Equal(1, stops);
    }

    [Fact]
    public void What_a_call_back_adds_to_its_own_object_is_stepped_in_the_same_pass()
    {
        var other = new SceneObject("other");
        Target.RunActions(new VaxoCallFunc(() =>
        {
            Target.RunAction(Call("same object"));
            other.RunAction(Call("new object"));
        }));
        Steps(0.1);
        // The other object had no runs when the pass began, so its call waits for the next pass.
        Assert.Equal(["same object"], Calls);
        Steps(0.1);
        Assert.Equal(["same object", "new object"], Calls);
    }

    [Fact]
    public void Removals_during_a_pass_skip_nobody_and_step_nobody_twice()
    {
        var first = Target.RunAction(new Probe(9, _ => Calls.Add("first")));
        // Removing an earlier run while the list is being walked moves the later ones up, and
        // "third" must still get its turn.
        Target.RunAction(new VaxoCallFunc(() => Target.StopAction(first)));
        Target.RunAction(Call("third"));
        Target.RunAction(new VaxoCallFunc(() =>
        {
            // This ends the pass for the object: "never" is dropped, and "later", though added
            // during the pass, has to wait for the next one.
            Target.StopAllActions();
            Target.RunAction(Call("later"));
        }));
        Target.RunAction(Call("never"));
        Steps(0.1);
        Assert.Equal(["first", "third"], Calls);
        Steps(0.1);
        Assert.Equal(["first", "third", "later"], Calls);
        Assert.Equal(0, CustomActionManager.Instance.NumberOfRunningActionsInTarget(Target));
    }

    [Fact]
    public void By_moves_add_to_other_movement_and_to_moves_overwrite_it()
    {
        Target.RunAction(new KKMoveBy(1, new(2, 0, 0)));
        Target.RunAction(new KKMoveBy(1, new(0, 3, 0)));
        Steps(0.1, 0.25, 0.25);
        // The outside shift along z survives because By moves add only their own change in each
        // step.
        Target.LocalPosition += Vector3.UnitZ;
        Steps(0.25, 0.25);
        Near(new(2, 3, 1), Target.LocalPosition);

        Target.RunAction(new KKMoveTo(1, new(5, 5, 5)));
        Steps(0.1, 0.5 / 2);
        // This shift is lost, since a To move sets the position outright. Exact equality holds
        // because the last update lands on the target.
        Target.LocalPosition += Vector3.UnitZ;
        Steps(0.3, 0.3, 0.3);
        Assert.Equal(new(5, 5, 5), Target.LocalPosition);
    }

    [Fact]
    public void The_runs_of_a_destroyed_object_end_without_touching_it()
    {
        // Destroying the object ends the run without finishing it: the state is not done and "end"
        // is not called. An action started on the destroyed object is accepted without error but
        // never counts as running.
        var state = Target.RunActions(new KKMoveBy(1, Vector3.One), Call("end"));
        Target.DestroyNow();
        Target.RunAction(new KKScaleTo(1, 2));
        Steps(0.1, 0.3, 0.3, 0.3, 0.3, 0.3);
        Assert.False(state!.IsDone);
        Assert.Empty(Calls);
        Assert.Equal(0, CustomActionManager.Instance.NumberOfRunningActionsInTarget(Target));
    }

    [Fact]
    public void Runs_are_found_and_stopped_by_tag_first_come_first()
    {
        var action = new KKMoveBy(1, Vector3.UnitX) { Tag = 4 };
        Target.RunAction(action);
        // The same action may run twice, as each run has its own state. Stopping by tag takes away
        // only the older one.
        var second = Target.RunAction(action);
        Target.StopAction(4);
        Assert.Same(second, Target.GetActionState(4));
        Assert.Same(action, Target.GetAction(4));
        Assert.Null(Target.GetAction(5));
        CustomActionManager.Instance.RemoveAllActions();
        Assert.Null(Target.GetActionState(4));
    }

    [Fact]
    public void A_paused_object_goes_on_where_it_stood()
    {
        var manager = CustomActionManager.Instance;
        // The object has no runs yet, so this pause does not hold back the one started next.
        manager.PauseTarget(Target);
        Target.RunAction(new KKMoveBy(1, Vector3.UnitX));
        Steps(0.1, 0.25);
        var paused = manager.PauseAllRunningActions();
        Steps(0.25, 0.25);
        // The half second spent paused is not made up for: after resuming, 0.25 s more leads to
        // 0.5.
        Assert.Equal(0.25f, Target.LocalPosition.X);
        manager.ResumeTargets(paused);
        Steps(0.25);
        Assert.Equal(0.5f, Target.LocalPosition.X);
    }

    [Fact]
    public void A_failing_call_back_is_logged_and_the_others_go_on()
    {
        var errors = new List<string>();
        // The base class makes the log rethrow, which would let the exception out of the step and
        // end the test.
        World.Log.Rethrows = false;
        World.Log.Written += (_, text) => errors.Add(text);
        Target.RunAction(new VaxoCallFunc(() => throw new InvalidOperationException("oops")));
        Target.RunAction(Call("next"));
        Steps(0.1, 0.1);
        Assert.Equal(["next"], Calls);
        Assert.Contains("oops", Assert.Single(errors));
    }

    private sealed class Probe(float duration, Action<float> updated, Action? stopped = null) : KKFiniteTimeAction(duration)
    {
        public override CustomActionState StartAction(SceneObject? target) => new State(this, target);

        private sealed class State(Probe action, SceneObject? target) : KKFiniteTimeActionState(action, target)
        {
            private readonly Probe _probe = action;

            public override void Update(float time) => _probe.Updated(time);

            public override void Stop()
            {
                // Tells the test first, then lets the base class end the run.
                _probe.Stopped?.Invoke();
                base.Stop();
            }
        }

        /// <summary>
        /// Parameters of a primary constructor are not members, so the nested State can reach the
        /// call backs only through properties.
        /// </summary>
        private Action<float> Updated { get; } = updated;

        private Action? Stopped { get; } = stopped;
    }
}
