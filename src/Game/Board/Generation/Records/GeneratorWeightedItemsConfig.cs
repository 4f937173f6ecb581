namespace orvel.game;

/// <summary>Weights of one generator alone, in a level file.</summary>
public sealed class GeneratorWeightedItemsConfig
{
    /// <summary>The generator knows only these.</summary>
    public const int USE_SELF_MODE = 0;

    /// <summary>These come in place of the level's weights for the same pieces.</summary>
    public const int OVERRIDE_MODE = 1;

    public int mode = OVERRIDE_MODE;
    public List<(ElementConfig Element, int Weight)> weights = [];

    public GeneratorWeightedItemsConfig()
    {
    }

    public GeneratorWeightedItemsConfig(CustomJSONObject json)
    {
        mode = json.GetInt("mode", OVERRIDE_MODE);
        if (json.TryGet("elemWeights", out var entries)) weights = WeightedItemsConfig.ReadEntries(entries);
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("mode", mode);
        json.Add("elemWeights", WeightedItemsConfig.WriteEntries(weights));
        return json;
    }
}
