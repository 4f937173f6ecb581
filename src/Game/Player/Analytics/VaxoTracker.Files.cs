namespace orvel.game;

/// <content>The queue's file, and the one that remembers under which id events are reported.</content>
public partial class VaxoTracker
{
    public const string cacheFile = "/iitit.bin", cacheInfoFile = "/iititi.bin";

    private const double SaveInterval = 10;

    private Queue<TrackItem> _queue = [];
    private Task<List<TrackItem>>? _reading;
    private Task<bool> _writing = Task.FromResult(true);
    private bool _dirty;
    private double _lastSave;

    /// <summary>The oldest first.</summary>
    public IReadOnlyCollection<TrackItem> Events => LoadQueue();

    /// <summary>The device's id as it was when it was first asked for.</summary>
    public DeviceID TrackId => field ??= InitInfo() ?? SaveInfo(NativeUtil.GetDeviceIdentifier());

    /// <summary>Returns once the file is written.</summary>
    public void SaveQueue()
    {
        _dirty |= !_writing.Result;
        if (_dirty) StartSaving();
        _writing.Wait();
    }

    protected override void OnCreated()
    {
        // Beside the start, which has enough to do.
        var path = World.Folders.Data + cacheFile;
        _reading = Task.Run(() => FileUtil.SafeBinartFormatterReadList<TrackItem>(path));
        World.PauseChanged += OnPauseChanged;
        World.Quitting += SaveQueue;
    }

    /// <summary>While the player's own progress finds no room on the disk, this takes none.</summary>
    protected override void OnUpdate(float delta)
    {
        if (_dirty
            && _writing.IsCompleted
            && _reading?.IsCompleted != false
            && !UserDataFile.Instance.IsFailing
            && TimeUtil.GetUTCTimestamp() - _lastSave > SaveInterval)
        {
            StartSaving();
        }
    }

    protected override void OnDestroyed()
    {
        World.PauseChanged -= OnPauseChanged;
        World.Quitting -= SaveQueue;
        _writing.Wait();
    }

    /// <summary>The stored events, before those that have been recorded meanwhile.</summary>
    private Queue<TrackItem> LoadQueue()
    {
        if (_reading is not { Result: var stored }) return _queue;
        _reading = null;
        return _queue =
            new(stored.Where(item => item is { action: not null, v: not null, appVersion: not null })
                .Concat(_queue).TakeLast(MostEvents));
    }

    private void Enqueue(TrackItem item)
    {
        if (_queue.Count == MostEvents) _queue.Dequeue();
        _queue.Enqueue(item);
        _dirty |= item.persist;
    }

    /// <summary>Beside the game, so that no frame waits for the disk.</summary>
    private void StartSaving()
    {
        var path = World.Folders.Data + cacheFile;
        var items = LoadQueue().Where(item => item.persist).ToList();
        _dirty = false;
        _lastSave = TimeUtil.GetUTCTimestamp();
        _writing = Task.Run(() => FileUtil.SafeBinaryFormatterWrite(path, items));
    }

    private void OnPauseChanged(bool paused)
    {
        if (paused) SaveQueue();
    }

    private DeviceID? InitInfo() =>
        FileUtil.SafeReadAllBytes(World.Folders.Data + cacheInfoFile) is [_, ..] bytes
        && StringUtil.DeserializeFromStringToQKJson(Crypter.DecryptToString(bytes, BuildKeys.DeviceCache))
            ?.dict?.GetValueOrDefault("deviceID") is { isDict: true } device
        && int.TryParse(device.GetString("type", ""), out var type) && device.TryGet("id", out var id)
            ? new(type, id.s)
            : null;

    private DeviceID SaveInfo(DeviceID known)
    {
        var json = CustomJSONObject.CreateDict();
        var device = CustomJSONObject.CreateDict();
        device.Add("type", known.type);
        device.Add("id", known.id);
        json.Add("deviceID", device);
        FileUtil.SafeWriteAllBytes(World.Folders.Data + cacheInfoFile, Crypter.Encrypt(json.ToString(), BuildKeys.DeviceCache));
        return known;
    }
}
