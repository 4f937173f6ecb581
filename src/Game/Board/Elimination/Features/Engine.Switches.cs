namespace orvel.game;

/// <summary>Things that change with every move, curtains, alternators and mushrooms, and mirrors that copy a colour.</summary>
public sealed partial class Engine
{
    internal bool TrySwitchCurtains()
    {
        var curtains = grid.AllCells().Where(cell => cell.isCellInCurtainLeftCornor).Select(cell => cell.Curtain!).ToList();
        if (curtains.Count == 0) return false;
        commander.AddCommand(new CurtainSwitchCmd(curtains));
        return true;
    }

    internal bool ChangeAlternater()
    {
        if (GetActiveCells(grid, ElementType.Alternater, ElementColor.None, false, int.MaxValue) is not { } cells) return false;
        commander.AddCommand(new SwitchAlternaterStateCmd(cells));
        return true;
    }

    /// <summary>Little mushrooms come a move nearer to being grown.</summary>
    internal bool LittleMushroomGrowUp()
    {
        var little = grid.GetAllLittleMushroomModels();
        foreach (var mushroom in little)
        {
            mushroom.subType--;
            if (currGridView.GetElement(mushroom) is not { } view) continue;
            view.UpdateView();
            view.ShowAnim(mushroom.isLittleMushroom ? "click" : "grow");
        }

        return little.Count > 0;
    }

    /// <summary>An elimination beside a colour copier gives it its colour, where a jelly can have that.</summary>
    private void ConvertColorCopier(CellModel cell, ElementColor color)
    {
        if (color is >= ElementColor.Red and <= ElementColor.MagicMirror)
            commander.AddCommand(new ConvertColorCopierCmd(cell.element!, color));
    }
}
