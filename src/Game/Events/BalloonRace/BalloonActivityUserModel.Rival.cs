namespace orvel.game;

/// <content>One of the other balloons.</content>
public sealed partial class BalloonActivityUserModel
{
    /// <summary>A rival's day begins at the hour at which the race opened. Some time into it, it wins a few levels.</summary>
    public sealed class NPCModel
    {
        private const int SecondsADay = 86400;

        private string _groupId = "";
        private BalloonActivityConfig.NPCGroupConf _conf = null!;
        private int _maxLevelPerDay;
        private int _startRefreshSec;
        private int _levelPassedCurDay;
        private CustomJSONObject? _data;

        /// <summary>The id of its picture; empty for the avatar.</summary>
        public string fbID { get; set; } = "";

        public string defaultHeadIconID { get; private set; } = "";

        public string name { get; set; } = "";

        public int bombCount { get; private set; }

        /// <summary>The end of its last step; 0 before it has begun.</summary>
        public long lastRefreshTime { get; private set; }

        public void MakeUpFace() => (defaultHeadIconID, name) = ($"{KKRandom.GetRandomInt(1, HeadIcon.Avatars)}", LangConfig.Current.GetRandomUserName());

        public void SetConf(string groupId, BalloonActivityConfig.NPCGroupConf conf)
        {
            _conf = conf;
            if (groupId == _groupId) return;
            PlanDay();
            _groupId = groupId;
        }

        public int GetMaxLevelPerDay() => _conf.refreshTimeGap == 0 ? 0 : Draw(_conf.minRefreshTimeDuration, _conf.maxRefreshTimeDuration) / _conf.refreshTimeGap;

        /// <summary>Plays all steps up to now. Only whole hundreds of the combo's percentage count, and they do at every refresh.</summary>
        public void RefreshBombCount(int playersGain, long now, long openTime)
        {
            if (lastRefreshTime == 0) (lastRefreshTime, bombCount) = (openTime, Draw(_conf.minStartBombs, _conf.maxStartBombs));
            if (playersGain >= _conf.comboJudgeBoomCount) bombCount += Draw(_conf.minComboBoomPer, _conf.maxComboBoomPer) / 100 * playersGain;

            var (opening, today) = (Local(openTime), Local(now));
            var isBeforeOpening = (today.Hour, today.Minute).CompareTo((opening.Hour, opening.Minute)) < 0;
            for (var step = _conf.refreshTimeGap * 60L; step > 0 && now - lastRefreshTime > step; lastRefreshTime += step)
            {
                var time = lastRefreshTime + step;
                if (TimeManager.IsCrossDay(time, lastRefreshTime, opening.Hour, false))
                {
                    PlanDay();
                    _levelPassedCurDay = 0;
                }

                var plays = Local(time).Date < today.Date || isBeforeOpening || (time - openTime) % SecondsADay >= _startRefreshSec;
                if (!plays || _levelPassedCurDay >= _maxLevelPerDay) continue;
                _levelPassedCurDay++;
                bombCount += Draw(_conf.minBoomCountPerMission, _conf.maxBoomCountPerMission);
            }
        }

        public CustomJSONObject SerializeToJson()
        {
            _data ??= CustomJSONObject.CreateDict();
            _data.Set("fbID", fbID);
            _data.Set("defaultHeadIconID", defaultHeadIconID);
            _data.Set("name", name);
            _data.Set("bombCount", bombCount);
            _data.Set("lastRefreshTime", lastRefreshTime);
            _data.Set("maxLevelPerDay", _maxLevelPerDay);
            _data.Set("startRefreshSec", _startRefreshSec);
            _data.Set("levelPassedCurDay", _levelPassedCurDay);
            return _data;
        }

        public void DeserializeFromJson(CustomJSONObject? data)
        {
            _data = data is { isDict: true } ? data : CustomJSONObject.CreateDict();
            fbID = _data.GetString("fbID", "");
            defaultHeadIconID = _data.GetString("defaultHeadIconID", "");
            name = _data.GetString("name", "");
            bombCount = _data.GetInt("bombCount", 0);
            lastRefreshTime = _data.GetLong("lastRefreshTime", 0);
            _maxLevelPerDay = _data.GetInt("maxLevelPerDay", 0);
            _startRefreshSec = _data.GetInt("startRefreshSec", 0);
            _levelPassedCurDay = _data.GetInt("levelPassedCurDay", 0);
        }

        private void PlanDay() => (_maxLevelPerDay, _startRefreshSec) = (GetMaxLevelPerDay(), Draw(0, _conf.refreshTime) * 60);
    }
}
