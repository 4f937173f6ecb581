namespace orvel.game;

/// <summary>An explosion that runs outward from its origin, a cell a step on each of its arms, to the edge of the window.</summary>
internal sealed class BlastLine
{
    /// <summary>Steps a second.</summary>
    public const float Speed = 19;

    /// <summary>Seconds for which a hit cell stays closed, and for which the explosion is to be seen at least.</summary>
    public const float ShowTime = 0.4f;

    private readonly Engine engine;
    private readonly int row;
    private readonly int col;
    private readonly List<BlastArm> arms;
    private readonly Action<CellModel, BlastArm> hit;
    private int distance;

    /// <param name="hit">Hits a cell that the blast has reached.</param>
    public BlastLine(Engine engine, int row, int col, BombType type, CellModel? jamSourceCell, Action<CellModel, BlastArm> hit)
    {
        (this.engine, this.row, this.col, this.hit) = (engine, row, col, hit);
        arms = BlastArm.Of(type, jamSourceCell is { hasJam: true } ? jamSourceCell : engine.grid.GetCellAt(row, col));
    }

    public bool IsOver => arms.TrueForAll(arm => arm.IsDone);

    /// <summary>How many steps are due after so many seconds.</summary>
    public static int StepsAt(float seconds) => (int)(seconds * Speed) + 1;

    /// <summary>Goes a cell further on each side; the first step is the origin.</summary>
    public void Step()
    {
        if (distance == 0) HitOrigin();
        else
        {
            foreach (var arm in arms)
            {
                if (!arm.IsDone) Advance(arm);
            }
        }

        distance++;
    }

    private void HitOrigin()
    {
        if (arms.Count > 0 && engine.grid.GetCellAt(row, col) is { } cell) hit(cell, arms[0]);
        foreach (var arm in arms) engine.EliminateBorder(engine.grid.GetBorder(row, col, arm.Side));
    }

    private void Advance(BlastArm arm)
    {
        var (r, c) = (row + (arm.DRow * distance), col + (arm.DCol * distance));
        if (arm.IsBeyond(engine.grid.activeRange, r, c))
        {
            arm.IsDone = true;
            return;
        }

        arm.Pass(engine.grid.GetCellAt(r - arm.DRow, c - arm.DCol));
        if (engine.grid.GetCellAt(r, c) is { } cell)
        {
            arm.IsDone = cell.isBlockStripedBomb;
            hit(cell, arm);
        }

        if (!arm.IsDone) engine.EliminateBorder(engine.grid.GetBorder(r, c, arm.Side));
    }
}
