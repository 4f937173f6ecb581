/*
 * Sends a band of three parallel BlastLine lanes through the middle, as rows, as columns, or as
 * both in turn. Update waits for the merge, lets StartBand build the lanes, then steps them as
 * _timeCount allows; the lanes hand their cells to ElimCellAt. StartBand resets _timeCount and
 * _elimStep, so both count from the start of the current band. _areColumns tells which way the
 * band runs and must be set before StartBand.
 */
namespace orvel.game;

/// <summary>
/// A cross piece swapped with an area or a line piece: three rows are cleared together, then three columns, outward from
/// where the two pieces merged.
/// </summary>
public sealed class ElimSquareStripedCmd : BaseCommand
{
    private const float ColumnsAfterRows = 0.6f;
    private const float Push = 0.2f;

    // The middle stays closed until the columns come through it a second time.
    private const float MiddleCellDelay = ColumnsAfterRows + (2 / GameConfig.STRIPED_EXPLODE_SPEED);

    private readonly GridPosition _middle;
    private readonly CellModel? _jamSourceCell;
    private readonly IElementView? _view1;
    private readonly IElementView? _view2;
    private readonly bool _skipsColumns;
    private BlastLine[] _lanes = [];
    private bool _areColumns;
    private float _timeCount;
    private int _elimStep;

    public ElimSquareStripedCmd(int row, int col) => _middle = new(row, col);

    public ElimSquareStripedCmd(ElementModel element1, ElementModel element2, CellModel? jamSourceCell)
        : this(element1.row, element1.col)
    {
        _jamSourceCell = jamSourceCell;
        _view1 = engine.currGridView.GetElement(element1);
        _view2 = engine.currGridView.GetElement(element2);

        // An area piece only widens the line it was merged with.
        if (!element1.isSquareBomb && !element2.isSquareBomb) return;
        // An area piece with a vertical line gives columns only, with a horizontal one rows only.
        // With a cross neither flag is set, so both bands run.
        _areColumns = element1.isVerticalBomb || element2.isVerticalBomb;
        _skipsColumns = element1.isHorizontalBomb || element2.isHorizontalBomb;
    }

    private bool IsLastBand => _areColumns || _skipsColumns;

    /// <summary>
    /// True for an empty array too, so Update checks the length before it relies on this.
    /// </summary>
    private bool IsOver => Array.TrueForAll(_lanes, lane => lane.IsOver);

    public override string ToString() => "ElimSquareStripedCmd";

    public override void Start()
    {
        _view1?.Object?.RunActions(new KKScaleTo(GameConfig.SQUARE_STRIP_DELAY, 1.5f), new KKScaleTo(0, 0));
        _view2?.Object?.RunActions(new KKScaleTo(GameConfig.SQUARE_STRIP_DELAY, 0));
        engine.effects.ShowCommonCombination(new(_middle.col, _middle.row, 0));
        engine.sounds.LargePlusSmallCombo();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_lanes.Length == 0)
        {
            // A band of columns alone waits 0.6 seconds here, while rows wait for
            // SQUARE_STRIP_DELAY.
            if (_timeCount < (_areColumns ? ColumnsAfterRows : GameConfig.SQUARE_STRIP_DELAY)) return;
            StartBand();
        }
        else if (!IsLastBand && IsOver && _timeCount >= ColumnsAfterRows)
        {
            // Columns follow once the rows are finished and 0.6 seconds have passed since the rows
            // began, whichever comes later.
            _areColumns = true;
            StartBand();
        }

        while (!IsOver && _elimStep < BlastLine.StepsAt(_timeCount)) Step();
        if (IsLastBand && IsOver && _timeCount >= GameConfig.STRIPED_EXPLODE_TIME) Done();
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
        _elimStep = 0;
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
        // The outer lanes push pieces away from the middle: offset -1 is row - 1 pushed by (0,
        // -1), or column - 1 pushed by (-1, 0).
        Vector2[] outward = [_areColumns ? new(offset, 0) : new(0, offset)];
        var (origin, way) =
            _areColumns ? (_middle.Add(0, offset), BombType.Vertical) : (_middle.Add(offset, 0), BombType.Horizontal);
        return new(engine, origin.row, origin.col, way, _jamSourceCell, (cell, arm) => ElimCellAt(cell, arm, outward));
    }

    private void Step()
    {
        _elimStep++;
        BlastLine.Step(_lanes);
        engine.StartSideEliminate();
        engine.StartSideShake();
    }

    private void ElimCellAt(CellModel cell, BlastArm arm, Vector2[] outward)
    {
        // The middle lane has a zero vector and so no side to push to.
        if (outward[0] != Vector2.Zero) engine.TryAddSideShake(cell.pos, outward, Push, Push);
        engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: arm.JamSourceCell);
        var isMiddle = Math.Abs(cell.row - _middle.row) <= 1 && Math.Abs(cell.col - _middle.col) <= 1;
        // Only the rows' pass gives the three by three middle the longer delay; the columns' pass
        // sets the ordinary one.
        engine.SetCellRecvDelayTime(cell, isMiddle && !_areColumns ? MiddleCellDelay : GameConfig.STRIPED_EXPLODE_TIME);
    }
}
