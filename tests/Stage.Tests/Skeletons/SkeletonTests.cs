/*
 * Checks skeletons from their JSON to the drawn picture: animation timing and notices, tracks,
 * mixing, bone transforms, inheritance and skins. The constructor stores a model and an heir that
 * builds on it, and gathers log lines in _log. Make creates a skeleton whose notices go to _diary,
 * so the lists show the order in which they came. Most tests call Advance on the skeleton itself;
 * those that involve other objects or the log step the world.
 */
using System.Numerics;
using Stage.MonoGame;
using Stage.Tests.Assets;

namespace Stage.Tests.Skeletons;

public sealed class SkeletonTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _diary = [];
    private readonly List<string> _log = [];

    public SkeletonTests()
    {
        _world.Log.Written += (_, text) => _log.Add(text);
        // Each key is a time followed by its value; "linear" on a later key shapes the way towards
        // it, so "turn" stands at 45 degrees after half a second. "turn" lasts 1 second, "grow"
        // 0.5 and "still" has no length.
        AssetStore.Use(new MemoryAssetStore
        {
            ["skeletons/model.json"] = """
                {
                  "bones": {
                    "root": {},
                    "body": { "parent": "root", "at": [0, 100] },
                    "hand": { "parent": "body", "at": [50, 0] },
                    "shade": { "parent": "body", "at": [0, -100], "ignores": "angle, size" },
                  },
                  "slots": { "body": "body", "hat": { "bone": "body", "shows": null } },
                  "skins": { "default": { "hat": { "red hat": "a", "blue hat": "b" } }, "plain": { "body": "plain" } },
                  "animations": {
                    "turn": { "body": { "angle": [[0, 0], [1, 90, "linear"]] }, "events": [[0, "go"], [0.5, "half"]] },
                    "grow": { "body": { "scale": [[0, 1], [0.5, 2, 3, "linear"]] } },
                    "still": {},
                  },
                }
                """,
            ["skeletons/heir.json"] = """
                {
                  "inherits": "model",
                  "slots": { "back": { "bone": "root", "before": "body" } },
                  "skins": { "red": { "body": "red", "back": "back" }, "blue": { "body": "blue" } },
                  "animations": { "still": { "root": { "x": [[0, 10]] } } },
                }
                """,
        });
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Notices_come_at_starts_events_and_every_end_and_the_queue_waits_for_the_loop()
    {
        var skeleton = Make("model");
        skeleton.Play("turn", loops: true);
        // Two full rounds and a quarter of the third. The queue then has to wait until that round
        // ends at 3.
        skeleton.Advance(2.25f);
        skeleton.Queue("grow");
        skeleton.Queue("still", pause: 0.25f);
        skeleton.Advance(0.5f);
        Assert.Equal("turn", skeleton.CurrentAnimation);
        skeleton.Advance(0.3f);
        // The clock is at 3.05, so the 0.05 left over from the loop is passed on to "grow".
        Assert.Equal(0.05f, skeleton.Current()!.Time, 4);
        skeleton.Advance(0.6f);
        // At 3.65 "grow" has ended at 3.5, but the pause holds "still" back until 3.75, and "grow"
        // stays current meanwhile.
        Assert.Equal("grow", skeleton.CurrentAnimation);
        skeleton.Advance(0.2f);
        Assert.Equal(
            [
                "start turn", "go", "half", "end turn", "go", "half", "end turn", "go", "half", "end turn",
                "start grow", "end grow", "start still", "end still",
            ],
            _diary);
    }

    [Fact]
    public void A_missing_animation_is_logged_once_and_completes_while_the_old_one_goes_on()
    {
        var skeleton = Make("model");
        skeleton.Play("turn", loops: true);
        // The handler is attached after Play has returned and is still called, so the end of a
        // missing animation must be told later, not inside Play.
        skeleton.Play("dance").Completed += _ => _diary.Add("danced");
        skeleton.Play("dance");
        _world.Step(0.1);
        Assert.Equal("turn", skeleton.CurrentAnimation);
        // The play's own Completed comes before that of the skeleton, and a missing animation gets
        // no "start".
        Assert.Equal(["start turn", "danced", "end dance", "end dance", "go"], _diary);
        Assert.Equal(["The skeleton model has no animation \"dance\"."], _log);
    }

    [Fact]
    public void Handlers_may_play_something_else_and_a_clock_may_be_set_by_hand()
    {
        var skeleton = Make("model");
        skeleton.Completed += play =>
        {
            if (play.Animation == "turn") skeleton.Play("grow");
        };
        skeleton.Play("turn");
        skeleton.Advance(5);
        // An animation played from a handler starts at 0; the 4 seconds left of the advance are
        // not given to it.
        Assert.Equal(("grow", 0f), (skeleton.CurrentAnimation, skeleton.Current()!.Time));

        var bar = skeleton.Play("turn", track: 1);
        // With speed 0 the advance moves only track 0, where "grow" runs to its end. The pose
        // joins the angle of one track and the scale of the other.
        bar.Speed = 0;
        bar.Time = 0.5f;
        skeleton.Advance(1);
        Assert.Equal(45, skeleton.LocalBone("body").Angle, 3);
        Assert.Equal(3, skeleton.LocalBone("body").ScaleY, 3);
    }

    [Fact]
    public void Bones_carry_their_children_and_followers_and_some_ignore_turns()
    {
        var skeleton = Make("model");
        skeleton.Object.LocalPosition = new(5, 0, 0);
        var ring = new SceneObject("ring");
        ring.AddComponent(new BoneFollower { Skeleton = skeleton, Bone = "hand" });
        skeleton.Play("turn");
        skeleton.Play("grow", track: 1);
        _world.Step(0.25);
        _world.Step(0.25);
        _world.Step(0.25);
        _world.Step(0.25);
        // The hand is 50 from the body. Scaled by 2 and turned by 90 degrees it stands 100 above
        // it, and the body is 100 above the root: 200 in the file is 2 in the world, plus the
        // object's x of 5.
        Near(new(5, 2, 0), ring.Position);
        Assert.Equal(90, ring.LocalAngle, 2);
        skeleton.FlipX = true;
        skeleton.Play("turn");
        skeleton.Advance(0);
        Assert.True(skeleton.TryGetBone("hand", out var hand));
        // The restarted turn is at 0 degrees while "grow" keeps its scale of 2, so the hand lies
        // at (1, 1) from the object, and at (-1, 1) when flipped.
        Near(new(4, 1, 0), hand.Translation);

        skeleton.Seek(1);
        Assert.True(skeleton.TryGetBone("shade", out var shade));
        // "shade" ignores the turn and the scale of the body, which leaves the bare 1/100 between
        // file and world. Abs takes out the sign of the flip.
        Near(new(0.01f, 0, 0), Vector3.Abs(Vector3.TransformNormal(Vector3.UnitX, shade)));
    }

    [Fact]
    public void A_pose_stays_when_the_tracks_are_cleared_and_flows_when_mixed()
    {
        var skeleton = Make("model");
        skeleton.Play("turn");
        skeleton.Advance(1);
        skeleton.ClearTracks();
        skeleton.Show("hat", "red hat");
        skeleton.Advance(1);
        // Clearing the tracks stops the motion but keeps the last pose, even after a slot was
        // changed and time went on.
        Assert.Equal(90, skeleton.LocalBone("body").Angle, 3);

        skeleton.Mix = 1;
        skeleton.Play("still");
        skeleton.Advance(0.5f);
        // "still" moves no bone, so the body flows back to its setup angle: halfway through a mix
        // of 1 second, 90 has become 45.
        Assert.Equal(45, skeleton.LocalBone("body").Angle, 3);
        skeleton.ToSetupPose();
        Assert.Equal(0, skeleton.LocalBone("body").Angle);

        // Nobody has seen this one at rest.
        var shy = Make("model");
        shy.Mix = 1;
        shy.Play("turn").Time = 1;
        // Mixing would begin at the setup angle of 0; a first animation applies in full instead.
        Assert.Equal(90, shy.LocalBone("body").Angle, 3);
    }

    [Fact]
    public void A_heir_moves_like_its_model_and_wears_its_own_clothes()
    {
        var skeleton = Make("heir");
        // The model's "plain" skin is not passed on, and the heir wears the first of its own
        // skins, not "default".
        Assert.Equal(["default", "red", "blue"], skeleton.Skins.Select(skin => skin.Name));
        Assert.Equal("red", skeleton.Skin);
        skeleton.Play("turn");
        skeleton.Advance(1);
        Assert.Equal(90, skeleton.LocalBone("body").Angle, 3);
        skeleton.Play("still");
        // The heir's "still" replaces the empty one of its model, while "turn" is inherited.
        Assert.Equal(10, skeleton.LocalBone("root").X);

        skeleton.Skin = "blue";
        Assert.Equal("blue", skeleton.Object.Copy().GetComponent<SkeletonRenderer>()!.Skin);
    }

    [Fact]
    public void A_skeleton_is_drawn_where_its_bones_are()
    {
        _world.Screen.Resize(100, 100);
        new SceneObject("camera").AddComponent(new Camera { Size = 2, ClearColor = Color.Black });
        var skeleton = Make("heir");
        skeleton.Tint = new(1, 0, 0);
        skeleton.Play("grow");
        skeleton.Advance(0.5f);
        _world.Step(0);

        // The body is 2 wide and 3 high now, round a point 1 above the middle; the back is 1 large in the middle.
        var picture = Picture.Of(_world);
        // Size 2 shows 4 units on 100 pixels, 25 for each. The body covers x from 25 to 75 and y
        // from 37.5 upwards, counted from the bottom, so the points lie just inside and outside
        // its edges.
        foreach (var (x, y, isRed) in new[] { (50, 95, true), (27, 75, true), (73, 75, true),
            (22, 75, false), (50, 40, true), (50, 35, false), (30, 35, false) })
            Assert.Equal(isRed ? new Color(1, 0, 0) : Color.Black, picture.At(x, y));
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"expected {expected}, got {actual}");

    /// <summary>
    /// The handlers are attached before the caller plays anything, otherwise the first "start"
    /// would be missing from the diary.
    /// </summary>
    private SkeletonRenderer Make(string name)
    {
        var skeleton = new SceneObject("skeleton").AddComponent(new SkeletonRenderer { Skeleton = name });
        skeleton.Started += play => _diary.Add("start " + play.Animation);
        skeleton.Completed += play => _diary.Add("end " + play.Animation);
        skeleton.Happened += (_, what) => _diary.Add(what);
        return skeleton;
    }
}
