/*
 * Repeats one round without end: wait until the board takes input, press the spoon's slot in the
 * bottom bar, then touch point (4, 4).
 */
namespace orvel.game;

/// <summary>A spoon is aimed at the board and used.</summary>
public sealed class BoosterDemo : LevelDemo
{
    protected override int Level => 5;

    protected override void Play(LevelController play) => play.StartRoutine(Use(play));

    private static IEnumerator<Wait?> Use(LevelController play)
    {
        var spoon = play.bottomBar!.GetItem(PropsType.Spoon)!.GetComponent<LevelBottomBarItem>()!;
        while (true)
        {
            yield return Wait.Until(() => play.IsOperatable(true));
            spoon.OnCliked();
            yield return Wait.Seconds(1.5);
            // Beginning and ending on the same point makes this a tap, not a drag.
            play.OnTouchBegan(new(4, 4));
            play.OnTouchEnded(new(4, 4));
            yield return Wait.Seconds(0.5);
        }
    }
}
