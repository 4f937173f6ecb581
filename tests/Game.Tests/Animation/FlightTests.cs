namespace orvel.game.Tests.Animation;

public sealed class FlightTests : ActionTestBase
{
    private static readonly Curve Straight = Curve.From(0, 1);

    private readonly CurveTemplate template;

    public FlightTests()
    {
        template = new SceneObject("flight").AddComponent<CurveTemplate>();
        template.target = Target;
        template.animX = Straight;
        template.info.distanceX = 4;
        template.info.autoDestroy = false;
        template.endCallBack = () => Calls.Add("end");
        template.interruptCallBack = () => Calls.Add("interrupted");
        World.Step(0);
    }

    [Fact]
    public void A_flight_follows_its_curves_after_its_delay()
    {
        Target.LocalPosition = new(1, 7, 0);
        Target.LocalScale = new(2, 2, 1);
        template.animX = Curve.From(0.5f, 1);
        template.animScaleY = Curve.From(1, 3);
        template.animRotationZ = Straight;
        template.info.rotationZ = 90;
        template.info.scaleY = 0.5f;
        template.info.duration = 0.5f;
        template.info.delay = 0.25f;
        template.isExecute = true;
        Near(new(3, 7, 0), Target.LocalPosition);
        Steps(0.125);
        Assert.Equal((0, 0.125f), (template.Progress(), template.TimeCount(true)));

        template.isExecute = true;
        Steps(0.125, 0.25);
        Near(new(4, 7, 0), Target.LocalPosition);
        Near(new(2, 2, 1), Target.LocalScale);
        Assert.Equal(45, Target.LocalAngle, 0.01f);
        Target.LocalPosition = new(0, 0, 3);
        Steps(0.25);
        Near(new(5, 0, 3), Target.LocalPosition);
        Assert.Equal(["end"], Calls);
        Assert.False(template.isExecute);
    }

    [Fact]
    public void A_way_aside_bends_at_a_right_angle_to_the_flight()
    {
        template.dir = Straight;
        template.path = new(new CurveKey(0, 0), new CurveKey(0.5f, 0.25f), new CurveKey(1, 0));
        template.info.path = 0;
        template.info.pathRate = 2;
        template.isExecute = true;
        Steps(0.25, 0.25);
        Near(new(2, 2, 0), Target.LocalPosition);
    }

    [Fact]
    public void Added_flights_keep_other_movement()
    {
        template.info.moveTo = false;
        template.animScaleX = Straight;
        template.isExecute = true;
        Steps(0.25);
        Target.LocalPosition += new Vector3(1, 1, 0);
        Steps(0.25, 0.25, 0.25);
        Near(new(5, 1, 0), Target.LocalPosition);
        Near(new(2, 1, 1), Target.LocalScale);
    }

    [Fact]
    public void Progress_calls_come_once_for_each_passing()
    {
        foreach (var value in (float[])[0, 0.5f, 1]) template.progressCallBacks.Add(new(value, () => Calls.Add($"{value:0.0}")));
        template.isExecute = true;
        Steps(0.25, 0.25, 0.25, 0.25);
        Assert.Equal(["0.0", "0.5", "1.0", "end"], Calls);

        Calls.Clear();
        template.info.loop = true;
        template.isExecute = true;
        for (var i = 0; i < 9; i++) Steps(0.25);
        Assert.Equal(["0.0", "0.5", "0.0", "1.0", "0.5", "0.0", "1.0"], Calls);
        template.isExecute = false;
        Assert.Equal("interrupted", Calls[^1]);
    }

    [Fact]
    public void A_flight_that_is_stopped_or_loses_its_target_is_interrupted()
    {
        template.isExecute = true;
        template.isExecute = false;
        template.isExecute = true;
        Target.DestroyNow();
        Steps(0.1);
        template.isExecute = true;
        Assert.Equal(["interrupted", "interrupted", "interrupted"], Calls);
    }

    [Fact]
    public void A_flight_without_length_ends_inside_its_start()
    {
        template.animX = Curve.None;
        template.isExecute = true;
        Assert.Equal(["end"], Calls);
    }

    [Fact]
    public void A_used_template_forgets_its_settings_and_goes()
    {
        template.info.autoDestroy = true;
        template.info.pathRate = 3;
        template.info.SetInfo(new() { duration = 0.1f, distanceX = 1 });
        Assert.Equal(3, template.info.pathRate);
        template.isExecute = true;
        Steps(0.1);
        Assert.Equal((1, -1, 0), (template.info.pathRate, template.info.duration, template.info.distanceX));
        Assert.Null(template.target);
        Assert.False(template.Exists());
    }

    [Fact]
    public void A_shared_flight_carries_many_and_drops_the_lost()
    {
        var shared = new SceneObject("shared").AddComponent(new AnimCurveTemplate
        {
            animX = Straight, animScaleX = Curve.Always(1), animScaleY = Curve.Always(1), targetOffset = new(1, 0),
        });
        AnimCurveInfo Send(SceneObject thing, string name) => new(thing, 3, 0, 1, 1, 1) { endCallBack = () => Calls.Add(name) };

        var other = new SceneObject("other") { LocalPosition = new(0, 5, 0) };
        var lost = new SceneObject("lost");
        World.Step(0);
        ((AnimCurveTemplate)shared).AddInfo(Send(Target, "first"));
        ((AnimCurveTemplate)shared).AddInfo(Send(lost, "lost"));
        Steps(0.25);
        ((AnimCurveTemplate)shared).AddInfo(Send(other, "second"));
        lost.DestroyNow();
        Steps(0.25);
        Near(new(2, 0, 0), Target.LocalPosition);
        Near(new(1, 5, 0), other.LocalPosition);
        Steps(0.25, 0.25, 0.25);
        Assert.Equal(["first", "second"], Calls);
    }
}
