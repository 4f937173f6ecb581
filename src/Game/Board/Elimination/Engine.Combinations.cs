namespace orvel.game;

/// <summary>What swapped special pieces do, and a special piece that the player taps.</summary>
public sealed partial class Engine
{
    /// <summary>Sets off a special piece where it stands. It costs a move.</summary>
    public bool TriggerBombByClick(CellModel? cell)
    {
        GameDebug.Log("TriggerBombByClick Start");
        if (cell is not { HasTriggerableBomb: true }) return false;
        EliminateCell(cell, ElimSource.Undefined, jamSourceCell: hasJamInCellArrays(cell));
        StartSideEliminate();
        level.moves--;
        round.isSwapDoneThisRound = true;
        isStable = false;
        return true;
    }

    /// <summary>Clears the row or the column of a cell, or both, without a piece of its own.</summary>
    public void TriggerBarExplode(CellModel cell, BombType type, CellModel? jamSource) =>
        commander.AddCommand(new ElimStripedCmd(cell.row, cell.col, type, ElementColor.None, jamSource));

    /// <summary>Blows up the cells round the piece of a cell.</summary>
    public void TriggerSquareExplode(CellModel cell, int power)
    {
        if (cell.element is { } piece) commander.AddCommand(new ElimSquareNoColorCmd(piece, power));
    }

    public void TriggerSquareExplodeMagicMirror(MatchInfo matchInfo) =>
        commander.AddCommand(new ElimSquareMagicMirrorCmd(matchInfo));

    /// <summary>Clears three rows and three columns from where the special piece of a match would stand.</summary>
    public void TriggerCrossExplodeMagicMirror(MatchInfo matchInfo)
    {
        if (matchInfo.complexFixedCell is { } cell) commander.AddCommand(new ElimSquareStripedCmd(cell.row, cell.col));
    }

    /// <summary>Wipes the window from where the special piece of a match would stand.</summary>
    public void EliminateColorAndColorMagicMirror(MatchInfo info)
    {
        StartSideEliminate();
        commander.AddCommand(new ElimColorColorCmd(info));
    }

    internal void EliminateColorAndColor(CellModel colorCell1, CellModel colorCell2)
    {
        Merge(colorCell1, colorCell2, (first, second, _) => new ElimColorColorCmd(first, second));
        levelPlay.OnTwoColorBombsSwapped();
    }

    internal void EliminateStripedAndStriped(CellModel cell1, CellModel cell2) =>
        Merge(cell1, cell2, (first, second, _) => new ElimStripedStripedCmd(first, second));

    internal void EliminateSquareAndSquare(CellModel cell1, CellModel cell2) =>
        Merge(cell1, cell2, (first, second, _) =>
            GameConfig.BRUME_TYPE == 0 ? new ElimSquareSquareNoColorCmd(first, second) : new ElimSquareSquareCmd(first, second));

    internal void EliminateCrossAndCross(CellModel cell1, CellModel cell2) =>
        Merge(cell1, cell2, (first, second, _) => new ElimSquareSquareNoColorCmd(first, second));

    internal void EliminateSquareAndStriped(CellModel cell1, CellModel cell2) =>
        Merge(cell1, cell2, (first, second, jamSource) => new ElimSquareStripedCmd(first, second, jamSource));

    internal void EliminateStripedAndNormal(CellModel cell1, CellModel cell2, SwapablePair pair) =>
        FireAfterMatches(cell1, cell2, pair, special => GameConfig.BRUME_TYPE == 0 ? new ElimStripedCmd(special) : null);

    internal void EliminateSquareAndNormal(CellModel cell1, CellModel cell2, SwapablePair pair) =>
        FireAfterMatches(cell1, cell2, pair, MakeSquareCommand);

    internal void EliminateCrossAndNormal(CellModel cell1, CellModel cell2, SwapablePair pair) =>
        FireAfterMatches(cell1, cell2, pair, special => new ElimSquareNoColorCmd(special, GameConfig.CrossBombArea));

    /// <summary>A colour bomb and any piece but another colour bomb. The command carries out the swap's matches too.</summary>
    internal void EliminateColorAndOther(CellModel colorCell, CellModel otherCell, SwapablePair pair)
    {
        var bomb = colorCell.element!;
        var other = otherCell.element!;
        var matches = pair.matches;
        if (matches.Count > 0)
        {
            commander.AddCommand(new ElimColorCmd(colorCell.row, colorCell.col, other.color, false, matches));
            return;
        }

        var jamSource = hasJamInCellArrays(colorCell, otherCell);
        EliminateCell(colorCell, ElimSource.ColorBomb, true, jamSource);
        EliminateCell(otherCell, ElimSource.ColorBomb, true, jamSource);
        commander.AddCommand(new ElimColorCmd(bomb, other));
    }

    /// <summary>
    /// Takes both pieces off the board without their own effects; one command shows and does what they do together.
    /// </summary>
    private void Merge(CellModel cell1, CellModel cell2, Func<ElementModel, ElementModel, CellModel?, BaseCommand> makeCommand)
    {
        var first = cell1.element!;
        var second = cell2.element!;
        var jamSource = hasJamInCellArrays(cell1, cell2);
        EliminateCell(cell1, ElimSource.Undefined, true, jamSource);
        EliminateCell(cell2, ElimSource.Undefined, true, jamSource);
        StartSideEliminate();
        commander.AddCommand(makeCommand(first, second, jamSource));
    }

    /// <summary>A special piece swapped with a plain one: the swap's matches go first, then the piece fires alone.</summary>
    private void FireAfterMatches(
        CellModel specialCell, CellModel otherCell, SwapablePair pair, Func<ElementModel, BaseCommand?> makeCommand)
    {
        var special = specialCell.element!;
        var matches = pair.matches;
        ModelBinder.OnPropChanged("OnSwitchMatch", matches);
        EliminateMatches(matches);
        EliminateCell(specialCell, ElimSource.Undefined, true, hasJamInCellArrays(specialCell, otherCell));
        StartSideEliminate();
        if (makeCommand(special) is { } command) commander.AddCommand(command);
    }

    /// <summary>An area piece goes off once, or twice under the rules in which it has a colour.</summary>
    internal static BaseCommand MakeSquareCommand(ElementModel piece) =>
        GameConfig.BRUME_TYPE == 0 ? new ElimSquareNoColorCmd(piece, 1) : new ElimSquareCmd(piece, 1);
}
