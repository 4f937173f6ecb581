namespace orvel.game;

/// <summary>
/// Clears every piece of a colour: a laser flies to each of them, then all are hit at once. Swapped with a special piece, the
/// colour bomb first turns them into such pieces and sets these off one by one.
/// </summary>
public sealed partial class ElimColorCmd : BaseCommand
{
    private const ElimSource Source = ElimSource.Bomb | ElimSource.ColorBomb;
    private const float Push = 0.1f;
    private const float PushTime = 0.2f;
    private const float BoosterBurstTime = 1.2f;

    /// <summary>Stands for the bomb while it shoots, and claims its targets.</summary>
    private readonly ElementModel _effectElem = ElementModel.CreateBomb(BombType.Color, ElementColor.None);

    private readonly CellModel? _colorCell;
    private readonly ElementModel? _own;
    private readonly ElementModel? _otherElem;
    private readonly IElementView? _colorView;
    private readonly IElementView? _otherView;
    private readonly ColorBombLook _look;
    private readonly bool _isColorProp;
    private readonly IReadOnlyList<MatchInfo> _bombsGen = [];
    private readonly List<ElementModel> _targetElems = [];
    private readonly List<CellModel> _lockCells = [];
    private readonly List<Laser> _lasers = [];
    private ElementColor _targetColor;
    private bool _hasPickedColor;
    private Phase _phase;
    private float _timeCount;
    private float _elimTimeCount;
    private int _targetIndex;

    /// <param name="color">The colour to clear; None takes the one that the cell shows.</param>
    /// <param name="isColorProp">Fired by the booster from a plain piece.</param>
    /// <param name="bombsGen">The matches of the bomb's swap. Their special pieces are born when the bomb takes their
    /// cells.</param>
    public ElimColorCmd(int row, int col, ElementColor color, bool isColorProp, IReadOnlyList<MatchInfo>? bombsGen)
        : this(new GridPosition(row, col), color, Engine.Instance.grid.GetCellAt(row, col)?.element, null)
    {
        _isColorProp = isColorProp;
        _bombsGen = bombsGen ?? [];
        if (_targetColor == ElementColor.MagicMirror)
        {
            if (_bombsGen.Count > 1) GameDebug.LogError("彩色炸弹与爆竹交换，产生了一个以上的MatchInfo ！！！");
            return;
        }

        foreach (var match in _bombsGen)
        {
            if (match.complex != null && match.complexFixedCell?.element is { } replaced)
                engine.AddDelayBornElement(replaced, match.complex);
        }
    }

    /// <summary>A colour bomb that was hit on the board.</summary>
    public ElimColorCmd(ElementModel colorElem)
        : this(colorElem.position, colorElem.color, colorElem, null)
    {
    }

    /// <summary>A colour bomb swapped with another piece. Both have left their cells.</summary>
    public ElimColorCmd(ElementModel colorElem, ElementModel otherElem)
        : this(colorElem.position, otherElem.color, colorElem, otherElem)
    {
    }

    private ElimColorCmd(GridPosition place, ElementColor color, ElementModel? own, ElementModel? other)
    {
        _own = own;
        _otherElem = other;
        _colorView = engine.currGridView.GetElement(own);
        _otherView = engine.currGridView.GetElement(other);
        _colorCell = engine.grid.GetCellAt(place);
        _targetColor = color != ElementColor.None || _colorCell == null ? color : _colorCell.showedColor;
        _effectElem.SetPosition(place.row, place.col);
        _look = new ColorBombLook(engine, _effectElem, IsOtherElemComplex ? (BombType)other!.subType : BombType.None);
        _colorView?.Object?.SetActive(false);
        HoldCell();
    }

    private enum Phase
    {
        Opening,
        Shooting,
        Pausing,
        Hitting,
    }

    /// <summary>Swapped with a line, area or cross piece.</summary>
    private bool IsOtherElemComplex => _otherElem is { isStripedBomb: true } or { isSquareBomb: true } or { isCrossBomb: true };

    private bool Converts => _otherElem is { isComplex: true };

    public override string ToString() => $"ElimColorCmd {_targetColor}";

    public override void Start()
    {
        if (_targetColor == ElementColor.None)
        {
            _targetColor = engine.colorBombs.PickColor(engine, IsOtherElemComplex);
            _hasPickedColor = _targetColor != ElementColor.None;
        }

        engine.GetColorBombTargets(_targetColor, _targetElems, IsOtherElemComplex);
        if (_isColorProp) _look.OpenLater();
        else _look.Combine(_otherView);
        _phase = _isColorProp ? Phase.Opening : Phase.Shooting;
        engine.sounds.RainbowBombBoomStep("Combine");
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        LandLasers(deltaTime);
        switch (_phase)
        {
            case Phase.Opening:
                Open(deltaTime);
                break;
            case Phase.Shooting:
                Shoot();
                break;
            case Phase.Pausing when _timeCount >= GameConfig.COLOR_DELAY_TIME:
                GoTo(Phase.Hitting);
                StartEliminate();
                break;
            case Phase.Hitting:
                EliminateOneByOne(deltaTime);
                if (_targetElems.Count == 0 && _timeCount >= GameConfig.ELIMINATE_TIME) Done();
                break;
        }
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode++;
        foreach (var locked in _lockCells) locked.RemoveOneDropLocker();
        _colorCell?.RemoveOneDropLocker();
        base.Done();
    }

    private void GoTo(Phase next)
    {
        _phase = next;
        _timeCount = 0;
    }

    /// <summary>Keeps the bomb's cell occupied until it bursts: by the piece in it, or in place of the one that left.</summary>
    private void HoldCell()
    {
        if (_colorCell == null) return;
        _colorCell.AddOneDropLocker();
        if (_colorCell.element != null)
        {
            if (_colorCell.element == _own) _own.elimLocker = _effectElem;
        }
        else if (_colorCell.isForbidReceive || _own?.moveInfo.destCell == _colorCell)
        {
            _effectElem.elimLocker = _effectElem;
            _colorCell.ReplaceElement(_effectElem);
        }
    }

    private void Open(float deltaTime)
    {
        if (_timeCount >= BoosterBurstTime && _timeCount - deltaTime < BoosterBurstTime) _look.Burst();
        if (_timeCount < GameConfig.COLOR_PROP_DELAY_TIME) return;
        _look.Open();
        GoTo(Phase.Shooting);
    }

    private void StartEliminate()
    {
        engine.sounds.RainbowBombBoomStep("StartEliminate");
        _look.End();
        foreach (var target in _targetElems)
        {
            if (target.elimLocker == _effectElem) target.elimLocker = null;
        }

        EliminateSelf();
        if (Converts) EliminateNext();
        else HitTargets();
    }

    private void EliminateSelf()
    {
        if (_otherElem != null) RemoveOther(_otherElem);
        if (_colorCell == null) return;
        if (_colorCell.element == _effectElem)
        {
            _effectElem.elimLocker = null;
            _effectElem.hp = 0;
            _colorCell.ReplaceElement(null);
        }
        else if (_own is { } standing && standing.elimLocker == _effectElem)
        {
            // A piece that was falling when it became the bomb has landed a cell further on.
            var place = engine.grid.GetCellAt(standing.position);
            standing.elimLocker = null;
            _colorView?.Object?.SetActive(true);
            engine.EliminateCell(place, ElimSource.ColorBomb, standing.isColorBomb, _colorCell);
        }

        engine.SetCellRecvDelayTime(_colorCell, GameConfig.ELIMINATE_TIME);
        if (_own is { isColorBomb: true }) engine.currGridView.DestroyItem(_colorView);
    }

    private void RemoveOther(ElementModel other)
    {
        engine.StartSideEliminate();
        engine.SetCellRecvDelayTime(engine.grid.GetCellAt(other.position), GameConfig.ELIMINATE_TIME);
        if (other.type == ElementType.Key) engine.ElimElementKey(other);
        else if (other.type == ElementType.TrainTicket) engine.ElimTrainTicket(other);
        else engine.currGridView.DestroyItem(_otherView);
    }
}
