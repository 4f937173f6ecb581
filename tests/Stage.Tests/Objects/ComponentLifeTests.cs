/*
 * Checks how scene objects and their components live in a World: the order of callbacks, scene
 * loading, copying, parenting, routines and failures. xUnit makes a new instance of the class for
 * each test, so each one gets its own world and moves time by hand with Step or Run. Objects are
 * made without naming the world and are still found in it, so the world field has to exist first.
 * The private components at the end are probes: Diarist writes its callbacks into a list the test
 * holds, Broken throws, and Links keeps references in many shapes.
 */
using System.Numerics;
using Stage;

namespace Stage.Tests.Objects;

public sealed class ComponentLifeTests : IDisposable
{
    /// <summary>
    /// With Rethrows on, an exception inside a component fails the test. The test with Broken turns
    /// it off and reads the log instead.
    /// </summary>
    private readonly World _world = new() { Log = { Rethrows = true } };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_component_lives_in_order_and_never_draws_before_its_first_frame()
    {
        var diary = new List<string>();
        var thing = new SceneObject("thing");
        thing.AddComponent(new Diarist { Pages = diary });
        _world.Step(0.1);
        thing.SetActive(false);
        thing.SetActive(true);
        thing.Destroy();
        // Destroy only marks the object. Find no longer returns it, but it exists until the next
        // step, where it still gets an update and a late update before "disabled" and "destroyed".
        Assert.True(thing.Exists());
        Assert.Null(_world.Scenes.Find("thing"));
        _world.Step(0.1);

        // By the end of the first step the diary reaches "late". The two SetActive calls add
        // "disabled" and "enabled" at once, and the second step adds the rest. A second activation
        // brings no second "first".
        Assert.Equal(
            ["created", "enabled", "first", "update", "late", "disabled", "enabled", "update", "late", "disabled", "destroyed"],
            diary);
        Assert.False(thing.Exists());
        // A destroyed object takes further calls without throwing and ignores them, so the
        // position stays at zero.
        thing.SetActive(false);
        thing.LocalPosition = Vector3.One;
        Assert.Equal(Vector3.Zero, thing.LocalPosition);
    }

    [Fact]
    public void An_inactive_object_is_created_at_its_first_activation_and_may_switch_itself_off()
    {
        var diary = new List<string>();
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        var child = new SceneObject("child", parent);
        child.AddComponent(new Diarist { Pages = diary, SwitchesOff = true });
        // The child is on but its parent is off, which is enough to hold back even OnCreated.
        Assert.Empty(diary);
        parent.SetActive(true);
        _world.Step(0.1);
        // OnCreated runs on activation and switches the object off before OnEnabled is due. So
        // neither "enabled" nor a frame follows, and no "disabled" either, as nothing was enabled.
        Assert.Equal(["created"], diary);
    }

    [Fact]
    public void A_scene_creates_everything_before_the_first_frames()
    {
        var diary = new List<string>();
        _world.Scenes.Register("one", () =>
        {
            new SceneObject("a").AddComponent(new Diarist { Pages = diary, Sign = "a " });
            new SceneObject("b").AddComponent(new Diarist { Pages = diary, Sign = "b " });
            // While the scene is being built no callback runs, so a component may rely on objects
            // that are added after it.
            Assert.Empty(diary);
        });
        _world.Scenes.Load("one");
        _world.Step(0.1);
        // Creating and enabling go object by object, but "a first" waits until b is enabled too.
        // Take(6) cuts off the updates of the same step.
        Assert.Equal(["a created", "a enabled", "b created", "b enabled", "a first", "b first"], diary.Take(6));
    }

    [Fact]
    public void A_copy_refers_into_itself_and_shares_the_rest()
    {
        var outside = new SceneObject("outside");
        _world.Templates.Register("Popup/Box", root =>
        {
            var button = new SceneObject("button", root);
            var links = root.AddComponent<Links>();
            links.Inside = button;
            links.Outside = outside;
            links.All = [button, outside];
            links.Pairs.Add((button, 7));
            links.Perhaps = (button, 8);
            links.ByName["button"] = button.AddComponent<Links>();
            // Two kinds of handler: this lambda reaches the component through a captured variable,
            // the next one is bound to the component itself. A copy has to redirect both.
            links.Pressed = () => links.Presses++;
            links.Pressed += links.Press;
        });

        var first = _world.Templates.Create("Popup/Box")!.GetComponent<Links>()!;
        var second = first.Object.Copy().GetComponent<Links>()!;
        second.Pressed!();
        // Both handlers of the second copy count on that copy, 0 + 1 + 1 = 2, and leave the first
        // at 0.
        Assert.Equal((0, 2), (first.Presses, second.Presses));
        Assert.Same(second.Object.Children[0], second.Inside);
        Assert.Same(outside, second.Outside);
        Assert.Equal([second.Inside!, outside], second.All!);
        // The key was stored as "button", so this lookup also shows that the copied dictionary
        // keeps its comparer.
        Assert.Same(second.Inside, second.ByName["Button"].Object);
        Assert.Equal((second.Inside!, 7), Assert.Single(second.Pairs));
        Assert.Equal((second.Inside!, 8), second.Perhaps);
        // Create takes the last part of the path as the name and adds "(Clone)"; Copy adds it once
        // more.
        Assert.Equal("Box(Clone)(Clone)", second.Object.Name);
        Assert.Null(_world.Templates.Create("Popup/Bax"));
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_one()
    {
        var parent = new SceneObject("parent") { LocalPosition = new(3, 0, -1), LocalScale = new(2, 2, 1), LocalAngle = 90 };
        var child = new SceneObject("child") { LocalPosition = new(5, 4, -2), LocalScale = new(1, -1, 1) };
        child.SetParent(parent);
        Near(new(5, 4, -2), child.Position);
        // The offset from the parent is (2, 4, -1). Turned back by 90 degrees it is (4, -2, -1),
        // and divided by the scale (2, 2, 1) it is (2, -1, -1). The angle 0 - 90 is given as 270.
        Near(new(2, -1, -1), child.LocalPosition);
        Near(new(0.5f, -0.5f, 1), child.LocalScale);
        Assert.Equal(270, child.LocalAngle, 0.01);
        child.SetParent(null, keepWorld: false);
        Near(new(2, -1, -1), child.Position);
    }

    [Fact]
    public void Routines_start_at_once_step_each_frame_and_die_with_their_owner()
    {
        var thing = new SceneObject("thing");
        var owner = thing.AddComponent<Links>();
        var steps = new List<string>();
        IEnumerator<Wait?> Inner()
        {
            steps.Add("inner");
            yield return Wait.Seconds(0.15);
            steps.Add("inner done");
        }

        IEnumerator<Wait?> Outer()
        {
            steps.Add("start");
            yield return null;
            steps.Add("second");
            // The outer routine rests here until the inner one has ended, not just for a frame.
            yield return owner.StartRoutine(Inner());
            steps.Add("outer done");
            yield return null;
            steps.Add("never");
        }

        owner.StartRoutine(Outer());
        Assert.Equal(["start"], steps);
        for (var i = 0; i < 4; i++) _world.Step(0.1);
        // "outer done" falls in the fourth step. Had it come sooner, the next step would have
        // passed the last yield and written "never".
        Assert.Equal(["start", "second", "inner", "inner done", "outer done"], steps);
        // Switching the object off ends its routines for good; switching it on again does not
        // resume them.
        thing.SetActive(false);
        thing.SetActive(true);
        _world.Step(0.1);
        Assert.DoesNotContain("never", steps);
    }

    [Fact]
    public void A_broken_component_is_told_of_once_and_stops_nobody_else()
    {
        var told = new List<string>();
        var diary = new List<string>();
        _world.Log.Rethrows = false;
        // The part before the first colon names the component and the object; what follows is
        // dropped so that the three lines can be compared.
        _world.Log.Written += (_, text) => told.Add(text.Split(':')[0]);
        var thing = new SceneObject("thing");
        thing.AddComponent<Broken>();
        thing.AddComponent(new Diarist { Pages = diary });
        _world.Run(0.1);
        thing.DestroyNow();
        Assert.Equal("destroyed", diary[^1]);
        Assert.Equal(["Broken of thing failed"], told.Distinct());
        // One line for each of the three callbacks that throw, while the Diarist on the same
        // object still hears of its end.
        Assert.Equal(3, told.Count);
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"expected {expected}, got {actual}");

    /// <summary>
    /// Several Diarists may share one Pages list, which is how a test sees the order across
    /// objects; Sign tells them apart.
    /// </summary>
    private sealed class Diarist : Component
    {
        public List<string> Pages = [];
        public string Sign = "";
        public bool SwitchesOff;

        protected override void OnCreated()
        {
            Pages.Add(Sign + "created");
            if (SwitchesOff) Object.SetActive(false);
        }

        protected override void OnEnabled() => Pages.Add(Sign + "enabled");

        protected override void OnFirstFrame() => Pages.Add(Sign + "first");

        protected override void OnUpdate(float delta) => Pages.Add(Sign + "update");

        protected override void OnLateUpdate(float delta) => Pages.Add(Sign + "late");

        protected override void OnDisabled() => Pages.Add(Sign + "disabled");

        protected override void OnDestroyed() => Pages.Add(Sign + "destroyed");
    }

    private sealed class Broken : Component
    {
        protected override void OnFirstFrame() => throw new InvalidOperationException("first");

        protected override void OnUpdate(float delta) => throw new InvalidOperationException("update");

        protected override void OnDestroyed() => throw new InvalidOperationException("destroyed");
    }

    /// <summary>
    /// Holds a reference in each form that copying has to follow: field, list, dictionary, tuple,
    /// nullable tuple and delegate. It also serves as a plain owner of routines.
    /// </summary>
    private sealed class Links : Component
    {
        public SceneObject? Inside, Outside;
        public List<SceneObject>? All;
        public readonly Dictionary<string, Links> ByName = new(StringComparer.OrdinalIgnoreCase);
        public readonly List<(SceneObject Thing, int Number)> Pairs = [];
        public (SceneObject Thing, int Number)? Perhaps;
        public Action? Pressed;
        public int Presses;

        public void Press() => Presses++;
    }
}
