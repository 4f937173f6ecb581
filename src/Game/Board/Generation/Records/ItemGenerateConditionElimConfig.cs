namespace orvel.game;

/// <summary>
/// A piece that comes in moves whose swap destroyed none of its kind, in a level file. Limits below 1 are none.
/// </summary>
public sealed class ItemGenerateConditionElimConfig
{
    public ElementConfig element = new(ElementType.Jelly, ElementColor.Blue, 1, 0);
    public int maxGenePerRound;
    public int maxGeneTotal;
    public int maxOnBoard;

    /// <summary>It also stops when the rest of the move destroys one.</summary>
    public bool continuesElimStop;

    public ItemGenerateConditionElimConfig()
    {
    }

    public ItemGenerateConditionElimConfig(CustomJSONObject json)
    {
        if (json.TryGet("element", out var member)) element = new(member);
        maxGenePerRound = json.GetInt("maxSpawnPerRound", 0);
        maxGeneTotal = json.GetInt("maxSpawnTotal", 0);
        maxOnBoard = json.GetInt("maxOnBoard", 0);
        continuesElimStop = json.GetBool("continuesElimStop", false);
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("element", element.GetJsonData());
        json.AddAbove0("maxSpawnPerRound", maxGenePerRound);
        json.AddAbove0("maxSpawnTotal", maxGeneTotal);
        json.AddAbove0("maxOnBoard", maxOnBoard);
        if (continuesElimStop) json.Add("continuesElimStop", true);
        return json;
    }
}
