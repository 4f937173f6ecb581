/*
 * Holds the limits that AdsButton checks and BrumeVideoAds.KeepWindow renews, and saves them with
 * the player. Three kinds work side by side: counts for a shared window, rests for single buttons,
 * and a first span without videos for new players. Their sizes come from the rules of the player's
 * group, so adsConfigIndex has to be set before they are filled.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>How many rewarded videos the player may still watch, and until when. Times are UTC seconds.</summary>
public sealed class VideoAdsModel(UserModel user) : SavedSection
{
    /// <summary>
    /// Marks a span that has not begun, since 0 already means that it is over.
    /// </summary>
    private const int NotSet = int.MaxValue;

    /// <summary>
    /// AdsButton.ShowOver takes one from here for each earned reward, besides what Pay takes from a
    /// button's own count.
    /// </summary>
    public int remainCountTotal { get; set; } = -1;

    public int remainCountTask { get; set; } = -1;

    public int remainCountEnergy { get; set; } = -1;

    public int remainCountBuildingSpeedUp { get; set; } = -1;

    public int remainCountLevelWin { get; set; } = -1;

    public int nextResetTimeDoubleLevelWinCoins { get; set; } = -1;

    public int nextResetTimeAdd5 { get; set; } = -1;

    /// <summary>When the counts start anew; below 1 before the first video.</summary>
    public int nextResetTimeTotal { get; set; } = -1;

    /// <summary>Until when a new player sees no videos; 0 once that is over.</summary>
    public int nextUnlockTimeGlobal { get; private set; } = NotSet;

    /// <summary>The player's group of rules.</summary>
    public int adsConfigIndex { get; set; }

    private static VideoAdsConfig Rules => VideoAdsConfig.Current;

    private static int Now => (int)TimeUtil.GetUTCTimestamp();

    /// <summary>Puts a new player into a group, by the last digit of the player's id.</summary>
    public void RandomAdsConfigIndex()
    {
        if (!user.CurrUser || user.devId.Length == 0) return;
        var groups = CommonConfig.VideoAdsNewPlayerGroups ?? [];
        // The last character is read as a hex digit: "b" is 11, and with 3 groups 11 % 3 gives
        // slot 2. The list numbers groups from 1, so a 3 there becomes index 2. A character that
        // is no hex digit, or an empty list, ends in group 0.
        var isDigit = int.TryParse(user.devId[^1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var digit);
        var slot = groups.Count == 0 ? digit : digit % groups.Count;
        if (isDigit && slot < groups.Count)
        {
            adsConfigIndex = groups[slot] - 1;
            return;
        }

        GameDebug.LogError($"错误的广告分组{user.devId} {slot}");
        adsConfigIndex = 0;
    }

    public void InitUnlockLimit()
    {
        if (nextUnlockTimeGlobal == NotSet) nextUnlockTimeGlobal = Now + Rules.unlockDaysSeconds;
    }

    /// <summary>True while a new player sees no videos. Setting the clock back begins that time again.</summary>
    public bool CheckUnlockLimit()
    {
        InitUnlockLimit();
        // The span's start is its end less its length. With an end of 1604800 and 7 days, or
        // 604800 seconds, it began at 1000000; a clock at 900000 lies before that, so the new end
        // is 1504800.
        if (Now < (long)nextUnlockTimeGlobal - Rules.unlockDaysSeconds) nextUnlockTimeGlobal = Now + Rules.unlockDaysSeconds;
        else if (nextUnlockTimeGlobal < Now) nextUnlockTimeGlobal = 0;
        return nextUnlockTimeGlobal != 0;
    }

    public void ResetTimeTotal() => nextResetTimeTotal = Now + Rules.coldDownTimeSecs;

    public void ResetTimeAdd5() => nextResetTimeAdd5 = Now + Rules.coldDownTimeSecs;

    public void ResetTimeDoubleLevelWinCoins() => nextResetTimeDoubleLevelWinCoins = Now + Rules.coldDownTimeSecs;

    public void ResetRemainCounts()
    {
        // The total is a limit of its own, not a sum: by default 10, against 3 + 3 + 1 + 4 = 11
        // for the buttons.
        remainCountTotal = Rules.totalShowCountMax;
        remainCountTask = Rules.taskShowCountMax;
        remainCountEnergy = Rules.energyShowCountMax;
        remainCountLevelWin = Rules.levelWinShowCountMax;
        remainCountBuildingSpeedUp = Rules.buildingSpeedUpCountMax;
    }

    public override void Reset()
    {
        ResetRemainCounts();
        // -1 makes KeepWindow open a new window once the level is high enough. The group and the
        // first span of a new player stay.
        nextResetTimeDoubleLevelWinCoins = nextResetTimeAdd5 = nextResetTimeTotal = -1;
    }

    /// <summary>No wait is longer than one that begins now.</summary>
    public override void ForgetFuture(long now)
    {
        var latest = (int)now + Rules.coldDownTimeSecs;
        // Smaller values, such as -1 for a wait not set, pass unchanged.
        nextResetTimeTotal = Math.Min(nextResetTimeTotal, latest);
        nextResetTimeAdd5 = Math.Min(nextResetTimeAdd5, latest);
        nextResetTimeDoubleLevelWinCoins = Math.Min(nextResetTimeDoubleLevelWinCoins, latest);
    }

    protected override void KeepFields(SavedFields saved)
    {
        remainCountTotal = saved.KeepOrLeave(nameof(remainCountTotal), remainCountTotal);
        remainCountTask = saved.KeepOrLeave(nameof(remainCountTask), remainCountTask);
        remainCountEnergy = saved.KeepOrLeave(nameof(remainCountEnergy), remainCountEnergy);
        remainCountBuildingSpeedUp = saved.KeepOrLeave(nameof(remainCountBuildingSpeedUp), remainCountBuildingSpeedUp);
        remainCountLevelWin = saved.KeepOrLeave(nameof(remainCountLevelWin), remainCountLevelWin);
        nextResetTimeDoubleLevelWinCoins =
            saved.KeepOrLeave(nameof(nextResetTimeDoubleLevelWinCoins), nextResetTimeDoubleLevelWinCoins);
        nextResetTimeAdd5 = saved.KeepOrLeave(nameof(nextResetTimeAdd5), nextResetTimeAdd5);
        nextResetTimeTotal = saved.KeepOrLeave(nameof(nextResetTimeTotal), nextResetTimeTotal);
        nextUnlockTimeGlobal = saved.Keep(nameof(nextUnlockTimeGlobal), nextUnlockTimeGlobal);
        // On writing, the group is kept only where CurrUser is true; on reading it is taken in
        // either case.
        if (user.CurrUser || !saved.IsWriting) adsConfigIndex = saved.Keep(nameof(adsConfigIndex), adsConfigIndex);
    }
}
