/*
 * Uses four boosters of a level in an endless round. LevelDemo calls Play once the level is open,
 * and the routine then gives the player a booster, clicks it in the bottom bar and, where it needs
 * a target, touches a cell.
 */
namespace orvel.game;

/// <summary>Every booster of a level is used in turn: aimed at the board, or taken at once.</summary>
public sealed class BoosterDemo : LevelDemo
{
    protected override int Level => 18;

    protected override void Play(LevelController play) => play.StartRoutine(Use(play));

    private static IEnumerator<Wait?> Use(LevelController play)
    {
        PropsType[] boosters = [PropsType.Spoon, PropsType.Cross, PropsType.ColorBomb, PropsType.Add5Moves];
        for (var i = 0; ; i++)
        {
            var booster = boosters[i % boosters.Length];
            yield return Wait.Until(() => play.IsOperatable(true));
            // One is added before each use, so the round never runs out.
            GameManager.Instance.User!.AddProp(booster, 1, TrackGotSource.none);
            play.bottomBar!.GetItem(booster)!.GetComponent<LevelBottomBarItem>()!.OnCliked();
            yield return Wait.Seconds(0.8);
            // Taken at once by the click, so there is no cell to touch.
            if (booster == PropsType.Add5Moves) continue;
            // Asks for a single jelly piece without an obstacle; the board must have one, as the
            // first result is used unchecked.
            var target =
                Engine.Instance.GetActiveCells(
                    play.level.currentGrid!, cell => cell.element is { isJelly: true } && cell.obstacle == null, true, 1)![0];
            play.OnTouchBegan(new(target.col, target.row));
            play.OnTouchEnded(new(target.col, target.row));
            yield return Wait.Seconds(0.5);
        }
    }
}
