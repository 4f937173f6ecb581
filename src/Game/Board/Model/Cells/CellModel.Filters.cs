/*
 * Wraps conditions on a cell as static methods, so that a search can be handed one by name. Most
 * pass on a property of the cell, while the last four test its layers themselves.
 */
namespace orvel.game;

/// <summary>Filters that searches for cells are told.</summary>
public sealed partial class CellModel
{
    public static bool VerifySwapable(CellModel cell) => cell.isSwappable;

    public static bool VerifyMatchable(CellModel cell) => cell.matchable;

    public static bool VerifyMoveable(CellModel cell) => cell.moveable;

    public static bool VerifyEliminateable(CellModel cell) => cell.eliminateable;

    public static bool VerifySideEliminateable(CellModel cell) => cell.sideEliminateable;

    public static bool VerifyBubbleWrapped(CellModel cell) => cell.CanBubbled;

    /// <summary>
    /// Stricter than HasConveyor, which also holds for a shaft.
    /// </summary>
    public static bool VerifyHasConveyor(CellModel cell) => cell is { available: true, conveyor: not null };

    public static bool VerifyHasDyeRug(CellModel cell) => cell is { available: true, dyeRug: not null };

    /// <summary>
    /// Passes over purple pieces and those under any obstacle, even one that leaves the colour
    /// visible.
    /// </summary>
    public static bool VerifySpawnPopcorn(CellModel cell) =>
        cell is { available: true, obstacle: null, element: { isJelly: true, color: not ElementColor.Purple } };

    public static bool VerifySpawnPopcornMarkedJelly(CellModel cell) =>
        cell is { available: true, obstacle: null, element: { isMarkedJelly: true, color: not ElementColor.Purple } };
}
