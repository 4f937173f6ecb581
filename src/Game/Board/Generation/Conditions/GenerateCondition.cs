namespace orvel.game;

/// <summary>What the rules of generators have in common. Unless one says otherwise, it takes part in every move.</summary>
public abstract class GenerateCondition(GeneratorContext context) : BoardListener, IGenerateCondition
{
    protected LevelModel level => context.Level;

    protected Chance chance => context.Chance;

    protected ItemGenerateCounter counter => context.Counter;

    protected ElementPrototypeHelper registry => context.Registry;

    public abstract int GetPriority();

    public virtual bool Setup(bool startDone, bool basedOnSwap) => true;

    public abstract bool IsConditionMet();

    public abstract ElementPrototype? GenerateElementPrototype(GridPosition pos);

    /// <summary>The prototype itself or one of its variants; none where it has no variant.</summary>
    protected ElementPrototype? Spawnable(ElementPrototype prototype)
    {
        if (!prototype.IsNotSpawnable) return prototype;
        var variants = registry.GetSpawnablePrototypes(prototype);
        return variants is { Count: > 0 } ? variants[chance.Int(0, variants.Count)] : null;
    }
}
