namespace orvel.game;

/// <summary>
/// Plays a level with nothing but the mouse, for scripts: it looks at the board, and whatever it does goes the way of a person's
/// input. Where the board does not answer as it should, the step fails.
/// </summary>
public sealed class MousePlayer(LevelController play)
{
    private const double LongestMove = 60;
    private const double ReadingTime = 0.7;

    private readonly WorldDriver _mouse = new(play.World);

    private bool HasTurns => play.Exists() && play.PlayStep is LevelPlayStep.None or LevelPlayStep.Start or LevelPlayStep.Playing;

    private bool WantsTap => play.IsShowTutor || play.MustUsePropWhenShowTutor;

    /// <summary>Drags and pairs of taps in turn, until the level is won or the moves are spent.</summary>
    public IEnumerator<Wait?> PlayOut()
    {
        for (var byDrag = true; HasTurns; byDrag = !byDrag)
        {
            for (var move = Move(byDrag); move.MoveNext();) yield return move.Current;
        }
    }

    /// <summary>Makes one move, and is over when the board rests again and all that is explained has been tapped away.</summary>
    public IEnumerator<Wait?> Move(bool byDrag)
    {
        for (var waiting = AwaitTurn(); waiting.MoveNext();) yield return waiting.Current;
        if (!HasTurns) throw new ArgumentException("The level is over.");
        var (from, to) = Choose();
        var movesBefore = play.level.costMoves;
        IEnumerator<Wait?>[] gestures = byDrag && from != to
            ? [_mouse.Dragging(PixelsOf(from), PixelsOf(to))]
            : [_mouse.Tapping(PixelsOf(from)), _mouse.Tapping(PixelsOf(to))];
        foreach (var gesture in gestures)
        {
            while (gesture.MoveNext()) yield return gesture.Current;
        }

        yield return Wait.Seconds(GameConfig.SWAP_TIME * 2);
        if (play.level.costMoves == movesBefore)
            throw new ArgumentException($"The move from {from.pos} to {to.pos} was not taken.");
        for (var waiting = AwaitTurn(); waiting.MoveNext();) yield return waiting.Current;
    }

    private IEnumerator<Wait?> AwaitTurn()
    {
        for (var end = Wait.Seconds(LongestMove); HasTurns && (!play.IsOperatable(true) || WantsTap);)
        {
            if (end.IsOver) throw new ArgumentException($"It was not the player's turn within {LongestMove} s.");
            yield return WantsTap ? Wait.Seconds(ReadingTime) : null;
            if (!WantsTap) continue;
            for (var tap = _mouse.Tapping(AskedFor()); tap.MoveNext();) yield return tap.Current;
        }
    }

    /// <summary>Where a lesson wants a tap: on a booster, on the piece to use it on, or anywhere.</summary>
    private Vector2 AskedFor() => TutorManager.Instance.OpenStep switch
    {
        { useProp: true, gameObjNames: [var booster, ..], hightCells: [] } when _mouse.CanTap(booster) => _mouse.Locate(booster),
        { hightCells: [var cell, ..] } when play.MustUsePropWhenShowTutor => PixelsOf(cell),
        _ => play.World.Screen.Size / 2,
    };

    /// <summary>
    /// The swap that looks best among those that a lesson allows; without any, a special piece is tapped twice.
    /// </summary>
    private (CellModel From, CellModel To) Choose()
    {
        var grid = play.level.currentGrid!;
        var judge = new MoveJudge(play.level, grid);
        var best = Engine.Instance.GetAllSwapablePairs(grid.activeRange)?
            .Where(
                pair => TutorManager.Instance.IsAllowMove(pair.activeCell) && TutorManager.Instance.IsAllowMove(pair.passiveCell))
            .MaxBy(judge.Worth);
        if (best != null) return (best.activeCell, best.passiveCell);
        return grid.GetSortedBombs().Find(grid.IsTriggerable) is { } special
            ? (special, special)
            : throw new ArgumentException("The board has no move.");
    }

    private Vector2 PixelsOf(CellModel cell) => PixelsOf(cell.pos);

    private Vector2 PixelsOf(GridPosition cell) =>
        Camera.Main!.WorldToScreen(play.currGridView!.Object.LocalToWorld(new(cell.col, cell.row, 0)));
}
