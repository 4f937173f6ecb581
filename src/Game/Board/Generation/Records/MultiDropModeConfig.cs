namespace orvel.game;

/// <summary>When plain pieces fall in pairs, in a level file.</summary>
public sealed class MultiDropModeConfig
{
    /// <summary>Swaps before the first time: one of these.</summary>
    public List<int> initCountDown = [];
    public int minInterval;
    public int maxInterval;

    /// <summary>How many pieces of one generator may fall this way in a move.</summary>
    public int maxSpawnPerRound = 50;

    public MultiDropModeConfig()
    {
    }

    public MultiDropModeConfig(CustomJSONObject json)
    {
        initCountDown = json.ReadNumbers("initCount");
        minInterval = json.GetInt("minInterval", 0);
        maxInterval = json.GetInt("maxInterval", 0);
        maxSpawnPerRound = json.GetInt("maxSpawnPerRound", 50);
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("initCount", initCountDown.WriteList(number => number));
        json.Add("minInterval", minInterval);
        json.Add("maxInterval", maxInterval);
        json.Add("maxSpawnPerRound", maxSpawnPerRound);
        return json;
    }
}
