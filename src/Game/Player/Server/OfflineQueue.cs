namespace orvel.game;

/// <summary>A list that outlives the program and is sent from its head, one item at a time.</summary>
internal sealed class OfflineQueue<T>(string file, Func<T, object?> write, Func<CustomJSONObject, T?> read) where T : class
{
    private const double SendInterval = 0.2, RetryDelay = 5;

    private List<T>? _items;
    private bool _isDirty;
    private bool _isInFlight;
    private double _pause = SendInterval;
    private double _lastResult;
    private double _nextWrite;

    public IReadOnlyList<T> Items => Loaded;

    private List<T> Loaded => _items ??= Load();

    private string FullPath => World.Current.Folders.Data + file;

    public void Add(T item)
    {
        Loaded.Add(item);
        _isDirty = true;
    }

    /// <summary>Writes what has changed, and hands out the head if it is due. It is in flight from then on.</summary>
    public T? Step()
    {
        if (World.Current.Clock.Real >= _nextWrite) Save();
        if (Loaded.Count == 0 || _isInFlight || TimeUtil.GetUTCTimestamp() - _lastResult <= _pause) return null;
        _isInFlight = true;
        return Loaded[0];
    }

    public void Finish(T item, bool succeeded, bool remove)
    {
        (_isInFlight, _pause, _lastResult) = (false, succeeded ? SendInterval : RetryDelay, TimeUtil.GetUTCTimestamp());
        if (remove) _isDirty |= Loaded.Remove(item);
    }

    /// <summary>A failed write is tried again, but not in every frame.</summary>
    public void Save()
    {
        if (!_isDirty) return;
        _isDirty = !FileUtil.SafeWriteAllText(FullPath, JsonSets.Write(Loaded.Select(write)).ToString());
        if (_isDirty) _nextWrite = World.Current.Clock.Real + RetryDelay;
    }

    private List<T> Load()
    {
        if (FileUtil.SafeReadAllText(FullPath) is not { } text) return [];
        var listed = CustomJSON.Deserialize(text, true)?.list;
        var items = (listed ?? []).OfType<CustomJSONObject>().Select(read).OfType<T>().ToList();
        _isDirty = items.Count != listed?.Count;
        if (_isDirty) GameDebug.LogError($"The queue {file} is damaged; {items.Count} of its entries could be read.");
        return items;
    }
}
