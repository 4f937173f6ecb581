namespace orvel.game;

/// <summary>How often a generator may pick one kind of piece.</summary>
public sealed class DefaultConditionData
{
    /// <summary>On the board when a move starts; 0 for any number.</summary>
    public int maxLimit;

    /// <summary>In one move; 0 for any number.</summary>
    public int maxSpawnPerRound;

    /// <summary>In one attempt at the level.</summary>
    public int maxSpawnTotal = ItemGeneratorFactory.MAX_COUNT;

    /// <summary>Percent of its weight that is left once a target that asks for it is met.</summary>
    public int reductionRate = 100;

    public DefaultConditionData()
    {
    }

    public DefaultConditionData(CustomJSONObject json)
    {
        maxLimit = json.GetInt("maxLimit", 0);
        maxSpawnPerRound = json.GetInt("maxSpawnPerRound", 0);
        maxSpawnTotal = json.GetInt("maxSpawnTotal", ItemGeneratorFactory.MAX_COUNT);
        reductionRate = json.GetInt("reductionRate", 100);
    }

    public void AddTo(CustomJSONObject json)
    {
        if (maxLimit > 0) json.Add("maxLimit", maxLimit);
        if (maxSpawnPerRound > 0) json.Add("maxSpawnPerRound", maxSpawnPerRound);
        if (maxSpawnTotal >= 0) json.Add("maxSpawnTotal", maxSpawnTotal);
        if (reductionRate != 100) json.Add("reductionRate", reductionRate);
    }
}
