/*
 * Tries, finds and carries out the exchange of two neighbouring cells. A trial exchanges the
 * contents, asks the matcher about both cells and exchanges them back, and the result is a pair
 * that holds the cells, the kind of swap and its matches. The searches over a range run that same
 * trial on neighbour after neighbour. Carrying out a pair starts a move, exchanges the contents
 * for good with positions and fall weights, and then sets off the elimination that belongs to the
 * kind of swap.
 */
namespace orvel.game;

/// <summary>The player's swaps: which are allowed, and what each sets off.</summary>
public sealed partial class Engine
{
    /// <summary>The swap of two neighbouring cells if it is allowed. The board is unchanged afterwards.</summary>
    public SwapablePair? TrySwapping(CellModel activeCell, CellModel passiveCell)
    {
        // A border between the two cells rules out every kind of swap, even one of two special
        // pieces.
        if (grid.IsBorderBlock(activeCell, passiveCell)) return null;
        var type = SwapablePair.GetSwapType(activeCell, passiveCell);
        // The kinds listed here go on to the trial below; all others except None are allowed as
        // they are, without asking the matcher.
        if (type is not (SwapType.None or SwapType.Normal or SwapType.Square_Normal or SwapType.Striped_Normal
            or SwapType.Cross_Normal or SwapType.Color)) return new SwapablePair(type, activeCell, passiveCell);
        if (type == SwapType.None) return null;

        Exchange(activeCell, passiveCell);
        // After the exchange the active cell's piece lies in the passive cell, so its match is
        // looked for there, and the other way round.
        var ofActive = matcher.GetMatchAt(grid, passiveCell, passiveCell.pos);
        var ofPassive = matcher.GetMatchAt(grid, activeCell, activeCell.pos);
        // Must run before any return below: the pair only describes the swap, and the searches
        // call this method again and again on the live board.
        Exchange(activeCell, passiveCell);

        if (ofActive != null) return new SwapablePair(type, activeCell, passiveCell, ofActive, ofPassive);
        // Only the passive piece matches, so the cells change roles: the match handed over first
        // belongs to the piece of the cell handed over first.
        if (ofPassive != null) return new SwapablePair(type, passiveCell, activeCell, ofPassive);
        // Without a match a normal swap is refused, while the kinds with a special piece are still
        // allowed and carry no match.
        return type == SwapType.Normal ? null : new SwapablePair(type, activeCell, passiveCell);
    }

    /// <summary>Carries out an allowed swap: a move begins.</summary>
    public void DoSwapping(SwapablePair pair)
    {
        round.isSwapDoneThisRound = true;
        // Has to be asked before the cells are exchanged, because IsUseful reads each piece from
        // the cell it started in.
        if (CheckIfSwapFailedOperation(pair)) levelLog.failedOperation++;
        // Clearing this starts a move unless one is running. That resets the combo data, so it
        // comes before the first elimination.
        isStable = false;
        SwapCell(pair.activeCell, pair.passiveCell, true, true);
        EliminateSwap(pair);
    }

    /// <summary>Exchanges what two cells hold.</summary>
    public static void SwapCell(CellModel? cell1, CellModel? cell2, bool obstacle, bool element)
    {
        if (cell1 == null || cell2 == null) return;
        if (obstacle)
        {
            (cell1.obstacle, cell2.obstacle) = (cell2.obstacle, cell1.obstacle);
            // The exchange above moves only the references, so each obstacle is then told the row
            // and column of its new cell.
            cell1.obstacle?.SetPosition(cell1.row, cell1.col);
            cell2.obstacle?.SetPosition(cell2.row, cell2.col);
        }

        if (!element) return;
        (cell1.element, cell2.element) = (cell2.element, cell1.element);
        cell1.element?.SetPosition(cell1.row, cell1.col);
        cell2.element?.SetPosition(cell2.row, cell2.col);
        // MayComeTo compares a piece's reached weight with that of the cell: with 5 reached, cells
        // of weight 5 or 3 are open and one of 7 is closed. A swap must therefore adjust these
        // records too. A piece that moved into a cell without one has nothing to trade with and
        // takes its record from the new cell.
        if (cell1.element != null && cell2.element != null) cell1.element.SwapMinPosWeights(cell2.element);
        else if (cell1.element != null) cell1.element.UpdateMinPosWeight(cell1);
        else cell2.element?.UpdateMinPosWeight(cell2);
    }

    /// <summary>Whether the swap did nothing for the level: no special piece and no piece that its targets ask for.</summary>
    public bool CheckIfSwapFailedOperation(SwapablePair pair)
    {
        if (pair.activeCell.element is { isBomb: true } || pair.passiveCell.element is { isBomb: true }) return false;
        return !IsUseful(pair.activeMatchInfo, pair.activeCell) && !IsUseful(pair.passiveMatchInfo, pair.passiveCell);
    }

    /// <summary>All allowed swaps of a range, the best first.</summary>
    public List<SwapablePair>? GetAllSwapablePairs(GridRange range)
    {
        // Null stands both for a range that can't be searched and, further down, for one without
        // allowed swaps; the list is never empty.
        if (!CanSearchSwaps(range)) return null;
        List<SwapablePair> pairs = [];
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (grid.GetCellAt(row, col) is not { isSwappable: true } cell) continue;
                // Looking only one row and one column ahead tries each pair once: a range of 3 by
                // 3 gives 6 + 6 = 12 trials.
                if (row < range.maxRow && TrySwappingWith(cell, row + 1, col) is { } upward) pairs.Add(upward);
                if (col < range.maxCol && TrySwappingWith(cell, row, col + 1) is { } sideward) pairs.Add(sideward);
            }
        }

        if (pairs.Count == 0) return null;
        // Comparing b with a puts the greatest weight first. The sort is not stable, so pairs of
        // equal weight may come in any order.
        pairs.Sort((a, b) => b.weight.CompareTo(a.weight));
        return pairs;
    }

    /// <summary>Some allowed swap of a range, looked for from a random place on.</summary>
    public SwapablePair? GetRandomSwapablePairs(GridModel board, GridRange range)
    {
        // The trial works on the engine's own grid, so another board gets null.
        if (board != grid || !CanSearchSwaps(range)) return null;
        // Not the board's own chance: asking for a swap must not change what falls next.
        var startRow = World.Chance.Int(0, range.rowSpan);
        var startCol = World.Chance.Int(0, range.colSpan);
        for (var i = 0; i < range.rowSpan; i++)
        {
            // Wraps round so that each row gets its turn once: with minRow 2, a span of 5 and a
            // start of 3 the rows are 5, 6, 2, 3, 4.
            var row = range.minRow + ((startRow + i) % range.rowSpan);
            for (var j = 0; j < range.colSpan; j++)
            {
                var col = range.minCol + ((startCol + j) % range.colSpan);
                if (grid.GetCellAt(row, col) is not { isSwappable: true } cell) continue;
                // The neighbour in the next column is tried only if the one in the next row gives
                // nothing.
                var found = (row < range.maxRow ? TrySwappingWith(cell, row + 1, col) : null)
                    ?? (col < range.maxCol ? TrySwappingWith(cell, row, col + 1) : null);
                if (found != null) return found;
            }
        }

        return null;
    }

    /// <summary>Whether the player can swap anything on the visible board.</summary>
    public bool CheckSwappable() => GetRandomSwapablePairs(grid, grid.activeRange) != null;

    /// <summary>Reshuffles a board without swaps and gives the cells that took part; none where it can't be done.</summary>
    public List<CellModel> Shuffle()
    {
        // The weights are set up anew only after a successful reshuffle, but it is tracked and the
        // cells are returned either way.
        if (matcher.Shuffle(grid, out var cells)) grid.InitPosWeights();
        levelPlay.TrackShuffle();
        return cells;
    }

    /// <summary>
    /// A range of a single cell holds no pair, and one that reaches beyond the visible board is
    /// refused whole.
    /// </summary>
    private bool CanSearchSwaps(GridRange range) =>
        grid.activeRange.Contains(range) && (range.rowSpan > 1 || range.colSpan > 1);

    private SwapablePair? TrySwappingWith(CellModel cell, int row, int col) =>
        grid.GetCellAt(row, col) is { } other ? TrySwapping(cell, other) : null;

    /// <summary>The trial swap: only what the matcher looks at.</summary>
    private static void Exchange(CellModel a, CellModel b)
    {
        // Calling this twice with the same cells restores them. Unlike SwapCell it sets no
        // positions and leaves the reached weights alone.
        var element = a.element;
        var obstacle = a.obstacle;
        a.ReplaceElement(b.element);
        b.ReplaceElement(element);
        if (obstacle == b.obstacle) return;
        a.obstacle = b.obstacle;
        b.obstacle = obstacle;
    }

    private bool IsUseful(MatchInfo? match, CellModel cell)
    {
        // A piece that matches nothing can't help a target, whatever its type. With a match,
        // either a special piece coming out of it or a target asking for the piece is enough.
        if (match == null) return false;
        return match.complex is { isBomb: true }
            || (cell.element is { } piece && level.GetTargetIndexByItem(ItemType.Element, (int)piece.type, piece.color) >= 0);
    }

    /// <summary>
    /// Runs after SwapCell, so the piece that began in the active cell now lies in the passive one.
    /// That is why the handlers for two special pieces get the passive cell first.
    /// </summary>
    private void EliminateSwap(SwapablePair pair)
    {
        var active = pair.activeCell;
        var passive = pair.passiveCell;
        switch (pair.type)
        {
            case SwapType.Normal:
                var matches = pair.matches;
                ModelBinder.OnPropChanged("OnSwitchMatch", matches);
                EliminateMatches(matches);
                break;
            case SwapType.Square_Normal:
                // The special piece may have come from either cell, so InOrder looks at what the
                // cells hold now.
                var (square, besideSquare) = InOrder(active, passive, piece => piece.isSquareBomb);
                EliminateSquareAndNormal(square, besideSquare, pair);
                break;
            case SwapType.Striped_Normal:
                var (striped, besideStriped) = InOrder(active, passive, piece => piece.isStripedBomb);
                EliminateStripedAndNormal(striped, besideStriped, pair);
                break;
            case SwapType.Cross_Normal:
                var (cross, besideCross) = InOrder(active, passive, piece => piece.isCrossBomb);
                EliminateCrossAndNormal(cross, besideCross, pair);
                break;
            case SwapType.Striped_Striped or SwapType.Square_Striped:
                EliminateStripedAndStriped(passive, active);
                break;
            case SwapType.Square_Square:
                EliminateSquareAndSquare(passive, active);
                break;
            case SwapType.Cross_Square or SwapType.Cross_Striped:
                EliminateSquareAndStriped(passive, active);
                break;
            case SwapType.Cross_Cross:
                EliminateCrossAndCross(passive, active);
                break;
            case SwapType.Color or SwapType.Color_Fish or SwapType.Color_Square or SwapType.Color_Striped or SwapType.Color_Cross:
                var (color, besideColor) = InOrder(active, passive, piece => piece.isColorBomb);
                EliminateColorAndOther(color, besideColor, pair);
                break;
            case SwapType.Color_Color:
                EliminateColorAndColor(passive, active);
                break;
        }
    }

    /// <summary>The cell that holds the special piece first.</summary>
    private static (CellModel Special, CellModel Other) InOrder(
        CellModel active, CellModel passive, Predicate<ElementModel> isSpecial) =>
        active.element is { } piece && isSpecial(piece) ? (active, passive) : (passive, active);
}
