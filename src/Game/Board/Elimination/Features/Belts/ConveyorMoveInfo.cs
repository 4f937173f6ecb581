namespace orvel.game;

/// <summary>
/// What a belt carries from one cell to the next. On the way it belongs to neither.  Layers that are fixed stay.
/// </summary>
internal sealed class ConveyorMoveInfo(CellModel fromCell, CellModel targetCell)
{
    private ElementModel? _element;
    private ObstacleModel? _obstacle;
    private AdditionModel? _addition;
    private bool _hasJam;
    private DyeRug? _dyeRug;
    private RoadNodeModel? _roadNodeModel;
    private CollectionModel? _collectionModel;

    /// <summary>How far the piece in the target cell had come in its stream: the new one goes on from there.</summary>
    private PosWeights? _targetMinPosWeights;

    /// <summary>Lifts the load off its cell.</summary>
    public void OnStart()
    {
        _targetMinPosWeights = targetCell.element?.MinPosWeight?.Copy();
        (_element, fromCell.element) = (fromCell.element, null);
        (_obstacle, fromCell.obstacle) = (fromCell.obstacle, null);
        (_hasJam, fromCell.hasJam) = (fromCell.hasJam, false);
        (_dyeRug, fromCell.dyeRug) = (fromCell.dyeRug, null);
        (_roadNodeModel, fromCell.roadNodeModel) = (fromCell.roadNodeModel, null);
        if (fromCell.addition is { IsConvey: true })
        {
            _addition = fromCell.addition;
            fromCell.PutAddition(null);
        }

        if (fromCell.collectionModel is { type: CollectionType.Mice or CollectionType.Antique })
            (_collectionModel, fromCell.collectionModel) = (fromCell.collectionModel, null);
    }

    /// <summary>Puts the load down in the next cell.</summary>
    public void OnDone()
    {
        var row = targetCell.row;
        var col = targetCell.col;
        if (_element != null)
        {
            _element.SetPosition(row, col);
            if (_targetMinPosWeights != null) _element.MinPosWeight = _targetMinPosWeights;
            else _element.UpdateMinPosWeight(targetCell);
        }

        _obstacle?.SetPosition(row, col);
        _dyeRug?.SetPosition(row, col);
        targetCell.element = _element;
        targetCell.obstacle = _obstacle;
        targetCell.dyeRug = _dyeRug;
        _roadNodeModel?.SetPosition(row, col);
        targetCell.hasJam = _hasJam;
        targetCell.roadNodeModel = _roadNodeModel;
        if (_addition != null) targetCell.PutAddition(_addition);
        if (_collectionModel != null)
        {
            _collectionModel.row = row;
            _collectionModel.col = col;
            _collectionModel.RefreshName();
            targetCell.collectionModel = _collectionModel;
        }

        targetCell.ResetCellReceiveModeOnStable();
    }
}
