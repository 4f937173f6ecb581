using System.Globalization;

namespace orvel.game;

// Which packs the tables come from. Tables that the pack of the player's group lacks come from the base pack.
public sealed partial class GameConfig
{
    private readonly Dictionary<string, int> _confRefDic = [];
    private readonly Dictionary<string, int> _baseConfRefDic = [];

    /// <summary>When the packs were built whose tables are known.</summary>
    private readonly Dictionary<string, DateTime> _builtAt = [];
    private string _packConfRootPath = "";
    private string _newConfRootPath = "";
    private string _confFilePath = "";
    private int _groupID = -1;
    private int _confVersion = -1;

    /// <summary>The player's configuration group. A change of the stored group takes effect at the next start.</summary>
    public int groupID
    {
        get
        {
            if (_groupID >= 0) return _groupID;
            var stored = ReadLocalGroupId();
            _groupID = stored >= 0 && stored < CONF_VERSIONS.Count ? stored : 0;
            return _groupID;
        }
    }

    public int confVersion
    {
        get
        {
            if (_confVersion < 0) _confVersion = ChooseVersion();
            return _confVersion;
        }
    }

    /// <summary>What the level editor saved; nothing where its pack can't be read.</summary>
    public EditedRecords? Edits { get; private set; }

    private static string GroupFile => Path.Combine(World.Current.Folders.Data, "group.db");

    private string BaseConfFilePath => Path.Combine(_packConfRootPath, "Data0.dat");

    /// <summary>The stored group, or -1 where none is stored.</summary>
    public static int ReadLocalGroupId() => StringUtil.TryParseString(FileUtil.ReadAllText(GroupFile), -1);

    public static bool WriteLocalGroupId(int newGroupId) =>
        FileUtil.WriteAllText(GroupFile, newGroupId.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// The edits. A damaged pack throws, and is looked for again at the next call: its designer may have moved it away.
    /// </summary>
    public EditedRecords OpenEdits() => Edits ??= new(World.Folders.Data);

    /// <summary>The members of a table's document, which should be just its sheet. Null where there is no table.</summary>
    public static JSONMap? GetConfigCompeleteScene(string confName) => Instance.GetConfig(confName)?.dict;

    /// <summary>The pack that a table is read from.</summary>
    public string FileOf(string name) => _confRefDic.ContainsKey(name) ? _confFilePath : BaseConfFilePath;

    /// <summary>The table, or null and an error in the log where there is none or it is damaged.</summary>
    public CustomJSONObject? GetConfig(string name) =>
        Edits?.Get(name) ?? (GetShippedConfig(name) is { } table ? Edits?.Over(name, table) ?? table : null);

    public bool IsShipped(string name) => _confRefDic.ContainsKey(name) || _baseConfRefDic.ContainsKey(name);

    /// <summary>The table as it was built, without what the level editor saved.</summary>
    public CustomJSONObject? GetShippedConfig(string name)
    {
        try
        {
            FollowBuild();
            if (_confRefDic.TryGetValue(name, out var place) || _baseConfRefDic.TryGetValue(name, out place))
                return ConfigPack.Read(FileOf(name), name, place);
            GameDebug.LogErrorFormat("[GameConfig.GetConfig] Data{0} not exist!", name);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            GameDebug.LogError(error.Message);
        }

        return null;
    }

    protected override void OnCreated()
    {
        var folders = World.Folders;
        _packConfRootPath = folders.Content;
        _newConfRootPath = Path.Combine(folders.Data, "Config");
        try
        {
            OpenEdits();
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            GameDebug.LogError($"{error.Message} The levels are played as they were built.");
        }
    }

    private IEnumerator<Wait?> PreparePacks()
    {
        _ = confVersion;
        yield return null;
        for (var group = 0; group < CONF_VERSIONS.Count; group++)
        {
            var pack = Path.Combine(_packConfRootPath, $"Data{group}.dat");
            if (!File.Exists(pack))
                throw new FileNotFoundException($"The configuration pack {pack} is missing. Build the content first.");
        }

        OpenShipped(BaseConfFilePath, _baseConfRefDic);
        yield return null;
        if (_confFilePath == BaseConfFilePath) yield break;

        var isShipped = Path.GetDirectoryName(_confFilePath) == Path.GetDirectoryName(BaseConfFilePath);
        if (isShipped) OpenShipped(_confFilePath, _confRefDic);
        else OpenNewer();
        yield return null;
    }

    /// <summary>A designer builds the content while the level editor is open, and goes on there.</summary>
    private void FollowBuild()
    {
        Follow(BaseConfFilePath, _baseConfRefDic);
        Follow(_confFilePath, _confRefDic);

        void Follow(string pack, Dictionary<string, int> places)
        {
            if (_builtAt.TryGetValue(pack, out var time) && time != File.GetLastWriteTimeUtc(pack)) OpenShipped(pack, places);
        }
    }

    // Play without some of the tables would take from the player what they describe.
    private void OpenShipped(string pack, Dictionary<string, int> places)
    {
        _builtAt[pack] = File.GetLastWriteTimeUtc(pack);
        places.Clear();
        ConfigPack.InitConfRefDic(pack, places);
        ConfigPack.CheckSeal(pack, places);
    }

    private void OpenNewer()
    {
        try
        {
            ConfigPack.InitConfRefDic(_confFilePath, _confRefDic);

            // Whoever wrote it may know of no seal.
            if (_confRefDic.ContainsKey(ConfigPack.Seal)) ConfigPack.CheckSeal(_confFilePath, _confRefDic);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            _confRefDic.Clear();
            GameDebug.LogError($"{error.Message} The base pack stands in for it.");
        }
    }

    // A newer pack in the version folder replaces the group's own, unless the group was chosen by hand.
    private int ChooseVersion()
    {
        var builtIn = CONF_VERSIONS[groupID];
        var (version, file) = File.Exists(GroupFile) ? (-1, null) : NewestVersionFile();
        if (version != builtIn && (version > builtIn || CONF_VERSIONS.Contains(version)))
        {
            _confFilePath = file!;
            return version;
        }

        if (file != null) File.Delete(file);
        _confFilePath = Path.Combine(_packConfRootPath, $"Data{groupID}.dat");
        return builtIn;
    }

    private (int Version, string? File) NewestVersionFile()
    {
        var newest = (Version: -1, File: (string?)null);
        if (!Directory.Exists(_newConfRootPath)) return newest;
        foreach (var file in Directory.GetFiles(_newConfRootPath, "*.dat"))
        {
            var version = StringUtil.TryParseString(Path.GetFileNameWithoutExtension(file), -1);
            var older = version > newest.Version ? newest.File : file;
            if (version > newest.Version) newest = (version, file);
            if (older != null) File.Delete(older);
        }

        return newest;
    }
}
