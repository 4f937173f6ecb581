/*
 * Follows one touch at a time from press to release and decides whether it selects, swaps, taps or
 * enlarges a piece. OnTouchBegan chooses the active or passive cell, OnTouchMoved starts a swap
 * once the finger reaches another cell, and OnTouchEnded swaps two tapped neighbours or marks a
 * single choice. swapActiveCell and swapPassiveCell outlive the touch, so a swap can be made with
 * two taps; _pressedCell and _isTouched belong to the current touch only. TakesTouches guards the
 * handlers, and is false while a swap is shown.
 */
namespace orvel.game;

/// <content>Turns touches of the board into selections, swaps and taps. Points are in cells: x the column, y the row.</content>
public sealed partial class LevelController
{
    private const float DoubleTap = 1;
    private const float Enlarged = 2;
    private const float EnlargeOffZ = 2;
    private const float EnlargeTime = 0.2f;
    /// <summary>
    /// Names the growing action, so that ShrinkEnlarged can stop just that one.
    /// </summary>
    private const int EnlargeTag = 9102;

    private readonly PieceLift _lift = new();

    /// <summary>The piece that is pressed long, and what lies over it.</summary>
    private readonly List<(ItemView View, Vector3 Scale, Vector3 Place)> _enlarged = [];

    private SceneObject? _selectAnim;
    /// <summary>
    /// Refuse clears this with the finger still down, so the release that follows is ignored.
    /// </summary>
    private bool _isTouched;
    /// <summary>
    /// The cell this touch may drag. Null stops dragging for the rest of the touch: after a press
    /// that was not accepted, or once a swap has begun.
    /// </summary>
    private CellModel? _pressedCell;
    private Vector2 _pressPoint;
    /// <summary>
    /// Starts at minus infinity so that the first press can't count as the second of a double tap.
    /// </summary>
    private double _clickTime = double.NegativeInfinity;

    /// <summary>The cell that was touched first.</summary>
    public CellModel? swapActiveCell { get; set; }

    /// <summary>The neighbour that it is swapped with.</summary>
    public CellModel? swapPassiveCell { get; set; }

    /// <summary>The board rests: no move runs, no swap and no reshuffle is shown.</summary>
    public bool isMoveAble() => engine.isStable && !_isSwapping && _shuffleCmd == null;

    /// <summary>
    /// Leaves out the moves left and the robot, which IsOperatable adds.
    /// </summary>
    public bool IsOperableBasically() => isMoveAble() && PlayStep == LevelPlayStep.Playing && _isDelayDone && !_isOver;

    /// <summary>Whether the player may act now.</summary>
    /// <param name="isSimulatingCheck">Not while the robot plays.</param>
    public bool IsOperatable(bool isSimulatingCheck) =>
        IsOperableBasically() && level.moves > 0 && !(isSimulatingCheck && DevTools.Current.IsRobotPlaying);

    /// <summary>Also a finger that was down before a box opened does nothing behind it.</summary>
    private bool TakesTouches => IsOperatable(true) && !IsShowTutor && !LevelScreens.IsAnyOpen;

    /// <summary>
    /// Hides the marker only; the chosen cells stay, which DoSwap and the double tap rely on.
    /// </summary>
    public void HideSelectAnim() => _selectAnim?.SetActive(false);

    /// <summary>
    /// Forgets the chosen piece with its marker: one that stayed chosen unseen would be swapped by the next tap beside it.
    /// </summary>
    public void Deselect()
    {
        // OnSwapDone still needs both cells; without them it would return early and _isSwapping
        // would stay set.
        if (_isSwapping) return;
        HideSelectAnim();
        swapActiveCell = swapPassiveCell = null;
    }

    public void OnTouchBegan(Vector2 point)
    {
        _isTouched = true;
        // Cleared before the checks, so a press that is turned away can't be dragged later on.
        _pressedCell = null;
        if (!TakesTouches) return;
        var cell = CellAt(point);
        if (!TutorManager.Instance.IsAllowMove(cell))
        {
            TutorManager.Instance.Remind();
            return;
        }

        // A booster in use takes the press, and no piece is chosen.
        if (bottomBar?.UsingProps(cell) == true) return;

        HideSelectAnim();
        var now = World.Clock.Now;
        // A second press on the chosen cell within DoubleTap sets off its bomb. TriggerBombByClick
        // stands last because it acts: it runs only when the other conditions hold, and if it
        // returns false the press goes on as an ordinary one.
        if (cell != null && cell == swapActiveCell && now - _clickTime < DoubleTap && !MustUsePropWhenShowTutor
            && GameConfig.BRUME_TYPE == 0 && (!TutorManager.isTutorAct || CheckCellClickableInTutor(cell))
            && engine.TriggerBombByClick(cell))
        {
            TutorManager.Instance.TutoDone();
            Deselect();
            return;
        }

        _clickTime = now;
        _pressedCell = cell;
        _pressPoint = point;
        // With a piece chosen at row 4, column 4, a press at row 4, column 5 makes that cell the
        // passive one and the swap waits for the release. A press at row 6, column 4 starts a new
        // choice instead, and one on a cell that can't be swapped drops the choice.
        if (cell is not { isSwappable: true })
        {
            swapActiveCell = null;
            _pressedCell = null;
        }
        else if (swapActiveCell != null && AreNeighbours(swapActiveCell, cell)) swapPassiveCell = cell;
        else
        {
            swapActiveCell = cell;
            swapPassiveCell = null;
        }
    }

    public void OnTouchMoved(Vector2 point)
    {
        // Comes before the checks, so an enlarged piece shrinks back even when touches are no
        // longer taken.
        ShrinkEnlarged();
        if (!TakesTouches || swapActiveCell == null || _pressedCell == null) return;
        // The piece under the finger: the passive cell if the press landed beside an earlier
        // choice, otherwise the active one.
        var from = swapPassiveCell ?? swapActiveCell;
        if (DragTarget(from, CellAt(point)) is not { } target)
        {
            // Not yet over another cell, or no active cell lies that way: the piece just leans
            // after the finger.
            _lift.Follow(GetElementView(from.row, from.col), GetObstacleView(from.row, from.col), point - _pressPoint);
            return;
        }

        if (!TutorManager.Instance.IsAllowMove(target) || MustUsePropWhenShowTutor) return;
        if (!target.isSwappable)
        {
            Refuse(from, target);
            return;
        }

        // Dragging goes by the pressed piece, not the earlier choice: with A chosen, a press on B
        // dragged to C swaps B with C.
        if (swapPassiveCell != null) swapActiveCell = swapPassiveCell;
        swapPassiveCell = target;
        // Ends dragging for this touch, so later movement can't start a second swap.
        _pressedCell = null;
        DoSwap();
    }

    public void OnTouchEnded(Vector2 point)
    {
        if (!_isTouched) return;

        // A quick flick moves and lets go within one frame.
        OnTouchMoved(point);
        _lift.Release();
        _isTouched = false;
        _pressedCell = null;
        // No passive cell means that the touch was no swap, so the piece under the finger answers
        // as tapped.
        if (swapPassiveCell == null && CellAt(point) is { element: { } element } tapped)
        {
            currGridView?.GetElement(element)?.ShowClickAnim();
            Sound.PlayTapOnElementSound(element.type);
            currGridView?.GetObstacle(tapped.obstacle)?.OnClick();
        }

        if (LevelScreens.IsAnyOpen) Deselect();
        // After a drag has started its swap, _isSwapping makes TakesTouches false here, which
        // keeps DoSwap from running twice.
        if (!TakesTouches || swapActiveCell == null) return;
        // A lone choice is marked and waits for a second tap. While a tutorial demands a booster,
        // even two neighbours are not swapped.
        if (swapPassiveCell == null || MustUsePropWhenShowTutor) ShowSelectAnim(swapActiveCell);
        else DoSwap();
    }

    public void OnLongPressed(Vector2 point)
    {
        if (!TakesTouches || TutorReferenceCount > 0) return;
        var cell = CellAt(point);
        if (!TutorManager.Instance.IsAllowMove(cell) || bottomBar?.UsingProps(cell) == true) return;
        if (cell is not { isSwappable: true } || GetElementView(cell.row, cell.col) is not { } view) return;

        // The lift lets go before Enlarge notes the place to which the piece returns.
        _lift.Release();
        Enlarge(view);
        Enlarge(GetObstacleView(cell.row, cell.col));
    }

    /// <summary>Whether a tutorial step leaves the pieces round this cell to the player.</summary>
    public bool CheckCellClickableInTutor(CellModel targetCell) =>
        TutorManager.Instance.CheckCellClickable(
            engine.GetAdjacentCells(targetCell.row, targetCell.col, 1, 0, cell => cell.isSwappable, false, true, 0));

    /// <summary>Nothing moves the neighbour: the piece bumps into it, and this touch is over.</summary>
    private void Refuse(CellModel from, CellModel fixedCell)
    {
        // The direction and both cells are held locally, so Deselect can clear the selection
        // before the bump is shown.
        var direction = new Vector2(fixedCell.col - from.col, fixedCell.row - from.row);
        _isTouched = false;
        _pressedCell = null;
        _lift.Release();
        Deselect();
        currGridView?.GetElement(from.element)?.ShowBorderBlockAnim(direction);
        currGridView?.GetObstacle(from.obstacle)?.ShowBorderBlockAnim(direction);
        Push(currGridView?.GetElement(fixedCell.element)?.Object, direction);
        Push(currGridView?.GetObstacle(fixedCell.obstacle)?.Object, direction);
        Sound.SwapFail();
    }

    private static void Push(SceneObject? thing, Vector2 direction)
    {
        const float Way = 0.08f;
        var push = new KKMoveBy(0.06f, new(direction * Way, 0));
        // Out, back, back again and out: the steps +0.08, -0.08, -0.08 and +0.08 cancel out, and
        // the thing ends where it began after 0.24 seconds.
        thing?.RunActions(push, push.Reverse(), push.Reverse(), push);
    }

    /// <summary>
    /// Row and column distances must add up to exactly 1, so a diagonal cell (2) and the cell
    /// itself (0) don't count.
    /// </summary>
    private static bool AreNeighbours(CellModel one, CellModel other) =>
        Math.Abs(one.row - other.row) + Math.Abs(one.col - other.col) == 1;

    /// <summary>
    /// Cells are centred on whole numbers: 2.4 falls in column 2 and 2.6 in column 3. Floor comes
    /// before the cast because a cast alone would turn -0.1 into 0 and pull points outside the
    /// board onto its edge.
    /// </summary>
    private CellModel? CellAt(Vector2 point) =>
        Grid.GetActiveCellAt((int)MathF.Floor(point.Y + 0.5f), (int)MathF.Floor(point.X + 0.5f));

    /// <summary>The neighbour towards the cell that the finger has reached, the row first.</summary>
    private CellModel? DragTarget(CellModel from, CellModel? under)
    {
        // The result is one step away however far the finger has jumped: from row 4, column 4 to a
        // finger at row 6, column 7 it is row 5, column 4. It is null when that neighbour is not
        // active.
        if (under == null || under == from) return null;
        return under.row != from.row
            ? Grid.GetActiveCellAt(from.row + Math.Sign(under.row - from.row), from.col)
            : Grid.GetActiveCellAt(from.row, from.col + Math.Sign(under.col - from.col));
    }

    private void InitSelectAnim(LevelBoard shown)
    {
        _selectAnim = AssetUtility.CreateSelectAnim();
        _selectAnim?.SetParent(shown.currGridView.GetHolder(GridHolderType.Guides), false);
        _selectAnim?.SetActive(false);
    }

    private void ShowSelectAnim(CellModel cell)
    {
        if (_selectAnim == null || currGridView is not { } grid) return;
        _selectAnim.LocalPosition = new(cell.col, cell.row, 0);
        var holder = grid.GetHolder(GridHolderType.Guides);
        // The marker is moved over when the current grid view has another holder than the one it
        // hangs in.
        if (_selectAnim.Parent != holder) _selectAnim.SetParent(holder, false);
        _selectAnim.SetActive(true);
    }

    private void Enlarge(ItemView? view)
    {
        if (view == null) return;
        // Scale and place are noted before the changes below, since ShrinkEnlarged restores
        // exactly these.
        _enlarged.Add((view, view.Object.LocalScale, view.Object.LocalPosition));
        view.Object.RunAction(new KKEaseBackOut(new KKScaleTo(EnlargeTime, Enlarged, Enlarged, 1)) { Tag = EnlargeTag });
        view.Object.LocalPosition -= new Vector3(0, 0, EnlargeOffZ);
    }

    private void ShrinkEnlarged()
    {
        // Views that have gone in the meantime are skipped. For the rest the action is stopped
        // first, or it would go on scaling after the old size is set.
        foreach (var (view, scale, place) in _enlarged.Where(piece => piece.View.Exists()))
        {
            view.Object.StopAction(EnlargeTag);
            view.Object.LocalScale = scale;
            view.Object.LocalPosition = place;
        }

        _enlarged.Clear();
    }
}
