namespace orvel.game;

/// <summary>
/// Jam and honey. Jam stays once it is on a cell, and hits carry it on from there; honey goes with a piece above it.
/// </summary>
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

    /// <summary>Puts honey on a cell. A level that wants all of it wants this too.</summary>
    internal void SplashHoney(CellModel cell)
    {
        cell.AddAddition(AdditionType.Honey, 1);
        AskForMore(ItemType.Addition, (int)AdditionType.Honey);
        commander.AddCommand(new AddAdditionCmd(cell.addition!, null));
    }
}
