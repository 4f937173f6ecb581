/*
 * Plays touches on the board in an endless round. Swap waits until the board can be used, holds a
 * piece, drags one pair that makes no match and then one that does. It picks the cells by asking
 * the engine, and Drag turns a pair into a touch that moves over several frames.
 */
namespace orvel.game;

/// <summary>A finger holds a piece to look at it, then drags: first a swap that makes nothing, then one that does.</summary>
public sealed class SwapDemo : LevelDemo
{
    private const float CellsASecond = 5;

    protected override void Play(LevelController play) => play.StartRoutine(Swap(play));

    private static IEnumerator<Wait?> Swap(LevelController play)
    {
        var engine = Engine.Instance;
        while (true)
        {
            yield return Wait.Until(() => play.IsOperatable(true));
            yield return Wait.Seconds(0.3);
            var cells = engine.GetActiveCells(play.level.currentGrid!, cell => cell.isSwappable, true, int.MaxValue)!;
            play.OnTouchBegan(new(cells[0].col, cells[0].row));
            play.OnLongPressed(new(cells[0].col, cells[0].row));
            yield return Wait.Seconds(0.6);
            play.OnTouchEnded(new(cells[0].col, cells[0].row));
            yield return Wait.Seconds(0.3);
            // A null from TrySwapping means the swap makes nothing. Only cells with a swappable
            // next cell count, and the board must offer such a pair.
            var refused =
                Array.Find(cells, cell => cell.next is { isSwappable: true } below && engine.TrySwapping(cell, below) == null)!;
            // Steps through Drag by hand and passes its waits on, as an iterator cannot yield
            // another one as a Wait.
            for (var steps = Drag(play, refused, refused.next!); steps.MoveNext();) yield return steps.Current;
            yield return Wait.Seconds(0.6);
            var pair = engine.GetAllSwapablePairs(play.level.currentGrid!.activeRange)![0];
            for (var steps = Drag(play, pair.activeCell, pair.passiveCell); steps.MoveNext();) yield return steps.Current;
        }
    }

    private static IEnumerator<Wait?> Drag(LevelController play, CellModel from, CellModel to)
    {
        var start = new Vector2(from.col, from.row);
        var way = new Vector2(to.col - from.col, to.row - from.row);
        play.OnTouchBegan(start);
        // The share of the way grows with the clock, so a drag to a neighbour takes 0.2 seconds at
        // any frame rate. At 0.1 seconds a frame it moves to 0 and 0.5, and the touch then ends
        // exactly on the target.
        for (var share = 0f; share < 1; share += play.World.Clock.Delta * CellsASecond)
        {
            play.OnTouchMoved(start + (way * share));
            yield return null;
        }

        play.OnTouchEnded(start + way);
    }
}
