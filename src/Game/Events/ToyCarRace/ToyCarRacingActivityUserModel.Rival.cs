/*
 * Lets a rival score without a real player: RefreshNPCs gives it a table row and has it play the
 * steps due since its last refresh, adding random points for them.
 */
namespace orvel.game;

/// <content>The other four cars.</content>
public sealed partial class ToyCarRacingActivityUserModel
{
    public sealed class NPCModel : RaceRival
    {
        private ToyCarActivityConfig.NPCGroupConf _conf = null!;

        public string headPicPath { get; set; } = "";

        public int score { get; set; }

        public void SetConf(string groupId, ToyCarActivityConfig.NPCGroupConf conf)
        {
            // Not among the saved fields, so SetConf has to run after loading before anything is
            // drawn.
            _conf = conf;
            JoinGroup(groupId);
        }

        public override int GetMaxLevelPerDay() => Draw(_conf.minDailyPass, _conf.maxDailyPass);

        /// <summary>Plays all steps up to now. The first begins with the day on which the race did.</summary>
        public void RefreshPillowCount(long now, long raceStart)
        {
            // Zero means never refreshed. Were the game's day to begin at 5:00, a race started at
            // 15:00 gives 15 - 5 = 10 hours to subtract, and the steps begin at 5:00.
            if (lastRefreshTime == 0)
            {
                lastRefreshTime = raceStart - (long)Local(raceStart).AddHours(-TimeManager.HourOfCossDay).TimeOfDay.TotalSeconds;
            }

            PlaySteps(now, _conf.refreshSpeed, TimeManager.HourOfCossDay, _ =>
            {
                // Uses the same factor as the player's red sweets, which keeps the scores
                // comparable: a draw of 7 at factor 2 adds 14.
                score += Draw(_conf.minPillowCountPerMission, _conf.maxPillowCountPerMission)
                    * ToyCarActivityConfig.Current.scoreMagnification;
                return true;
            });
        }

        protected override void KeepFields(SavedFields saved)
        {
            headPicPath = saved.Keep("headPicPath", headPicPath);
            score = saved.Keep("score", score);
            base.KeepFields(saved);
        }
    }
}
