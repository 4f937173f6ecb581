namespace orvel.game;

/// <summary>A bubble nozzle beside a cell, in a level file. Both values are codes of <see cref="Direction"/>.</summary>
public struct NozzleConfig
{
    /// <summary>The side of the cell where the nozzle stands.</summary>
    public int position;
    public int direction;

    /// <summary>The cell has a nozzle.</summary>
    public bool notNull;

    public NozzleConfig(CustomJSONObject? json)
    {
        if (json == null || json.isNull) return;
        position = json.GetInt("position", 0);
        direction = json.GetInt("direction", 0);
        notNull = json.TryGet("position", out _) || json.TryGet("direction", out _);
    }

    public readonly CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("position", position);
        json.Add("direction", direction);
        return json;
    }
}
