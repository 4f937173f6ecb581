namespace orvel.game;

/// <summary>The configuration of the game: its tables, its levels and its fixed numbers.</summary>
public sealed partial class GameConfig : Singleton<GameConfig>
{
    private bool _isLoaded;

    /// <summary>Raised once when every table is initialised.</summary>
    public event OnLoadComplete? LoadComplete;

    /// <summary>Tells why the packs can't be used at all. <see cref="Load"/> may then be tried again.</summary>
    public event Action<string>? LoadFailed;

    /// <summary>Seconds without a move until a hint shows. The level settings replace it.</summary>
    public static float HINT_INTERVAL
    {
        get => World.Current.Single<Settings>().HintInterval;
        set => World.Current.Single<Settings>().HintInterval = value;
    }

    public static int CONF_DATA_VERSION
    {
        get => World.Current.Single<Settings>().DataVersion;
        set => World.Current.Single<Settings>().DataVersion = value;
    }

    /// <summary>How much of the tables is read, from 0 to 1.</summary>
    public float LoadProgress { get; private set; }

    public bool debugTutor { get; set; }

    public bool enableTutor { get; set; } = true;

    /// <summary>Starts reading all tables, one each frame. Later calls do nothing.</summary>
    public void Load()
    {
        if (_isLoaded) return;
        _isLoaded = true;
        StartRoutine(LoadConfig());
    }

    /// <summary>Reads all tables before it returns: for tools, tests and play without a screen.</summary>
    public void LoadNow()
    {
        if (_isLoaded) return;
        _isLoaded = true;
        for (var steps = LoadConfig(); steps.MoveNext();)
        {
        }
    }

    /// <summary>Makes the records readable and loads no table: for tools that need only some.</summary>
    public void OpenPacks()
    {
        for (var steps = PreparePacks(); steps.MoveNext();)
        {
        }
    }

    private IEnumerator<Wait?> LoadConfig()
    {
        for (var packs = PreparePacks(); ;)
        {
            try
            {
                if (!packs.MoveNext()) break;
            }
            catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                GameDebug.LogError(error.Message);
                _isLoaded = false;
                LoadFailed?.Invoke(error.Message);
                yield break;
            }

            yield return null;
        }

        for (var i = 0; i < Tables.Length; i++)
        {
            InitTable(Tables[i].Name, Tables[i].Init);
            LoadProgress = (i + 1f) / Tables.Length;
            yield return null;
        }

        LoadComplete?.Invoke();
    }

    // A broken table costs what it describes, not the whole game.
    private void InitTable(string table, Action init)
    {
        try
        {
            init();
        }
        catch (Exception error)
        {
            GameDebug.LogError($"[GameConfig] The table {table} can't be used: {error.Message} ({FileOf(table)})");
        }
    }

    private sealed class Settings
    {
        public float HintInterval { get; set; } = 5;

        public int DataVersion { get; set; } = 1;
    }
}
