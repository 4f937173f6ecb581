namespace orvel.game;

/// <summary>Picks by weight, within limits, and not the same colour again and again from one place.</summary>
public sealed class GenerateConditionDefault : GenerateCondition
{
    private readonly Dictionary<ElementPrototype, Limits> _limits = [];
    private readonly List<(ElementPrototype Prototype, int Weight)> _choices;
    private readonly Dictionary<GridPosition, ContinuedDropLimiter> _colorLimiters = [];

    // Kept from pick to pick: a busy cascade asks for hundreds of pieces.
    private readonly List<ElementPrototype> _candidates = [];
    private readonly List<int> _candidateWeights = [];

    public GenerateConditionDefault(
        ItemGeneratorManager manager, ItemGenerateConditionDefaultConfig conf, GeneratorWeightedItemsConfig? ownWeights)
        : base(manager)
    {
        foreach (var (element, data) in conf.data)
        {
            var prototype = manager.registry.GetSharedPrototype(element);
            _limits[prototype] = new Limits
            {
                OnBoard = LimitOf(data.maxLimit),
                PerRound = LimitOf(data.maxSpawnPerRound),
                Total = data.maxSpawnTotal < 0 ? NoLimit : CorrectTotal(prototype, data.maxSpawnTotal),
                Reduction = data.reductionRate * 0.01f,
            };
            prototype.IsCountedOnBoard |= data.maxLimit > 0;
        }

        _choices = Combine(manager.weightedItems.elemWeights, ownWeights);
        foreach (var (prototype, weight) in _choices)
        {
            if (weight > 0 && prototype is { type: ElementType.Jelly or ElementType.MarkedJelly }
                && prototype.color is >= ElementColor.Red and <= ElementColor.MagicMirror
                && _limits.GetValueOrDefault(prototype) is null or { Total: >= NoLimit })
            {
                countUnlimitedJelly.Add(prototype.color);
            }
        }
    }

    /// <summary>Colours of plain pieces that never run out.</summary>
    public HashSet<ElementColor> countUnlimitedJelly { get; } = [];

    public override int GetPriority() => 100;

    public override bool IsConditionMet() => true;

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        if (_choices.Count == 0) return null;
        if (manager.multiDropMode?.TryGetElementPrototype(this) is { } repeated) return repeated;

        if (!_colorLimiters.TryGetValue(pos, out var colorLimiter)) _colorLimiters[pos] = colorLimiter = new ContinuedDropLimiter();
        _candidates.Clear();
        _candidateWeights.Clear();
        foreach (var (choice, weight) in _choices)
        {
            var prototype = choice is { type: ElementType.Key, IsNotSpawnable: true } ? Spawnable(choice) : choice;
            if (prototype == null || manager.counter.LacksPartner(prototype)) continue;
            var own = LimitsOf(prototype);
            var generic = LimitsOf(prototype.CountedEp);
            if (own?.IsReached(prototype) == true || generic?.IsReached(prototype.CountedEp!) == true) continue;
            _candidates.Add(prototype);
            _candidateWeights.Add(colorLimiter.ReachLimit(prototype.color) ? 1 : Reduce(weight, own?.InForce ?? generic?.InForce));
        }

        var index = chance.PickByWeight(_candidateWeights);
        if (index < 0) return null;
        var picked = _candidates[index];
        manager.multiDropMode?.RegisterElementPrototype(this, picked);
        colorLimiter.CountColor(picked.color);
        return picked;
    }

    public override void OnLevelTargetSatisfied(TargetModel target)
    {
        if (target.type != ItemType.Element) return;
        foreach (var (prototype, limit) in _limits)
        {
            var asked = target.subType == (int)ElementType.MusicNote
                ? prototype.type == ElementType.MusicNote
                : prototype.ShallowMatches((ElementType)target.subType, target.color, 0);
            if (asked && limit.Reduction != 1) limit.InForce = limit.Reduction;
        }
    }

    /// <summary>No more clocks: nobody could save them.</summary>
    public override void OnMovesLessThanClock()
    {
        foreach (var (prototype, _) in _choices)
        {
            if (prototype.type != ElementType.Clock) continue;
            if (!_limits.TryGetValue(prototype, out var limit)) _limits[prototype] = limit = new Limits();
            limit.InForce = 0;
        }
    }

    private static int Reduce(int weight, float? factor) => factor is { } part ? (int)(weight * part) : weight;

    private Limits? LimitsOf(ElementPrototype? prototype) => prototype == null ? null : _limits.GetValueOrDefault(prototype);

    /// <summary>Never more music notes than a target asks for.</summary>
    private int CorrectTotal(ElementPrototype prototype, int total)
    {
        if (prototype.type != ElementType.MusicNote) return total;
        var target = level.targets.Find(
            target => target is { type: ItemType.Element, subType: (int)ElementType.MusicNote } && target.numReq < total);
        if (target == null) return total;
        GameDebug.LogError("wrong music note config!!!" + total);
        return target.numReq;
    }

    private List<(ElementPrototype Prototype, int Weight)> Combine(
        List<(ElementPrototype Prototype, int Weight)> common, GeneratorWeightedItemsConfig? ownWeights)
    {
        if (ownWeights == null) return common;
        var own = ownWeights.weights.ConvertAll(entry => (manager.registry.GetSharedPrototype(entry.Element), entry.Weight));
        return ownWeights.mode switch
        {
            GeneratorWeightedItemsConfig.USE_SELF_MODE => own,
            GeneratorWeightedItemsConfig.OVERRIDE_MODE =>
            [
                .. own,
                .. common.Where(entry => !own.Exists(other =>
                    other.Item1.ShallowMatches(entry.Prototype.type, entry.Prototype.color, entry.Prototype.subType))),
            ],
            _ => [],
        };
    }

    private sealed class Limits
    {
        public int OnBoard { get; init; } = NoLimit;

        public int PerRound { get; init; } = NoLimit;

        public int Total { get; init; } = NoLimit;

        public float Reduction { get; init; } = 1;

        /// <summary>What is left of the weight at present.</summary>
        public float? InForce { get; set; }

        public bool IsReached(ElementPrototype prototype) =>
            Reaches(prototype.RoundCount, PerRound) || Reaches(prototype.TotalCount, Total) || Reaches(prototype.BoardCount, OnBoard);

        private static bool Reaches(int count, int limit) => limit < NoLimit && count >= limit;
    }
}
