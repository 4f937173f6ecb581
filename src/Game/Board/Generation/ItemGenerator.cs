/*
 * Picks the next piece for one generator by asking its rules from the highest priority to the
 * lowest. Setup stores each rule's answer in _conditionActive, which runs index for index with the
 * sorted rules. It must run before pieces are requested, since every rule is inactive until then.
 */
namespace orvel.game;

/// <summary>A generator: its rules are asked in turn until one has a piece.</summary>
public sealed class ItemGenerator
{
    // The rule with the highest number is asked first.
    public const int CON_DEFAULT = 100;
    public const int CON_ITEM_ELIM = 300;
    public const int CON_ROUND_BASED = 400;
    public const int CON_ITEM_KEEP = 450;
    public const int CON_ITEM_QUEUE = 500;
    public const int CON_RED_CARPET_ROLLS = 600;

    private readonly IGenerateCondition[] _generateConditions;
    private readonly bool[] _conditionActive;

    public ItemGenerator(IEnumerable<IGenerateCondition> conditions, int gid)
    {
        ID = gid;
        // The sort is stable: rules of equal priority keep the order in which they were passed in.
        _generateConditions = conditions.OrderByDescending(condition => condition.GetPriority()).ToArray();
        _conditionActive = new bool[_generateConditions.Length];
    }

    public int ID { get; }

    /// <summary>
    /// Null if the generator has no default rule.
    /// </summary>
    public GenerateConditionDefault? conditionDefault => _generateConditions.OfType<GenerateConditionDefault>().FirstOrDefault();

    public bool HasKeepGenerateCondition() => _generateConditions.Any(condition => condition is GenerateConditionKeep);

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
            // An inactive rule is not even asked for its condition.
            if (!_conditionActive[i] || !_generateConditions[i].IsConditionMet()) continue;
            // A rule with nothing to give passes the turn on: if one at 500 returns null, one at
            // 100 may still supply the piece.
            if (_generateConditions[i].GenerateElementPrototype(pos) is { } found) return found;
        }

        return null;
    }

    public void OnDestroy() => Array.ForEach(_generateConditions, condition => condition.OnDestroy());

    public override string ToString() =>
        "ItemGenerator:\n" + string.Concat(_generateConditions.Select(condition => $"{condition}  "));
}
