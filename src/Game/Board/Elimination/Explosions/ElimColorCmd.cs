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
    private readonly ElementModel bomb = ElementModel.CreateBomb(BombType.Color, ElementColor.None);

    private readonly CellModel? cell;
    private readonly ElementModel? own;
    private readonly ElementModel? other;
    private readonly IElementView? ownView;
    private readonly IElementView? otherView;
    private readonly ColorBombLook look;
    private readonly bool isBooster;
    private readonly IReadOnlyList<MatchInfo> matches = [];
    private readonly List<ElementModel> targets = [];
    private readonly List<CellModel> lockedCells = [];
    private readonly List<Laser> lasers = [];
    private ElementColor targetColor;
    private bool hasPickedColor;
    private Phase phase;
    private float timeCount;
    private int nextTarget;

    /// <param name="color">The colour to clear; None takes the one that the cell shows.</param>
    /// <param name="isColorProp">Fired by the booster from a plain piece.</param>
    /// <param name="bombsGen">The matches of the bomb's swap. Their special pieces are born when the bomb takes their cells.</param>
    public ElimColorCmd(int row, int col, ElementColor color, bool isColorProp, IReadOnlyList<MatchInfo>? bombsGen)
        : this(new GridPosition(row, col), color, Engine.Instance.grid.GetCellAt(row, col)?.element, null)
    {
        isBooster = isColorProp;
        matches = bombsGen ?? [];
        if (targetColor == ElementColor.MagicMirror) return;
        foreach (var match in matches)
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
        this.own = own;
        this.other = other;
        ownView = engine.currGridView.GetElement(own);
        otherView = engine.currGridView.GetElement(other);
        cell = engine.grid.GetCellAt(place);
        targetColor = color != ElementColor.None || cell == null ? color : cell.showedColor;
        bomb.SetPosition(place.row, place.col);
        look = new ColorBombLook(engine, bomb, IsOtherComplex ? (BombType)other!.subType : BombType.None);
        ownView?.Object?.SetActive(false);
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
    private bool IsOtherComplex => other is { isStripedBomb: true } or { isSquareBomb: true } or { isCrossBomb: true };

    private bool Converts => other is { isComplex: true };

    public override string ToString() => $"ElimColorCmd {targetColor}";

    public override void Start()
    {
        engine.colorBombs.Count++;
        if (targetColor == ElementColor.None)
        {
            targetColor = engine.colorBombs.PickColor(engine, IsOtherComplex);
            hasPickedColor = targetColor != ElementColor.None;
        }

        engine.GetColorBombTargets(targetColor, targets, IsOtherComplex);
        if (isBooster) look.OpenLater();
        else look.Combine(otherView);
        phase = isBooster ? Phase.Opening : Phase.Shooting;
        engine.sounds.RainbowBombBoomStep("Combine");
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        LandLasers(deltaTime);
        switch (phase)
        {
            case Phase.Opening:
                Open(deltaTime);
                break;
            case Phase.Shooting:
                Shoot();
                break;
            case Phase.Pausing when timeCount >= PauseTime:
                GoTo(Converts ? Phase.Triggering : Phase.Hitting);
                BeginElimination();
                break;
            case Phase.Hitting when timeCount >= CellDelay:
                Done();
                break;
            case Phase.Triggering:
                while (timeCount > TriggerInterval && targets.Count > 0)
                {
                    timeCount -= TriggerInterval;
                    TriggerNext();
                }

                if (targets.Count == 0 && timeCount >= CellDelay) Done();
                break;
        }
    }

    public override void Done()
    {
        if (isDone) return;
        engine.colorBombs.Count--;
        engine.levelLog.bombExplode++;
        foreach (var locked in lockedCells) locked.RemoveOneDropLocker();
        cell?.RemoveOneDropLocker();
        base.Done();
    }

    private void GoTo(Phase next)
    {
        phase = next;
        timeCount = 0;
    }

    /// <summary>Keeps the bomb's cell occupied until it bursts: by the piece in it, or in place of the one that left.</summary>
    private void HoldCell()
    {
        if (cell == null) return;
        cell.AddOneDropLocker();
        if (cell.element != null)
        {
            cell.element.elimLocker = bomb;
        }
        else if (cell.isForbidReceive || own?.moveInfo.destCell == cell)
        {
            bomb.elimLocker = bomb;
            cell.ReplaceElement(bomb);
        }
    }

    private void Open(float deltaTime)
    {
        if (timeCount >= BoosterBurstTime && timeCount - deltaTime < BoosterBurstTime) look.Burst();
        if (timeCount < BoosterOpeningTime) return;
        look.Open();
        GoTo(Phase.Shooting);
    }

    private void BeginElimination()
    {
        engine.sounds.RainbowBombBoomStep("StartEliminate");
        look.End();
        foreach (var target in targets)
        {
            if (target.elimLocker == bomb) target.elimLocker = null;
        }

        LeaveBoard();
        if (Converts) TriggerNext();
        else HitTargets();
    }

    private void LeaveBoard()
    {
        if (other != null) RemoveOther(other);
        if (cell == null) return;
        if (cell.element == bomb)
        {
            bomb.elimLocker = null;
            bomb.hp = 0;
            cell.ReplaceElement(null);
        }
        else if (cell.element is { } standing && standing.elimLocker == bomb)
        {
            standing.elimLocker = null;
            ownView?.Object?.SetActive(true);
            engine.EliminateCell(cell, ElimSource.ColorBomb, standing.isColorBomb, cell);
        }

        engine.SetCellRecvDelayTime(cell, CellDelay);
        if (own is { isColorBomb: true }) engine.currGridView.DestroyItem(ownView);
    }

    private void RemoveOther(ElementModel other)
    {
        engine.StartSideEliminate();
        engine.SetCellRecvDelayTime(engine.grid.GetCellAt(other.position), CellDelay);
        if (other.type == ElementType.Key) engine.commander.AddCommand(new ElimKeyCmd(other));
        else if (other.type == ElementType.TrainTicket) engine.commander.AddCommand(new ElimTicketCmd(other));
        else engine.currGridView.DestroyItem(otherView);
    }
}
