namespace orvel.game;

/// <summary>
/// What an elimination does beside itself: neighbours that react are hit, others shake. Both are noted while cells are hit
/// and carried out in one pass afterwards.
/// </summary>
public sealed partial class Engine
{
    private const float StrongPush = 0.1f;

    private SquareElementShakeCmd? _shakeWave;

    /// <summary>Hits the noted neighbours, and theirs in turn.</summary>
    public void StartSideEliminate()
    {
        ModelBinder.OnPropChanged("OnStartSideEliminate", sideElimCells);
        for (var i = 0; i < sideElimCells.Count; i++)
        {
            EliminateCell(sideElimCells[i], ElimSource.Side, sideElimData: sideElimSourceData[i]);
            SetCellRecvDelayTime(sideElimCells[i], GameConfig.ELIMINATE_TIME);
        }

        sideElimCells.Clear();
        sideElimSourceData.Clear();
    }

    /// <summary>Notes a push away from a cell for its neighbours: on all four sides, or only in these directions.</summary>
    public void TryAddSideShake(GridPosition startPos, Vector2[]? sideDirs, float magnitude, float time)
    {
        foreach (var side in sideDirs ?? SIDE_DIRECTIONS)
        {
            if (grid.GetActiveCellAt(startPos.row + (int)side.Y, startPos.col + (int)side.X) is { } cell && CanShake(cell))
                TryShakeElementOnCell(cell, new(side * magnitude, time), new(side * -magnitude, time));
        }
    }

    /// <summary>Notes the steps of a shake. The first noted for a cell holds.</summary>
    public void TryShakeElementOnCell(CellModel? cell, params ElementShakeInfo[] shakeInfos)
    {
        if (cell != null && CanShake(cell)) sideShakeCells.TryAdd(cell, shakeInfos);
    }

    /// <summary>Shows the noted shakes.</summary>
    public void StartSideShake()
    {
        foreach (var (cell, steps) in sideShakeCells)
        {
            if (cell.element is not { isDead: false } element || currGridView.GetElement(element) is not { } view) continue;
            if ((element.isUmbrella || element.isTable) && steps[0].direction.LengthSquared() > StrongPush * StrongPush)
                view.PlayAffectedAni();
            if (element is { isMovable: true, isMoving: false }) view.ShakeSlightly(steps);
        }

        sideShakeCells.Clear();
    }

    /// <summary>Hits a wall. Returns whether it took the hit.</summary>
    public bool EliminateBorder(BorderModel? border)
    {
        if (border is not { IsSteady: false }) return false;
        border.Hp--;
        if (border.CanRemove) grid.RemoveBorder(border.key1, border.key2);
        commander.AddCommand(new ElimBorderCmd(border));
        return true;
    }

    /// <summary>Sends a wave of shakes over the board, one at a time.</summary>
    public void PlayShakeSquareEffect(GridPosition pos)
    {
        if (_shakeWave is not { isCommandActive: true }) commander.AddCommand(_shakeWave = new SquareElementShakeCmd(pos));
    }

    private bool CanShake(CellModel cell) =>
        cell is { isForbidReceive: true, obstacle: null } && !sideShakeCells.ContainsKey(cell);
}
