namespace orvel.game;

/// <summary>What all generators of one level share.</summary>
public sealed record GeneratorContext(LevelModel Level, ElementPrototypeHelper Registry, WeightedItems Weights)
{
    public ItemGenerateCounter Counter { get; } = new();

    public Chance Chance => Level.context.Chance;
}
