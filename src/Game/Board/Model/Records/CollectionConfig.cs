/*
 * Holds one hidden collection with its place, size and facing, and converts it from and to JSON.
 * The JSON constructor takes row and column from its caller, since an entry can come from the
 * board's own list or from inside a cell, while GetJsonData writes both into the entry.
 * GetKeyByTypeAndSpan builds the key under which collections of the same kind and size are counted
 * together.
 */
namespace orvel.game;

/// <summary>Something hidden in the board, in a level file.</summary>
public sealed class CollectionConfig
{
    public CollectionType type;
    public Vector2 dir;
    public int row;
    public int col;
    public int rowSpan;
    public int colSpan;
    public OccurrenceType occurrence;

    public CollectionConfig() => dir = Vector2.UnitY;

    public CollectionConfig(
        CollectionType type, Vector2 dir, int row, int col, int rowSpan, int colSpan, OccurrenceType occurrence)
    {
        this.type = type;
        this.dir = dir;
        this.row = row;
        this.col = col;
        this.rowSpan = rowSpan;
        this.colSpan = colSpan;
        this.occurrence = occurrence;
    }

    /// <summary>
    /// The type, the direction and both spans are required of the entry; only the occurrence may be
    /// missing, and is then 0.
    /// </summary>
    public CollectionConfig(CustomJSONObject json, int row, int col)
    {
        type = (CollectionType)json.Need("type").i;
        dir = DirectionUtil.intToV2(json.Need("direction").i);
        this.row = row;
        this.col = col;
        rowSpan = json.Need("rowSpan").i;
        colSpan = json.Need("colSpan").i;
        occurrence = (OccurrenceType)json.GetInt("occurrence", 0);
    }

    /// <summary>Collections of one key may stand in for each other. It names the larger span first.</summary>
    public static string GetKeyByTypeAndSpan(CollectionType type, int rowSpan, int colSpan) =>
        $"{type}_{Math.Max(rowSpan, colSpan)}_{Math.Min(rowSpan, colSpan)}";

    /// <summary>
    /// Place, direction and occurrence stay out of the key: spans of 1 by 2 and of 2 by 1 both end
    /// in _2_1.
    /// </summary>
    public static string GetKeyByTypeAndSpan(CollectionConfig config) =>
        GetKeyByTypeAndSpan(config.type, config.rowSpan, config.colSpan);

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("type", (int)type);
        json.Add("direction", DirectionUtil.v2ToInt(dir));
        json.Add("row", row);
        json.Add("col", col);
        json.Add("rowSpan", rowSpan);
        json.Add("colSpan", colSpan);
        json.Add("occurrence", (int)occurrence);
        return json;
    }
}
