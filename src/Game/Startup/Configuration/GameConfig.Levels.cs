namespace orvel.game;

// The levels: main ones up to 100000, bonus levels up to 110000 and side levels above.
public sealed partial class GameConfig
{
    private const int LastMainLevel = 100000;
    private const int LastBonusLevel = 110000;

    private Dictionary<int, LevelConfig> _levelsMap = [];
    private Dictionary<int, LevelConfig>? _sideLevelsMap;

    /// <summary>Main, bonus and side levels together.</summary>
    public int AllTypeOfLevelsCount_ { get; private set; }

    public LevelConfig[] bonusLevel { get; private set; } = [];

    /// <summary>The ids of the main levels, ascending.</summary>
    public IReadOnlyList<int> levelIdList { get; private set; } = [];

    /// <summary>Players go from one main level to the next, and to all others by other ways.</summary>
    public static bool IsMainLevel(int level) => level <= LastMainLevel;

    /// <summary>The number that is missing before a main level, so that nobody ever gets there. None where all is well.</summary>
    public static int? GapBefore(int level, IEnumerable<int> levels)
    {
        var last = levels.Where(other => other < level).DefaultIfEmpty(level - 1).Max();
        return IsMainLevel(level) && last < level - 1 ? last + 1 : null;
    }

    /// <summary>The number behind the last main level.</summary>
    public static int NextFree(IEnumerable<int> levels) =>
        1 + levels.Where(IsMainLevel).DefaultIfEmpty().Max();

    /// <summary>Replaces all levels by those of the table "levels". Main levels that are not open yet are left out.</summary>
    public void ParseLevels(CustomJSONObject? json)
    {
        var main = new Dictionary<int, LevelConfig>();
        var bonus = new List<LevelConfig>();
        _levelsMap = main;
        _sideLevelsMap = null;
        AllTypeOfLevelsCount_ = 0;
        foreach (var record in json?.Get("levels")?.list ?? [])
        {
            if (ReadLevel(record) is not { } level) continue;
            if (level.id > LastBonusLevel) (_sideLevelsMap ??= []).Add(level.id, level);
            else if (level.id > LastMainLevel) bonus.Add(level);
            else if (level.id > LevelSetConfig.Current.MaxOpenedLevel) continue;
            else main.Add(level.id, level);
            AllTypeOfLevelsCount_++;
        }

        bonusLevel = [.. bonus];
        levelIdList = [.. main.Keys.Order()];
    }

    /// <summary>The same object at each call, or null for an unknown level.</summary>
    public LevelConfig? GetLevel(int level) =>
        _levelsMap.GetValueOrDefault(level) ?? _sideLevelsMap?.GetValueOrDefault(level)
        ?? bonusLevel.LastOrDefault(bonus => bonus.id == level);

    /// <summary>The level with its boards, which are read at its first use. Missing boards are logged.</summary>
    public LevelConfig? GetLevelWithSeeds(int level)
    {
        if (GetLevel(level) is not { } config || config.seeds != null) return GetLevel(level);
        var name = $"seeds_{level}";
        try
        {
            if (GetConfig(name) is { isDict: true } record && record.TryGet("seeds", out var seeds)) config.SetSeeds(seeds);
            else GameDebug.LogError($"ProgressScene::LoadLevelSeeds: <{name}> is missing.");
        }
        catch (Exception error)
        {
            GameDebug.LogError($"[GameConfig] The boards of <{name}> can't be read: {error.Message}");
        }

        return config;
    }

    public IReadOnlyDictionary<int, LevelConfig> GetLevelMap() => _levelsMap;

    public IReadOnlyDictionary<int, LevelConfig>? GetSideLevelMap() => _sideLevelsMap;

    /// <summary>The last main level that there is, and that is open.</summary>
    public int LastReleasedLevel =>
        Math.Min(levelIdList is [.., var last] ? last : int.MaxValue, LevelSetConfig.Current.MaxOpenedLevel);

    public bool IsBonusLevel(int level) => Array.Exists(bonusLevel, bonus => bonus.id == level);

    public IReadOnlyList<LevelConfig> GetBonusLevelList() => bonusLevel;

    public int GetAllTypeOfLevelsCount() => AllTypeOfLevelsCount_;

    private static LevelConfig? ReadLevel(CustomJSONObject? record)
    {
        try
        {
            return record == null ? null : new LevelConfig(record);
        }
        catch (Exception error)
        {
            GameDebug.LogError($"[GameConfig] The level {record?.Get("id")} can't be read and is left out: {error.Message}");
            return null;
        }
    }
}
