namespace orvel.game;

/// <summary>An older generator, in a level file.</summary>
public sealed class GeneratorConfig
{
    public int generatorId = -1;

    /// <summary>One piece every so many moves; 0 for whenever there is room.</summary>
    public int loopRound;

    /// <summary>The first of those moves.</summary>
    public int loopStart;

    /// <summary>Makes the pieces that gifts hold.</summary>
    public bool isGift;
    public List<GeneratorElementConfig>? elements;

    public GeneratorConfig()
    {
    }

    public GeneratorConfig(CustomJSONObject json)
    {
        generatorId = json.GetInt("id", -1);
        if (json.TryGet("elements", out _)) elements = json.ReadList("elements", entry => new GeneratorElementConfig(entry));
        loopRound = json.GetInt("loopRound", 0);
        loopStart = json.GetInt("loopStart", 0);
        isGift = json.GetBool("isGift", false);
    }

    /// <summary>Every choice without colours of its own takes the level's.</summary>
    public void SetLevelColorWeight(LevelGenerateWeightConfig level)
    {
        foreach (var choice in elements ?? [])
        {
            if (!choice.useCustom) choice.colorWeights = [.. level.levelColorWeight ?? []];
        }
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("id", generatorId);
        if (elements != null) json.Add("elements", elements.WriteList(element => element.GetJsonData()));
        if (loopRound > 0)
        {
            json.Add("loopRound", loopRound);
            json.Add("loopStart", loopStart);
        }

        if (isGift) json.Add("isGift", true);
        return json;
    }
}
