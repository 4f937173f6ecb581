/*
 * Draws a weighted random piece for the position it is asked about. The constructor settles the
 * choices and registers two listeners, which do nothing but write reduction rates that later picks
 * read. A pick first lets the multi-drop mode repeat its last piece; otherwise it filters the
 * choices by limits, weighs what is left, draws one, and reports it to the mode and to the colour
 * streak of that position. Rates and streaks last as long as the object, while the candidate lists
 * are refilled for every fresh pick.
 */
namespace orvel.game;

/// <summary>Picks by weight, within limits, and not the same colour again and again from one place.</summary>
public sealed class GenerateConditionDefault : GenerateCondition
{
    private readonly Dictionary<ElementPrototype, PieceLimits> _limits;
    private readonly MultiDropMode? _multiDropMode;

    /// <summary>The part of their weight that pieces have left which are no longer needed.</summary>
    private readonly Dictionary<ElementPrototype, float> _activeReductionRate = [];

    /// <summary>
    /// One streak for each position asked about, added on its first fresh pick, so a run of one
    /// colour in one place does not hold that colour back elsewhere.
    /// </summary>
    private readonly Dictionary<GridPosition, ContinuedDropLimiter> _colorLimiter = [];

    // Kept from pick to pick: a busy cascade asks for hundreds of pieces.
    private readonly List<ElementPrototype> _validElements = [];
    /// <summary>
    /// Runs parallel to _validElements: the index drawn from these weights picks the piece there,
    /// so the two must be cleared and added to together.
    /// </summary>
    private readonly List<int> _validElementsWeight = [];

    public GenerateConditionDefault(
        GeneratorContext context,
        Dictionary<ElementPrototype, PieceLimits> limits,
        GeneratorWeightedItems? ownWeights,
        MultiDropMode? multiDropMode)
        : base(context)
    {
        _limits = limits;
        _multiDropMode = multiDropMode;
        selfElementWeights = InitSelfElementWeights(context.Weights.elemWeights, ownWeights);
        foreach (var (prototype, weight) in selfElementWeights)
        {
            // A piece without an entry in the limits counts as unlimited. With an entry only Total
            // matters, so a colour that is limited just per round still gets in.
            if (weight > 0 && prototype is { type: ElementType.Jelly or ElementType.MarkedJelly }
                && prototype.color is >= ElementColor.Red and <= ElementColor.MagicMirror
                && limits.GetValueOrDefault(prototype) is null or { Total: >= ItemGeneratorFactory.MAX_COUNT })
            {
                countUnlimitedJelly.Add(prototype.color);
            }
        }

        Listen(nameof(ModelPropKey.LevelTargetSatisfied), OnLevelTargetSatisfied);
        ListenToEvent(LevelModel.MOVES_LESSTHAN_CLOCK, HandleMovesLessThanClockCount);
    }

    /// <summary>What it picks from.</summary>
    public List<(ElementPrototype Prototype, int Weight)> selfElementWeights { get; }

    /// <summary>Colours of plain pieces that never run out.</summary>
    public HashSet<ElementColor> countUnlimitedJelly { get; } = [];

    public override int GetPriority() => ItemGenerator.CON_DEFAULT;

    public override bool IsConditionMet() => true;

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        if (selfElementWeights.Count == 0) return null;
        // A repeat returns before the limits and the streak are looked at, and is not counted by
        // colour. While the mode is active this rule must have been bound to it, or the lookup of
        // its counter throws.
        if (_multiDropMode?.TryGetElementPrototype(this) is { } repeated) return repeated;
        if (!_colorLimiter.TryGetValue(pos, out var streak)) _colorLimiter[pos] = streak = new ContinuedDropLimiter();

        _validElements.Clear();
        _validElementsWeight.Clear();
        foreach (var (choice, weight) in selfElementWeights)
        {
            // A key without colour becomes a randomly drawn variant here, anew for each pick, and
            // the checks below then apply to that variant. Without variants it drops out.
            var prototype = choice.type == ElementType.Key ? Spawnable(choice) : choice;
            if (prototype == null || RelyOnReachGenerateLimit(prototype)) continue;
            // A limit set on the generic prototype holds for its variants too, so a variant drops
            // out when either its own limit or the generic one is reached.
            if (ReachGenerateLimit(prototype) || (prototype.CountedEp is { } generic && ReachGenerateLimit(generic))) continue;
            _validElements.Add(prototype);
            // A colour at its streak limit gets weight 1 rather than 0, so it stays among the
            // candidates. With two colours of weight 30, the first of them at its limit, the draw
            // is over 1 and 30.
            _validElementsWeight.Add(streak.ReachLimit(prototype.color) ? 1 : GetActualWeight(prototype, weight));
        }

        // An empty list skips the draw, so the error is logged only when there were candidates and
        // still none was drawn.
        var index = _validElements.Count == 0 ? -1 : GetRandomElementModelByWeights(_validElementsWeight);
        if (index < 0) return null;
        var picked = _validElements[index];
        _multiDropMode?.RegisterElementPrototype(this, picked);
        streak.CountColor(picked.color);
        return picked;
    }

    private static List<(ElementPrototype Prototype, int Weight)> InitSelfElementWeights(
        List<(ElementPrototype Prototype, int Weight)> common, GeneratorWeightedItems? own)
    {
        // Without own weights the common list itself is used, not a copy. Overriding keeps the own
        // entries and adds the common ones that differ in type, colour or subtype; hp is ignored.
        // Own red 5 over common red 20 and blue 20 gives red 5 and blue 20. An unknown mode leaves
        // nothing to pick from.
        return own?.mode switch
        {
            null => common,
            GeneratorWeightedItems.USE_SELF_MODE => own.elemWeights,
            GeneratorWeightedItems.OVERRIDE_MODE => [.. own.elemWeights, .. common.Where(entry => !IsOwn(entry.Prototype))],
            _ => [],
        };

        bool IsOwn(ElementPrototype piece) =>
            own.elemWeights.Exists(entry => entry.Prototype.ShallowMatches(piece.type, piece.color, piece.subType));
    }

    private static bool TargetMatch(ElementPrototype prototype, TargetModel target) =>
        target.subType == (int)ElementType.MusicNote
        ? prototype.type == ElementType.MusicNote
        : prototype.ShallowMatches((ElementType)target.subType, target.color, 0);

    private bool ReachGenerateLimit(ElementPrototype prototype) =>
        _limits.TryGetValue(prototype, out var limits) && limits.AreReached(prototype, counter);

    /// <summary>What the piece is made for is not on the board.</summary>
    private bool RelyOnReachGenerateLimit(ElementPrototype prototype) => counter.GetBoardRelyOnCounts(prototype) == 0;

    private int GetActualWeight(ElementPrototype prototype, int weight)
    {
        // The rate of the piece itself wins over that of its generic prototype. The cast cuts off
        // the fraction: weight 25 with a rate of 0.5 becomes 12.
        var isReduced = _activeReductionRate.TryGetValue(prototype, out var part)
            || (prototype.CountedEp is { } generic && _activeReductionRate.TryGetValue(generic, out part));
        return isReduced ? (int)(weight * part) : weight;
    }

    private int GetRandomElementModelByWeights(List<int> weights)
    {
        var index = chance.PickByWeight(weights);
        if (index < 0) GameDebug.LogError("should never be there? GetRandomElementModelByWeights");
        return index;
    }

    private void OnLevelTargetSatisfied(object? value)
    {
        if (value is not TargetModel { type: ItemType.Element } target) return;
        foreach (var (prototype, limits) in _limits)
        {
            if (limits.ReductionRate is { } part && TargetMatch(prototype, target)) _activeReductionRate[prototype] = part;
        }
    }

    /// <summary>No more clocks: they would count longer than the level lasts.</summary>
    private void HandleMovesLessThanClockCount()
    {
        foreach (var (prototype, _) in selfElementWeights)
        {
            if (prototype.type == ElementType.Clock) _activeReductionRate[prototype] = 0;
        }
    }
}
