namespace orvel.game;

/// <summary>One choice of an older generator. Changing it leaves the level's record as it is.</summary>
public sealed class GenerateElementModel(GeneratorElementConfig conf)
{
    public ElementType type { get; set; } = conf.type;

    public int subType { get; set; } = conf.subType;

    public int weight { get; set; } = conf.weight;

    /// <summary>Its colours are its own, not the level's.</summary>
    public bool useCustom { get; } = conf.useCustom;

    /// <summary>From Red on; none where neither the choice nor the level has any.</summary>
    public int[]? colorWeights { get; } = conf.colorWeights?.ToArray();
}
