namespace orvel.game;

/// <summary>A generator: its rules are asked in turn until one has a piece.</summary>
public sealed class ItemGenerator
{
    private readonly GenerateCondition[] _generateConditions;
    private readonly bool[] _conditionActive;

    public ItemGenerator(IEnumerable<GenerateCondition> conditions, int gid)
    {
        ID = gid;
        _generateConditions = conditions.OrderByDescending(condition => condition.GetPriority()).ToArray();
        _conditionActive = new bool[_generateConditions.Length];
    }

    public int ID { get; }

    /// <summary>The most urgent one first.</summary>
    public IReadOnlyList<GenerateCondition> Conditions => _generateConditions;

    public GenerateConditionDefault? conditionDefault => _generateConditions.OfType<GenerateConditionDefault>().FirstOrDefault();

    public void Setup(bool basedOnSwap, bool startDone)
    {
        for (var i = 0; i < _generateConditions.Length; i++)
        {
            _conditionActive[i] = _generateConditions[i].Setup(startDone, basedOnSwap);
        }
    }

    /// <summary>The next piece for the cell there, or none this time.</summary>
    public ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        for (var i = 0; i < _generateConditions.Length; i++)
        {
            if (!_conditionActive[i] || !_generateConditions[i].IsConditionMet()) continue;
            if (_generateConditions[i].GenerateElementPrototype(pos) is { } found) return found;
        }

        return null;
    }
}
