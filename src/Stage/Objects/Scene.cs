namespace Stage;

/// <summary>A loaded scene: a named set of top objects that go together.</summary>
public sealed class Scene(string name)
{
    private readonly List<SceneObject> _roots = [];

    public string Name { get; } = name;

    public IReadOnlyList<SceneObject> Roots => _roots;

    internal void AddRoot(SceneObject thing)
    {
        thing.RootScene = this;
        _roots.Add(thing);
    }

    internal void RemoveRoot(SceneObject thing)
    {
        _roots.Remove(thing);
        thing.RootScene = null;
    }
}
