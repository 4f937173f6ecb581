namespace orvel.game;

/// <summary>Jam: once on a cell it stays, and hits carry it on from there.</summary>
public sealed partial class Engine
{
    /// <summary>The first of the cells that has jam.</summary>
    public static CellModel? hasJamInCellArrays(params ReadOnlySpan<CellModel?> cells)
    {
        foreach (var cell in cells)
        {
            if (cell is { hasJam: true }) return cell;
        }

        return null;
    }

    /// <summary>Puts jam on a cell, to be seen after a delay. False where there is some.</summary>
    public bool SprawlJam(CellModel cell, float delay)
    {
        if (cell.hasJam) return false;
        cell.hasJam = true;
        level.TryAddElimItemToTargets(ItemType.Jam, 0, ElementColor.None);
        commander.AddCommand(new SprawlJamCmd(cell, delay));
        return true;
    }
}
