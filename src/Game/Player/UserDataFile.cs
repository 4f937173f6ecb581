namespace orvel.game;

/// <summary>
/// Keeps the player's document in the file "game.dat". Writing happens beside the game and never leaves less than one whole
/// save: the new one is finished before it takes the place of the old one, and the old one stays until the next time.
/// </summary>
public sealed class UserDataFile : Singleton<UserDataFile>
{
    public const string FileName = "game.dat";
    public const string WriteFailedEvent = "UserDataFileWriteFailed";

    private const int Attempts = 3;
    private const float SecondsToNextTry = 5;

    private readonly Lock _gate = new();
    private string _path = "";
    private Task _writing = Task.CompletedTask;
    private CustomJSONObject? _pending;
    private Exception? _problem;
    private float _untilNextTry;
    private bool _isTold;

    private string New => _path + "_temp";

    private string Last => _path + "_last";

    /// <summary>The newest save that can be read, or a new player. Damaged ones and those of newer versions of the game are put aside.</summary>
    public UserModel Load(out SaveState state)
    {
        var damaged = false;
        foreach (var file in (string[])[_path, New, Last])
        {
            if (!File.Exists(file) || new FileInfo(file).Length == 0) continue;
            try
            {
                var json = Read(file);
                var version = json.GetInt("dataVersion", 0);
                var user = UserModel.Create(true, json);
                if (version > UserModel.dataVersion) File.Copy(file, $"{_path}_v{version}", true);

                // Left between the two renames of its last save: the next save must not write over the only whole one.
                if (file == New) File.Move(file, _path, true);
                state = damaged ? SaveState.Recovered : SaveState.Read;
                return user;
            }
            catch (Exception error) when (error is not OutOfMemoryException)
            {
                damaged = true;
                GameDebug.LogError($"The save {file} can't be read and is put aside: {error.Message}");
                File.Move(file, file + "_damaged", true);
            }
        }

        state = damaged ? SaveState.Lost : SaveState.New;
        return UserModel.Create(true);
    }

    /// <summary>Writes the document as it is now, soon. What waits already is replaced.</summary>
    public void Save(UserModel user)
    {
        var json = user.SerializeToJson(UserDataSerializeType.Local);
        lock (_gate)
        {
            _pending = json;
            if (_writing.IsCompleted) _writing = Task.Run(Write);
        }
    }

    /// <summary>Waits until everything is written. Returns whether it could be.</summary>
    public bool Flush()
    {
        lock (_gate)
        {
            if (_pending != null && _writing.IsCompleted) _writing = Task.Run(Write);
        }

        _writing.Wait();
        lock (_gate) return _pending == null;
    }

    protected override void OnCreated() => _path = Path.Combine(World.Folders.Data, FileName);

    protected override void OnUpdate(float delta)
    {
        lock (_gate)
        {
            if (_problem == null || !_writing.IsCompleted || (_untilNextTry -= World.Clock.UnscaledDelta) > 0) return;
            _untilNextTry = SecondsToNextTry;
            _writing = Task.Run(Write);
        }

        if (_isTold) return;
        _isTold = true;
        GameDebug.LogError($"The player's progress can't be saved: {_problem.Message}");
        EventManager.ExecuteEvent(WriteFailedEvent);
    }

    protected override void OnDestroyed()
    {
        Flush();
        base.OnDestroyed();
    }

    private static CustomJSONObject Read(string file)
    {
        var text = Crypter.DecryptToString(File.ReadAllBytes(file), BuildKeys.Save) ?? throw new InvalidDataException("It is cut or foreign.");
        return CustomJSON.Deserialize(text, false) is { isDict: true } json ? json : throw new InvalidDataException("It holds no document.");
    }

    private void Write()
    {
        for (var failures = 0; ;)
        {
            CustomJSONObject next;
            lock (_gate)
            {
                if (_pending == null || failures == Attempts) return;
                next = _pending;
            }

            try
            {
                Replace(Crypter.Encrypt(CustomJSON.Serialize(next, true), BuildKeys.Save));
                failures = 0;
                lock (_gate)
                {
                    if (_pending == next) _pending = null;
                    _problem = null;
                }
            }
            catch (Exception error) when (error is not OutOfMemoryException)
            {
                if (++failures == Attempts) _problem = error;
                else Thread.Sleep(50);
            }
        }
    }

    /// <summary>At every moment either this save or the one before it is whole, under one of the three names.</summary>
    private void Replace(byte[] bytes)
    {
        using (var file = File.Create(New))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(_path)) File.Move(_path, Last, true);
        File.Move(New, _path, true);
    }
}
