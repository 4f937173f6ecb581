namespace orvel.game;

/// <summary>A stretch of levels under one name.</summary>
public sealed record ZoneConfig(int id = 0, string name = "", int startLevel = 0, int endLevel = 0)
{
    public ZoneConfig(CustomJSONObject row)
        : this(row.GetInt("id", 0), row.GetString("name", ""), row.GetInt("start", 0), row.GetInt("end", 0))
    {
    }
}
