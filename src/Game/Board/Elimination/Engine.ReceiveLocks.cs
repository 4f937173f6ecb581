namespace orvel.game;

/// <summary>Keeps cells that were emptied closed to falling pieces until their end was shown.</summary>
public sealed partial class Engine
{
    /// <summary>Closes a cell for so many seconds, unless a piece rests in it. The longest of several times holds.</summary>
    public void SetCellRecvDelayTime(CellModel? cell, float delayTime)
    {
        if (cell is { isForbidReceive: true, element: null or { isMoving: true } })
            commander.SetCellRecvDelayTime(cell, delayTime);
    }

    public void SetCellRecvDelayTime(GridRange range, float delayTime)
    {
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++) SetCellRecvDelayTime(grid.GetCellAt(row, col), delayTime);
        }
    }

    /// <summary>A lock has run out: opens the cell if it is still empty.</summary>
    internal static void SetCellAllowReceive(CellModel cell)
    {
        if (cell is { isForbidReceive: true, obstacle: null, element: null or { isMoving: true } }) cell.AllowToReceive();
    }

    /// <summary>Has a piece born in the place of another once that one is eliminated.</summary>
    internal void AddDelayBornElement(ElementModel elimElement, ElementModel bornElement) =>
        delayBornElems[elimElement] = bornElement;

    /// <summary>Takes the piece that was to be born in place of this one, if any.</summary>
    internal ElementModel? GetDelayBornElement(ElementModel element) =>
        delayBornElems.Remove(element, out var born) ? born : null;
}
