using System.Globalization;

namespace orvel.game;

/// <summary>How far the player is with the daily bonus, which is shown in cycles of five days. Times are UTC seconds.</summary>
public sealed class BrumeDailyBonusModel(UserModel user) : IUserRecord
{
    public const int CYCLE_COUNT = 5;
    public const int CYCLE_TIME = 72000;

    private readonly List<DailyRewardDataItem> _dailyRewardData = [];

    public int nextShowTime { get; private set; } = -1;

    /// <summary>When the last bonus was taken; -1 for never.</summary>
    public long lastShowTime { get; private set; } = -1;

    /// <summary>The number of the next bonus; it never goes back.</summary>
    public int dayIndex { get; private set; } = 1;

    /// <summary>From 1 to 5.</summary>
    public int dayIndexInCycle => ((dayIndex - 1) % CYCLE_COUNT) + 1;

    public bool hasShowTipToday { get; private set; }

    public long lastShowTipTime { get; private set; } = -1;

    public IReadOnlyList<DailyRewardDataItem> DailyRewards => _dailyRewardData;

    /// <summary>Whether a bonus is due now. Without the server's time none ever is.</summary>
    public bool Check()
    {
        if (DevTools.Current.GivesBonusAlways) return true;
        var firstTime = user.InstallTime + (CommonConfig.dailyBonusTimeFirstDayMinutes * 60);
        if (nextShowTime == -1) nextShowTime = firstTime;
        if (user.CurrMaxLevel + 1 < CommonConfig.dailyBonuesEnableLevel) return false;

        // A clock that was ahead for a day must not keep the bonus back until then.
        var days = TimeManager.Instance;
        if (!days.ServerTimeValid) return false;
        lastShowTime = Math.Min(lastShowTime, days.ServerTime);
        lastShowTipTime = Math.Min(lastShowTipTime, days.ServerTime);
        if (lastShowTime == -1 ? firstTime >= days.ServerTime : !days.IsCrossDayServer(lastShowTime, false)) return false;
        if (days.IsCrossDayServer(lastShowTipTime, false)) hasShowTipToday = false;
        return true;
    }

    public void MarkHasShowTipToday()
    {
        hasShowTipToday = true;
        lastShowTipTime = TimeManager.Instance.ServerTime;
    }

    /// <summary>Notes that today's bonus was taken. Whoever shows it grants it.</summary>
    public void Claim(IReadOnlyList<SystemAwardItem> rewards)
    {
        nextShowTime = (int)TimeUtil.GetUTCTimestamp() + CYCLE_TIME;
        lastShowTime = lastShowTipTime = TimeManager.Instance.ServerTime;
        _dailyRewardData.RemoveAll(item => item.dayIndex == dayIndexInCycle);
        _dailyRewardData.Add(new(dayIndexInCycle, rewards));
        Tracker.Instance?.TrackDailybonus(
            DailyBonusTrackAction.ClaimReward, dayIndex, dayIndexInCycle,
            string.Join(';', rewards.Select(item => $"{UserModel.GetSystemId(item.type, item.subType)}.{item.num}")));
        ScientificRevenueManager.SendKVPMsg(ScientificRevenueManager.KV_DAILYBOUNS, dayIndex % CYCLE_COUNT);
        PlatformSocial.Instance.TryDailyBoundsIndexAchievement(++dayIndex);
    }

    /// <summary>Notes today's bonus and grants it, both in one save.</summary>
    public void Take(IReadOnlyList<SystemAwardItem> rewards)
    {
        Claim(rewards);
        foreach (var reward in rewards) user.GetAward(reward, TrackGotSource.DailyBonus);
        GameManager.Instance.SaveData();
    }

    public void Reset()
    {
        nextShowTime = -1;
        lastShowTime = lastShowTipTime = -1;
        dayIndex = 1;
        hasShowTipToday = false;
        _dailyRewardData.Clear();
    }

    public CustomJSONObject SerializeToJson(UserDataSerializeType type)
    {
        static string Text(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);
        var records = CustomJSONObject.CreateList();
        foreach (var item in _dailyRewardData)
        {
            if (item.reward.Count > 0) records.Add(item.SerializeToJson());
        }

        var json = CustomJSONObject.CreateDict();
        json.Add("nextShowTime", Text(nextShowTime));
        json.Add("lastShowTime", Text(lastShowTime));
        json.Add("dayIndex", Text(dayIndex));
        json.Add("hasShowTipToday", hasShowTipToday.ToString());
        json.Add("lastShowTipTime", Text(lastShowTipTime));
        json.Add("dailyRewardData", records);
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (json is not { isDict: true }) return;
        nextShowTime = json.GetInt("nextShowTime", -1);
        lastShowTime = json.GetLong("lastShowTime", -1);
        dayIndex = Math.Max(1, json.GetInt("dayIndex", 1));
        hasShowTipToday = json.GetBool("hasShowTipToday", false);
        lastShowTipTime = json.GetLong("lastShowTipTime", -1);
        if (json.Get("dailyRewardData")?.list is not { Count: > 0 } records) return;
        _dailyRewardData.Clear();
        _dailyRewardData.AddRange(records.OfType<CustomJSONObject>().Select(record => new DailyRewardDataItem(record))
            .Where(item => item.reward.Count > 0));
    }
}
