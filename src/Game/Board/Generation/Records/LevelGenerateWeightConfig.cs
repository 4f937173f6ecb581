namespace orvel.game;

/// <summary>Colour weights and limits for the older generators, in a level file.</summary>
public sealed class LevelGenerateWeightConfig
{
    private const int ColorCount = (int)ElementColor.Popcorn;

    /// <summary>From Red to Popcorn.</summary>
    public int[] levelColorWeight = new int[ColorCount];
    public List<GenerateTypeConfig> genTypeConfs = [];

    public LevelGenerateWeightConfig()
    {
    }

    public LevelGenerateWeightConfig(CustomJSONObject json)
    {
        var weights = json.ReadNumbers("colorWeight");
        if (weights.Count > ColorCount) GameDebug.LogError("Overlow colorWeight config!");
        for (var i = 0; i < Math.Min(weights.Count, ColorCount); i++) levelColorWeight[i] = weights[i];
        genTypeConfs = json.ReadList("dropController", entry => new GenerateTypeConfig(entry));
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("colorWeight", levelColorWeight.WriteList(weight => weight));
        json.Add("dropController", genTypeConfs.WriteList(entry => entry.GetJsonData()));
        return json;
    }
}
