namespace orvel.game;

/// <summary>A board at rest. Its time is in milliseconds since the start of the attempt.</summary>
public sealed class GridStateItem(int roundId, long time)
{
    public const int MAX_ROW = 9, MAX_COL = 12;

    public int roundId { get; } = roundId;

    public long time { get; } = time;

    /// <summary>A <see cref="CellWord"/> for each cell of the part in play, row by row from the bottom.</summary>
    public ulong[] State { get; } = new ulong[MAX_ROW * MAX_COL];

    public List<CollectionItem> collection { get; } = [];

    public List<TargetItem> targets { get; } = [];

    /// <summary>Both cells of every swap that was possible.</summary>
    public List<(int Col, int Row)> swapable { get; } = [];

    public readonly record struct CollectionItem(int row, int col, int rowSpan, int colSpan, int type);

    public readonly record struct TargetItem(int type, int subType, int color, int numReq, int numElim);
}
