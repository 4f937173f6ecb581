/*
 * Reads one set of rules per table and hands out the one for the player. Init fills a list held by
 * the current World, in the order of Tables; Current picks from it by adsConfigIndex. Where a
 * user, a group or a table is absent, the defaults written at the properties apply.
 */
namespace orvel.game;

/// <summary>The rules for rewarded videos. Every player belongs to one of three groups with rules of its own.</summary>
public sealed class VideoAdsConfig
{
    private static readonly string[] Tables = ["VideoAdsConfig", "VideoAdsConfig_a", "VideoAdsConfig_b"];

    public VideoAdsConfig()
    {
    }

    private VideoAdsConfig(JSONMap rows)
    {
        // A missing row gives the default, which the property's initializer has set before this
        // body runs. A row without a Value gives 0, and for a flag false, while a missing flag row
        // gives true. The names of the properties are the keys of the rows, so renaming one
        // changes what is read.
        int Whole(string name, int def) => rows.GetValueOrDefault(name) is { } row ? row.GetInt("Value", 0) : def;
        float Number(string name, float def) => rows.GetValueOrDefault(name) is { } row ? row.GetFloat("Value", 0) : def;
        bool Flag(string name) => rows.GetValueOrDefault(name) is not { } row || row.GetBool("Value", false);

        unlockDays = Whole(nameof(unlockDays), unlockDays);
        taskUnlockLevel = Whole(nameof(taskUnlockLevel), taskUnlockLevel);
        energyUnlockLevel = Whole(nameof(energyUnlockLevel), energyUnlockLevel);
        LevelWinUnlockLevel = Whole(nameof(LevelWinUnlockLevel), LevelWinUnlockLevel);
        buildingSpeedUpUnlockLevel = Whole(nameof(buildingSpeedUpUnlockLevel), buildingSpeedUpUnlockLevel);
        AddFiveUnlockLevel = Whole(nameof(AddFiveUnlockLevel), AddFiveUnlockLevel);
        // Needs the five levels above it; with the defaults it is the least of 50, 50, 50, 50 and
        // 114, so 50.
        minUnlockLevel = new[] { taskUnlockLevel, energyUnlockLevel, LevelWinUnlockLevel, buildingSpeedUpUnlockLevel,
            AddFiveUnlockLevel }.Min();
        neadRecordPay = Flag(nameof(neadRecordPay));
        coldDownTimeHours = Number(nameof(coldDownTimeHours), coldDownTimeHours);
        totalShowCountMax = Whole(nameof(totalShowCountMax), totalShowCountMax);
        taskShowCountMax = Whole(nameof(taskShowCountMax), taskShowCountMax);
        taskCoinsReward = Whole(nameof(taskCoinsReward), taskCoinsReward);
        energyShowCountMax = Whole(nameof(energyShowCountMax), energyShowCountMax);
        levelWinShowCountMax = Whole(nameof(levelWinShowCountMax), levelWinShowCountMax);
        buildingSpeedUpCountMax = Whole(nameof(buildingSpeedUpCountMax), buildingSpeedUpCountMax);
        buildingSpeedUpHours = Number(nameof(buildingSpeedUpHours), buildingSpeedUpHours);
        levelWinCoinsTimes = Number(nameof(levelWinCoinsTimes), levelWinCoinsTimes);
        addFiveAdsOpen = Flag(nameof(addFiveAdsOpen));
    }

    /// <summary>The rules of the player's group.</summary>
    public static VideoAdsConfig Current
    {
        get
        {
            var groups = confList;
            // Before Init the list is empty and no index fits, so a new object with the defaults
            // is returned.
            return GameManager.Instance?.User?.videoAdsModel.adsConfigIndex is { } group && group >= 0 && group < groups.Count
                ? groups[group]
                : new();
        }
    }

    public static IReadOnlyList<VideoAdsConfig> confList => World.Current.Single<Groups>().Rules;

    /// <summary>Days in which a new player sees no videos.</summary>
    public int unlockDays { get; } = 7;

    /// <summary>Hides a button from players who paid before its unlock level.</summary>
    public bool neadRecordPay { get; } = true;

    /// <summary>Hours after which all counts start anew.</summary>
    public float coldDownTimeHours { get; } = 20;

    /// <summary>Videos of all buttons together; 0 switches them off.</summary>
    public int totalShowCountMax { get; } = 10;

    /// <summary>
    /// Reached when CurrMaxLevel + 1 equals it, so 50 opens at a CurrMaxLevel of 49. In group 0
    /// AdsButton also goes by the number 50 to choose which paid flag hides a button.
    /// </summary>
    public int taskUnlockLevel { get; } = 50;

    public int taskShowCountMax { get; } = 3;

    public int taskCoinsReward { get; } = 50;

    public int energyUnlockLevel { get; } = 50;

    public int energyShowCountMax { get; } = 3;

    public int LevelWinUnlockLevel { get; } = 50;

    public int levelWinShowCountMax { get; } = 1;

    public float levelWinCoinsTimes { get; } = 2;

    public int buildingSpeedUpUnlockLevel { get; } = 50;

    public int buildingSpeedUpCountMax { get; } = 4;

    /// <summary>Hours of building that one video saves.</summary>
    public float buildingSpeedUpHours { get; } = 1;

    public bool addFiveAdsOpen { get; } = true;

    public int AddFiveUnlockLevel { get; } = 114;

    /// <summary>The least of all unlock levels.</summary>
    public int minUnlockLevel { get; }

    public int unlockDaysSeconds => unlockDays * 86400;

    /// <summary>
    /// 20 hours give 72000 seconds, and 0.5 give 1800; a fraction of a second is cut off.
    /// </summary>
    public int coldDownTimeSecs => (int)(coldDownTimeHours * 3600);

    public int buildingSpeedUpSecs => (int)(buildingSpeedUpHours * 3600);

    public static void Init()
    {
        var rules = World.Current.Single<Groups>().Rules;
        rules.Clear();
        foreach (var table in Tables)
        {
            // A table that cannot be read still takes its place, or the later groups would move
            // down one index.
            rules.Add(ConfigSheet.Read(table, "VideoAdsConfig::Init: Config") is { } rows ? new(rows) : new());
        }
    }

    private sealed class Groups
    {
        public List<VideoAdsConfig> Rules { get; } = [];
    }
}
