namespace orvel.game;

/// <summary>
/// An area piece of the rules in which special pieces have colours. It stays on the board after its blast, falls with the
/// others, and goes off a second time when nothing else moves.
/// </summary>
public class ElimSquareCmd : BaseCommand
{
    private readonly ElementModel _element;
    private readonly int _power;
    private int _bombCount;
    private bool _isSecondBombStart;

    /// <summary>What takes its cell after the second blast, and whether that is seen yet.</summary>
    private ElementModel? _delayBornElem;
    private bool _isBorn;

    public ElimSquareCmd(ElementModel element, int power)
    {
        _element = element;
        _power = power;
        element.elimLocker = element;
        element.hp = 1;
        Cell.AddElement(element);
    }

    /// <summary>It has gone off once, and the queue keeps it aside.</summary>
    public bool WaitsForSecondBomb => _bombCount == 1 && !_isSecondBombStart;

    /// <summary>Seconds until its next step.</summary>
    protected float timeLeft { get; set; }

    private CellModel Cell => engine.grid.GetCellAt(_element.position)!;

    public override string ToString() => "ElimSquareCmd";

    /// <summary>Lights it again. Out of sight it becomes the piece that waits for its cell, or a plain one.</summary>
    public void StartSecondBomb()
    {
        _isSecondBombStart = true;
        timeLeft = GameConfig.SQUARE_2ND_EXPLODE_DELAY;
        if (engine.grid.IsActiveCell(Cell)) return;
        _element.elimLocker = null;
        var next = engine.GetDelayBornElement(_element) ?? ElementModel.CreateJelly(_element.color);
        engine.ReplaceElement(_element, next, true, true);
        Done();
    }

    public override void Update(float deltaTime)
    {
        timeLeft -= deltaTime;
        if (isDone || timeLeft > 0) return;
        if (_bombCount < 2) Bomb();
        else if (_delayBornElem != null && !_isBorn) ShowBirth(_delayBornElem);
        else Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode++;
        if (_delayBornElem != null) Cell.AddElement(_delayBornElem);
        base.Done();
    }

    private void ShowBirth(ElementModel born)
    {
        _isBorn = true;
        timeLeft = GameConfig.COMPLEX_BORN_TIME;
        born.position = _element.position;
        var view = engine.currGridView.CreateElement(born, true);
        engine.currGridView.AddItem(view);
        engine.effects.PlayComplexBornEffect(view);
    }

    private void Bomb()
    {
        var own = Cell;
        var row = _element.row;
        var col = _element.col;
        foreach (var border in engine.grid.GetRectBorders(row - _power, row + _power, col - _power, col + _power, true))
            engine.EliminateBorder(border);
        foreach (var cell in engine.GetAdjacentCells(row, col, _power, 0, null, false, true, 1))
        {
            engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: own);
            engine.SetCellRecvDelayTime(cell, GameConfig.SQUARE_EXPLODE_RECV_DELAY);
        }

        engine.StartSideEliminate();
        if (_power == 1) engine.effects.ShowSBombEffect(_element.color, row, col);
        else engine.effects.ShowSquareWithSquare(new(col, row, 0), _element.color, _power);
        if (_power == 1) engine.sounds.SquareBombExplode();
        engine.PlayShakeSquareEffect(own.pos);

        var view = engine.currGridView.GetElement(_element);
        view?.ShowSecondrySquare();
        if (++_bombCount == 1) return;
        _element.elimLocker = null;
        _element.hp = 0;
        timeLeft = GameConfig.ELIMINATE_TIME;
        own.OnEliminateElement();
        _delayBornElem = engine.GetDelayBornElement(_element);
        if (_delayBornElem != null) own.WaitToReceive();
        else engine.SetCellRecvDelayTime(own, GameConfig.SQUARE_EXPLODE_RECV_DELAY);
        engine.currGridView.DestroyItem(view);
    }
}
