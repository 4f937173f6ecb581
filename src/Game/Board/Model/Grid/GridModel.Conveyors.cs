/*
 * Ties the two ends of each conveyor tunnel together and groups conveyor cells into belts that
 * must close. InitConveyorPortal has to record the tunnel ends before InitConveyorBelts runs,
 * because the walk along a belt passes through tunnels by way of GetNextConveyorCell. A segment id
 * of -1 means that no belt has claimed the cell yet.
 */
namespace orvel.game;

public sealed partial class GridModel
{
    /// <summary>By the odd id of their entrance.</summary>
    public Dictionary<int, Portal> portals { get; } = [];

    /// <summary>The tunnels of conveyor belts, by the id that both ends share.</summary>
    public Dictionary<int, Portal> conveyPortals { get; } = [];

    /// <summary>Empty on a board without conveyors.</summary>
    public List<ConveyorBelt> conveyorBelts { get; } = [];

    /// <summary>The portal with this entrance or exit, made when it is not there yet.</summary>
    public Portal GetPortalByTeleId(int id) => FindOrAdd(portals, id % 2 == 0 ? id - 1 : id);

    /// <summary>The portal that the cell is an end of.</summary>
    public Portal? GetPortalByCell(CellModel? cell) =>
        cell is { isTeleporter: true } ? GetPortalByTeleId(cell.teleporterId) : null;

    /// <summary>
    /// Works from either end: an entrance is compared with its exit, an exit with its entrance.
    /// False when the first cell is no teleporter.
    /// </summary>
    public bool TwoCellLinkedByPortal(CellModel a, CellModel b) =>
        GetPortalByCell(a) is { } portal && b == (a.isInTeleporter ? portal.teleOut : portal.teleIn);

    public Portal GetConveyPortalByTeleId(int id) => FindOrAdd(conveyPortals, id);

    /// <summary>Where the belt carries what lies in the cell.</summary>
    public CellModel? GetNextConveyorCell(CellModel cell) => cell.conveyor switch
    {
        null => null,
        { isTeleIn: true } entrance => GetConveyPortalByTeleId(entrance.teleInId).teleOut,
        var segment => GetCellByDirection(cell.row, cell.col, segment.outDirection),
    };

    public void RefreshConveyorBelts()
    {
        foreach (var belt in conveyorBelts) belt.RefreshActive(this);
    }

    public void OnCameraMoveFinished() => RefreshConveyorBelts();

    /// <summary>
    /// An unknown id gets a portal without ends that stays in the dictionary, so either end can be
    /// registered first, but a mere lookup adds an entry too.
    /// </summary>
    private static Portal FindOrAdd(Dictionary<int, Portal> portals, int id)
    {
        if (!portals.TryGetValue(id, out var portal)) portals[id] = portal = new Portal(id);
        return portal;
    }

    private void InitConveyorPortal(CellModel cell)
    {
        if (cell.conveyor is not { } segment) return;
        if (segment.isTeleIn) GetConveyPortalByTeleId(segment.teleInId).teleIn = cell;
        if (segment.isTeleOut) GetConveyPortalByTeleId(segment.teleOutId).teleOut = cell;
    }

    private void InitConveyorBelts()
    {
        foreach (var cell in AllCells())
        {
            if (cell is not { available: true, conveyor: { } segment }) continue;
            // The count is read before the belt is added, so a belt's id is its index in the list.
            if (segment.id == -1) conveyorBelts.Add(CreateConveyorBeltFrom(cell, conveyorBelts.Count));
            if (!segment.HasTele) continue;
            // An entrance looks ahead to where it points, an exit looks back against its incoming
            // direction.
            var step = segment.isTeleIn ? segment.outDirection : -segment.inDirection;
            segment.isLowered = GetCellByDirection(cell.row, cell.col, step) is { available: true, conveyor: not null };
        }

        RefreshConveyorBelts();
    }

    private ConveyorBelt CreateConveyorBeltFrom(CellModel starter, int id)
    {
        var belt = new ConveyorBelt();
        var cell = starter;
        do
        {
            // Claiming the cell before stepping on is what ends the walk once it comes round.
            cell.conveyor!.id = id;
            belt.conveyorCells.Add(cell);
            cell = GetNextConveyorCell(cell);
        }
        while (cell is { conveyor.id: -1 });

        // If A leads to B, B to C and C back to B, the walk stops at B, which is not A, and the
        // belt is refused as a loop. A hole or another belt's cell gives the other log text.
        if (cell != starter)
        {
            var end = belt.conveyorCells[^1].pos;
            Refuse(
                end, "the belt does not close: lead it on from here to its first cell",
                cell?.conveyor?.id == id
                    ? $"infinite loop in creating conveyorBelt {starter.pos}"
                    : $"[GridModel] The conveyor belt does not close: it ends at {end}.");
            belt.Break();
        }
        else if (belt.conveyorCells.Count == 1)
        {
            Refuse(starter.pos, "a belt needs two cells or more", $"Wrong conveyor belt at {starter.pos}");
        }

        return belt;
    }
}
