namespace orvel.game;

/// <summary>
/// A small scene that shows one thing: a piece, a screen, an effect. Write a subclass in this folder; the scene viewer
/// lists it by its class name and the tests run it.
/// </summary>
public abstract class Demo
{
    /// <summary>Half the height that the camera shows, in world units.</summary>
    public virtual float ViewSize => 5.4f;

    public virtual Color Background => Color.Hex("#2b6b88");

    /// <summary>Puts the scene together. The camera stands ready, and the assets and templates are there.</summary>
    public abstract void Build();

    /// <summary>Puts an object of the scene at a place in world units.</summary>
    protected static SceneObject Place(string name, float x, float y) => new(name) { LocalPosition = new(x, y, 0) };
}
