namespace Stage;

/// <summary>A loaded scene: a named set of top objects that go together.</summary>
public sealed class Scene(string name)
{
    private readonly List<SceneObject> roots = [];

    public string Name { get; } = name;

    public IReadOnlyList<SceneObject> Roots => roots;

    internal void AddRoot(SceneObject thing)
    {
        thing.RootScene = this;
        roots.Add(thing);
    }

    internal void RemoveRoot(SceneObject thing)
    {
        roots.Remove(thing);
        thing.RootScene = null;
    }
}
