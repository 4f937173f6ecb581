/*
 * Carries a swap from the two chosen cells to the engine, with timed animations in between. DoSwap
 * asks the engine for a pair, starts the animation and schedules OnSwapDone. With a pair,
 * OnSwapDone commits the swap and spends a move; without one, it plays the way back and schedules
 * itself once more with reverse set. _isSwapping, _currPair and the two cells must last until
 * EndSwap clears them, because the delayed calls read them.
 */
namespace orvel.game;

/// <content>Shows a swap, hands it to the engine, and takes it back where it makes nothing.</content>
public sealed partial class LevelController
{
    private const string SwapEffect = "Effects/Particle/brick_change/brick_move";
    private const string RefusedEffect = "Effects/Particle/brick_change/brick_move_0";
    private const float SwapEffectTime = 0.5f;

    /// <summary>
    /// What the engine made of the swap under way; null means that it is refused and must be taken
    /// back.
    /// </summary>
    private SwapablePair? _currPair;
    private bool _isSwapping;
    /// <summary>
    /// Column and row step from the active to the passive cell: from column 3 to column 4 in one
    /// row it is (1, 0).
    /// </summary>
    private Vector2 _swapDirection;

    /// <summary>Swaps the active cell with the passive one, as far as that does anything.</summary>
    public void DoSwap()
    {
        if (swapActiveCell is not { } active || swapPassiveCell is not { } passive) return;
        _lift.Release();
        HideSelectAnim();
        _swapDirection = new(passive.col - active.col, passive.row - active.row);
        // A border between the cells stops the swap before _isSwapping is set: the piece only
        // bumps, and neither a move nor a tutorial step is used up.
        if (Grid.IsBorderBlock(active, passive))
        {
            currGridView?.GetElement(active.element)?.ShowBorderBlockAnim(_swapDirection);
            currGridView?.GetObstacle(active.obstacle)?.ShowBorderBlockAnim(_swapDirection);
            swapActiveCell = swapPassiveCell = null;
            Sound.SwapFail();
            return;
        }

        // From here until EndSwap isMoveAble is false, which keeps further touches out while the
        // pieces travel.
        _isSwapping = true;
        TutorManager.Instance.TutoDone();
        HideSwapHintAim();
        _currPair = engine.TrySwapping(active, passive);
        Recorder?.TrackExchangeOperation(active.row, active.col, passive.row, passive.col, _currPair != null);
        ShowSwapMove(active, passive, _swapDirection);
        After(GameConfig.SWAP_TIME, () => OnSwapDone(false));
        ShowSwapEffect(SwapEffect, active, passive);
        if (_currPair != null) Sound.SwapAction();
        else Sound.SwapFail();
    }

    private void OnSwapDone(bool reverse)
    {
        if (swapActiveCell is not { } active || swapPassiveCell is not { } passive) return;
        // Runs on both passes of a refused swap, so the second exchange puts the views back where
        // they started.
        ExchangePlaces(active, passive);
        if (reverse)
        {
            ShowStill(active, false);
            ShowStill(passive, true);
            ShowSwapHintAnim();
            EndSwap();
        }
        else if (_currPair is { } pair)
        {
            ShowStill(active, false);
            ShowStill(passive, false);
            // Frees the selection before the engine starts its move. EndSwap also clears
            // _currPair, which is why the pair was taken into a local.
            EndSwap();
            engine.DoSwapping(pair);
            ModelBinder.OnPropChanged(nameof(ModelPropKey.SuccessfulSwitch));
            // Only an accepted swap costs a move. AddLevelPlayCount may be called for later swaps
            // too, as it counts the attempt once.
            level.moves--;
            AddLevelPlayCount();
        }
        else
        {
            ResetDepth(active);
            // The passive piece's view now stands on the active cell, so the same direction
            // carries it home, this time on top. The active piece gives up its raised depth first.
            ShowSwapMove(passive, active, _swapDirection);
            After(GameConfig.SWAP_TIME, () => OnSwapDone(true));
            ShowSwapEffect(RefusedEffect, active, passive);
        }
    }

    private void EndSwap()
    {
        _isSwapping = false;
        swapActiveCell = swapPassiveCell = null;
        _currPair = null;
    }

    /// <summary>The first piece passes over the second.</summary>
    private void ShowSwapMove(CellModel over, CellModel under, Vector2 direction)
    {
        if (currGridView is not { } grid) return;
        var upper = grid.GetElement(over.element);
        var upperLayer = grid.GetObstacle(over.obstacle);
        upper?.ShowMoveAnim(true, direction);
        upperLayer?.ShowMoveAnim(true, direction);
        UpView(upper);
        UpView(upperLayer);
        grid.GetElement(under.element)?.ShowMoveAnim(false, -direction);
        grid.GetObstacle(under.obstacle)?.ShowMoveAnim(false, -direction);
    }

    /// <summary>The views stand where their animations have brought them.</summary>
    private void ExchangePlaces(CellModel active, CellModel passive)
    {
        if (currGridView is not { } grid) return;
        // If either element has no view, nothing is moved, the obstacles' views included.
        if (grid.GetElement(active.element) is not { } first || grid.GetElement(passive.element) is not { } second) return;
        // Both places are read before either view moves; otherwise the second would be put where
        // it already stands. Obstacles go along with their elements.
        var one = first.Object.LocalPosition;
        var other = second.Object.LocalPosition;
        first.Place(other.X, other.Y);
        second.Place(one.X, one.Y);
        grid.GetObstacle(active.obstacle)?.Place(other.X, other.Y);
        grid.GetObstacle(passive.obstacle)?.Place(one.X, one.Y);
    }

    private void ShowStill(CellModel cell, bool resetDepth)
    {
        if (currGridView is not { } grid) return;
        if (resetDepth) ResetDepth(cell);
        grid.GetElement(cell.element)?.ShowStillAnim();
        grid.GetObstacle(cell.obstacle)?.ShowStillAnim();
    }

    private void ResetDepth(CellModel cell)
    {
        if (currGridView is not { } grid) return;
        grid.GetElement(cell.element)?.AdjustZOrder(grid);
        grid.GetObstacle(cell.obstacle)?.AdjustZOrder(grid);
    }

    /// <summary>
    /// Centres the effect between the cells: columns 3 and 4 in row 5 give (3.5, 5). Dividing by 2f
    /// keeps the half. Cells in one column turn it by 90 degrees.
    /// </summary>
    private void ShowSwapEffect(string path, CellModel active, CellModel passive) => engine.effects.ShowEffectAndDestroy(
        path,
        new((active.col + passive.col) / 2f, (active.row + passive.row) / 2f, 0),
        duration: SwapEffectTime,
        rotation: active.col == passive.col ? 90 : 0);
}
