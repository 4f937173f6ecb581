namespace orvel.game;

/// <summary>
/// The engine or a car of the toy train. It looks along its track, and rolls there by itself whenever its model has moved on.
/// What stood in the way of the engine slips under the train and comes out behind it.
/// </summary>
public sealed class ElementTrainCarriage : Element
{
    /// <summary>Seconds for a cell.</summary>
    public const float CellTime = 0.6f;

    private GridPosition at;
    private Vector2 start;
    private float share = 1;
    private string word = "ce";

    private bool IsHead => element?.subType is 0 or 1;

    public override void ShowStillAnim()
    {
        if (share < 1) return;
        if (element is { } carriage && grid?.model is { trainModel: { } train } board && board.GetCellAt(carriage.position) is { } cell)
        {
            if (train.NextTrack(cell) is { } next) LookTo(cell.pos, next.pos);
            else if (train.PreTrack(cell) is { } last) LookTo(last.pos, cell.pos);
        }

        ShowAnim("still_" + word, true);
    }

    public override void ShowClickAnim()
    {
        if (IsHead && share >= 1) ShowAnim("click_" + word);
    }

    protected override void InitView()
    {
        at = model!.position;
        share = 1;
        base.InitView();
    }

    protected override void OnUpdate(float delta)
    {
        if (element is not { isDead: false } carriage) return;
        if (carriage.position != at) BeginToRoll(carriage.position);
        if (share >= 1) return;
        share += delta / CellTime;
        var place = Vector2.Lerp(start, new(at.col, at.row), Ease.InOutSine.At(Math.Min(share, 1)));
        Place(place.X, place.Y);
        if (share < 1) return;
        if (grid != null) AdjustZOrder(grid);
        ShowAnim("stop_" + word);
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if (!play.Loops) ShowStillAnim();
    }

    private void BeginToRoll(GridPosition next)
    {
        start = new(Object.LocalPosition.X, Object.LocalPosition.Y);
        LookTo(at, next);
        at = next;
        share = 0;
        ShowAnim("go_" + word, true);
        if (!IsHead) return;
        SendUnderTheTrain();
        (Object.GetComponent<RollingSound>() ?? Object.AddComponent<RollingSound>()).Roll(CellTime);
    }

    private void SendUnderTheTrain()
    {
        foreach (var cell in grid?.model?.trainModel.trainTracks ?? [])
        {
            if (grid!.GetElement(cell.element) is not { } other || other is ElementTrainCarriage) continue;
            if (other.Object.LocalPosition is { X: var x, Y: var y } && x == cell.col && y == cell.row) continue;
            other.Object.RunActions(
                new KKScaleTo(CellTime * 0.4f, 0), new VaxoCallFunc(other.ResetPosition), new KDelayTime(CellTime * 0.3f), new KKEaseBackOut(new KKScaleTo(CellTime * 0.5f, 1)));
        }
    }

    private void LookTo(GridPosition from, GridPosition to)
    {
        word = to.row > from.row ? "up" : to.row < from.row ? "down" : "ce";
        if (anim is { } skeleton) skeleton.FlipX = to.col < from.col;
    }
}
