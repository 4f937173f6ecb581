namespace orvel.game;

/// <summary>The colours of a level with the older generators, and how many pieces of a type it may hold.</summary>
public sealed class LevelGenerateWeightModel(LevelGenerateWeightConfig conf)
{
    private const int UsualWeight = 1000;

    /// <summary>From Red to Popcorn.</summary>
    public int[] levelColorWeight { get; } =
        [.. conf.levelColorWeight ?? Enumerable.Repeat(UsualWeight, LevelGenerateWeightConfig.ColorCount)];

    public List<GenerateTypeConfig> genTypeConfs { get; } = [.. conf.genTypeConfs ?? []];

    /// <summary>A colour by weight; None where no colour has any.</summary>
    public ElementColor CreateRandomColor(Chance chance)
    {
        var index = chance.PickByWeight(levelColorWeight);
        if (index < 0) GameDebug.LogError("LevelGenerateWeightModel: CreateRandomColor");
        return (ElementColor)(index + 1);
    }
}
