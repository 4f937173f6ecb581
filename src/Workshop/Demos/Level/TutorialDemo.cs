/*
 * Plays a teaching level by obeying its tutorial. Follow waits for a step or for a pause between
 * steps, leaves time to read, and then does the first thing that fits: a move of its own, the swap
 * asked for, a booster on a bright cell, a click on the spoon, or simply closing the step.
 * LevelPictureDemo and TutorialPictureDemo run the same routine.
 */
namespace orvel.game;

/// <summary>A level that teaches something, played by somebody who does as told.</summary>
public sealed class TutorialDemo : LevelDemo
{
    private const double ReadingTime = 2.5;

    protected override int Level => 1;

    protected override bool Teaches => true;

    protected override void Play(LevelController play) => play.StartRoutine(Follow(play));

    /// <summary>Reads each step and does what it asks for.</summary>
    internal static IEnumerator<Wait?> Follow(LevelController play)
    {
        while (true)
        {
            // The second case keeps the loop from waiting forever: with 2 moves spent and a step
            // due at 3, no step opens until somebody moves.
            yield return Wait.Until(() => TutorManager.isTutorAct || IsBetweenSteps(play));
            yield return Wait.Seconds(ReadingTime);
            if (!TutorManager.isTutorAct)
            {
                RobotPlayer.DoThoughtfulMove(play, RobotSkill.Careful);
                // Waits for the board to become busy, so that one pause does not lead to two
                // moves.
                yield return Wait.Until(() => !play.IsOperatable(false));
            }
            else if (TutorManager.Instance.CtrlList is [var from, var to])
            {
                // Exactly two cells in CtrlList mean a swap, and they are taken in the order
                // listed.
                play.swapActiveCell = from;
                play.swapPassiveCell = to;
                play.DoSwap();
            }
            else if (play.MustUsePropWhenShowTutor)
            {
                // At least one active cell must be highlighted, or First throws.
                play.bottomBar!.UsingProps(
                    play.level.currentGrid!.AllActiveCells().First(TutorManager.Instance.CheckCellHighlight));
            }
            else if (TutorManager.Instance.OpenStep is { useProp: true })
            {
                play.bottomBar!.GetItem(PropsType.Spoon)!.GetComponent<LevelBottomBarItem>()!.OnCliked();
            }
            else
            {
                TutorManager.Instance.TutoDone();
            }
        }
    }

    /// <summary>The next step only comes after moves of the player's own.</summary>
    private static bool IsBetweenSteps(LevelController play) => play is { IsShowTutor: false, level: { costMoves: > 0 } level }
        && play.IsOperatable(false)
        && TutorManager.Instance.Steps.All.Any(step => step.Level == level.id && step.tiggermove > level.costMoves);
}
