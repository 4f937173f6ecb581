namespace orvel.game;

/// <summary>A stretch of levels with one node for each.</summary>
public sealed class MapModel(CustomJSONObject row)
{
    public int id { get; } = row.GetInt("id", 0);

    public int startID { get; } = row.GetInt("start", 0);

    public int endID { get; } = row.GetInt("end", 0);

    public int nodesCount => endID - startID + 1;

    /// <summary>The level that the player stands at.</summary>
    public int currentLV { get; set; }
}
