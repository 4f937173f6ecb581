namespace orvel.game;

/// <summary>A generator: its rules are asked in turn until one has a piece.</summary>
public sealed class ItemGenerator
{
    private readonly GenerateCondition[] generateConditions;
    private readonly bool[] conditionActive;

    public ItemGenerator(IEnumerable<GenerateCondition> conditions, int gid)
    {
        ID = gid;
        generateConditions = conditions.OrderByDescending(condition => condition.GetPriority()).ToArray();
        conditionActive = new bool[generateConditions.Length];
    }

    public int ID { get; }

    /// <summary>The most urgent one first.</summary>
    public IReadOnlyList<GenerateCondition> Conditions => generateConditions;

    public GenerateConditionDefault? conditionDefault => generateConditions.OfType<GenerateConditionDefault>().FirstOrDefault();

    public void Setup(bool basedOnSwap, bool startDone)
    {
        for (var i = 0; i < generateConditions.Length; i++)
        {
            conditionActive[i] = generateConditions[i].Setup(startDone, basedOnSwap);
        }
    }

    /// <summary>The next piece for the cell there, or none this time.</summary>
    public ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        for (var i = 0; i < generateConditions.Length; i++)
        {
            if (!conditionActive[i] || !generateConditions[i].IsConditionMet()) continue;
            if (generateConditions[i].GenerateElementPrototype(pos) is { } found) return found;
        }

        return null;
    }
}
