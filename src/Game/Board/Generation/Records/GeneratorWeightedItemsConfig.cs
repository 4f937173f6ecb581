/*
 * Carries a mode and a list of weighted pieces between JSON and memory, leaving the form of the
 * entries to WeightedItemsConfig.
 */
namespace orvel.game;

/// <summary>Weights of one generator alone, in a level file.</summary>
public sealed class GeneratorWeightedItemsConfig
{
    public int mode = GeneratorWeightedItems.OVERRIDE_MODE;
    public List<(ElementConfig Element, int Weight)> weights = [];

    public GeneratorWeightedItemsConfig()
    {
    }

    public GeneratorWeightedItemsConfig(CustomJSONObject json)
    {
        mode = json.GetInt("mode", GeneratorWeightedItems.OVERRIDE_MODE);
        // Without the key the list stays empty, not null, which lets GetJsonData write it without
        // a check.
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
