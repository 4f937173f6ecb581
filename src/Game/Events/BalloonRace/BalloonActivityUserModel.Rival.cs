namespace orvel.game;

/// <content>One of the other balloons.</content>
public sealed partial class BalloonActivityUserModel
{
    /// <summary>A rival's day begins at the hour at which the race opened. Some time into it, it wins a few levels.</summary>
    public sealed class NPCModel : RaceRival
    {
        private const int SecondsADay = 86400;

        private BalloonActivityConfig.NPCGroupConf _conf = null!;
        private int _startRefreshSec;

        /// <summary>Its total when the player last saw the list; 0 before that.</summary>
        private int _seenBombCount;

        /// <summary>The id of its picture; empty for the avatar.</summary>
        public string fbID { get; set; } = "";

        public string defaultHeadIconID { get; set; } = "";

        public string name { get; set; } = "";

        public int bombCount { get; private set; }

        /// <summary>What it has gained since it was last asked.</summary>
        public int TakeGain()
        {
            var gain = _seenBombCount == 0 ? 0 : bombCount - _seenBombCount;
            _seenBombCount = bombCount;
            return gain;
        }

        public void MakeUpFace()
        {
            defaultHeadIconID = $"{KKRandom.GetRandomInt(1, GameConfig.AVATAR_COUNT)}";
            name = LangConfig.Current.GetRandomUserName();
        }

        public void SetConf(string groupId, BalloonActivityConfig.NPCGroupConf conf)
        {
            _conf = conf;
            JoinGroup(groupId);
        }

        public override int GetMaxLevelPerDay() =>
            _conf.refreshTimeGap == 0
                ? 0
                : Draw(_conf.minRefreshTimeDuration, _conf.maxRefreshTimeDuration) / _conf.refreshTimeGap;

        /// <summary>
        /// Plays all steps up to now. Only whole hundreds of the combo's percentage count, and they do at every refresh.
        /// </summary>
        public void RefreshBombCount(int playersGain, long now, long openTime)
        {
            if (lastRefreshTime == 0)
            {
                lastRefreshTime = openTime;
                bombCount = Draw(_conf.minStartBombs, _conf.maxStartBombs);
            }

            if (playersGain >= _conf.comboJudgeBoomCount)
            {
                bombCount += Draw(_conf.minComboBoomPer, _conf.maxComboBoomPer) / 100 * playersGain;
            }

            var opening = Local(openTime);
            var today = Local(now);
            var isBeforeOpening = (today.Hour, today.Minute).CompareTo((opening.Hour, opening.Minute)) < 0;

            // A step that ends at this very moment is still to come.
            PlaySteps(now - 1, _conf.refreshTimeGap, opening.Hour, time =>
            {
                if (Local(time).Date == today.Date && !isBeforeOpening && (time - openTime) % SecondsADay < _startRefreshSec)
                {
                    return false;
                }

                bombCount += Draw(_conf.minBoomCountPerMission, _conf.maxBoomCountPerMission);
                return true;
            });
        }

        protected override void PlanDay()
        {
            base.PlanDay();
            _startRefreshSec = Draw(0, _conf.refreshTime) * 60;
        }

        protected override void KeepFields(SavedFields saved)
        {
            fbID = saved.Keep("fbID", fbID);
            defaultHeadIconID = saved.Keep("defaultHeadIconID", defaultHeadIconID);
            name = saved.Keep("name", name);
            bombCount = saved.Keep("bombCount", bombCount);
            _startRefreshSec = saved.Keep("startRefreshSec", _startRefreshSec);
            _seenBombCount = saved.Keep("seenBombCount", _seenBombCount);
            base.KeepFields(saved);
        }
    }
}
