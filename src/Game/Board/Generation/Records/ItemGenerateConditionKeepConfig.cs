namespace orvel.game;

/// <summary>A piece that comes at the pace a target needs, in a level file.</summary>
public sealed class ItemGenerateConditionKeepConfig
{
    public ElementConfig element = new(ElementType.MusicNote, ElementColor.Red, 1, 0);

    /// <summary>With fewer on the board one comes at once.</summary>
    public int minOnBoard = 1;

    /// <summary>0 for any number.</summary>
    public int maxOnBoard;

    /// <summary>Pieces of a move between two of these.</summary>
    public int startSpawn;

    /// <summary>Moves that should be left when the target is met: one of these.</summary>
    public List<int> expectedMoves = [];

    public ItemGenerateConditionKeepConfig()
    {
    }

    public ItemGenerateConditionKeepConfig(CustomJSONObject json)
    {
        if (json.TryGet("element", out var member)) element = new(member);
        minOnBoard = json.GetInt("minOnBoard", 1);
        maxOnBoard = json.GetInt("maxOnBoard", 0);
        startSpawn = json.GetInt("startSpawn", 0);
        expectedMoves = json.ReadNumbers("expectedMoves");
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("element", element.GetJsonData());
        json.AddAbove0("minOnBoard", minOnBoard);
        json.AddAbove0("maxOnBoard", maxOnBoard);
        json.AddAbove0("startSpawn", startSpawn);
        if (expectedMoves.Count > 0) json.Add("expectedMoves", expectedMoves.WriteList(number => number));
        return json;
    }
}
