namespace orvel.game;

/// <summary>
/// A cross piece swapped with an area or a line piece: three rows are cleared together, then three columns, outward from
/// where the two pieces merged.
/// </summary>
public sealed class ElimSquareStripedCmd : BaseCommand
{
    private const float MergeTime = 0.2f;
    private const float ColumnsAfterRows = 0.6f;
    private const float Push = 0.2f;

    // The middle stays closed until the columns come through it a second time.
    private const float MiddleCellDelay = ColumnsAfterRows + (2 / BlastLine.Speed);

    private readonly GridPosition middle;
    private readonly CellModel? jamSourceCell;
    private readonly IElementView? view1;
    private readonly IElementView? view2;
    private BlastLine[] lanes = [];
    private bool areColumns;
    private float timeCount;
    private int steps;

    public ElimSquareStripedCmd(ElementModel element1, ElementModel element2, CellModel? jamSourceCell)
    {
        this.jamSourceCell = jamSourceCell;
        middle = element1.position;
        view1 = engine.currGridView.GetElement(element1);
        view2 = engine.currGridView.GetElement(element2);
    }

    private bool IsOver => Array.TrueForAll(lanes, lane => lane.IsOver);

    public override string ToString() => "ElimSquareStripedCmd";

    public override void Start()
    {
        view1?.Object?.RunActions(new KKScaleTo(MergeTime, 1.5f), new KKScaleTo(0, 0));
        view2?.Object?.RunActions(new KKScaleTo(MergeTime, 0));
        engine.effects.ShowCommonCombination(new(middle.col, middle.row, 0));
        engine.sounds.LargePlusSmallCombo();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (lanes.Length == 0)
        {
            if (timeCount < MergeTime) return;
            StartBand();
        }

        while (!IsOver && steps < BlastLine.StepsAt(timeCount)) Step();
        if (!IsOver || timeCount < (areColumns ? BlastLine.ShowTime : ColumnsAfterRows)) return;
        if (areColumns)
        {
            Done();
            return;
        }

        areColumns = true;
        StartBand();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode += 2;
        engine.currGridView.DestroyItem(view1);
        engine.currGridView.DestroyItem(view2);
        base.Done();
    }

    private void StartBand()
    {
        timeCount = 0;
        steps = 0;
        lanes = [Lane(-1), Lane(0), Lane(1)];
        engine.sounds.SquareStripedBombExplode();
        foreach (var offset in (ReadOnlySpan<int>)[0, 1, -1])
        {
            if (areColumns) engine.effects.ShowVBombEffect(ElementColor.None, middle.row, middle.col + offset);
            else engine.effects.ShowHBombEffect(ElementColor.None, middle.row + offset, middle.col);
        }
    }

    private BlastLine Lane(int offset)
    {
        Vector2[] outward = [areColumns ? new(offset, 0) : new(0, offset)];
        return areColumns
            ? new(engine, middle.row, middle.col + offset, BombType.Vertical, jamSourceCell, (cell, arm) => Hit(cell, arm, outward))
            : new(engine, middle.row + offset, middle.col, BombType.Horizontal, jamSourceCell, (cell, arm) => Hit(cell, arm, outward));
    }

    private void Step()
    {
        steps++;
        foreach (var lane in lanes) lane.Step();
        engine.StartSideEliminate();
        engine.StartSideShake();
    }

    private void Hit(CellModel cell, BlastArm arm, Vector2[] outward)
    {
        if (outward[0] != Vector2.Zero) engine.TryAddSideShake(cell.pos, outward, Push, Push);
        engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: arm.JamSourceCell);
        var isMiddle = Math.Abs(cell.row - middle.row) <= 1 && Math.Abs(cell.col - middle.col) <= 1;
        engine.SetCellRecvDelayTime(cell, isMiddle && !areColumns ? MiddleCellDelay : BlastLine.ShowTime);
    }
}
