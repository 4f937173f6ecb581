namespace orvel.game;

/// <summary>How far the player is with the daily bonus, which is shown in cycles of five days. Times are UTC seconds.</summary>
public sealed class BrumeDailyBonusModel(UserModel user) : SavedSection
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

    public override void Reset()
    {
        BeginAnew();
        _dailyRewardData.Clear();
    }

    protected override void KeepFields(SavedFields saved)
    {
        if (!saved.IsWriting) BeginAnew();
        nextShowTime = saved.KeepOrLeaveText("nextShowTime", nextShowTime);
        lastShowTime = saved.KeepOrLeaveText("lastShowTime", lastShowTime);
        dayIndex = Math.Max(1, saved.KeepOrLeaveText("dayIndex", dayIndex));
        hasShowTipToday = saved.KeepOrLeaveText("hasShowTipToday", hasShowTipToday);
        lastShowTipTime = saved.KeepOrLeaveText("lastShowTipTime", lastShowTipTime);
        KeepRewards(saved.Record, saved.IsWriting);
    }

    /// <summary>The rewards stay.</summary>
    private void BeginAnew()
    {
        nextShowTime = -1;
        lastShowTime = -1;
        lastShowTipTime = -1;
        dayIndex = 1;
        hasShowTipToday = false;
    }

    private void KeepRewards(CustomJSONObject record, bool isWriting)
    {
        const string Key = "dailyRewardData";
        if (isWriting)
        {
            record.Set(Key, _dailyRewardData.Where(item => item.reward.Count > 0).WriteList(item => item.SerializeToJson()));
            return;
        }

        if (record.Get(Key)?.list is not { Count: > 0 } days) return;
        _dailyRewardData.Clear();
        _dailyRewardData.AddRange(
            days.OfType<CustomJSONObject>().Select(day => new DailyRewardDataItem(day)).Where(item => item.reward.Count > 0));
    }
}
