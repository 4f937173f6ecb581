/*
 * Checks the two ways to reach a lone component: Singleton, which makes one on first use, and
 * SingleObject.Get, which looks for an existing one. Keeper is the component used for both. They
 * differ after a destruction: the singleton stays gone for the rest of the world's life, while Get
 * finds a successor.
 */
namespace Game.Tests.Foundation;

public sealed class SingletonTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_first_use_makes_one_that_outlives_scenes_and_dies_for_good()
    {
        _world.Scenes.Register("next", () => { });
        var keeper = Keeper.Instance;
        Assert.Equal("(singleton) " + typeof(Keeper).FullName, keeper.Object.Name);
        _world.Scenes.Load("next");
        Assert.Same(keeper, Keeper.GetInstance());

        keeper.Object.DestroyNow();
        // Even a new Keeper in the scene is not adopted once the singleton has been destroyed.
        new SceneObject("again").AddComponent<Keeper>();
        Assert.Null(Keeper.Instance);
        Assert.False(Keeper.IsInstantiated);
    }

    [Fact]
    public void Two_in_the_scene_are_reported_and_one_is_used()
    {
        var errors = new List<string>();
        _world.Log.Written += (_, text) => errors.Add(text);
        var keepers = new[] { "a", "b" }.Select(name => new SceneObject(name).AddComponent<Keeper>()).ToArray();
        // Either of the two may be chosen; the test fixes the single report, not the order.
        Assert.Contains(Keeper.Instance, keepers);
        Assert.Contains("never be more than 1 singleton", Assert.Single(errors));
    }

    [Fact]
    public void One_made_while_a_template_is_built_lives_at_once()
    {
        // The assertion runs inside the builder, so the singleton must be live before the template
        // is finished.
        _world.Templates.Register("Thing", _ => Assert.True(Keeper.Instance.IsLive));
        Assert.NotNull(_world.Templates.Create("Thing"));
    }

    [Fact]
    public void A_found_component_is_replaced_when_it_is_gone()
    {
        // Get returns null when there is none and does not create one.
        Assert.Null(SingleObject.Get<Keeper>());
        var first = new SceneObject("a").AddComponent<Keeper>();
        Assert.Same(first, SingleObject.Get<Keeper>());
        first.Object.DestroyNow();
        var second = new SceneObject("b").AddComponent<Keeper>();
        Assert.Same(second, SingleObject.Get<Keeper>());
    }

    private sealed class Keeper : Singleton<Keeper>;
}
