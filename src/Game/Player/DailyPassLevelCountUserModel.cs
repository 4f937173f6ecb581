/*
 * Counts wins by local day and keeps the figure of the last earlier day that had any.
 * CheckCrossDay makes the turn of the day, and both OnPassLevel and the DailyPassLevelCount getter
 * call it before they touch the counts. The counts and the day's time stamp are saved, while
 * _lastCheckTime lives in memory and only limits how often the day is checked.
 */
namespace orvel.game;

/// <summary>How many levels the player won today, and on the last day with any win.</summary>
public sealed class DailyPassLevelCountUserModel : SavedSection, IDataModel
{
    private int _lastDailyPassLevelCount;
    private int _currDailyPassLevelCount;
    private long _currDailyPassLevelCheckTime;
    private long _lastCheckTime;

    /// <summary>The wins of the latest earlier day that had any.</summary>
    public int DailyPassLevelCount
    {
        get
        {
            CheckCrossDay();
            return _lastDailyPassLevelCount;
        }
    }

    protected override bool StaysHere => true;

    public string GetMainKey() => "DailyPassLevelCount";

    public int GetPriority() => 2;

    public void SetUserModel(UserModel user)
    {
    }

    public void ChangeUID()
    {
    }

    public void OnPassLevel()
    {
        // Comes first, so that a win after midnight counts for the new day and not the old one.
        CheckCrossDay();
        _currDailyPassLevelCount++;
    }

    /// <summary>Begins a new day where one has begun; at most once a second.</summary>
    public void CheckCrossDay()
    {
        var now = TimeUtil.GetUTCTimestamp(true);
        if (now == _lastCheckTime) return;
        _lastCheckTime = now;
        if (!TimeManager.Instance.IsCrossDayLocal(_currDailyPassLevelCheckTime, false)) return;
        // A day without wins leaves the old figure: 4 on Monday and none on Tuesday still reads 4
        // on Wednesday.
        if (_currDailyPassLevelCount > 0) _lastDailyPassLevelCount = _currDailyPassLevelCount;
        _currDailyPassLevelCount = 0;
        _currDailyPassLevelCheckTime = now;
    }

    /// <summary>For developers. What is no number ends the game, after saying so.</summary>
    public void CheatSetDailyPassLevelCount(string countText)
    {
        if (int.TryParse(countText, out var count))
        {
            // A negative entry becomes 0; today's own count is left alone.
            _lastDailyPassLevelCount = Math.Max(0, count);
            return;
        }

        var alert = new AlertInfo { content = "illegal value, please input nums" };
        alert.onClose = alert.onEnsure = alert.onCancel = alert.escapeEvent = GameManager.QuitGame;
        PopupPanelManager.Current?.ShowAlert(PopupPanelType.Default, alert, AlertType.OK);
    }

    public override void Reset()
    {
        _lastDailyPassLevelCount = _currDailyPassLevelCount = 0;
        _currDailyPassLevelCheckTime = _lastCheckTime = 0;
    }

    /// <summary>
    /// Lowers a stamp that lies ahead of the given time and keeps an earlier one.
    /// </summary>
    public override void ForgetFuture(long now) => _currDailyPassLevelCheckTime = Math.Min(_currDailyPassLevelCheckTime, now);

    protected override void KeepFields(SavedFields saved)
    {
        // One pass serves loading and saving: Keep is given the present value and its answer is
        // stored back.
        _lastDailyPassLevelCount = saved.Keep("lastDailyPassLevelCount", _lastDailyPassLevelCount);
        _currDailyPassLevelCount = saved.Keep("currDailyPassLevelCount", _currDailyPassLevelCount);
        _currDailyPassLevelCheckTime = saved.Keep("currDailyPassLevelCheckTime", _currDailyPassLevelCheckTime);
        // After loading, the next call must look at the day again, even within the same second.
        if (!saved.IsWriting) _lastCheckTime = 0;
    }

    public override string ToString() =>
        $"lastDailyPassLevelCount = {_lastDailyPassLevelCount}, currDailyPassLevelCount = {_currDailyPassLevelCount}," +
        $" currDailyPassLevelCheckTime = {_currDailyPassLevelCheckTime}, lastCheckTime = {_lastCheckTime}";
}
