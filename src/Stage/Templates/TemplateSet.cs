namespace Stage;

/// <summary>
/// Everything that can be instantiated by path, such as "Popup/EnergyBox". A template is registered with the code that
/// builds it, built at its first use and copied from then on.
/// </summary>
public sealed class TemplateSet
{
    private readonly World _world;
    private readonly Dictionary<string, Action<SceneObject>> _builders = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, SceneObject?> _built = new(StringComparer.OrdinalIgnoreCase);

    internal TemplateSet(World world) => _world = world;

    public IEnumerable<string> Paths => _builders.Keys;

    /// <summary>The build code gets the root object, already named after the last part of the path.</summary>
    public void Register(string path, Action<SceneObject> build)
    {
        if (!_builders.TryAdd(path, build)) throw new ArgumentException($"The template \"{path}\" is registered twice.");
    }

    /// <summary>Adds more to a registered template, after its own build code and before its first use.</summary>
    public void Extend(string path, Action<SceneObject> build) => _builders[path] += build;

    public bool Knows(string path) => _builders.ContainsKey(path);

    /// <summary>
    /// The template itself, to read from, never to change. Null and an error in the log where nobody registered the path.
    /// </summary>
    public SceneObject? Get(string path)
    {
        if (_built.TryGetValue(path, out var known)) return known;
        if (!_builders.TryGetValue(path, out var build))
        {
            Log.Error($"No template is called \"{path}\". Similar ones: {string.Join(", ", Similar(path))}");
            return _built[path] = null;
        }

        SceneObject? root = null;
        _world.Scenes.Assemble(null, () =>
        {
            root = new SceneObject(path[(path.LastIndexOf('/') + 1)..]);
            build(root);
        });
        return _built[path] = root;
    }

    /// <summary>A living copy, or null where nobody registered the path.</summary>
    public SceneObject? Create(string path, SceneObject? parent = null) => Get(path)?.Copy(parent);

    private IEnumerable<string> Similar(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        return _builders.Keys
            .Where(key => key.Contains(name, StringComparison.OrdinalIgnoreCase) || Common(key, path) > path.Length / 2)
            .OrderByDescending(key => Common(key, path)).Take(5);
    }

    private static int Common(string one, string other)
    {
        var length = 0;
        while (length < one.Length
            && length < other.Length
            && char.ToLowerInvariant(one[length]) == char.ToLowerInvariant(other[length]))
        {
            length++;
        }
        return length;
    }
}
