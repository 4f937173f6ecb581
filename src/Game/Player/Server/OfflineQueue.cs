namespace orvel.game;

/// <summary>
/// A list that outlives the program and is sent from its head, one item at a time. Without a server it only grows, so its file is
/// read and written beside the game.
/// </summary>
internal sealed class OfflineQueue<T>(string file, Func<T, object?> write, Func<CustomJSONObject, T?> read) where T : class
{
    private const double SendInterval = 0.2, RetryDelay = 5;

    private List<T>? _items;
    private Task<(List<T> Items, bool IsWhole)>? _reading;
    private Task<bool>? _writing;
    private bool _isDirty;
    private bool _isInFlight;
    private double _pause = SendInterval;
    private double _lastResult;
    private double _nextWrite;

    public IReadOnlyList<T> Items => Loaded;

    private List<T> Loaded => _items ??= Load();

    private Task<(List<T> Items, bool IsWhole)> Reading => _reading ??= StartReading();

    private string FullPath => World.Current.Folders.Data + file;

    public void Add(T item)
    {
        Loaded.Add(item);
        _isDirty = true;
    }

    /// <summary>Has what has changed written, and hands out the head if it is due. It is in flight from then on.</summary>
    public T? Step()
    {
        if (!Reading.IsCompleted) return null;
        if (_writing is { IsCompleted: true }) EndWriting();
        if (_isDirty && _writing == null && World.Current.Clock.Real >= _nextWrite) StartWriting();
        if (Loaded.Count == 0 || _isInFlight || TimeUtil.GetUTCTimestamp() - _lastResult <= _pause) return null;
        _isInFlight = true;
        return Loaded[0];
    }

    public void Finish(T item, bool succeeded, bool remove)
    {
        _isInFlight = false;
        _pause = succeeded ? SendInterval : RetryDelay;
        _lastResult = TimeUtil.GetUTCTimestamp();
        if (remove) _isDirty |= Loaded.Remove(item);
    }

    /// <summary>Returns once the file is written, or has failed.</summary>
    public void Save()
    {
        EndWriting();
        if (_isDirty) StartWriting();
        EndWriting();
    }

    private void StartWriting()
    {
        var path = FullPath;
        var items = Loaded.ToArray();
        _isDirty = false;
        _writing = Task.Run(() => FileUtil.SafeWriteAllText(path, JsonSets.Write(items.Select(write)).ToString()));
    }

    /// <summary>A failed write is tried again, but not in every frame.</summary>
    private void EndWriting()
    {
        if (_writing?.Result == false)
        {
            _isDirty = true;
            _nextWrite = World.Current.Clock.Real + RetryDelay;
        }

        _writing = null;
    }

    private Task<(List<T> Items, bool IsWhole)> StartReading()
    {
        var path = FullPath;
        return File.Exists(path) || File.Exists(SafeFile.DraftOf(path))
            ? Task.Run(() => Read(path))
            : Task.FromResult((new List<T>(), true));
    }

    private (List<T> Items, bool IsWhole) Read(string path)
    {
        if (FileUtil.SafeReadAllText(path) is not { } text) return ([], true);
        var listed = StringUtil.DeserializeFromStringToQKJson(text)?.list;
        var items = (listed ?? []).OfType<CustomJSONObject>().Select(read).OfType<T>().ToList();
        return (items, items.Count == listed?.Count);
    }

    private List<T> Load()
    {
        var (items, isWhole) = Reading.Result;
        _isDirty = !isWhole;
        if (_isDirty) GameDebug.LogError($"The queue {file} is damaged; {items.Count} of its entries could be read.");
        return items;
    }
}
