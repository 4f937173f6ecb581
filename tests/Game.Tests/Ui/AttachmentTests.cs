/*
 * Tries out components and sequence steps one at a time on bare scene objects, in the world that
 * BoxTestBase sets up. A test hangs the component on _thing or on an object of its own, lets the
 * world run for a moment, and compares what the component has done to its object. Times are those
 * of the world, so a test decides how far an effect has come when it looks.
 */
using System.Numerics;
using Game.Tests.Map;

namespace Game.Tests.Ui;

/// <summary>Small components and steps that authors can hang on an object, and that no template uses today.</summary>
public sealed class AttachmentTests : BoxTestBase
{
    private readonly SceneObject _thing;

    /// <summary>
    /// Made here and not in a field initializer, because initializers run before the base
    /// constructor, which makes the world current and loads the scene that the object belongs in.
    /// </summary>
    public AttachmentTests() => _thing = new("Thing");

    [Fact]
    public void A_skeleton_is_copied_with_what_it_plays_and_is_tinted_only_while_asked()
    {
        // The copy starts with another skeleton and no first animation, so both values checked
        // below can only have come from CopyDataFrom. The short run before the copying lets the
        // source begin to play.
        var source = _thing.AddComponent(new SkeletonRenderer { Skeleton = "events/balloon/balloon", FirstAnimation = "still" });
        var copy = new SceneObject("Copy")
            .AddComponent(new SkeletonRenderer { Skeleton = "events/balloon/lift" });
        World.Run(0.1);
        copy.CopyDataFrom(source);
        var tint = copy.Object.AddComponent(new SpineColor { color = new(1, 0, 0) });
        World.Run(0.1);
        Assert.Equal((source.Skeleton, "still", tint.color), (copy.Skeleton, copy.CurrentAnimation, copy.Tint));
        // No frame runs between this and the check, so switching the component off must itself
        // bring the white tint back.
        tint.Enabled = false;
        Assert.Equal(Color.White, copy.Tint);
    }

    [Fact]
    public void A_loose_part_is_as_much_to_be_seen_as_its_owner()
    {
        var owner = _thing.AddComponent(new SpriteRenderer { Tint = Color.White.WithAlpha(0.5f) });
        var part = new SceneObject("Part").AddComponent(new SpriteRenderer());
        // The part is no child of the owner, so it inherits nothing; the component has to carry
        // the alpha over, 0.5 at first and 0 once the owner is inactive.
        part.Object.AddComponent(new CharactorComponent { target = owner });
        World.Step(Frame);
        Assert.Equal(0.5f, part.Tint.A);
        _thing.SetActive(false);
        World.Step(Frame);
        Assert.Equal(0, part.Tint.A);
    }

    [Fact]
    public void Waiting_icons_turn_in_step_whenever_they_came()
    {
        _thing.AddComponent<IconLoading>();
        World.Run(0.3);
        var later = new SceneObject("Later").AddComponent<IconLoading>().Object;
        World.Run(0.1);
        // Without this check, two icons that don't turn at all would pass as being in step.
        Assert.NotEqual(0, later.LocalAngle);
        Assert.Equal(_thing.LocalAngle, later.LocalAngle);
    }

    [Fact]
    public void An_effect_fetches_its_shared_part_and_goes_after_its_time()
    {
        World.Templates.Register("Spark", static root => root.AddComponent(new ParticleSystem { StartSize = 2 }));
        // Burst has no particles itself and names Spark as its part, so a start size can be read
        // below only if that part was fetched.
        World.Templates.Register("Burst", static root => root.AddComponent(new ParticleLoadSubset { subPath = "Spark" }));
        var dones = 0;
        GameUtils.ShowParticle(Vector3.Zero, "Burst", 1, () => dones++, _thing);
        _thing.RunAction(new KKParallel(new KKScaleParticleTo(0.2f, 1, 3), new KKMoveBy(0.4f, Vector3.UnitX)));
        World.Run(0.6);
        // After 0.6 seconds both steps are over: the start size of 2 has become 2 × 3 = 6, and the
        // thing has moved by 1. The effect lasts 1 second, so its callback comes only in the next
        // run.
        Assert.Equal((6, 1, 0), (_thing.GetParticleStartSize(), _thing.LocalPosition.X, dones));
        World.Run(0.6);
        Assert.Equal((0, 1), (_thing.Children.Count, dones));
    }

    [Fact]
    public void Steps_of_a_sequence_write_to_the_log_and_change_the_scene()
    {
        var lines = new List<string>();
        World.Log.Written += (_, text) => lines.Add(text);
        var sequence = new TweenSequence();
        var kinds = GameProtoTypeActionManager.GetInstance();
        // Both are registered under "log", and the later one must replace the earlier. Each lambda
        // holds the text of its own round, so the log shows which of them was used.
        foreach (var text in (string[])["staying", "leaving"])
        {
            kinds.RegistGameAction("log", () => new Action_Common_CustomLog { logInfo = text });
        }

        kinds.RegistGameAction("scene", () => new Action_Common_ChangeScene { scenePath_ = "Two" });
        foreach (var kind in (string[])["log", "scene"])
        {
            kinds.GetRegistGameActionCreateDic()[kind]().GetAndLinkTween(_thing, sequence);
        }

        sequence.Play(_thing);
        World.Run(0.5);
        Assert.Equal((1, 0), (lines.Count(line => line == "leaving"), lines.Count(line => line == "staying")));
        // The scene step has loaded "Two", and the thing went with the old scene.
        Assert.False(_thing.Exists());
    }

    [Fact]
    public void A_thing_comes_with_its_task_and_a_label_follows_the_players_id()
    {
        using var game = new HomeGame();
        var thing = new SceneObject("Broom").AddComponent(new VisiableByTask { activeTask = "T_EntranceSweep" }).Object;
        var label = new SceneObject("Id").AddComponent(new Label());
        label.Object.AddComponent<UIDText>();
        game.Driver.Wait(0.1);
        Assert.False(thing.ActiveSelf);
        // Finishing the task and setting the id must take effect at once, as no frame runs before
        // the check.
        HomeGame.User.GetTaskInfo("T_EntranceSweep").SetStatus(orvel.game.TaskStatus.Finish, true);
        HomeGame.User.devId = "a1";
        Assert.Equal((true, "DevId:a1\nFBId:"), (thing.ActiveSelf, label.Text));
    }
}
