/*
 * Checks how a CurveTemplate moves one target along its curves and how an AnimCurveTemplate
 * carries several at once. The constructor prepares a flight of 4 units along x, and a test
 * changes its settings before setting isExecute, which starts the flight. Steps then moves time on
 * by exact amounts, so positions can be worked out by hand. The end and interrupt callbacks write
 * to Calls, which shows how a flight finished.
 */
namespace Game.Tests.Animation;

public sealed class FlightTests : ActionTestBase
{
    /// <summary>
    /// With no duration set, a flight along this curve takes one second, so x is 4 times the
    /// seconds flown.
    /// </summary>
    private static readonly Curve Straight = Curve.From(0, 1);

    private readonly CurveTemplate _template;

    public FlightTests()
    {
        _template = new SceneObject("flight").AddComponent<CurveTemplate>();
        _template.target = Target;
        _template.animX = Straight;
        _template.info.distanceX = 4;
        // Keeps the template and its settings after a flight, so that a test can read them or
        // start it again.
        _template.info.autoDestroy = false;
        _template.endCallBack = () => Calls.Add("end");
        _template.interruptCallBack = () => Calls.Add("interrupted");
        World.Step(0);
    }

    [Fact]
    public void A_flight_follows_its_curves_after_its_delay()
    {
        Target.LocalPosition = new(1, 7, 0);
        Target.LocalScale = new(2, 2, 1);
        _template.animX = Curve.From(0.5f, 1);
        _template.animScaleY = Curve.From(1, 3);
        _template.animRotationZ = Straight;
        _template.info.rotationZ = 90;
        _template.info.scaleY = 0.5f;
        _template.info.duration = 0.5f;
        _template.info.delay = 0.25f;
        _template.isExecute = true;
        // The first point is taken at the start, before the delay has run: 1 + 4 * 0.5 = 3.
        Near(new(3, 7, 0), Target.LocalPosition);
        Steps(0.125);
        Assert.Equal((0, 0.125f), (_template.Progress(), _template.TimeCount(true)));

        // Setting it again while it runs must not begin anew. The delay ends after 0.125 + 0.125
        // s, and 0.25 s more is half of the duration: x = 1 + 4 * 0.75 = 4.
        _template.isExecute = true;
        Steps(0.125, 0.25);
        Near(new(4, 7, 0), Target.LocalPosition);
        Near(new(2, 2, 1), Target.LocalScale);
        Assert.Equal(45, Target.LocalAngle, 0.01f);
        // Only x has a curve, so the flight writes x over again while the new y and z stay.
        Target.LocalPosition = new(0, 0, 3);
        Steps(0.25);
        Near(new(5, 0, 3), Target.LocalPosition);
        Assert.Equal(["end"], Calls);
        Assert.False(_template.isExecute);
    }

    [Fact]
    public void A_way_aside_bends_at_a_right_angle_to_the_flight()
    {
        _template.dir = Straight;
        _template.path = new(new CurveKey(0, 0), new CurveKey(0.5f, 0.25f), new CurveKey(1, 0));
        _template.info.path = 0;
        _template.info.pathRate = 2;
        _template.isExecute = true;
        Steps(0.25, 0.25);
        // The bend is 0.25 * pathRate 2 * length 4 = 2, and lies along y because the flight runs
        // along x.
        Near(new(2, 2, 0), Target.LocalPosition);
    }

    [Fact]
    public void Added_flights_keep_other_movement()
    {
        // Without moveTo the flight adds its change in each step, so the push by (1, 1) survives:
        // x = 4 + 1. The scale is added too, 1 + 1 = 2.
        _template.info.moveTo = false;
        _template.animScaleX = Straight;
        _template.isExecute = true;
        Steps(0.25);
        Target.LocalPosition += new Vector3(1, 1, 0);
        Steps(0.25, 0.25, 0.25);
        Near(new(5, 1, 0), Target.LocalPosition);
        Near(new(2, 1, 1), Target.LocalScale);
    }

    [Fact]
    public void Progress_calls_come_once_for_each_passing()
    {
        foreach (var value in (float[])[0, 0.5f, 1]) _template.progressCallBacks.Add(new(value, () => Calls.Add($"{value:0.0}")));
        _template.isExecute = true;
        Steps(0.25, 0.25, 0.25, 0.25);
        Assert.Equal(["0.0", "0.5", "1.0", "end"], Calls);

        Calls.Clear();
        _template.info.loop = true;
        _template.isExecute = true;
        for (var i = 0; i < 9; i++) Steps(0.25);
        // Nine steps make 2.25 s and pass the turn twice. At a turn the calls for 0 and 1 both
        // come, in the order of the list, so "0.0" stands before "1.0". A loop gives no "end".
        Assert.Equal(["0.0", "0.5", "0.0", "1.0", "0.5", "0.0", "1.0"], Calls);
        _template.isExecute = false;
        Assert.Equal("interrupted", Calls[^1]);
    }

    [Fact]
    public void A_flight_that_is_stopped_or_loses_its_target_is_interrupted()
    {
        _template.isExecute = true;
        _template.isExecute = false;
        _template.isExecute = true;
        Target.DestroyNow();
        Steps(0.1);
        // The target is gone, so this start is interrupted within the setter, with no step needed.
        _template.isExecute = true;
        Assert.Equal(["interrupted", "interrupted", "interrupted"], Calls);
    }

    [Fact]
    public void A_flight_without_length_ends_inside_its_start()
    {
        _template.animX = Curve.None;
        // A flight with no curve has length 0 and must report its end without waiting for a step.
        _template.isExecute = true;
        Assert.Equal(["end"], Calls);
    }

    [Fact]
    public void A_used_template_forgets_its_settings_and_goes()
    {
        _template.info.autoDestroy = true;
        _template.info.pathRate = 3;
        _template.info.SetInfo(new() { duration = 0.1f, distanceX = 1 });
        // SetInfo leaves pathRate alone, although the settings passed in don't mention it.
        Assert.Equal(3, _template.info.pathRate);
        _template.isExecute = true;
        Steps(0.1);
        // When the flight ends, its settings go back to these defaults, and the target and the
        // template's own object are let go.
        Assert.Equal((1, -1, 0), (_template.info.pathRate, _template.info.duration, _template.info.distanceX));
        Assert.Null(_template.target);
        Assert.False(_template.Exists());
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
        shared.AddInfo(Send(Target, "first"));
        shared.AddInfo(Send(lost, "lost"));
        Steps(0.25);
        shared.AddInfo(Send(other, "second"));
        lost.DestroyNow();
        Steps(0.25);
        // The offset of the template is added to the distance, 3 + 1 = 4, so half the way is 2.
        // The second thing started 0.25 s later and is at 1.
        Near(new(2, 0, 0), Target.LocalPosition);
        Near(new(1, 5, 0), other.LocalPosition);
        Steps(0.25, 0.25, 0.25);
        // The lost thing is dropped without its callback, and the others fly on.
        Assert.Equal(["first", "second"], Calls);
    }
}
