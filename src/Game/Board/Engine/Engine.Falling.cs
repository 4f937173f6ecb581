namespace orvel.game;

/// <summary>
/// Refilling: each frame, every empty cell that may receive a piece gets one a step nearer, from the cell before it in its
/// stream, from a generator, or from beside the stream where nothing can come down.
/// </summary>
public sealed partial class Engine
{
    private const int MaxStreamSteps = 10000;

    private readonly Dictionary<CellModel, List<MoveElementCmd>> _newElems = [];
    private readonly List<CellModel> _cellsWaitingForFlank = [];
    private readonly Dictionary<ElementModel, Vector2> _lastFrameMoveDoneElements = [];
    private readonly List<(ElementModel Element, Vector2 Direction)> _resting = [];

    /// <summary>Pieces whose step ended in this frame, with its direction.</summary>
    public Dictionary<ElementModel, Vector2> MoveDoneElements { get; } = [];

    /// <summary>Sends a piece out through an exit.</summary>
    public void ExitElement(ElementModel element)
    {
        var exit = grid.GetCellAt(element.row, element.col);
        exit?.ReplaceElement(null);

        // An empty bubble would keep the exit closed.
        if (exit is { HasBubble: true }) ObstacleDisappear(exit);
        SetCellRecvDelayTime(element.range, GameConfig.ELIMINATE_TIME);
        var targetIndex = level.TryAddElimItemToTargets(ItemType.Element, (int)element.type, element.color);
        ModelBinder.OnPropChanged(nameof(ModelPropKey.OnExitElement), element);
        commander.AddCommand(new ExitElementCmd(element, targetIndex));
    }

    /// <summary>The pieces of a type and colour that are out of sight, those still on their way into the board too.</summary>
    public ElementModel[]? GetUnActiveCells(GridModel board, ElementType type, ElementColor color, bool randomOrder, int amount)
    {
        var entering = _newElems.Values.SelectMany(falls => falls).Where(fall => !fall.isDone).Select(fall => fall.element);
        var found = board.AllCells().Select(cell => cell.element).OfType<ElementModel>().Union(entering)
            .Where(piece => IsOfKind(piece, type, color) && !board.activeRange.Contains(piece.position));
        return Pick([.. found], randomOrder, amount);
    }

    /// <summary>A line for every cell whose piece believes itself elsewhere; nothing on a sound board.</summary>
    public string PrintCellsWithBadElem() => string.Join('\n',
        from cell in grid.AllCells()
        where cell.element?.range.Contains(cell.pos) == false
        select $"-> Cell({cell.row}, {cell.col}) with bad elem({cell.element!.row}, {cell.element.col})");

    private void HandleThingsForExits()
    {
        foreach (var cell in grid.exits)
        {
            if (cell.HasStableElement && cell.element is { isExitable: true } element) ExitElement(element);
        }
    }

    private void NewMoveElements()
    {
        foreach (var entering in _newElems.Values)
        {
            var arrived = 0;
            while (arrived < entering.Count && entering[arrived].isGenCellArrived) arrived++;
            if (arrived > 0) entering.RemoveRange(0, arrived);
        }

        _cellsWaitingForFlank.Clear();
        var steps = 0;
        foreach (var tail in grid.tails)
        {
            for (var cell = tail; cell != null; cell = cell.prev)
            {
                if (++steps > MaxStreamSteps)
                {
                    GameDebug.LogError("dead loop New Move Elements");
                    break;
                }

                if (cell.isAllowReceive && NewFindPrevMovableElement(cell, cell.prev) is { } step) BeginStep(step);
            }
        }

        foreach (var cell in _cellsWaitingForFlank)
        {
            if (FindFlankElement(cell) is { } step) BeginStep(step);
        }
    }

    private void BeginStep(MoveElementInfo step)
    {
        if (step.generatorCell != null) CreateNewElementView(step);
        else grid.GetCellAt(step.element.row, step.element.col)?.AllowToReceive();
        step.targetCell.WaitToReceive();
        MoveElement(step);
    }

    private void MoveElement(MoveElementInfo info)
    {
        var cmd = new MoveElementCmd(info.element, info.direction, info.targetCell, info.generatorCell);
        commander.AddCommand(cmd);
        if (info.generatorCell == null) return;
        if (!_newElems.TryGetValue(info.generatorCell, out var entering)) _newElems[info.generatorCell] = entering = [];
        entering.Add(cmd);
    }

    /// <summary>The piece that comes into a cell along its stream, if one can now.</summary>
    private MoveElementInfo? NewFindPrevMovableElement(CellModel target, CellModel? prev)
    {
        if (prev == null)
        {
            if (!target.HasGenerator || !target.generatorEnable || grid.IsBorderBlock(target, false))
            {
                _cellsWaitingForFlank.Add(target);
                return null;
            }

            return level.GenerateOneElement(target) is { } made ? new(made, target, target.direction, false, target) : null;
        }

        if (prev.isWaitReceive) return null;
        if (prev.isBlockMove || grid.IsBorderBlock(prev, target))
        {
            _cellsWaitingForFlank.Add(target);
            return null;
        }

        return prev.moveable && !prev.isDropLocked && prev.element is { isDead: false } piece
            ? new(piece, target, prev.direction)
            : null;
    }

    /// <summary>
    /// A command that empties a cell must open it again. Where one failed to, the cell would stay a hole for the rest of the
    /// level. True if there was such a cell: pieces may come in now.
    /// </summary>
    private bool ReopenForgottenCells()
    {
        var found = false;
        foreach (var cell in grid.AllCells())
        {
            if (!cell.isEmpty || cell.mode == CellReceiveMode.Allowable) continue;
            GameDebug.LogError($"Engine: cell {cell.pos} was emptied and left closed.");
            cell.AllowToReceive();
            found = true;
        }

        return found;
    }

    /// <summary>A new piece starts a step behind the one that enters before it, or behind the generator cell.</summary>
    private void CreateNewElementView(MoveElementInfo info)
    {
        var element = info.element;
        var cell = info.targetCell;
        var stepRow = (int)info.direction.Y;
        var stepCol = (int)info.direction.X;
        if (_newElems.TryGetValue(cell, out var entering) && entering.Count > 0)
        {
            var before = entering[^1];
            element.SetPosition(before.currRow - stepRow, before.currCol - stepCol);
            element.moveInfo.position = before.currViewPos - info.direction;
        }
        else
        {
            element.SetPosition(cell.row - stepRow, cell.col - stepCol);
            element.moveInfo.position = new(element.col, element.row);
        }

        var view = currGridView.CreateElement(element, true);
        view?.Place(element.moveInfo.position.X, element.moveInfo.position.Y);
        currGridView.AddItem(view);
    }

    /// <summary>
    /// Ends the fall of pieces that got no further step. Those stacked behind a piece that goes on wait a frame, until it is
    /// known whether they go on too.
    /// </summary>
    private void HandleMoveDoneElements()
    {
        foreach (var (element, direction) in _lastFrameMoveDoneElements)
        {
            if (element is { isMoving: false, isDead: false }) EndElementMove(element, direction);
        }

        _lastFrameMoveDoneElements.Clear();
        _resting.Clear();
        foreach (var (element, direction) in MoveDoneElements)
        {
            if (element is { isMoving: false, isDead: false }) _resting.Add((element, direction));
            if (element is { isMoving: true, isDead: false }) DeferThoseBehind(element);
        }

        foreach (var (element, direction) in _resting)
        {
            if (!_lastFrameMoveDoneElements.ContainsKey(element)) EndElementMove(element, direction);
        }

        MoveDoneElements.Clear();
    }

    private void DeferThoseBehind(ElementModel moving)
    {
        var cell = grid.GetCellAt(moving.row, moving.col)?.prev;
        while (cell?.element is { isMoving: false, isDead: false } behind
            && MoveDoneElements.TryGetValue(behind, out var direction)
            && _lastFrameMoveDoneElements.TryAdd(behind, direction))
        {
            cell = cell.prev;
        }
    }

    private void EndElementMove(ElementModel element, Vector2 direction)
    {
        element.moveInfo.Reset();
        if (element.isElimLocked || currGridView.GetElement(element) is not { } view) return;
        view.ShowDroppedAnim(direction);
        if (!element.soundFlag) return;
        element.soundFlag = false;
        sounds.MoveHit();
    }
}
