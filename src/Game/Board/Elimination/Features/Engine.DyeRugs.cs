namespace orvel.game;

/// <summary>Dye rugs colour the pieces on them at the end of each move.</summary>
public sealed partial class Engine
{
    internal bool DyeRugsTakeEffect()
    {
        var hasDyed = false;
        foreach (var cell in GetActiveCells(grid, CellModel.VerifyHasDyeRug, false, int.MaxValue) ?? [])
        {
            // A mushroom's colour is its own: dyed it would match what it doesn't look like.
            if (cell is not { obstacle: null, element: { CanDyeing: true, type: not ElementType.Mushroom } piece }
                || piece.color == cell.dyeRug!.color) continue;
            commander.AddCommand(new DyeRugTakeEffectCmd(cell));
            hasDyed = true;
        }

        return hasDyed;
    }
}
