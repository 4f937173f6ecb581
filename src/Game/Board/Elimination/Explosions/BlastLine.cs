namespace orvel.game;

/// <summary>
/// An explosion that runs outward from its origin, a cell a step on each of its arms, to the edge of the window.
/// </summary>
internal sealed class BlastLine
{
    private readonly Engine _engine;
    private readonly int _row;
    private readonly int _col;
    private readonly List<BlastArm> _arms;
    private readonly Action<CellModel, BlastArm> _hit;
    private int _distance;

    /// <param name="hit">Hits a cell that the blast has reached.</param>
    public BlastLine(Engine engine, int row, int col, BombType type, CellModel? jamSourceCell, Action<CellModel, BlastArm> hit)
    {
        _engine = engine;
        _row = row;
        _col = col;
        _hit = hit;
        _arms = BlastArm.Of(type, jamSourceCell is { hasJam: true } ? jamSourceCell : engine.grid.GetCellAt(row, col));
    }

    public bool IsOver => _arms.TrueForAll(arm => arm.IsDone);

    /// <summary>How many steps are due after so many seconds.</summary>
    public static int StepsAt(float seconds) => (int)(seconds * GameConfig.STRIPED_EXPLODE_SPEED) + 1;

    /// <summary>Goes a cell further on each side; the first step is the origin.</summary>
    public void Step() => Step([this]);

    /// <summary>The same for lines that run side by side: all of them on one side, then all on the next.</summary>
    public static void Step(ReadOnlySpan<BlastLine> lanes)
    {
        for (var arm = 0; arm < lanes[0]._arms.Count; arm++)
        {
            foreach (var lane in lanes) lane.StepArm(arm);
        }

        foreach (var lane in lanes) lane._distance++;
    }

    private void StepArm(int index)
    {
        var arm = _arms[index];
        if (_distance > 0)
        {
            if (!arm.IsDone) Advance(arm);
            return;
        }

        if (index == 0 && _engine.grid.GetCellAt(_row, _col) is { } origin) _hit(origin, arm);
        _engine.EliminateBorder(_engine.grid.GetBorder(_row, _col, arm.Side));
    }

    private void Advance(BlastArm arm)
    {
        var r = _row + (arm.DRow * _distance);
        var c = _col + (arm.DCol * _distance);
        if (arm.IsBeyond(_engine.grid.activeRange, r, c))
        {
            arm.IsDone = true;
            return;
        }

        arm.UpdateJamSourceCell(_engine.grid.GetCellAt(r - arm.DRow, c - arm.DCol));
        if (_engine.grid.GetCellAt(r, c) is { } cell)
        {
            arm.IsDone = cell.isBlockStripedBomb;
            _hit(cell, arm);
        }

        if (!arm.IsDone) _engine.EliminateBorder(_engine.grid.GetBorder(r, c, arm.Side));
    }
}
