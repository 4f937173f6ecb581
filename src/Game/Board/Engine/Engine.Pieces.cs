namespace orvel.game;

/// <summary>Finding and replacing pieces, for all effects that need it.</summary>
public sealed partial class Engine
{
    /// <summary>The colours with a chance above nothing at the start of the level.</summary>
    public static List<ElementColor> GetAllUsedColorTypes()
    {
        var weights = GetDefaultColorWeights();
        List<ElementColor> used = [];
        for (var i = 1; i < weights.Length; i++)
        {
            if (weights[i] > 0) used.Add((ElementColor)i);
        }

        return used;
    }

    /// <summary>The weight of each colour at the start of the level, by the number of the colour.</summary>
    public static int[] GetDefaultColorWeights()
    {
        var weights = new int[(int)ElementColor.Popcorn + 1];
        var level = Instance.level;
        if ((level.confUnmatchColors ?? level.ItemGeneratorManager?.GetAvailableElementColors()) is { } chosen)
        {
            foreach (var (color, weight) in chosen) weights[(int)color] = weight;
        }
        else if (level.levelGeneratorModels is { } older)
        {
            for (var i = 0; i < older.levelColorWeight.Length; i++) weights[i + 1] = older.levelColorWeight[i];
        }

        return weights;
    }

    /// <summary>Puts a new piece in the place of another, which goes on falling as that one did.</summary>
    /// <param name="isCollected">The old one has counted for its target. Otherwise that no longer waits for it.</param>
    public bool ReplaceElement(
        ElementModel oldElem, ElementModel newElem, bool destoryOld, bool createNew, bool isCollected = false)
    {
        if (!isCollected) level.OnPieceTurns(oldElem, newElem.type, newElem.color);
        newElem.isMoving = oldElem.isMoving;
        newElem.elimLocker = oldElem.elimLocker;
        newElem.SwapMinPosWeights(oldElem);
        newElem.SetPosition(oldElem.row, oldElem.col);
        grid.GetCellAt(oldElem.row, oldElem.col)?.ReplaceElement(newElem);
        if (oldElem.isMoving)
        {
            oldElem.alternateElement = newElem;
            newElem.moveInfo.Clone(oldElem.moveInfo);
        }

        if (destoryOld) currGridView.DestroyItem(currGridView.GetElement(oldElem));
        if (createNew) currGridView.AddItem(currGridView.CreateElement(newElem, camera.IsIn(newElem.range) == false));
        return true;
    }

    /// <summary>Turns some plain piece in sight into the level's gift.</summary>
    public void GiftComplex()
    {
        if (GetActiveCells(grid, cell => cell.element is { IsJellyOrMarkedJelly: true }, true, 1) is not [var place]) return;
        if (level.GenerateGiftElement() is not { } gift) return;
        ReplaceElement(place.element!, gift, true, true);
        currGridView.GetElement(gift)?.ShowBombAnim();
    }

    /// <summary>Puts what the second cell holds into the first. The second still holds it too: the caller clears it.</summary>
    public static void ReplaceCell(CellModel? cell1, CellModel? cell2, bool obstacle, bool element)
    {
        if (cell1 == null || cell2 == null) return;
        if (obstacle)
        {
            cell1.obstacle = cell2.obstacle;
            cell1.obstacle?.SetPosition(cell1.row, cell1.col);
        }

        if (element) ReplaceCellElement(cell1, cell2.element);
    }

    public static void ReplaceCellElement(CellModel cell, ElementModel? element)
    {
        cell.ReplaceElement(element);
        element?.SetPosition(cell.row, cell.col);
    }

    /// <summary>
    /// The visible cells with a piece of this type and colour, None meaning any: the top row first, at most so many.
    /// </summary>
    public CellModel[]? GetActiveCells(GridModel board, ElementType type, ElementColor color, bool randomOrder, int amount) =>
        GetActiveCells(board, cell => IsOfKind(cell.element, type, color), randomOrder, amount);

    /// <summary>The visible cells that pass the filter: the top row first, at most so many. Null where there are none.</summary>
    public CellModel[]? GetActiveCells(GridModel board, CellFilter? filter, bool randomOrder, int amount)
    {
        List<CellModel> found = [];
        var range = board.activeRange;
        for (var row = range.maxRow; row >= range.minRow; row--)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (board.GetActiveCellAt(row, col) is { } cell && (filter == null || filter(cell))) found.Add(cell);
            }
        }

        return Pick(found, randomOrder, amount);
    }

    private static bool IsOfKind(ElementModel? piece, ElementType type, ElementColor color) =>
        piece?.type == type && (color == ElementColor.None || piece.color == color);

    private T[]? Pick<T>(List<T> found, bool randomOrder, int amount)
    {
        if (randomOrder) chance.Shuffle(found);
        if (found.Count > amount) found.RemoveRange(Math.Max(0, amount), found.Count - Math.Max(0, amount));
        return found.Count == 0 ? null : [.. found];
    }
}
