namespace orvel.game;

/// <summary>
/// Carries special pieces to the next part of the board: they vanish when the camera leaves and are there when it arrives.
/// A piece without a place there stays where it is, to be seen.
/// </summary>
/// <param name="cameraMove">The move of the camera, started just before.</param>
public sealed class TransferSpeicalPiecesCmd(BaseCommand cameraMove, GridModel gridModel, UnMatchHandler unmatcher) : BaseCommand
{
    private readonly GridRange _fromRange = gridModel.activeRange;
    private List<(CellModel From, CellModel To)> _keptPositions = [];
    private float _time;

    public override string ToString() => "TransferSpeicalPiecesCmd";

    public override void Start()
    {
        var toRange = gridModel.cameraInfo.GetCurrentSegment().cellRangeBelongToThisPoint;
        _keptPositions = new SpecialPieceKeeper(gridModel, unmatcher).GetKeepDictionary(_fromRange, toRange);
        foreach (var (from, _) in _keptPositions) engine.currGridView.GetElement(from.element)?.Object?.SetActive(false);
    }

    public override void Update(float deltaTime)
    {
        _time += deltaTime;
        if (isDone || (!cameraMove.isDone && _time <= CameraMoveCmd.MaxTime)) return;
        foreach (var (from, to) in _keptPositions) Carry(from, to);
        Done();
    }

    /// <summary>The special piece and the plain one change places.</summary>
    private void Carry(CellModel from, CellModel to)
    {
        Engine.SwapCell(from, to, false, true);
        if (engine.currGridView.GetElement(from.element) is { } leftBehind)
        {
            leftBehind.ResetPosition();
            leftBehind.SetMasked(true, 0);
        }

        if (engine.currGridView.GetElement(to.element) is not { } view) return;
        view.ResetPosition();
        view.SetMasked(false, 0);
        view.Object?.SetActive(true);
        view.ShowBombAnim();
    }
}
