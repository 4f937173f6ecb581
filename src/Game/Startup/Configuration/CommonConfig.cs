/*
 * Holds the table's settings in three dictionaries, for numbers, texts and lists, and offers them
 * as static properties. Init reads the sheet and passes each row's value to InitCommonValue, which
 * picks the dictionary by the setting's name. The properties look their value up at each access in
 * the current world's instance, so before Init they give their fallbacks. GetBuildTimeCost
 * combines two of the lists into a price.
 */
using static orvel.game.CommonConfEnum;

namespace orvel.game;

/// <summary>The common settings of the game, one row each of the table "CommonConf".</summary>
public sealed class CommonConfig
{
    private readonly Dictionary<CommonConfEnum, int> _numbers = [];
    private readonly Dictionary<CommonConfEnum, string> _texts = [];
    private readonly Dictionary<CommonConfEnum, List<int>> _lists = [];

    public static CommonConfig Instance => World.Current.Single<CommonConfig>();

    /// <summary>
    /// The enum's name is written out wherever a property shares the setting's name, because the
    /// class's own member hides the statically imported one.
    /// </summary>
    public static int energyMax => Number(CommonConfEnum.energyMax, 5);

    /// <summary>Seconds until a life comes back.</summary>
    public static int recoverInterval => Number(CommonConfEnum.recoverInterval, 1800);

    public static int initCash => Number(CommonConfEnum.initCash);

    public static int initStar => 0;

    public static int diamondPriceOfFullEnergy => Number(CommonConfEnum.diamondPriceOfFullEnergy);

    public static int facebookConnectBoxDiamondAward => Number(CommonConfEnum.facebookConnectBoxDiamondAward, 90);

    public static int facebookConnectBoxAutoInterval => Number(CommonConfEnum.facebookConnectBoxAutoInterval, 7200);

    /// <summary>The smallest of the levels, -1 without any.</summary>
    public static int facebookConnectBoxAutoShowLevelLimit =>
        Numbers(facebookConnectBoxAutoLevel) is { Count: > 0 } levels ? levels.Min() : -1;

    /// <summary>
    /// Null means that the table gave no list, which differs from an empty set. Each access builds
    /// a new set.
    /// </summary>
    public static IReadOnlySet<int>? facebookConnectBoxAutoLevels => Numbers(facebookConnectBoxAutoLevel)?.ToHashSet();

    public static IReadOnlyList<int>? mapAutoBoxesOrder => Numbers(CommonConfEnum.mapAutoBoxesOrder);

    /// <summary>In seconds; the table has milliseconds.</summary>
    public static float cameraWaitTime => Number(CommonConfEnum.cameraWaitTime) / 1000f;

    public static int dailyBonuesEnableLevel => Number(CommonConfEnum.dailyBonuesEnableLevel);

    public static int dailyBonusTimeFirstDayMinutes => Number(CommonConfEnum.dailyBonusTimeFirstDayMinutes);

    public static int dailybonusTimeIntervalMinutes => Number(CommonConfEnum.dailybonusTimeIntervalMinutes);

    /// <summary>
    /// Upper bounds of the price steps, paired by index with buildTimeCost. The search in
    /// GetBuildTimeCost needs them ascending.
    /// </summary>
    public static IReadOnlyList<int>? buildTimeLength => Numbers(CommonConfEnum.buildTimeLength);

    public static IReadOnlyList<int>? buildTimeCost => Numbers(CommonConfEnum.buildTimeCost);

    public static string? GameVersion => Instance._texts.GetValueOrDefault(GooglePlay);

    public static int VisitingGeneratedRandomNameCount => Number(CommonConfEnum.VisitingGeneratedRandomNameCount, 10);

    public static int VisitingGeneratedRandomLockSkinMaxCount =>
        Number(CommonConfEnum.VisitingGeneratedRandomLockSkinMaxCount, 2);

    public static int levelEndBonusGold => Number(CommonConfEnum.levelEndBonusGold);

    public static int FirstPromotionComeOutLevel => Number(CommonConfEnum.FirstPromotionComeOutLevel);

    public static int FirstPromotionComeOutDay => Number(CommonConfEnum.FirstPromotionComeOutDay);

    public static int FirstPromotionComeOutCoins => Number(CommonConfEnum.FirstPromotionComeOutCoins);

    public static int OtherPromotionComeOutLevel => Number(CommonConfEnum.OtherPromotionComeOutLevel);

    public static int OtherPromotionComeOutDay => Number(CommonConfEnum.OtherPromotionComeOutDay);

    public static int OtherPromotionComeOutCoins => Number(CommonConfEnum.OtherPromotionComeOutCoins);

    public static IReadOnlyList<int>? VideoAdsNewPlayerGroups => Numbers(CommonConfEnum.VideoAdsNewPlayerGroups);

    public static string? SRVersion => Instance._texts.GetValueOrDefault(SRVersion_GooglePlay);

    /// <summary>Stores one setting. Unknown names and the settings of other stores change nothing.</summary>
    public static void InitCommonValue(string key, CustomJSONObject value)
    {
        // Parse throws on an unknown name, so this check has to come first. It is case-sensitive.
        if (!Enum.IsDefined(typeof(CommonConfEnum), key)) return;
        var setting = Enum.Parse<CommonConfEnum>(key);
        switch (setting)
        {
            // Known names that are deliberately not stored; without this case they would land
            // among the numbers.
            case ConfVersions or costEnergy or Appstore or AmazonMarket or SamsungMarket or SRVersion_Appstore:
                break;
            case GooglePlay or SRVersion_GooglePlay:
                Instance._texts[setting] = value.s;
                break;
            case facebookConnectBoxAutoLevel or CommonConfEnum.mapAutoBoxesOrder or CommonConfEnum.buildTimeLength
                or CommonConfEnum.buildTimeCost or CommonConfEnum.VideoAdsNewPlayerGroups:
                Instance._lists[setting] = value.list!.ConvertAll(element => element!.i);
                break;
            // A new enum member ends up here and is read as a whole number, so one with a text or
            // a list needs its own case above.
            default:
                Instance._numbers[setting] = value.i;
                break;
        }
    }

    /// <summary>The coins that finish a build with so many seconds left.</summary>
    public static int GetBuildTimeCost(long leftTime)
    {
        // No time left, or either list missing or empty, costs nothing.
        if (leftTime < 1 || buildTimeLength is not { Count: > 0 } lengths || buildTimeCost is not { Count: > 0 } costs) return 0;
        // A bound belongs to the next step, and the last cost has no upper limit. With lengths 60,
        // 300, 900 and costs 5, 10, 20, 59 seconds cost 5, 60 cost 10 and 5000 cost 20.
        var i = 0;
        while (i < Math.Min(lengths.Count, costs.Count) - 1 && leftTime >= lengths[i]) i++;
        return costs[i];
    }

    /// <summary>
    /// Nothing is cleared first: settings that the table lacks keep their earlier value or, without
    /// one, their fallback.
    /// </summary>
    public void Init()
    {
        foreach (var (key, row) in ConfigSheet.Read("CommonConf", "CommonConfig::Init: Config") ?? [])
        {
            if (row?.Get("value") is { } value) InitCommonValue(key, value);
            else GameDebug.LogError($"CommonConfig::Init: {key} has no value.");
        }
    }

    /// <summary>
    /// The fallback counts only for a setting that was never stored; a stored 0 stays 0.
    /// </summary>
    private static int Number(CommonConfEnum setting, int def = 0) => Instance._numbers.GetValueOrDefault(setting, def);

    /// <summary>
    /// Hands out the stored list itself, not a copy, or null where none was stored.
    /// </summary>
    private static List<int>? Numbers(CommonConfEnum setting) => Instance._lists.GetValueOrDefault(setting);
}
