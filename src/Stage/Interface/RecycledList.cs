using System.Numerics;

namespace Stage;

/// <summary>
/// A long list in a scroll view that keeps objects only for the entries that can be seen. It stands on the content; its
/// entries are copies of a hidden one.
/// </summary>
public sealed class RecycledList : Component, IUsesUiRect
{
    private readonly Dictionary<int, SceneObject> _shown = [];
    private readonly List<SceneObject> _spare = [];
    private readonly List<int> _gone = [];
    private int _count;
    private bool _isStale = true;

    /// <summary>Fills an entry: its position in the list and its object.</summary>
    public Action<int, SceneObject>? Fill { get; set; }

    /// <summary>What entries are copied from. It is switched off itself.</summary>
    public SceneObject? Entry { get; set; }

    public Vector2 EntrySize { get; set; } = new(100, 100);

    public Vector2 Spacing { get; set; }

    /// <summary>How many entries stand side by side.</summary>
    public int Lanes { get; set; } = 1;

    public int Count
    {
        get => _count;
        set
        {
            _count = Math.Max(0, value);
            Refresh();
        }
    }

    /// <summary>The objects that stand for entries now.</summary>
    public IReadOnlyDictionary<int, SceneObject> Shown => _shown;

    private float Step => EntrySize.Y + Spacing.Y;

    /// <summary>Fills all entries anew before the next picture.</summary>
    public void Refresh()
    {
        _isStale = true;
        if (IsLive) Resize();
    }

    protected override void OnEnabled()
    {
        if (Entry.Exists()) Entry.SetActive(false);
        Resize();
    }

    protected override void OnLateUpdate(float delta)
    {
        if (!Entry.Exists() || Object.Parent?.UiRect is not { } viewport) return;
        var rect = Object.UiRect!.Rect;
        var seen = viewport.Rect;
        var low = Object.WorldToLocal(viewport.Object.LocalToWorld(new(seen.X, seen.Y, 0)));
        var high = Object.WorldToLocal(viewport.Object.LocalToWorld(new(seen.Right, seen.Top, 0)));
        var from = rect.Top - high.Y;
        var to = rect.Top - low.Y;

        // A little more than can be seen, for the next frame of a fast move.
        var first = Math.Max(0, (int)MathF.Floor((from / Step) - 0.5f) * Lanes);
        var end = Math.Min(_count, ((int)MathF.Floor((to / Step) + 0.5f) + 1) * Lanes);

        _gone.Clear();
        foreach (var index in _shown.Keys)
        {
            if (index < first || index >= end) _gone.Add(index);
        }

        foreach (var index in _gone)
        {
            _shown.Remove(index, out var thing);
            thing!.SetActive(false);
            _spare.Add(thing);
        }

        for (var index = first; index < end; index++)
        {
            if (_shown.TryGetValue(index, out var thing))
            {
                if (_isStale) Fill?.Invoke(index, thing);
                continue;
            }

            Show(index);
        }

        _isStale = false;
    }

    protected override void OnCopied() => _isStale = true;

    private void Show(int index)
    {
        SceneObject thing;
        if (_spare.Count > 0)
        {
            thing = _spare[^1];
            _spare.RemoveAt(_spare.Count - 1);
        }
        else
        {
            thing = Entry!.Copy(Object);
        }

        _shown[index] = thing;
        var rect = thing.GetUiRect();
        var x = (index % Lanes * (EntrySize.X + Spacing.X)) + (EntrySize.X * rect.Pivot.X);
        var y = (index / Lanes * Step) + (EntrySize.Y * (1 - rect.Pivot.Y));
        rect.AnchorAt(0, 1).Place(x, -y, EntrySize.X, EntrySize.Y);
        thing.SetActive(true);
        Fill?.Invoke(index, thing);
    }

    private void Resize()
    {
        var rows = (_count + Lanes - 1) / Lanes;
        Object.UiRect!.Height = Math.Max(0, (rows * Step) - Spacing.Y);
    }
}
