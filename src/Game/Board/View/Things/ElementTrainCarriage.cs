namespace orvel.game;

/// <summary>
/// The engine or a car of the toy train. It looks along its track, and rolls there by itself whenever its model has moved on.
/// What stood in the way of the engine slips under the train and comes out behind it.
/// </summary>
public sealed class ElementTrainCarriage : Element
{
    private const float CellTime = TrainRollingCmd.CellTime;

    private GridPosition _at;
    private Vector2 _start;
    private float _share = 1;
    private string _word = "ce";
    private int _tickets;

    /// <summary>Whether it comes into this step at full speed, and whether it leaves it so.</summary>
    private bool _wasRolling, _rollsOn;

    private bool IsHead => element?.subType is 0 or 1;

    public override void ShowStillAnim()
    {
        if (_share < 1) return;
        if (element is { } carriage && grid?.model is { trainModel: { } train } board
            && board.GetCellAt(carriage.position) is { } cell)
        {
            if (train.NextTrack(cell) is { } next) LookTo(cell.pos, next.pos);
            else if (train.PreTrack(cell) is { } last) LookTo(last.pos, cell.pos);
        }

        ShowAnim((_tickets > 0 ? "shake_" : "still_") + _word, true);
    }

    /// <summary>Something stands in the train's way.</summary>
    public override void PlayAffectedAni() => ShowAnim("hinder_" + _word);

    public override void OnHPChange()
    {
        if (element is { isDead: true }) ShowAnim("broken_" + _word);
        else base.OnHPChange();
    }

    /// <summary>Rolls along the track into the station.</summary>
    public override void FlyTo(ElementModel target, float seconds)
    {
        if (grid?.model is not { trainModel: { } train } board || board.GetCellAt(_at) is not { } here) return;
        List<CellModel> way = [.. train.trainTracks.Skip(train.trainTracks.IndexOf(here) + 1)];
        List<KKFiniteTimeAction> steps = [];
        foreach (var cell in way)
        {
            steps.Add(new VaxoCallFunc(() =>
            {
                LookTo(_at, cell.pos);
                _at = cell.pos;
                ShowAnim("go_" + _word, true);
            }));
            var step = new KKMoveTo(seconds / way.Count, new(cell.col, cell.row, Object.LocalPosition.Z));
            steps.Add(cell == way[^1] ? new KKSpawn(step, new KKScaleTo(seconds / way.Count, 0.3f)) : step);
        }

        Object.RunActions([.. steps]);
    }

    public override void ShowClickAnim()
    {
        if (IsHead && _share >= 1) ShowAnim("click_" + _word);
    }

    protected override void InitView()
    {
        _at = model!.position;
        _share = 1;
        base.InitView();
    }

    protected override void OnUpdate(float delta)
    {
        if (element is not { isDead: false } carriage) return;
        WelcomeTickets();
        if (carriage.position != _at) BeginToRoll(carriage.position);
        if (_share >= 1) return;
        _share += delta / CellTime;
        var place = Vector2.Lerp(_start, new(_at.col, _at.row), Covered(Math.Min(_share, 1)));
        Place(place.X, place.Y);
        if (_share < 1) return;
        if (grid != null) AdjustZOrder(grid);
        ShowAnim("stop_" + _word);
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if (!play.Loops) ShowStillAnim();
    }

    /// <summary>The engine swallows a ticket, and the whole train can't wait to go.</summary>
    private void WelcomeTickets()
    {
        var known = _tickets;
        _tickets = grid?.model?.trainModel.ticketCount ?? 0;
        if (_tickets == 0 && _share >= 1 && element!.position == _at) _rollsOn = false;
        if (_tickets <= known || _share < 1) return;
        ShowAnim((IsHead ? "collect_" : "shake_") + _word);
    }

    private void BeginToRoll(GridPosition next)
    {
        _start = new(Object.LocalPosition.X, Object.LocalPosition.Y);
        LookTo(_at, next);
        _at = next;
        _share = 0;
        (_wasRolling, _rollsOn) = (_rollsOn, _tickets > 0);
        ShowAnim("go_" + _word, true);
        if (!IsHead) return;
        SendUnderTheTrain();
        (Object.GetComponent<RollingSound>() ?? Object.AddComponent<RollingSound>()).Roll(CellTime);
    }

    /// <summary>How much of a step lies behind it: it speeds up in the first of a ride and brakes in the last.</summary>
    private float Covered(float t) =>
        (t * t * (3 - (2 * t))) + (_wasRolling ? t * (1 - t) * (1 - t) : 0) - (_rollsOn ? t * t * (1 - t) : 0);

    private void SendUnderTheTrain()
    {
        foreach (var cell in grid?.model?.trainModel.trainTracks ?? [])
        {
            if (grid!.GetElement(cell.element) is not { } other || other is ElementTrainCarriage) continue;
            if (other.Object.LocalPosition is { X: var x, Y: var y } && x == cell.col && y == cell.row) continue;
            other.Object.RunActions(
                new KKScaleTo(CellTime * 0.4f, 0), new VaxoCallFunc(other.ResetPosition), new KDelayTime(CellTime * 0.3f),
                new KKEaseBackOut(new KKScaleTo(CellTime * 0.5f, 1)));
        }
    }

    private void LookTo(GridPosition from, GridPosition to)
    {
        _word = to.row > from.row ? "up" : to.row < from.row ? "down" : "ce";
        if (anim is { } skeleton) skeleton.FlipX = to.col < from.col;
    }
}
