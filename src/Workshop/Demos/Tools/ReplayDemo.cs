/*
 * Lets the robot play level 12 until three operations are recorded, then switches it off and opens
 * the replay.
 */
namespace orvel.game;

/// <summary>The robot makes three moves, and the replay shows them again.</summary>
public sealed class ReplayDemo : LevelDemo
{
    protected override int Level => 12;

    protected override void Play(LevelController play) => GamePlayTracker.Instance.StartRoutine(Record(play));

    private static IEnumerator<Wait?> Record(LevelController play)
    {
        LevelRobot.Switch(true);
        yield return Wait.Until(() => GamePlayTracker.Instance.ReplayDataOperation.Count >= 3);
        LevelRobot.Switch(false);
        // The replay opens only once the board can be operated again after the last move.
        yield return Wait.Until(() => play.IsOperatable(true));
        ReplayScene.Open();
    }
}
