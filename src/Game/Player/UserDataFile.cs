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

    private readonly Lock gate = new();
    private string path = "";
    private Task writing = Task.CompletedTask;
    private CustomJSONObject? pending;
    private Exception? problem;
    private float untilNextTry;
    private bool isTold;

    private string New => path + "_temp";

    private string Last => path + "_last";

    /// <summary>The newest save that can be read, or a new player. Damaged ones and those of newer versions of the game are put aside.</summary>
    public UserModel Load(out SaveState state)
    {
        var damaged = false;
        foreach (var file in (string[])[path, New, Last])
        {
            if (!File.Exists(file) || new FileInfo(file).Length == 0) continue;
            try
            {
                var json = Read(file);
                var version = json.GetInt("dataVersion", 0);
                var user = UserModel.Create(true, json);
                if (version > UserModel.dataVersion) File.Copy(file, $"{path}_v{version}", true);

                // Left between the two renames of its last save: the next save must not write over the only whole one.
                if (file == New) File.Move(file, path, true);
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
        lock (gate)
        {
            pending = json;
            if (writing.IsCompleted) writing = Task.Run(Write);
        }
    }

    /// <summary>Waits until everything is written. Returns whether it could be.</summary>
    public bool Flush()
    {
        lock (gate)
        {
            if (pending != null && writing.IsCompleted) writing = Task.Run(Write);
        }

        writing.Wait();
        lock (gate) return pending == null;
    }

    protected override void OnCreated() => path = Path.Combine(World.Folders.Data, FileName);

    protected override void OnUpdate(float delta)
    {
        lock (gate)
        {
            if (problem == null || !writing.IsCompleted || (untilNextTry -= World.Clock.UnscaledDelta) > 0) return;
            untilNextTry = SecondsToNextTry;
            writing = Task.Run(Write);
        }

        if (isTold) return;
        isTold = true;
        GameDebug.LogError($"The player's progress can't be saved: {problem.Message}");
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
            lock (gate)
            {
                if (pending == null || failures == Attempts) return;
                next = pending;
            }

            try
            {
                Replace(Crypter.Encrypt(CustomJSON.Serialize(next, true), BuildKeys.Save));
                failures = 0;
                lock (gate)
                {
                    if (pending == next) pending = null;
                    problem = null;
                }
            }
            catch (Exception error) when (error is not OutOfMemoryException)
            {
                if (++failures == Attempts) problem = error;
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

        if (File.Exists(path)) File.Move(path, Last, true);
        File.Move(New, path, true);
    }
}
