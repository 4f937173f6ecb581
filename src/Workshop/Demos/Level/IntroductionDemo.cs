/*
 * Opens level 5 with a video tutorial for its obstacle. Play registers Party as the controller of
 * an event that introduces obstacles, then loads a tutorial entry for the same level.
 */
namespace orvel.game;

/// <summary>The level of the first waffles, opened as a level of the beach party opens.</summary>
public sealed class IntroductionDemo : LevelDemo
{
    protected override int Level => 5;

    protected override void Play(LevelController play)
    {
        ActivityManager.Instance.Controllers[ActivityType.Summer_Event_A] = new Party();
        // LevelId has to match Level above, or the entry would belong to another level.
        LevelVideoTutorialConfig.Current.Load([CustomJSON.Deserialize(
            """{"LevelId":5,"ObstacleVideoPath":"Waffle","MainUnlockLevel":5,"DescriptionKey":"tutorial.waffle","""
                + """ "ForceShowTime":3}""", false)]);
    }

    private sealed class Party : IActivityController, IIntroducesObstacles
    {
        public int lastLevelShowVideoTutorial { get; set; }

        public ActivityType GetActivityType() => ActivityType.Summer_Event_A;

        public bool GetIsShowAwardsInLevel() => true;
    }
}
