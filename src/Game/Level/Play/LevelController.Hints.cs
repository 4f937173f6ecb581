namespace orvel.game;

/// <content>
/// The guides that appear while the player thinks: a possible swap, a piece to tap, foam that stirs, falling directions.
/// </content>
public sealed partial class LevelController
{
    private const double IdleInterval = 3;
    private const int IdlePercent = 30;
    private const float IdleEffectTime = 1.6f;

    /// <summary>Pieces that the hint moves, each with what lies over it.</summary>
    private readonly List<(Element Piece, Obstacle? Over)> _swapHintElems = [];
    private Routine? _swapHint;
    private Routine? _fullyIdle;
    private DirectionGuide? _dirGuide;

    public SwapablePair? swapHintPair { get; set; }

    /// <summary>Stops the swap hint of the running level, if there is one.</summary>
    public static void StopHint() => Current?.StopSwapHint();

    public void StartSwapHint()
    {
        StopSwapHint();
        if (!TutorManager.isTutorAct && board != null) _swapHint = StartRoutine(RunSwapHint());
    }

    public void StopSwapHint()
    {
        _swapHint?.Stop();
        HideSwapHintAim();
        swapHintPair = null;
    }

    public void StartIdleHint()
    {
        StopIdleHint();
        if (!TutorManager.isTutorAct && board != null) _fullyIdle = StartRoutine(RunIdleHint());
    }

    public void StopIdleHint() => _fullyIdle?.Stop();

    public void StartDirGuide() => _dirGuide?.Resume();

    public void StopDirGuide() => _dirGuide?.Pause();

    public void StartGuideActions()
    {
        StartSwapHint();
        StartDirGuide();
        StartIdleHint();
    }

    public void StopGuideActions()
    {
        StopSwapHint();
        StopDirGuide();
        StopIdleHint();
    }

    /// <summary>Shows this swap in place of the present hint.</summary>
    public void ShowSwapHintAnim(SwapablePair pair)
    {
        HideSwapHintAim();
        swapHintPair = pair;
        ShowSwapHintAnim();
    }

    public void ShowSwapHintAnim()
    {
        if (swapHintPair is not { } pair || currGridView is not { } grid) return;
        var active = pair.activeCell;
        var passive = pair.passiveCell;
        var piece = grid.GetElement(active.element);
        var passivePiece = grid.GetElement(passive.element);
        _swapHintElems.Clear();
        foreach (var cell in pair.activeMatchInfo?.matchCells ?? [passive])
        {
            if (grid.GetElement(cell.element) is not { } view || _swapHintElems.Exists(known => known.Piece == view)) continue;
            if (pair.activeMatchInfo != null && view == passivePiece) continue;
            _swapHintElems.Add((view, grid.GetObstacle(cell.obstacle)));
        }

        if (pair.type is SwapType.Square_Normal or SwapType.Striped_Normal or SwapType.Cross_Normal)
        {
            piece?.ShowHintAnim(Vector2.Zero);
            return;
        }

        Vector2 direction = new(passive.col - active.col, passive.row - active.row);
        Hint(piece, grid.GetObstacle(active.obstacle), direction);
        foreach (var (view, over) in _swapHintElems)
        {
            if (view != piece) Hint(view, over, Vector2.Zero);
        }
    }

    /// <summary>Lets a special piece pulse that a tap would set off.</summary>
    public void ShowBombClickHintAnim(CellModel cell)
    {
        _swapHintElems.Clear();
        if (currGridView is not { } grid || grid.GetElement(cell.element) is not { } view) return;
        _swapHintElems.Add((view, null));
        view.ShowHintAnim(Vector2.Zero);
        view.AdjustZOrder(grid);
        UpView(view);
    }

    /// <summary>Brings the pieces of the swap hint to rest.</summary>
    public void HideSwapHintAim()
    {
        if (swapHintPair is not { } pair || currGridView is not { } grid) return;
        Rest(grid.GetElement(pair.activeCell.element), grid.GetObstacle(pair.activeCell.obstacle), grid);
        foreach (var (view, over) in _swapHintElems) Rest(view, over, grid);
    }

    private static void Hint(Element? piece, Obstacle? over, Vector2 direction)
    {
        piece?.ShowHintAnim(direction);
        over?.ShowHintAnim(direction);
        UpView(piece);
        UpView(over);
    }

    private static void Rest(Element? piece, Obstacle? over, Grid grid)
    {
        if (piece.Exists())
        {
            piece.ShowStillAnim();
            piece.AdjustZOrder(grid);
        }

        if (!over.Exists()) return;
        over.ShowStillAnim();
        over.AdjustZOrder(grid);
    }

    private IEnumerator<Wait?> RunSwapHint()
    {
        while (true)
        {
            yield return Wait.Seconds(GameConfig.HINT_INTERVAL);
            if (swapHintPair != null || !IsOperatable(true)) continue;
            if (engine.GetAllSwapablePairs(Grid.activeRange) is [var best, ..])
            {
                swapHintPair = best;
                ShowSwapHintAnim();
            }
            else if (Grid.GetSortedBombs().Find(Grid.IsTriggerable) is { } special)
            {
                ShowBombClickHintAnim(special);
            }
        }
    }

    private IEnumerator<Wait?> RunIdleHint()
    {
        var cells = engine.GetActiveCells(
            Grid, cell => cell is { available: true, element.isCottonCandy: true }, true, int.MaxValue);
        if (cells == null) yield break;
        for (var index = 0; ;)
        {
            yield return Wait.Seconds(IdleInterval);
            if (World.Chance.Int(0, 100) >= IdlePercent) continue;
            var cell = cells[index];
            if (cell.element is { isCottonCandy: true })
            {
                engine.effects.ShowEffectAndDestroy(
                    "Effects/Particle/CottonCandy/CottonCandy_still", new(cell.col, cell.row, 0), duration: IdleEffectTime);
            }

            index = (index + 1) % cells.Length;
        }
    }
}
