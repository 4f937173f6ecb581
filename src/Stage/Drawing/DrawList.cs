namespace Stage;

/// <summary>
/// Everything enabled that can be seen, put in order and turned into few batches once a frame. Devices read the batches
/// after <see cref="Collect"/>. Nothing is allocated while nothing new appears.
/// </summary>
public sealed class DrawList
{
    private readonly List<Layered> _members = [];
    private readonly List<SortingGroup> _groups = [];
    private readonly List<Camera> _cameras = [];
    private readonly List<DrawPass> _passes = [];
    private readonly HashSet<Type> _broken = [];
    private readonly DrawOrder _top = new();
    private readonly DrawBrush _brush = new();
    private bool _isStale = true;
    private int _lastTicket;
    private int _sentPixels;

    /// <summary>
    /// Tells of each texture that a frame has waited for, since nobody had announced it in <see cref="Expected"/>, and who shows
    /// it.
    /// </summary>
    public event Action<Texture, Renderer>? Waited;

    /// <summary>A white pixel, to draw plain areas with.</summary>
    public Sprite White { get; } = new(
        "white", new Texture("white", 4, 4, static () => Enumerable.Repeat((byte)255, 64).ToArray()),
        new(1, 1, 2, 2), new(0.5f, 0.5f), 2);

    public Camera? MainCamera =>
        _cameras.Find(static camera => camera.IsMain) ?? _cameras.Find(static camera => camera.Layers is not []);

    /// <summary>
    /// How many textures may share a batch, up to eight: more make fewer batches, each costlier to draw without a graphics card.
    /// </summary>
    public int TexturesPerBatch
    {
        get => _brush.TexturesPerBatch;
        set => _brush.TexturesPerBatch = Math.Clamp(value, 1, DrawBrush.MostTextures);
    }

    /// <summary>What each camera draws, in order.</summary>
    public IReadOnlyList<DrawPass> Passes => _passes;

    public IReadOnlyList<DrawBatch> Batches => _brush.Batches;

    public IReadOnlyList<Texture> Textures => _brush.Textures;

    /// <summary>
    /// Textures that nothing shows yet. The device takes them, with the next frame or in the background, so that their first use
    /// costs no time. What it has is no longer in here.
    /// </summary>
    public HashSet<Texture> Expected { get; } = [];

    /// <summary>
    /// Textures that won't be shown for a while. The device lets go of them with the next frame; they come back by themselves.
    /// </summary>
    public HashSet<Texture> Unwanted { get; } = [];

    /// <summary>True where somebody sees each frame, and would notice one that has to wait.</summary>
    public bool IsWatched { get; set; }

    /// <summary>
    /// Whether something hides the scene. Then the device takes what is expected as fast as it can, and not one a frame.
    /// </summary>
    public Func<bool> IsCovered { get; set; } = static () => false;

    /// <summary>True where nobody sees the frames, but <see cref="Rehearse"/> goes through them as if.</summary>
    public bool IsRehearsed { get; set; }

    /// <summary>True where what is expected comes one after the other, and whoever shows it has to wait for it.</summary>
    public bool BringsInTurn => IsWatched || IsRehearsed;

    /// <summary>How often it was put together: the clock by which textures grow old.</summary>
    public long Collections { get; private set; }

    public ArraySegment<Vertex> Vertices => _brush.Vertices;

    public ArraySegment<ushort> Indices => _brush.Indices;

    /// <summary>Sorts what there is and lets it draw. Changes nothing in the scene.</summary>
    public void Collect()
    {
        Collections++;
        Sort();
        _passes.Clear();
        _brush.Clear();
        foreach (var camera in _cameras)
        {
            var firstBatch = _brush.Batches.Count;
            _brush.Begin(camera.View, camera.World.Screen.Height * camera.Viewport.Height / (camera.HalfHeight * 2));
            for (var i = 0; i < _top.Count; i++)
            {
                if (camera.Sees(_top[i])) Draw(_top[i]);
            }

            _brush.EndBatch();
            _passes.Add(
                new(camera.Viewport, camera.ViewProjection, camera.ClearColor, firstBatch, _brush.Batches.Count - firstBatch));
        }
    }

    /// <summary>To be called by devices before they take a texture that they draw in this frame.</summary>
    public void Needs(Texture texture)
    {
        texture.LastNeeded = Collections;
        if (texture.Device == null) Waited?.Invoke(texture, _brush.Askers[_brush.Textures.IndexOf(texture)]);
    }

    /// <summary>Goes through a frame that nobody sees, so that it tells what a device would have waited for.</summary>
    public void Rehearse()
    {
        Collect();
        foreach (var texture in Unwanted) texture.Forget();
        Unwanted.Clear();
        TakeExpected();
        foreach (var texture in Textures)
        {
            Needs(texture);
            texture.Device ??= this;
        }
    }

    /// <summary>Devices take a large texture for several frames, and only then the next.</summary>
    private void TakeExpected()
    {
        const int PixelsAFrame = 256 * 1024;
        Expected.RemoveWhere(static texture => texture.Device != null);
        if (Expected.Count == 0) return;
        var next = Expected.First();
        _sentPixels += PixelsAFrame;
        if (_sentPixels < next.Width * next.Height) return;
        _sentPixels = 0;
        next.Device = this;
        Expected.Remove(next);
    }

    /// <summary>Numbers everything in drawing order, for those who ask what lies above what.</summary>
    internal void Arrange()
    {
        Sort();
        Arrange(_top, 0);
    }

    /// <summary>The frontmost thing that passes the test, as the player sees it: from the last drawn to the first.</summary>
    public Renderer? Frontmost(Func<Renderer, Camera, bool> test)
    {
        Sort();
        for (var i = _cameras.Count - 1; i >= 0; i--)
        {
            for (var j = _top.Count - 1; j >= 0; j--)
            {
                if (_cameras[i].Sees(_top[j]) && Frontmost(_top[j], _cameras[i], test) is { } found) return found;
            }
        }

        return null;
    }

    internal void Add(Layered member)
    {
        member.Ticket = ++_lastTicket;
        member.Slot = _members.Count;
        _members.Add(member);
        if (member is SortingGroup group) _groups.Add(group);
        _isStale = true;
    }

    internal void Remove(Layered member)
    {
        var last = _members[^1];
        _members[member.Slot] = last;
        last.Slot = member.Slot;
        _members.RemoveAt(_members.Count - 1);
        if (member is SortingGroup group) _groups.Remove(group);
        _isStale = true;
    }

    internal void Add(Camera camera)
    {
        camera.Ticket = ++_lastTicket;
        _cameras.Add(camera);
    }

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    /// <summary>Counts up whenever an object has moved in the tree.</summary>
    internal int TreeVersion { get; private set; }

    /// <summary>An object got another parent or another place among its siblings.</summary>
    internal void TreeChanged()
    {
        _isStale = true;
        TreeVersion++;
    }

    private static int Arrange(DrawOrder order, int next)
    {
        for (var i = 0; i < order.Count; i++)
        {
            order[i].DrawPlace = next++;
            if (order[i] is SortingGroup group) next = Arrange(group.Members, next);
        }

        return next;
    }

    private static Renderer? Frontmost(Layered member, Camera camera, Func<Renderer, Camera, bool> test)
    {
        if (member is not SortingGroup group) return member is Renderer renderer && test(renderer, camera) ? renderer : null;
        for (var i = group.Members.Count - 1; i >= 0; i--)
        {
            if (Frontmost(group.Members[i], camera, test) is { } found) return found;
        }

        return null;
    }

    private static DrawOrder? GroupOf(Layered member)
    {
        var at = member.Object;
        if (member is SortingGroup group)
        {
            if (group.StandsAlone) return null;
            at = at.Parent;
        }

        for (; at != null; at = at.Parent)
        {
            if (at.SortingGroup is { } found) return found.Members;
        }

        return null;
    }

    private static int Number(SceneObject thing, int next)
    {
        // Counted loops: an enumerator of these lists would be garbage, and this runs whenever anything appears.
        for (var i = 0; i < thing.Components.Count; i++)
        {
            if (thing.Components[i] is Layered member) member.TreePlace = next++;
        }

        for (var i = 0; i < thing.Children.Count; i++) next = Number(thing.Children[i], next);
        return next;
    }

    private void Sort()
    {
        if (_isStale) Regroup();
        _top.Sort(byTree: false);
        foreach (var group in _groups) group.Members.Sort(group.DrawsInTreeOrder);
        _cameras.Sort(
            static (one, other) =>
                one.Order != other.Order ? one.Order.CompareTo(other.Order) : one.Ticket.CompareTo(other.Ticket));
    }

    private void Regroup()
    {
        _isStale = false;
        _top.Clear();
        foreach (var group in _groups)
        {
            group.Members.Clear();
            if (group.DrawsInTreeOrder) Number(group.Object, 0);
        }

        foreach (var member in _members)
        {
            (_groups.Count == 0 ? _top : GroupOf(member) ?? _top).Add(member);
            member.IsOnCanvas = _groups.Count > 0 && Canvas.Of(member.Object) != null;
        }
    }

    private void Draw(Layered member)
    {
        if (member is SortingGroup group)
        {
            for (var i = 0; i < group.Members.Count; i++) Draw(group.Members[i]);
            return;
        }

        var renderer = (Renderer)member;
        _brush.Take(renderer);
        try
        {
            renderer.Draw(_brush);
        }
        catch (Exception error) when (!World.Current.Log.Rethrows)
        {
            if (_broken.Add(renderer.GetType()))
            {
                Log.Error($"{renderer.GetType().Name} of {renderer.Object.Path} can't be drawn: {error}");
            }
        }
    }
}
