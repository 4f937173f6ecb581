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

    private readonly GridPosition _middle;
    private readonly CellModel? _jamSourceCell;
    private readonly IElementView? _view1;
    private readonly IElementView? _view2;
    private BlastLine[] _lanes = [];
    private bool _areColumns;
    private float _timeCount;
    private int _steps;

    public ElimSquareStripedCmd(ElementModel element1, ElementModel element2, CellModel? jamSourceCell)
    {
        _jamSourceCell = jamSourceCell;
        _middle = element1.position;
        _view1 = engine.currGridView.GetElement(element1);
        _view2 = engine.currGridView.GetElement(element2);
    }

    private bool IsOver => Array.TrueForAll(_lanes, lane => lane.IsOver);

    public override string ToString() => "ElimSquareStripedCmd";

    public override void Start()
    {
        _view1?.Object?.RunActions(new KKScaleTo(MergeTime, 1.5f), new KKScaleTo(0, 0));
        _view2?.Object?.RunActions(new KKScaleTo(MergeTime, 0));
        engine.effects.ShowCommonCombination(new(_middle.col, _middle.row, 0));
        engine.sounds.LargePlusSmallCombo();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_lanes.Length == 0)
        {
            if (_timeCount < MergeTime) return;
            StartBand();
        }

        while (!IsOver && _steps < BlastLine.StepsAt(_timeCount)) Step();
        if (!IsOver || _timeCount < (_areColumns ? BlastLine.ShowTime : ColumnsAfterRows)) return;
        if (_areColumns)
        {
            Done();
            return;
        }

        _areColumns = true;
        StartBand();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode += 2;
        engine.currGridView.DestroyItem(_view1);
        engine.currGridView.DestroyItem(_view2);
        base.Done();
    }

    private void StartBand()
    {
        _timeCount = 0;
        _steps = 0;
        _lanes = [Lane(-1), Lane(0), Lane(1)];
        engine.sounds.SquareStripedBombExplode();
        foreach (var offset in (ReadOnlySpan<int>)[0, 1, -1])
        {
            if (_areColumns) engine.effects.ShowVBombEffect(ElementColor.None, _middle.row, _middle.col + offset);
            else engine.effects.ShowHBombEffect(ElementColor.None, _middle.row + offset, _middle.col);
        }
    }

    private BlastLine Lane(int offset)
    {
        Vector2[] outward = [_areColumns ? new(offset, 0) : new(0, offset)];
        return _areColumns
            ? new(engine, _middle.row, _middle.col + offset, BombType.Vertical, _jamSourceCell, (cell, arm) => Hit(cell, arm, outward))
            : new(engine, _middle.row + offset, _middle.col, BombType.Horizontal, _jamSourceCell, (cell, arm) => Hit(cell, arm, outward));
    }

    private void Step()
    {
        _steps++;
        foreach (var lane in _lanes) lane.Step();
        engine.StartSideEliminate();
        engine.StartSideShake();
    }

    private void Hit(CellModel cell, BlastArm arm, Vector2[] outward)
    {
        if (outward[0] != Vector2.Zero) engine.TryAddSideShake(cell.pos, outward, Push, Push);
        engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: arm.JamSourceCell);
        var isMiddle = Math.Abs(cell.row - _middle.row) <= 1 && Math.Abs(cell.col - _middle.col) <= 1;
        engine.SetCellRecvDelayTime(cell, isMiddle && !_areColumns ? MiddleCellDelay : BlastLine.ShowTime);
    }
}
