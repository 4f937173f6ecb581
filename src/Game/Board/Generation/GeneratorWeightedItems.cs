namespace orvel.game;

/// <summary>The weights of one generator alone.</summary>
public sealed class GeneratorWeightedItems(GeneratorWeightedItemsConfig conf, ElementPrototypeHelper registry)
{
    /// <summary>The generator knows only these.</summary>
    public const int USE_SELF_MODE = 0;

    /// <summary>These come in place of the level's weights for the same pieces.</summary>
    public const int OVERRIDE_MODE = 1;

    public int mode { get; } = conf.mode;

    public List<(ElementPrototype Prototype, int Weight)> elemWeights { get; } =
        conf.weights.ConvertAll(entry => (registry.GetSharedPrototype(entry.Element), entry.Weight));
}
