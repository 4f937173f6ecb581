/*
 * Scans the grid for unlit bulbs with power and marks each through its subType, which later scans
 * skip, so a bulb counts towards the level's targets only once.
 */
namespace orvel.game;

/// <summary>Bulbs: one beside a power supply lights up for good, unless something covers either of them.</summary>
public sealed partial class Engine
{
    private const int Lit = 1;

    private void LightBulbs()
    {
        foreach (var cell in grid.AllCells())
        {
            if (cell is not { obstacle: null, element: { type: ElementType.Lampe, subType: not Lit } bulb } || !HasPower(cell))
                continue;
            bulb.subType = Lit;
            var target = level.TryAddElimItemToTargets(ItemType.Element, (int)ElementType.Lampe, ElementColor.None);
            // A bulb without a view has already counted; only its animations are left out.
            if (currGridView.GetElement(bulb) is not { } view) continue;
            view.UpdateView();
            view.ShowAnim("light");
            if (target >= 0) view.ShowCollectAnim(target);
        }
    }

    /// <summary>
    /// One supply on any side is enough; a lit bulb passes no power on.
    /// </summary>
    private bool HasPower(CellModel cell) => Array.Exists(SIDE_DIRECTIONS, side =>
        grid.GetCellByDirection(cell.row, cell.col, side) is { obstacle: null, element.type: ElementType.PowerSupply });
}
