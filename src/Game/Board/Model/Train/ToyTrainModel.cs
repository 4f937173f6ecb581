namespace orvel.game;

/// <summary>
/// The toy train of a board: carriages on a road of cells that ends at a station. Every ticket lets it go one cell.
/// </summary>
public sealed class ToyTrainModel
{
    private readonly List<CellModel> _lockedCells = [];

    public ToyTrainModel(GridModel grid)
    {
        LayTracks(grid);
        CoupleCarriages();
    }

    /// <summary>Tickets that have arrived and are not used.</summary>
    public int ticketCount { get; set; }

    /// <summary>The train is gone: a booster or the win has collected it.</summary>
    public bool collected { get; set; }

    /// <summary>It has reached the station.</summary>
    public bool win { get; private set; }

    /// <summary>The road from its first cell to the station.</summary>
    public List<CellModel> trainTracks { get; } = [];

    /// <summary>The head first.</summary>
    public List<ElementModel> trainCarriages { get; } = [];

    /// <summary>The cells the carriages stand in, the head's first.</summary>
    public List<CellModel> trainCarriagesCells { get; } = [];

    public bool IsActive() => trainTracks.Count > 0 && trainCarriages.Count > 0 && !collected;

    public ElementModel? GetTrainHead() => trainCarriages.FirstOrDefault();

    public CellModel? GetTrainHeadCell() => trainCarriagesCells.FirstOrDefault();

    public CellModel? NextTrack(CellModel cell) => TrackAt(cell, 1);

    public CellModel? PreTrack(CellModel cell) => TrackAt(cell, -1);

    /// <summary>Whether the train may enter the cell. Before the station it has won.</summary>
    public bool TrackCanRoll(CellModel? cell)
    {
        if (cell == null || ticketCount <= 0 || cell.isShaft || cell.obstacle != null) return false;
        if (cell.element?.type == ElementType.TrainStation) win = true;
        return cell.element is null or { isRanged: false, isMovable: true };
    }

    /// <summary>
    /// Moves the whole train one cell. The piece in its way comes to stand behind it. A blocked train loses its tickets.
    /// </summary>
    public bool MoveTrainFordwardOneCell()
    {
        foreach (var cell in trainCarriagesCells) AddLockedCell(cell);
        var ahead = GetTrainHeadCell() is { } head ? NextTrack(head) : null;
        if (!TrackCanRoll(ahead))
        {
            ticketCount = 0;
            return false;
        }

        AddLockedCell(ahead);
        var target = ahead!;
        foreach (var cell in trainCarriagesCells)
        {
            Engine.SwapCell(cell, target, true, true);
            target = cell;
        }

        trainCarriagesCells.Insert(0, ahead!);
        trainCarriagesCells.RemoveAt(trainCarriagesCells.Count - 1);
        ticketCount--;
        return true;
    }

    /// <summary>Keeps pieces from falling into or out of a cell while the train moves.</summary>
    public void AddLockedCell(CellModel? cell)
    {
        if (cell == null || _lockedCells.Contains(cell)) return;
        _lockedCells.Add(cell);
        cell.AddOneDropLocker();
        cell.AddOneRecieveLocker();
    }

    public void ClearLockedCells()
    {
        foreach (var cell in _lockedCells)
        {
            cell.RemoveOneRecieveLocker();
            cell.RemoveOneDropLocker();
            if (cell.element != null) cell.ForbidToReceive();
            else cell.AllowToReceive();
        }

        _lockedCells.Clear();
    }

    /// <summary>A station opens to the side from which the road comes.</summary>
    internal static int SubTypeOfStation(NextRoadNodeDirection entrySide) => entrySide switch
    {
        NextRoadNodeDirection.Left => 1,
        NextRoadNodeDirection.Up => 2,
        NextRoadNodeDirection.Right => 3,
        _ => 4,
    };

    private CellModel? TrackAt(CellModel cell, int step)
    {
        var place = trainTracks.IndexOf(cell);
        return place < 0 ? null : trainTracks.ElementAtOrDefault(place + step);
    }

    private void LayTracks(GridModel grid)
    {
        if (grid.AllCells().FirstOrDefault(cell => cell.HasRoadNode) is not { } start) return;
        trainTracks.Add(start);
        Follow(grid, start, node => node.NextGridPos(), trainTracks.Add);
        Follow(grid, start, node => node.PreGridPos(), cell => trainTracks.Insert(0, cell));

        var last = trainTracks[^1];
        if (last.element == null) return;
        last.element.subType = SubTypeOfStation(last.roadNodeModel!.entrySide);
    }

    private void Follow(GridModel grid, CellModel start, Func<RoadNodeModel, GridPosition> step, Action<CellModel> add)
    {
        var cell = grid.GetCellAt(step(start.roadNodeModel!));
        while (cell is { roadNodeModel: { } node })
        {
            if (trainTracks.Contains(cell))
            {
                grid.Refuse(
                    cell.pos, "the road comes back to this cell: lead it to a station",
                    $"[ToyTrainModel] The road runs in a ring at {cell.pos}.");
                return;
            }

            add(cell);
            cell = grid.GetCellAt(step(node));
        }
    }

    private void CoupleCarriages()
    {
        foreach (var cell in trainTracks)
        {
            if (cell.element is not { type: ElementType.TrainCarriage } carriage) break;
            trainCarriages.Insert(0, carriage);
            trainCarriagesCells.Insert(0, cell);
        }

        for (var i = 0; i < trainCarriages.Count; i++) trainCarriages[i].subType = i + 1;
    }
}
