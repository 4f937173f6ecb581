/*
 * Holds the countdown, interval and limits of a piece that comes by swap count, and converts them
 * from and to JSON. The reading constructor takes the numbers as they stand; HasInterval is
 * consulted only when GetJsonData writes them.
 */
namespace orvel.game;

/// <summary>A piece that comes every few swaps, in a level file. Limits below 1 are none.</summary>
public sealed class ItemGenerateConditionRoundConfig
{
    public ElementConfig element = new(ElementType.Jelly, ElementColor.Blue, 1, 0);
    public int maxGenePerRound;
    public int maxGeneTotal;

    /// <summary>Swaps before the first piece: one of these.</summary>
    public List<int> initCountDown = [];
    public int minInterval;
    public int maxInterval;

    /// <summary>Without any, one piece comes, after the first countdown.</summary>
    public bool HasInterval => maxInterval >= minInterval && (minInterval > 0 || maxInterval == 0);

    public ItemGenerateConditionRoundConfig()
    {
    }

    public ItemGenerateConditionRoundConfig(CustomJSONObject json)
    {
        // The field initialisers have already run, so a record without this key keeps the blue
        // jelly.
        if (json.TryGet("element", out var member)) element = new(member);
        maxGenePerRound = json.GetInt("maxSpawnPerRound", 0);
        maxGeneTotal = json.GetInt("maxSpawnTotal", 0);
        initCountDown = json.ReadNumbers("initCountDown");
        minInterval = json.GetInt("minInterval", 0);
        maxInterval = json.GetInt("maxInterval", 0);
    }

    public CustomJSONObject GetJsonData()
    {
        // A failed check is only logged, and the record is written all the same. Intervals of 2 to
        // 4 and 0 to 0 pass; 0 to 3 and 3 to 0 are reported.
        if (!HasInterval)
        {
            GameDebug.LogError("wrong minInterval/maxInterval with GenerateConditionRound !!!!");
        }

        var json = CustomJSONObject.CreateDict();
        json.Add("element", element.GetJsonData());
        json.AddAbove0("maxSpawnPerRound", maxGenePerRound);
        json.AddAbove0("maxSpawnTotal", maxGeneTotal);
        if (initCountDown.Count > 0) json.Add("initCountDown", initCountDown.WriteList(number => number));
        json.AddAbove0("minInterval", minInterval);
        json.AddAbove0("maxInterval", maxInterval);
        return json;
    }
}
