namespace Stage;

/// <summary>
/// The scenes that a program knows and those that are loaded. Scenes are registered with the code that builds them.
/// </summary>
public sealed class SceneSet
{
    private readonly World _world;
    private readonly Dictionary<string, Recipe> _recipes = [];
    private readonly List<string> _order = [];
    private readonly List<Scene> _loaded = [];
    private readonly List<SceneLoad> _loading = [];
    private readonly Scene _persistent = new("Persistent");

    internal SceneSet(World world)
    {
        _world = world;
        Active = new Scene("Empty");
        _loaded.Add(Active);
    }

    /// <summary>Raised before all scenes go to make room for another one, while everything in them still lives.</summary>
    public event Action? Changing;

    /// <summary>Raised when everything in a newly loaded scene has been created.</summary>
    public event Action<Scene>? Loaded;

    /// <summary>New objects without a parent appear here.</summary>
    public Scene Active { get; private set; }

    /// <summary>All loaded scenes and, last, the objects that outlive them.</summary>
    public IEnumerable<Scene> All => _loaded.Append(_persistent);

    /// <summary>
    /// Makes a scene known; the first one registered has build position 0. The optional preparation runs a step a frame
    /// before a background load builds the scene, and yields its progress from 0 to 1.
    /// </summary>
    public void Register(string name, Action build, Func<IEnumerator<float>>? prepare = null)
    {
        if (!_recipes.ContainsKey(name)) _order.Add(name);
        _recipes[name] = new(build, prepare);
    }

    public bool Knows(string name) => _recipes.ContainsKey(name);

    public void Load(int buildPosition, bool additive = false) => Load(_order[buildPosition], additive);

    /// <summary>Loads at once. Unless it is additive, all other scenes are unloaded first.</summary>
    public Scene Load(string name, bool additive = false)
    {
        var recipe = Recipe.Of(_recipes, name);
        if (!additive)
        {
            Changing?.Invoke();
            UnloadLoaded();
        }

        var scene = new Scene(name);
        _loaded.Add(scene);
        var before = Active;
        Active = scene;
        Assemble(scene, recipe.Build);

        foreach (var root in scene.Roots.ToArray()) root.Wake();
        if (additive) Active = before;
        Loaded?.Invoke(scene);
        return scene;
    }

    /// <summary>Loads in steps, one a frame.</summary>
    public SceneLoad LoadInBackground(string name, bool additive = false)
    {
        var load = new SceneLoad(name, additive, Recipe.Of(_recipes, name).Prepare?.Invoke());
        _loading.Add(load);
        return load;
    }

    /// <summary>Unloads all scenes but one that was loaded beside them, as if that had been loaded just now.</summary>
    public void SwitchTo(string name)
    {
        var kept = _loaded.Find(scene => scene.Name == name)
            ?? throw new ArgumentException($"\"{name}\" is not loaded. Load it additively first.");
        Changing?.Invoke();
        foreach (var scene in _loaded.FindAll(scene => scene != kept)) Unload(scene);
        Active = kept;
        Loaded?.Invoke(kept);
    }

    /// <summary>Moves an object to the top and out of its scene, so that it lives until the program ends.</summary>
    public void KeepAlways(SceneObject thing)
    {
        if (thing.IsDestroyed || thing.RootScene == _persistent) return;
        if (thing.Parent != null) thing.SetParent(null);
        thing.RootScene?.RemoveRoot(thing);
        _persistent.AddRoot(thing);
    }

    /// <summary>
    /// Makes an object that outlives every scene and lives at once, even while a scene or template is put together.
    /// </summary>
    public SceneObject CreateLasting(string name, Action<SceneObject> fill)
    {
        var assembling = _world.Assembling;
        _world.Assembling = 0;
        try
        {
            var thing = new SceneObject(name);
            KeepAlways(thing);
            fill(thing);
            return thing;
        }
        finally
        {
            _world.Assembling = assembling;
        }
    }

    /// <summary>
    /// The first object of this name, or at this path from a top object, in all scenes; inactive ones only if asked.
    /// </summary>
    public SceneObject? Find(string nameOrPath, bool includeInactive = false)
    {
        var fromRoot = nameOrPath.StartsWith('/');
        var parts = nameOrPath.Trim('/').Split('/', 2);
        foreach (var root in All.SelectMany(scene => scene.Roots).ToArray())
        {
            var top = root.IsCalled(parts[0]) ? root : null;
            if (!fromRoot) top ??= root.FindBelow(parts[0]);
            var found = parts.Length > 1 ? top?.Find(parts[1]) : top;
            if (found != null && (includeInactive || found.IsActive)) return found;
        }

        return null;
    }

    /// <summary>The first component of this type in all scenes.</summary>
    public T? FindComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (var scene in All)
        {
            foreach (var root in scene.Roots)
            {
                if (root.GetComponentInChildren<T>(includeInactive) is { } found) return found;
            }
        }

        return null;
    }

    /// <summary>Where new top objects go while a scene is put together; none while a template is.</summary>
    internal Scene? Assembled { get; private set; }

    /// <summary>Runs code that puts objects together without bringing them to life.</summary>
    internal void Assemble(Scene? into, Action build)
    {
        var before = Assembled;
        Assembled = into;
        _world.Assembling++;
        try
        {
            build();
        }
        finally
        {
            _world.Assembling--;
            Assembled = before;
        }
    }

    internal void Step()
    {
        for (var i = 0; i < _loading.Count; i++)
        {
            var load = _loading[i];
            if (load.Preparation is { } steps && load.Progress < 0.9f && steps.MoveNext())
            {
                load.Progress = Math.Min(0.899f, steps.Current * 0.9f);
                continue;
            }

            load.Progress = 0.9f;
            if (!load.AllowActivation) continue;
            _loading.RemoveAt(i--);
            Load(load.Name, load.IsAdditive);
            load.Progress = 1;
            load.IsDone = true;
        }
    }

    internal void UnloadAll()
    {
        UnloadLoaded();
        foreach (var root in _persistent.Roots.ToArray()) root.DestroyNow();
    }

    private void UnloadLoaded()
    {
        foreach (var scene in _loaded.ToArray()) Unload(scene);
    }

    private void Unload(Scene scene)
    {
        _loaded.Remove(scene);
        foreach (var root in scene.Roots.ToArray()) root.DestroyNow();
        if (Active == scene && _loaded.Count > 0) Active = _loaded[^1];
    }

    private sealed record Recipe(Action Build, Func<IEnumerator<float>>? Prepare)
    {
        public static Recipe Of(Dictionary<string, Recipe> recipes, string name) => recipes.TryGetValue(name, out var recipe)
            ? recipe
            : throw new ArgumentException($"No scene is called \"{name}\". Known are: {string.Join(", ", recipes.Keys)}.");
    }
}
