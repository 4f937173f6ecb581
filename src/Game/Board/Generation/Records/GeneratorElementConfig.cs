namespace orvel.game;

/// <summary>One choice of an older generator, in a level file.</summary>
public sealed class GeneratorElementConfig
{
    public ElementType type = ElementType.Jelly;
    public int subType;
    public int weight = 1;

    /// <summary>It has colour weights of its own in place of the level's.</summary>
    public bool useCustom;

    /// <summary>From Red on.</summary>
    public int[]? colorWeights;

    public GeneratorElementConfig() => colorWeights = new int[LevelGenerateWeightConfig.ColorCount];

    public GeneratorElementConfig(CustomJSONObject json)
    {
        type = (ElementType)json.Need("type").i;
        weight = json.GetInt("weight", 0);
        subType = json.GetInt("subType", 0);
        useCustom = json.GetBool("useCustom", false);
        if (json.TryGet("colorWeight", out _)) colorWeights = [.. json.ReadNumbers("colorWeight")];
    }

    public CustomJSONObject GetJsonData()
    {
        var hasColors = useCustom && colorWeights?.Any(weight => weight != 0) == true;
        var json = CustomJSONObject.CreateDict();
        json.Add("type", (int)type);
        json.Add("weight", weight);
        json.AddAbove0("subType", subType);
        json.Add("useCustom", hasColors);
        if (hasColors) json.Add("colorWeight", colorWeights!.WriteList(weight => weight));
        return json;
    }
}
