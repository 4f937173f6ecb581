/*
 * Checks named action sequences: how the manager finds and deletes them, where the ready-made ones
 * leave a panel, and when the steps of a sequence take place. A sequence holds a list of steps,
 * and Run plays it on an object and gives back a state that tells whether it is still playing. The
 * timing tests spend a first step of 0.1 s on starting the sequence; time counts from the step
 * after it.
 */
namespace Game.Tests.Animation;

public sealed class GameActionTests : ActionTestBase
{
    [Fact]
    public void Sequences_are_found_by_name_and_by_description()
    {
        var manager = GameActionManager.GetInstance();
        var first = manager.AddGameAction("Mine", "My way in", new() { tweenList_ = [new ActionScale()] })!;
        Assert.Same(first, manager.GetActionByName("Mine"));
        Assert.Same(first, manager.GetActionByDescription("My way in"));
        // A description may stand only once, so the same one under another name is refused with
        // null.
        Assert.Null(manager.AddGameAction("Other", "My way in"));
        Assert.Contains("My way in", manager.GetAllActionsDescription());
        Assert.True(manager.DeleteGameActionByDescription("My way in"));
        // Name and description lead to the same entry, so it is already gone here.
        Assert.False(manager.DeleteGameActionByName("Mine"));
        Assert.DoesNotContain("My way in", manager.GetAllActionsDescription());
    }

    [Fact]
    public void Everything_that_comes_in_ends_where_it_belongs()
    {
        // Only sequences that play once are taken, because the checks after two seconds need them
        // to be over.
        foreach (var action in GameActions.getData().m_Actions.Where(action => action.m_Action.loopTime_ == 1))
        {
            var panel = new SceneObject(action.m_Name) { LocalPosition = new(3, 4, 5), LocalScale = new(2, 2, 1) };
            var group = panel.AddComponent<CanvasGroup>();
            action.m_Action.Run(panel);
            World.Run(2);
            if (action.m_Name.Contains("Out"))
            {
                // A way out may fade the panel or carry it far off; either counts as gone.
                Assert.True(group.Alpha < 0.01f || panel.LocalPosition.Length() > 1000, action.m_Name);
                continue;
            }

            Near(new(3, 4, 5), panel.LocalPosition, 0.01f);
            Near(new(2, 2, 1), panel.LocalScale, 0.01f);
            // The sine makes a full turn count as none, so a panel that ends at 360 degrees
            // passes.
            Assert.Equal((1, 0), (group.Alpha, MathF.Round(MathF.Sin(panel.LocalAngle * MathF.PI / 180), 3)));
        }
    }

    [Fact]
    public void Steps_take_their_places_delays_and_loops()
    {
        var nested = new ActionSequence
        {
            loopTime_ = 3, isParallel_ = true, parallelTime_ = 0.5f,
            tweenList_ = [new Action_Transform_Move { position_ = Vector3.UnitX, duration_ = 0.1f }],
        };
        // Runs a clone, so the test also fails if copying loses a setting, in the nested sequence
        // too.
        new ActionSequence
        {
            tweenList_ =
            [
                new Action_Transform_Move
                {
                    separateCoordinateAxis_ = true,
                    axisType_ = 1,
                    separateAxisValue_ = 2,
                    duration_ = 0.25f,
                },
                new Action_Common_DelayTime { delayTime_ = 0.25f },
                new Action_GameObject_ActivateOrDeActivate { activate = false },
                nested,
                new Action_CanvasGroup_Fade(),
                new Action_GameObject_Destory(),
            ],
        }.Clone().Run(Target, new VaxoCallFunc(() => Calls.Add("appended")));
        // The first step only starts the sequence. The move then ends at 0.25 s, and the pause
        // lasts until 0.5 s.
        Steps(0.1, 0.25);
        Near(new(0, 2, 0), Target.LocalPosition);
        // Now at 0.49 s, just before the pause ends; the next step goes to 0.51 s, just after it.
        Steps(0.24);
        Assert.True(Target.ActiveSelf);
        Steps(0.02);
        Assert.False(Target.ActiveSelf);
        Steps(0.24);
        Assert.Empty(Calls);
        // The whole list ends between 0.75 s and 0.81 s, and only then does the appended call
        // come. The nested move adds 1 to x and keeps the 2 in y.
        Steps(0.06);
        Near(new(1, 2, 0), Target.LocalPosition);
        Assert.Equal(["appended"], Calls);
    }

    [Fact]
    public void An_empty_sequence_lasts_a_moment()
    {
        var state = new ActionSequence().Run(Target)!;
        // After the starting step 0.09 s have passed, then 0.11 s, so an empty sequence ends
        // between them and not at once.
        Steps(0.1, 0.09);
        Assert.True(state.IsPlaying);
        Steps(0.02);
        Assert.False(state.IsPlaying);
    }
}
