namespace orvel.game;

/// <summary>Keeps the player's document in the file "game.dat". Writing happens beside the game, on another thread.</summary>
public sealed class UserDataFile : Singleton<UserDataFile>
{
    public const string FileName = "game.dat";

    private const int Attempts = 3;
    private const int MillisecondsBetweenAttempts = 50;
    private const float SecondsToNextTry = 5;

    // The writer's thread shares the next three.
    private readonly Lock _gate = new();
    private CustomJSONObject? _pending;
    private Exception? _problem;
    private bool _isWriting;

    private readonly List<Action> _afterWriting = [];

    private SaveFile _file = null!;
    private string _statistics = "";
    private Task _writer = Task.CompletedTask;
    private float _untilNextTry;
    private bool _sawDamage;

    /// <summary>The last try to write has failed. It is tried again by itself.</summary>
    public bool IsFailing { get; private set; }

    private string MainPath => Path.Combine(World.Folders.Data, FileName);

    /// <summary>
    /// The newest save that can be read, or a new player. Damaged ones are put aside. One that a newer version of the game wrote
    /// is read as far as it goes and never written to: this version then saves beside it. Where a save can't be opened, this
    /// throws what the file system threw and leaves it alone. The tables come first: tasks that they don't name are taken back.
    /// </summary>
    public UserModel Load(out SaveState state)
    {
        if (TaskConfig.Current.items.Count == 0)
        {
            throw new InvalidOperationException("A save can't be read before the table of tasks.");
        }

        Flush();
        _file = new(MainPath);
        var user = ReadNewest(DateTime.MinValue);
        state = (user != null, _sawDamage) switch
        {
            (true, false) => SaveState.Read,
            (true, true) => SaveState.Recovered,
            (false, true) => SaveState.Lost,
            _ => SaveState.New,
        };
        _sawDamage = false;
        return user ?? UserModel.Create(true);
    }

    /// <summary>Why <see cref="Load"/> would throw now, or nothing.</summary>
    public string? WhyNotLoadable() => new SaveFile(MainPath).Obstacle()?.Message;

    /// <summary>Writes the document as it is now, soon. What waits already is replaced.</summary>
    public void Save(UserModel user)
    {
        var json = user.SerializeToJson(UserDataSerializeType.Local);
        lock (_gate)
        {
            _pending = json;
            StartWriter();
        }
    }

    /// <summary>Does something once all that was saved so far is written. No frame waits for that.</summary>
    public void AfterWriting(Action then) => _afterWriting.Add(then);

    /// <summary>Waits until everything is written. Returns whether it could be.</summary>
    public bool Flush()
    {
        lock (_gate) StartWriter();
        _writer.Wait();
        return CheckWritten();
    }

    protected override void OnCreated()
    {
        _file = new(MainPath);
        _statistics = World.Folders.Data + VaxoTracker.cacheFile;
    }

    protected override void OnUpdate(float delta)
    {
        CheckWritten();
        Exception? problem;
        lock (_gate)
        {
            problem = _problem;
            if (problem != null) _untilNextTry -= World.Clock.UnscaledDelta;
            if (problem != null && _untilNextTry <= 0)
            {
                _untilNextTry = SecondsToNextTry;
                StartWriter();
            }
        }

        // Once for each stretch of failures.
        if (problem != null && !IsFailing) GameDebug.LogError($"The player's progress can't be saved: {problem.Message}");
        IsFailing = problem != null;
    }

    protected override void OnDestroyed()
    {
        Flush();
        base.OnDestroyed();
    }

    private bool CheckWritten()
    {
        lock (_gate)
        {
            if (_pending != null) return false;
        }

        foreach (var then in _afterWriting) then();
        _afterWriting.Clear();
        return true;
    }

    private UserModel? ReadNewest(DateTime notBefore)
    {
        foreach (var (path, bytes) in _file.Candidates().Where(found => File.GetLastWriteTimeUtc(found.File) >= notBefore))
        {
            var isNewer = false;
            try
            {
                var json = SaveFile.Read(bytes);
                isNewer = notBefore == DateTime.MinValue && json.GetInt("dataVersion", 0) > UserModel.dataVersion;
                if (isNewer) return ReadBeside(path) ?? UserModel.Create(true, json);
                var user = UserModel.Create(true, json);
                _file.Adopt(path);
                return user;
            }
            catch (Exception error) when (error is not (OutOfMemoryException or IOException or UnauthorizedAccessException))
            {
                _sawDamage = true;
                GameDebug.LogError($"The save {path} can't be read: {error.Message}");
                if (isNewer) return null;
                SaveFile.SetAside(path);
            }
        }

        return null;
    }

    /// <summary>What this version has saved since a newer one last did.</summary>
    private UserModel? ReadBeside(string newer)
    {
        Log.Warning($"The save {newer} comes from a newer version of the game and is left as it is.");
        _file = new($"{MainPath}_v{UserModel.dataVersion}");
        SaveFile.ForgetFuture(newer);
        return ReadNewest(File.GetLastWriteTimeUtc(newer));
    }

    private void StartWriter()
    {
        if (_isWriting || _pending == null) return;
        _isWriting = true;
        _writer = Task.Run(Write);
    }

    private void Write()
    {
        for (var failures = 0; Next(failures) is { } json;)
        {
            try
            {
                _file.Write(json);
                failures = 0;
                lock (_gate)
                {
                    if (ReferenceEquals(_pending, json)) _pending = null;
                    _problem = null;
                }
            }
            catch (IOException) when (MakeRoom())
            {
                // It is tried again at once.
            }
            catch (Exception error)
            {
                // Also after a moment without memory: a writer that broke off would seem busy for ever, and nothing be saved.
                if (++failures < Attempts) Thread.Sleep(MillisecondsBetweenAttempts);
                else lock (_gate) _problem = error;
            }
        }
    }

    /// <summary>On a full disk, what is only counted gives way to what the player has reached. False where it has gone.</summary>
    private bool MakeRoom()
    {
        if (!File.Exists(_statistics)) return false;
        File.Delete(_statistics);
        return true;
    }

    /// <summary>The writer ends in the same step in which it finds nothing to do, so no save slips in between.</summary>
    private CustomJSONObject? Next(int failures)
    {
        lock (_gate)
        {
            _isWriting = _pending is not null && failures < Attempts;
            return _isWriting ? _pending : null;
        }
    }
}
