/*
 * Gives each test a world, an object in it and a way to pass time in exact steps. The World
 * property is initialized before the constructor's body runs, so the object and the action manager
 * come after it. Its log rethrows, so a failing action fails the test.
 */
namespace Game.Tests.Animation;

/// <summary>A world in which actions run, with one object to run them on.</summary>
public abstract class ActionTestBase : IDisposable
{
    protected ActionTestBase()
    {
        Target = new SceneObject("target");
        _ = CustomActionManager.Instance;
    }

    protected World World { get; } = new() { Log = { Rethrows = true } };

    protected SceneObject Target { get; }

    protected List<string> Calls { get; } = [];

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected KKFiniteTimeAction Call(string name) => new VaxoCallFunc(() => Calls.Add(name));

    protected void Steps(params double[] seconds)
    {
        foreach (var step in seconds) World.Step(step);
    }

    protected static void Near(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"expected {expected}, got {actual}");
}
