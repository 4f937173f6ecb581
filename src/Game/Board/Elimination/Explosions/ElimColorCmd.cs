namespace orvel.game;

/// <summary>
/// Clears every piece of a colour: a laser flies to each of them, then all are hit at once. Swapped with a special piece, the
/// colour bomb first turns them into such pieces and sets these off one by one.
/// </summary>
public sealed partial class ElimColorCmd : BaseCommand
{
    private const ElimSource Source = ElimSource.Bomb | ElimSource.ColorBomb;
    private const float ShotInterval = 0.05f;
    private const float PauseTime = 0.6f;
    private const float TriggerInterval = 0.2f;
    private const float CellDelay = 0.334f;
    private const float Push = 0.1f;
    private const float PushTime = 0.2f;
    private const float BoosterBurstTime = 1.2f;
    private const float BoosterOpeningTime = 1.55f;

    /// <summary>Stands for the bomb while it shoots, and claims its targets.</summary>
    private readonly ElementModel _bomb = ElementModel.CreateBomb(BombType.Color, ElementColor.None);

    private readonly CellModel? _cell;
    private readonly ElementModel? _own;
    private readonly ElementModel? _other;
    private readonly IElementView? _ownView;
    private readonly IElementView? _otherView;
    private readonly ColorBombLook _look;
    private readonly bool _isBooster;
    private readonly IReadOnlyList<MatchInfo> _matches = [];
    private readonly List<ElementModel> _targets = [];
    private readonly List<CellModel> _lockedCells = [];
    private readonly List<Laser> _lasers = [];
    private ElementColor _targetColor;
    private bool _hasPickedColor;
    private Phase _phase;
    private float _timeCount;
    private int _nextTarget;

    /// <param name="color">The colour to clear; None takes the one that the cell shows.</param>
    /// <param name="isColorProp">Fired by the booster from a plain piece.</param>
    /// <param name="bombsGen">The matches of the bomb's swap. Their special pieces are born when the bomb takes their cells.</param>
    public ElimColorCmd(int row, int col, ElementColor color, bool isColorProp, IReadOnlyList<MatchInfo>? bombsGen)
        : this(new GridPosition(row, col), color, Engine.Instance.grid.GetCellAt(row, col)?.element, null)
    {
        _isBooster = isColorProp;
        _matches = bombsGen ?? [];
        if (_targetColor == ElementColor.MagicMirror) return;
        foreach (var match in _matches)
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
        _other = other;
        _ownView = engine.currGridView.GetElement(own);
        _otherView = engine.currGridView.GetElement(other);
        _cell = engine.grid.GetCellAt(place);
        _targetColor = color != ElementColor.None || _cell == null ? color : _cell.showedColor;
        _bomb.SetPosition(place.row, place.col);
        _look = new ColorBombLook(engine, _bomb, IsOtherComplex ? (BombType)other!.subType : BombType.None);
        _ownView?.Object?.SetActive(false);
        HoldCell();
    }

    private enum Phase
    {
        Opening,
        Shooting,
        Pausing,
        Hitting,
        Triggering,
    }

    /// <summary>Swapped with a line, area or cross piece.</summary>
    private bool IsOtherComplex => _other is { isStripedBomb: true } or { isSquareBomb: true } or { isCrossBomb: true };

    private bool Converts => _other is { isComplex: true };

    public override string ToString() => $"ElimColorCmd {_targetColor}";

    public override void Start()
    {
        engine.colorBombs.Count++;
        if (_targetColor == ElementColor.None)
        {
            _targetColor = engine.colorBombs.PickColor(engine, IsOtherComplex);
            _hasPickedColor = _targetColor != ElementColor.None;
        }

        engine.GetColorBombTargets(_targetColor, _targets, IsOtherComplex);
        if (_isBooster) _look.OpenLater();
        else _look.Combine(_otherView);
        _phase = _isBooster ? Phase.Opening : Phase.Shooting;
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
            case Phase.Pausing when _timeCount >= PauseTime:
                GoTo(Converts ? Phase.Triggering : Phase.Hitting);
                BeginElimination();
                break;
            case Phase.Hitting when _timeCount >= CellDelay:
                Done();
                break;
            case Phase.Triggering:
                while (_timeCount > TriggerInterval && _targets.Count > 0)
                {
                    _timeCount -= TriggerInterval;
                    TriggerNext();
                }

                if (_targets.Count == 0 && _timeCount >= CellDelay) Done();
                break;
        }
    }

    public override void Done()
    {
        if (isDone) return;
        engine.colorBombs.Count--;
        engine.levelLog.bombExplode++;
        foreach (var locked in _lockedCells) locked.RemoveOneDropLocker();
        _cell?.RemoveOneDropLocker();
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
        if (_cell == null) return;
        _cell.AddOneDropLocker();
        if (_cell.element != null)
        {
            _cell.element.elimLocker = _bomb;
        }
        else if (_cell.isForbidReceive || _own?.moveInfo.destCell == _cell)
        {
            _bomb.elimLocker = _bomb;
            _cell.ReplaceElement(_bomb);
        }
    }

    private void Open(float deltaTime)
    {
        if (_timeCount >= BoosterBurstTime && _timeCount - deltaTime < BoosterBurstTime) _look.Burst();
        if (_timeCount < BoosterOpeningTime) return;
        _look.Open();
        GoTo(Phase.Shooting);
    }

    private void BeginElimination()
    {
        engine.sounds.RainbowBombBoomStep("StartEliminate");
        _look.End();
        foreach (var target in _targets)
        {
            if (target.elimLocker == _bomb) target.elimLocker = null;
        }

        LeaveBoard();
        if (Converts) TriggerNext();
        else HitTargets();
    }

    private void LeaveBoard()
    {
        if (_other != null) RemoveOther(_other);
        if (_cell == null) return;
        if (_cell.element == _bomb)
        {
            _bomb.elimLocker = null;
            _bomb.hp = 0;
            _cell.ReplaceElement(null);
        }
        else if (_cell.element is { } standing && standing.elimLocker == _bomb)
        {
            standing.elimLocker = null;
            _ownView?.Object?.SetActive(true);
            engine.EliminateCell(_cell, ElimSource.ColorBomb, standing.isColorBomb, _cell);
        }

        engine.SetCellRecvDelayTime(_cell, CellDelay);
        if (_own is { isColorBomb: true }) engine.currGridView.DestroyItem(_ownView);
    }

    private void RemoveOther(ElementModel other)
    {
        engine.StartSideEliminate();
        engine.SetCellRecvDelayTime(engine.grid.GetCellAt(other.position), CellDelay);
        if (other.type == ElementType.Key) engine.commander.AddCommand(new ElimKeyCmd(other));
        else if (other.type == ElementType.TrainTicket) engine.commander.AddCommand(new ElimTicketCmd(other));
        else engine.currGridView.DestroyItem(_otherView);
    }
}
