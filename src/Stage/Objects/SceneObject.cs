namespace Stage;

/// <summary>
/// A thing in a scene: a name, a place, ordered children and components.
/// Calls on a destroyed object do nothing; test with <see cref="Existence.Exists(SceneObject)"/>.
/// </summary>
public sealed partial class SceneObject
{
    private readonly List<SceneObject> _children = [];
    private readonly List<Component> _components = [];
    private bool _activeSelf = true;
    private bool _isGoing;

    /// <summary>Makes an object in the active scene, or below a parent where one is given.</summary>
    public SceneObject(string name, SceneObject? parent = null)
        : this(World.Current, name, parent)
    {
        if (parent == null) (World.Assembling == 0 ? World.Scenes.Active : World.Scenes.Assembled)?.AddRoot(this);
    }

    private SceneObject(World world, string name, SceneObject? parent)
    {
        World = world;
        Name = name;
        IsAssembled = world.Assembling > 0 || parent is { IsAssembled: true };
        IsActive = !IsAssembled;
        if (parent == null) return;
        Parent = parent;
        parent._children.Add(this);
        IsActive = !IsAssembled && parent.IsActive;
    }

    public World World { get; }

    public string Name { get; set; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf => _activeSelf;

    /// <summary>True while it and all its parents are switched on.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The scene it stands in; none while it belongs to a template.</summary>
    public Scene? Scene => Parent != null ? Parent.Scene : RootScene;

    /// <summary>Names from the root down, divided by slashes.</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null || IsDestroyed) return;
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.ChildrenChanged();
            World.Drawing.TreeChanged();
        }
    }

    internal Scene? RootScene { get; set; }

    /// <summary>True while it is part of a template or a scene being put together: nothing in it lives yet.</summary>
    internal bool IsAssembled { get; private set; }

    public void SetActive(bool active)
    {
        if (IsDestroyed || _activeSelf == active) return;
        _activeSelf = active;
        if (!IsAssembled) RefreshActive();
    }

    /// <summary>
    /// Moves it below another parent, or to the top of the scene. Keeps its place in the world, or its local one.
    /// </summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (IsDestroyed || parent == Parent) return;
        if (parent != null && (parent.IsDestroyed || parent.IsBelow(this)))
            throw new InvalidOperationException($"{Name} can't be put below {parent.Path}: that is gone or stands below it.");

        var pose = keepWorld ? new WorldPose(this) : default;
        if (Parent != null)
        {
            var old = Parent;
            Parent = null;
            old._children.Remove(this);
            old.ChildrenChanged();
        }
        else
        {
            RootScene?.RemoveRoot(this);
        }

        Parent = parent;
        if (parent == null) World.Scenes.Active.AddRoot(this);
        else parent._children.Add(this);

        MarkMoved();
        World.Drawing.TreeChanged();
        if (keepWorld) pose.ApplyTo(this);
        ParentChanged(keepWorld);
        parent?.ChildrenChanged();
        if (IsAssembled && parent is not { IsAssembled: true }) Wake();
        else if (!IsAssembled) RefreshActive();
    }

    public T AddComponent<T>() where T : Component, new() => AddComponent(new T());

    public T AddComponent<T>(T component) where T : Component
    {
        PrepareFor(component);
        component.Attach(this);
        _components.Add(component);
        ComponentsChanged(component);
        if (!IsAssembled && IsActive && !IsDestroyed)
        {
            component.RunCreated();
            component.RefreshRunning();
        }

        return component;
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T { } found) return found;
        }

        return null;
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>The first in this object and below, parents before their children.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !_activeSelf) return null;
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in _children)
        {
            if (child.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        }

        return null;
    }

    public T? GetComponentInParent<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at.GetComponent<T>() is { } found) return found;
        }

        return null;
    }

    /// <summary>All in this object and below, parents before their children.</summary>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>The object below this one at a path of names such as "Panel/Buttons/Play", inactive ones too.</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var part in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            at = at._children.Find(child => child.IsCalled(part));
            if (at == null) return null;
        }

        return at;
    }

    /// <summary>The first object of this name anywhere below, inactive ones too.</summary>
    public SceneObject? FindBelow(string name)
    {
        foreach (var child in _children)
        {
            if (child.IsCalled(name)) return child;
        }

        foreach (var child in _children)
        {
            if (child.FindBelow(name) is { } found) return found;
        }

        return null;
    }

    public bool IsBelow(SceneObject other)
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at == other) return true;
        }

        return false;
    }

    /// <summary>Destroys it and all below at the end of this frame, or so many scaled seconds later.</summary>
    public void Destroy(double seconds = 0)
    {
        if (IsDestroyed) return;
        if (seconds > 0)
        {
            World.DestroyLater(this, seconds);
            return;
        }

        _isGoing = true;
        World.DestroyAtEndOfFrame(this);
    }

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        if (Parent != null)
        {
            Parent._children.Remove(this);
            if (!Parent.IsDestroyed) Parent.ChildrenChanged();
        }
        else
        {
            RootScene?.RemoveRoot(this);
        }

        DestroyTree();
    }

    public override string ToString() => Path;

    /// <summary>
    /// Whether it answers to a name. What goes at the end of this frame leaves its name to its successor at once.
    /// </summary>
    internal bool IsCalled(string name) => !_isGoing && Name == name;

    internal void Forget(Component component)
    {
        _components.Remove(component);
        ComponentsChanged(component);
    }

    /// <summary>Brings an assembled tree to life: every creation step first, then everything is enabled.</summary>
    internal void Wake()
    {
        MarkAlive();
        RefreshActive();
    }

    partial void PrepareFor(Component component);

    partial void ComponentsChanged(Component component);

    partial void ParentChanged(bool keptWorld);

    partial void ChildrenChanged();

    private void MarkAlive()
    {
        IsAssembled = false;
        foreach (var child in _children) child.MarkAlive();
    }

    private void RefreshActive()
    {
        SpreadActive(_activeSelf && (Parent == null || Parent.IsActive));
        CreateLive();
        SwitchComponents();
    }

    private void SpreadActive(bool active)
    {
        IsActive = active;
        foreach (var child in _children) child.SpreadActive(active && child._activeSelf);
    }

    private void CreateLive()
    {
        if (!IsActive || IsDestroyed) return;
        for (var i = 0; i < _components.Count; i++) _components[i].RunCreated();
        for (var i = 0; i < _children.Count; i++) _children[i].CreateLive();
    }

    private void SwitchComponents()
    {
        for (var i = 0; i < _components.Count; i++) _components[i].RefreshRunning();
        for (var i = 0; i < _children.Count; i++) _children[i].SwitchComponents();
    }

    private void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !_activeSelf) return;
        foreach (var component in _components)
        {
            if (component is T match) found.Add(match);
        }

        foreach (var child in _children) child.Collect(found, includeInactive);
    }

    private void DestroyTree()
    {
        if (IsDestroyed) return;
        for (var i = _components.Count - 1; i >= 0; i--)
        {
            if (i < _components.Count) _components[i].RunDestroyed();
        }

        IsActive = false;
        while (_children.Count > 0)
        {
            var last = _children[^1];
            last.DestroyTree();
            _children.Remove(last);
        }

        IsDestroyed = true;
    }
}
