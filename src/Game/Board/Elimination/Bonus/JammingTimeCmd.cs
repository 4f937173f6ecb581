/*
 * Waits for animTime, then swaps rawElement for newElement on the board and shows the effect that
 * suits the new piece. Update passes the end of the wait twice: first it replaces the piece, the
 * next time _isReplaced makes it finish. Replace can set _timeLeft again to keep the command open
 * for an animation.
 */
namespace orvel.game;

/// <summary>Turns a piece into another with an effect.</summary>
public sealed class JammingTimeCmd(
    ElementModel rawElement, ElementModel newElement, float animTime,
    JammingTimeCmd.Source source = JammingTimeCmd.Source.Undefined) : BaseCommand
{
    private const float PopcornTime = 0.45f, ClimberTime = 0.4f;

    private float _timeLeft = Math.Max(0, animTime);
    private bool _isReplaced;

    public enum Source
    {
        Undefined = 0,
        PopcornBucket = 1,
        JammingTime = 2,
    }

    public override string ToString() => "RenewalElementViewCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        // Finishes after the swap, or without one if the cell is gone or holds another piece by
        // now.
        if (_isReplaced || engine.grid.GetCellAt(rawElement.position) is not { } cell || cell.element != rawElement)
        {
            Done();
            return;
        }

        _isReplaced = true;
        // Clears the overshoot before Replace, which may set a new wait; if it doesn't, the next
        // update finishes the command.
        _timeLeft = 0;
        Replace(cell);
    }

    private void Replace(CellModel cell)
    {
        var board = engine.currGridView;
        // Fetched before the swap, because a climber still needs the old view: it plays
        // change_balloon there and is destroyed after 0.4 s, which the command doesn't wait for.
        var oldView = board.GetElement(rawElement);
        var isClimber = newElement.type == ElementType.Climber;
        board.ShakeCurtain(cell);
        engine.ReplaceElement(rawElement, newElement, !isClimber, true);
        var view = board.GetElement(newElement);
        if (isClimber)
        {
            view?.ShowAnim("Balloon_generate");
            view?.AddAnim("Balloon_still", true);
            oldView?.ShowAnim("change_balloon");
            oldView?.Object?.RunActions(new KDelayTime(ClimberTime), new VaxoCallFunc(() => board.DestroyItem(oldView)));
            return;
        }

        // Plain pieces from a bucket hold the command for 0.45 s and skip the burst below; bombs
        // from a bucket don't stop here.
        if (source == Source.PopcornBucket && !newElement.isBomb)
        {
            _timeLeft = PopcornTime;
            view?.ShowAnim(newElement.isMarkedJelly ? "PopcornBucketReplace" : "arrived");
            return;
        }

        if (newElement.isBomb) ShowNewBomb(view);
        engine.effects.ShowEffectAndDestroy("Effects/Particle/bomb/bomb", new(newElement.col, newElement.row, -1), duration: 1);
    }

    private void ShowNewBomb(IElementView? view)
    {
        if (newElement.isColorBomb) engine.sounds.CreateColorBomb();
        else engine.sounds.CreateStripedBomb();
        view?.ShowBombAnim();
        // Bombs from other sources get the sound and animation but aren't counted for the event.
        if (source != Source.JammingTime) return;
        engine.levelLog.AddOneBombForEventC();
        engine.effects.ShowCollectBombEffetForActivity(view);
    }
}
