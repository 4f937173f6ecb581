namespace orvel.game;

/// <summary>Blows up the cells round an area piece all at once and sends a wave of shakes over the board.</summary>
public class ElimSquareNoColorCmd : BaseCommand
{
    public const int EXTRA_LARGE_POWER = 3;

    private const float ExtraLargeCellDelay = 0.65f;

    private readonly ElementModel _element;
    private readonly IElementView? _view;
    private readonly int _power;
    private readonly int _cornerSize;
    private float _timeCount;
    private bool _bombDone;

    public ElimSquareNoColorCmd(ElementModel element, int power)
        : this(element, power, 1)
    {
    }

    /// <param name="power">Cells from the middle of the square to its edge.</param>
    /// <param name="cornerSize">Cells nearer than this to a corner of the square are spared.</param>
    protected ElimSquareNoColorCmd(ElementModel element, int power, int cornerSize)
    {
        _element = element;
        _power = IsSmallCross ? 1 : power;
        _cornerSize = cornerSize;
        _view = engine.currGridView.GetElement(element);
    }

    protected GridPosition Middle => _element.position;

    /// <summary>A cross piece that a colour bomb made is one of many: it takes a full, but small square.</summary>
    private bool IsSmallCross => _element is { isCrossBomb: true, isMadeByRainbow: true };

    public override string ToString() => "ElimSquareNoColorCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (!_bombDone)
        {
            Bomb();
            return;
        }

        _timeCount += deltaTime;
        if (_timeCount >= GameConfig.ELIMINATE_TIME) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode++;
        base.Done();
    }

    private void Bomb()
    {
        _bombDone = true;
        var row = _element.row;
        var col = _element.col;
        foreach (var border in engine.grid.GetRectBorders(row - _power, row + _power, col - _power, col + _power, true))
            engine.EliminateBorder(border);

        var own = engine.grid.GetCellAt(row, col);
        var delay = _power == EXTRA_LARGE_POWER ? ExtraLargeCellDelay : GameConfig.SQUARE_EXPLODE_RECV_DELAY;
        foreach (var cell in engine.GetAdjacentCells(row, col, _power, 0, null, true, IsSmallCross, _cornerSize))
        {
            engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: own);
            engine.SetCellRecvDelayTime(cell, delay);
        }

        // A piece that has fallen out of sight since it was lit explodes beside the visible cells.
        engine.SetCellRecvDelayTime(own, delay);

        engine.StartSideEliminate();
        ShowBlast();
        engine.currGridView.DestroyItem(_view);
        engine.PlayShakeSquareEffect(_element.position);
    }

    private void ShowBlast()
    {
        if (_power == 1 && _element.isSquareBomb)
        {
            engine.effects.ShowSBombEffect(_element.color, _element.row, _element.col);
            engine.sounds.SquareBombExplode();
            return;
        }

        engine.effects.ShowSquareWithSquare(new(_element.col, _element.row, 0), _element.color, _power);
        if (_power == EXTRA_LARGE_POWER) engine.sounds.ExtraLargeBombExplode();
        else engine.sounds.LargeBombExplode();
    }
}
