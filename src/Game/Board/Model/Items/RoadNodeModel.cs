/*
 * Describes one cell of a road by the side on which the train enters and the side on which it
 * leaves. The neighbouring cells are not stored but worked out from these sides and the node's row
 * and column at the time of the call.
 */
namespace orvel.game;

/// <summary>One cell of the toy train's road.</summary>
public sealed class RoadNodeModel : ItemModel
{
    public RoadNodeModel(RoadNodeConfig conf)
    {
        entrySide = conf.entrySide;
        exitSide = conf.exitSide;
        name = $"RoadNode:{row}_{col}";
    }

    /// <summary>What a cell can be on its road.</summary>
    public enum RoadNodeType
    {
        Normal,
        Head,
        CheckPointTail,
        CheckPointHead,
        Destination,
    }

    public NextRoadNodeDirection entrySide { get; }

    public NextRoadNodeDirection exitSide { get; }

    /// <summary>
    /// Anything but the four sides gives None.
    /// </summary>
    public static NextRoadNodeDirection GetReverseDirection(NextRoadNodeDirection direction) => direction switch
    {
        NextRoadNodeDirection.Up => NextRoadNodeDirection.Down,
        NextRoadNodeDirection.Down => NextRoadNodeDirection.Up,
        NextRoadNodeDirection.Left => NextRoadNodeDirection.Right,
        NextRoadNodeDirection.Right => NextRoadNodeDirection.Left,
        _ => NextRoadNodeDirection.None,
    };

    /// <summary>
    /// Holds in either order of the arguments for the four sides, and also for None with None.
    /// </summary>
    public static bool IsReverseDirection(NextRoadNodeDirection d1, NextRoadNodeDirection d2) => d2 == GetReverseDirection(d1);

    /// <summary>The cell beyond the exit side.</summary>
    public GridPosition NextGridPos() => Beyond(exitSide);

    /// <summary>The cell beyond the entry side.</summary>
    public GridPosition PreGridPos() => Beyond(entrySide);

    public override string ToString() => name;

    /// <summary>
    /// Rows grow upwards, so Up adds 1 to the row. From row 3, column 4, Up leads to row 4, column
    /// 4, and Left to row 3, column 3. A side of None gives the invalid position, which callers
    /// must expect.
    /// </summary>
    private GridPosition Beyond(NextRoadNodeDirection side) => side switch
    {
        NextRoadNodeDirection.Up => new(row + 1, col),
        NextRoadNodeDirection.Down => new(row - 1, col),
        NextRoadNodeDirection.Left => new(row, col - 1),
        NextRoadNodeDirection.Right => new(row, col + 1),
        _ => GridPosition.invalid,
    };
}
