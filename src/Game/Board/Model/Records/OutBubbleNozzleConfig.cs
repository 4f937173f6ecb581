namespace orvel.game;

/// <summary>A bubble nozzle on the board's edge, worked out from the nozzle of the cell beside it.</summary>
public sealed class OutBubbleNozzleConfig(int row, int col, Vector2 direction)
{
    public int row = row;
    public int col = col;
    public Vector2 direction = direction;

    public OutBubbleNozzleConfig() : this(-1, -1, Vector2.Zero)
    {
    }

    /// <param name="direction">A code of <see cref="Direction"/>.</param>
    public OutBubbleNozzleConfig(int row, int col, int direction) : this(row, col, DirectionUtil.intToV2(direction))
    {
    }

    public OutBubbleNozzleConfig(CustomJSONObject json) : this(json.Need("row").i, json.Need("col").i, json.Need("direction").i)
    {
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("row", row);
        json.Add("col", col);
        json.Add("direction", DirectionUtil.v2ToInt(direction));
        return json;
    }
}
