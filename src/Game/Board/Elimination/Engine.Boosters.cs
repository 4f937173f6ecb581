namespace orvel.game;

/// <summary>Boosters: a move without a swap.</summary>
public sealed partial class Engine
{
    /// <summary>Uses a booster on a cell that accepts it.</summary>
    public bool UseProps(PropsType propType, CellModel cell)
    {
        round.isUsedPropThisRound = true;
        commander.AddCommand(propType == PropsType.Spoon ? new UseSpoonCmd(cell) : new UsePropsCmd(cell, propType));
        isStable = false;
        levelLog.AddPropUsed(propType, 1);
        levelPlay.HideSelectAnim();
        return true;
    }

    /// <summary>What a booster does once its picture has played.</summary>
    public void TriggerProp(CellModel cell, PropsType prop)
    {
        if (prop == PropsType.Cross) TriggerCrossProp(cell);
        else if (prop == PropsType.ColorBomb) TriggerColorProp(cell);
    }

    public void TriggerCrossProp(CellModel cell) => TriggerBarExplode(cell, BombType.Cross, null);

    public void TriggerColorProp(CellModel cell) =>
        commander.AddCommand(new ElimColorCmd(cell.row, cell.col, ElementColor.None, true, null));

    /// <summary>Clears all that a cell holds and keeps it closed meanwhile.</summary>
    public void ClearCell(CellModel? cell, float recieveDelayTime)
    {
        if (cell != null) commander.AddCommand(new ClearCellCmd(cell, recieveDelayTime));
    }
}
