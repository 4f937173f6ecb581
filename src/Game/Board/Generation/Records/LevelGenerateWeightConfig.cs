using System.Diagnostics.CodeAnalysis;

namespace orvel.game;

/// <summary>Colour weights and limits for the older generators, in a level file.</summary>
public sealed class LevelGenerateWeightConfig
{
    /// <summary>Lists of colour weights run from Red to Popcorn.</summary>
    public const int ColorCount = (int)ElementColor.Popcorn;

    public int[]? levelColorWeight;
    public List<GenerateTypeConfig>? genTypeConfs;

    /// <summary>Has neither list until <see cref="Init"/>.</summary>
    public LevelGenerateWeightConfig()
    {
    }

    public LevelGenerateWeightConfig(CustomJSONObject json)
    {
        Init(true);
        var weights = json.ReadNumbers("colorWeight");
        if (weights.Count > ColorCount) GameDebug.LogError("Overlow colorWeight config!");
        weights.CopyTo(0, levelColorWeight, 0, Math.Min(weights.Count, ColorCount));
        genTypeConfs.AddRange(json.ReadList("dropController", entry => new GenerateTypeConfig(entry)));
    }

    /// <summary>Makes the lists that are missing, or with a reset both anew.</summary>
    [MemberNotNull(nameof(levelColorWeight), nameof(genTypeConfs))]
    public void Init(bool reset)
    {
        if (reset || levelColorWeight == null) levelColorWeight = new int[ColorCount];
        if (reset || genTypeConfs == null) genTypeConfs = [];
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        if (levelColorWeight != null) json.Add("colorWeight", levelColorWeight.WriteList(weight => weight));
        if (genTypeConfs != null) json.Add("dropController", genTypeConfs.WriteList(entry => entry.GetJsonData()));
        return json;
    }
}
