namespace orvel.game;

/// <content>The other four cars.</content>
public sealed partial class ToyCarRacingActivityUserModel
{
    /// <summary>A rival wins a level at every step of its clock until it has had enough for the day.</summary>
    public sealed class NPCModel
    {
        private int _maxLevelPerDay;
        private int _levelPassedCurDay;
        private string _groupId = "";
        private ToyCarActivityConfig.NPCGroupConf _conf = null!;
        private CustomJSONObject? _data;

        public string headPicPath { get; set; } = "";

        public int score { get; set; }

        /// <summary>The end of its last step; 0 before the first.</summary>
        public long lastRefreshTime { get; private set; }

        public void SetConf(string groupId, ToyCarActivityConfig.NPCGroupConf conf)
        {
            _conf = conf;
            if (groupId != _groupId) (_maxLevelPerDay, _groupId) = (GetMaxLevelPerDay(), groupId);
        }

        public int GetMaxLevelPerDay() => Draw(_conf.minDailyPass, _conf.maxDailyPass);

        /// <summary>Plays all steps up to now. The first begins with the day on which the race did.</summary>
        public void RefreshPillowCount(long now, long raceStart)
        {
            if (lastRefreshTime == 0) lastRefreshTime = raceStart - (long)Local(raceStart).AddHours(-TimeManager.HourOfCossDay).TimeOfDay.TotalSeconds;
            for (var step = _conf.refreshSpeed * 60L; now - lastRefreshTime >= step; lastRefreshTime += step)
            {
                if (TimeManager.IsCrossDay(lastRefreshTime + step, lastRefreshTime, false)) (_maxLevelPerDay, _levelPassedCurDay) = (GetMaxLevelPerDay(), 0);
                if (_levelPassedCurDay >= _maxLevelPerDay) continue;
                _levelPassedCurDay++;
                score += Draw(_conf.minPillowCountPerMission, _conf.maxPillowCountPerMission) * ToyCarActivityConfig.Current.scoreMagnification;
            }
        }

        public CustomJSONObject SerializeToJson()
        {
            _data ??= CustomJSONObject.CreateDict();
            _data.Set("headPicPath", headPicPath);
            _data.Set("score", score);
            _data.Set("lastRefreshTime", lastRefreshTime);
            _data.Set("maxLevelPerDay", _maxLevelPerDay);
            _data.Set("levelPassedCurDay", _levelPassedCurDay);
            return _data;
        }

        public void DeserializeFromJson(CustomJSONObject? data)
        {
            _data = data is { isDict: true } ? data : null;
            headPicPath = _data?.GetString("headPicPath", "") ?? "";
            score = _data?.GetInt("score", 0) ?? 0;
            lastRefreshTime = _data?.GetLong("lastRefreshTime", 0) ?? 0;
            _maxLevelPerDay = _data?.GetInt("maxLevelPerDay", 0) ?? _maxLevelPerDay;
            _levelPassedCurDay = _data?.GetInt("levelPassedCurDay", 0) ?? 0;
        }
    }
}
