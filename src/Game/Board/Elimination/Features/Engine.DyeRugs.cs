namespace orvel.game;

/// <summary>Dye rugs colour the pieces on them at the end of each move, also those that have their colour.</summary>
public sealed partial class Engine
{
    internal bool DyeRugsTakeEffect()
    {
        if (GetActiveCells(grid, CellModel.VerifyHasDyeRug, false, int.MaxValue) is not { } rugs) return false;
        foreach (var cell in rugs)
        {
            if (cell is { obstacle: null, element.CanDyeing: true }) commander.AddCommand(new DyeRugTakeEffectCmd(cell));
        }

        return true;
    }
}
