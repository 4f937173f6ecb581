namespace orvel.game;

/// <summary>Slides: where nothing comes down a stream, pieces come in diagonally from the streams beside it.</summary>
public sealed partial class Engine
{
    /// <summary>
    /// The cells beside a stream from which a piece may slide in. Force leaves out the rules against going back.
    /// </summary>
    public List<CellModel> GetAllSideSlideInCells(CellModel target, bool force)
    {
        List<CellModel> found = [];
        var (first, second) = GetSideSlideInCells(target, force);
        if (first != null) found.Add(first);
        if (second != null) found.Add(second);
        return found;
    }

    /// <summary>The cells to which a music note in this cell could go next.</summary>
    public List<CellModel> GetNextCellsForMusicNote(CellModel target)
    {
        List<CellModel> found = [];
        var dx = (int)target.direction.X;
        var dy = (int)target.direction.Y;
        if (target.isFill)
        {
            AddIf(grid.GetActiveCellAt(target.row - dy, target.col - dx), _ => true);
            return found;
        }

        if (target.next != null) found.Add(target.next);
        else AddIf(grid.GetActiveCellAt(target.row + dy, target.col + dx), cell => cell.isFill);

        var (besideRow, besideCol) = dx != 0 ? (1, 0) : (0, 1);
        AddIf(grid.GetActiveCellAt(target.row + dy - besideRow, target.col + dx - besideCol), cell => !cell.isFill);
        AddIf(grid.GetActiveCellAt(target.row + dy + besideRow, target.col + dx + besideCol), cell => !cell.isFill);
        return found;

        void AddIf(CellModel? cell, Predicate<CellModel> fits)
        {
            if (cell != null && fits(cell)) found.Add(cell);
        }
    }

    /// <summary>The neighbours that fall into a cell from the side and can give their piece now.</summary>
    public List<CellModel> GetValidSidePrevs(CellModel targetCell) => targetCell.sidePrevs?.FindAll(cell =>
        cell is { moveable: true, isDropLocked: false, Reverse: false } && !grid.IsBorderBlock(cell, targetCell)
        && MayComeTo(cell.element!, targetCell)) ?? [];

    /// <summary>One of the first two of them, by chance.</summary>
    public CellModel? GetMovableSidePrevCell(CellModel targetCell) =>
        GetValidSidePrevs(targetCell) is { Count: > 0 } cells ? cells[chance.Int(0, Math.Min(cells.Count, 2))] : null;

    /// <summary>Moves a piece against the flow after so many seconds.</summary>
    public void ReverseMove(CellModel from, CellModel to, float delay) =>
        commander.AddCommand(new ReverseMoveCmd(from, to), delay);

    private MoveElementInfo? FindFlankElement(CellModel target)
    {
        // Pieces that slide in further down leave their stream free for what comes after, so the search goes on downstream.
        for (var cell = target; cell is { isAllowReceive: true }; cell = cell.next)
        {
            if (GetSideSlideInCell(cell) is { element: { } piece } side)
                return new(piece, cell, new(cell.col - side.col, cell.row - side.row), true);
            if (WillAnyElementMoveTo(cell)) return null;
        }

        return null;
    }

    private CellModel? GetSideSlideInCell(CellModel target)
    {
        var (first, second) = GetSideSlideInCells(target, false);
        if (first == null || second == null) return first ?? second;
        return chance.Value < 0.5f ? first : second;
    }

    /// <summary>The two cells one step back against the flow, one on each side, where a piece may slide in from them.</summary>
    private (CellModel? First, CellModel? Second) GetSideSlideInCells(CellModel target, bool force)
    {
        var dx = (int)target.direction.X;
        var dy = (int)target.direction.Y;
        var (first, second) = dx != 0
            ? (grid.GetCellAt(target.row - 1, target.col - dx), grid.GetCellAt(target.row + 1, target.col - dx))
            : (grid.GetCellAt(target.row - dy, target.col - 1), grid.GetCellAt(target.row - dy, target.col + 1));

        // At the edge of the visible board pieces stay on their side of it.
        if (grid.IsActiveCell(first) != grid.IsActiveCell(second))
        {
            if (grid.IsActiveCell(first) != grid.IsActiveCell(target)) first = null;
            else second = null;
        }

        return (CanSlideFrom(first, target, force) ? first : null, CanSlideFrom(second, target, force) ? second : null);
    }

    private bool CanSlideFrom(CellModel? cell, CellModel target, bool force) =>
        cell != null && IsSlideInCellValid(cell, target) && (force || (!cell.Reverse && MayComeTo(cell.element!, target)));

    private bool IsSlideInCellValid(CellModel cell, CellModel target) =>
        cell.moveable && !cell.isDropLocked && !cell.element!.isDead && !grid.IsBorderBlock(cell, target)
        && !(cell.next is { isEmpty: true } below && !grid.IsBorderBlock(cell, below))
        && target.HasValidDirectionTobeSlideBy(cell);

    /// <summary>A piece never goes back in a stream it was in, or two streams would hand it to and fro.</summary>
    private static bool MayComeTo(ElementModel element, CellModel target)
    {
        var reached = element.GetMinPosWeight(target);
        return reached < 0 || reached >= target.posWeight;
    }

    /// <summary>Whether some piece will still come down to a cell along its own stream.</summary>
    private bool WillAnyElementMoveTo(CellModel start)
    {
        var target = start;
        for (var steps = 0; steps < MaxStreamSteps; steps++)
        {
            if (target.prev is not { } prev || grid.IsBorderBlock(target, false) || grid.IsBorderBlock(prev, true)) return false;
            if (prev.isBlockMove) return false;
            if (prev.isWaitReceive) return true;
            if (prev is { HasGenerator: true, generatorEnable: true } && !grid.IsBorderBlock(prev, false)) return true;
            if (prev.moveable && !prev.isDropLocked) return !prev.Reverse && MayComeTo(prev.element!, target);
            target = prev;
        }

        GameDebug.LogError($"WillAnyElementMove dead loop startCell:{start.pos}");
        return false;
    }
}
