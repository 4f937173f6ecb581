/*
 * Gathers the rules of one generator and moves them between JSON and memory, each rule record
 * reading and writing its own part. The default rule, the preset queue and the weights exist at
 * most once and are null when absent, while the elim, round and keep rules are lists. Rules are
 * added and removed by short names, which differ from the JSON keys. A key added to GetJsonData
 * needs its counterpart in the reading constructor, or the value is lost on the next load.
 */
namespace orvel.game;

/// <summary>One generator, in a level file: the rules by which it makes pieces.</summary>
public sealed class ItemGeneratorConfig
{
    /// <summary>
    /// ItemGeneratorManagerConfig gives a new generator its place in the list, counted from 1; a
    /// record without the key gets 0.
    /// </summary>
    public int generatorID;
    public ItemGenerateConditionDefaultConfig? defaultConfig;
    public ItemGenerateConditionPresetQueueConfig? presetQueueConfig;
    public List<ItemGenerateConditionElimConfig> elimConfigs = [];
    public List<ItemGenerateConditionRoundConfig> roundConfigs = [];
    public List<ItemGenerateConditionKeepConfig> keepConfigs = [];
    public GeneratorWeightedItemsConfig? weightConfig;

    public ItemGeneratorConfig()
    {
    }

    public ItemGeneratorConfig(CustomJSONObject json)
    {
        generatorID = json.GetInt("generatorID", 0);
        GeneRedCarpetRolls = json.GetBool("geneRedCarpetRolls", false);
        // One variable serves the three optional members in turn, so each must be used before the
        // next TryGet overwrites it.
        if (json.TryGet("geneConditionDefault", out var member)) defaultConfig = new(member);
        if (json.TryGet("geneConditionPresetQueue", out member)) presetQueueConfig = new(member);
        elimConfigs = json.ReadList("geneConditionElim", entry => new ItemGenerateConditionElimConfig(entry));
        roundConfigs = json.ReadList("geneConditionRound", entry => new ItemGenerateConditionRoundConfig(entry));
        keepConfigs = json.ReadList("geneConditionKeep", entry => new ItemGenerateConditionKeepConfig(entry));
        if (json.TryGet("generatorWeights", out member)) weightConfig = new(member);
    }

    public bool GeneRedCarpetRolls { get; set; }

    /// <summary>Adds a rule by its short name. False for an unknown one and where there can only be one.</summary>
    public bool AddGeneratorCondition(string name)
    {
        // The guards let a second "default" or "presetQueue" fall through to the last case, which
        // returns false and leaves the existing rule untouched. The list rules have no guard and
        // grow with each call.
        switch (name)
        {
            case "default" when defaultConfig == null:
                defaultConfig = new();
                return true;
            case "presetQueue" when presetQueueConfig == null:
                presetQueueConfig = new();
                return true;
            case "elim":
                elimConfigs.Add(new());
                return true;
            case "round":
                roundConfigs.Add(new());
                return true;
            case "keep":
                keepConfigs.Add(new());
                return true;
            default:
                return false;
        }
    }

    /// <summary>Takes a rule away, of several the last. False for an unknown name and an empty list.</summary>
    public bool RemoveGeneratorCondition(string name)
    {
        // The single rules are cleared before the switch, which then answers true for their names
        // even if there was nothing to clear.
        if (name == "default") defaultConfig = null;
        if (name == "presetQueue") presetQueueConfig = null;
        return name switch
        {
            "elim" => elimConfigs.RemoveLast(),
            "round" => roundConfigs.RemoveLast(),
            "keep" => keepConfigs.RemoveLast(),
            _ => name is "default" or "presetQueue",
        };
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("generatorID", generatorID);
        json.Add("geneRedCarpetRolls", GeneRedCarpetRolls);
        // A missing rule is left out, not written empty, so that it is null again after reading.
        if (defaultConfig != null) json.Add("geneConditionDefault", defaultConfig.GetJsonData());
        if (presetQueueConfig != null) json.Add("geneConditionPresetQueue", presetQueueConfig.GetJsonData());
        if (elimConfigs.Count > 0) json.Add("geneConditionElim", elimConfigs.WriteList(entry => entry.GetJsonData()));
        if (roundConfigs.Count > 0) json.Add("geneConditionRound", roundConfigs.WriteList(entry => entry.GetJsonData()));
        if (keepConfigs.Count > 0) json.Add("geneConditionKeep", keepConfigs.WriteList(entry => entry.GetJsonData()));
        if (weightConfig != null) json.Add("generatorWeights", weightConfig.GetJsonData());
        return json;
    }
}
