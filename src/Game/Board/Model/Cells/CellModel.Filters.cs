namespace orvel.game;

/// <summary>Filters that searches for cells are told.</summary>
public sealed partial class CellModel
{
    public static bool VerifyHasDyeRug(CellModel cell) => cell is { available: true, dyeRug: not null };

    public static bool VerifySpawnPopcorn(CellModel cell) =>
        cell is { available: true, obstacle: null, element: { isJelly: true, color: not ElementColor.Purple } };

    public static bool VerifySpawnPopcornMarkedJelly(CellModel cell) =>
        cell is { available: true, obstacle: null, element: { isMarkedJelly: true, color: not ElementColor.Purple } };
}
