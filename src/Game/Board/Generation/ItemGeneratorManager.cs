namespace orvel.game;

/// <summary>The generators of a level: which piece falls next, and where.</summary>
public sealed partial class ItemGeneratorManager
{
    private readonly List<ItemGenerator> _itemGenerators = [];
    private bool _usesCommonGenerator;

    public ItemGeneratorManager(ItemGeneratorManagerConfig conf, LevelModel level)
    {
        this.level = level;
        registry = new();
        counter = new(registry);
        weightedItems = new(conf.weightedItems.weights, registry);
        if (conf.multiDrop != null) multiDropMode = new(level.context.Chance, conf.multiDrop);
        foreach (var generator in conf.itemGenerators)
        {
            _itemGenerators.Add(new ItemGenerator(CreateConditions(conf, generator), generator.generatorID));
        }

        registry.InitAllSpecialTypes(weightedItems.SharedColors);
        Listen();
    }

    public LevelModel level { get; }

    public ElementPrototypeHelper registry { get; }

    public ItemGenerateCounter counter { get; }

    public WeightedItems weightedItems { get; }

    public MultiDropMode? multiDropMode { get; }

    /// <summary>Colours of plain pieces that the generators on the board make without end.</summary>
    public HashSet<ElementColor> countUnlimitedJelly { get; } = [];

    /// <summary>Called at the start of every move.</summary>
    public void Setup(bool basedOnSwap, bool startDone)
    {
        counter.StartMove(level.currentGrid);
        foreach (var generator in _itemGenerators) generator.Setup(basedOnSwap, startDone);
    }

    /// <summary>The next piece of a generator for the cell there, or none this time. Generators count from 1.</summary>
    public ElementModel? GenerateElementModel(int generatorId, GridPosition pos)
    {
        if (CreatePiece(generatorId, pos) is not { } piece) return null;
        piece.SetPosition(pos.row, pos.col);
        return piece;
    }

    /// <summary>From now on all generators make plain pieces of every colour.</summary>
    public void EnableCommonGenerator() => _usesCommonGenerator = true;

    /// <summary>The colours of plain pieces with their weights.</summary>
    public Dictionary<ElementColor, int> GetAvailableElementColors() => weightedItems.GetJellyColorWeights();

    public Dictionary<ElementColor, ElementColorPairWeight> GetAvailableElementColorsWithMarkedJelly() =>
        weightedItems.GetJellyColorWeightsWithMarkedJelly();

    /// <summary>Fills <see cref="countUnlimitedJelly"/> from the generators that the board uses.</summary>
    public void InitUnlimiteJelly(GridModel grid)
    {
        foreach (var generator in _itemGenerators)
        {
            if (generator.conditionDefault is { } picks && grid.generators.Exists(cell => cell.available && cell.generatorId == generator.ID))
            {
                countUnlimitedJelly.UnionWith(picks.countUnlimitedJelly);
            }
        }
    }

    private ElementModel? CreatePiece(int generatorId, GridPosition pos)
    {
        if (_usesCommonGenerator) return CommonItemGenerator.CreatePiece(level.context.Chance);
        if (generatorId < 1 || generatorId > _itemGenerators.Count)
        {
            GameDebug.LogError($"Cant find Generator with ID:{generatorId}");
            return null;
        }

        if (_itemGenerators[generatorId - 1].GenerateElementPrototype(pos) is not { } next) return null;
        counter.CountPrototype(next);
        return new ElementModel(next.type, next.subType, next.color, next.hp, chance: level.context.Chance);
    }

    private IEnumerable<GenerateCondition> CreateConditions(ItemGeneratorManagerConfig conf, ItemGeneratorConfig generator)
    {
        if (generator.defaultConfig != null)
        {
            yield return new GenerateConditionDefault(this, generator.defaultConfig, generator.weightConfig);
        }

        if (generator.presetQueueConfig != null) yield return new GenerateConditionItemQueue(this, generator.presetQueueConfig);
        foreach (var round in generator.roundConfigs) yield return new GenerateConditionRoundBased(this, round);
        foreach (var elim in generator.elimConfigs) yield return new GenerateConditionElim(this, elim);
        foreach (var keep in generator.keepConfigs) yield return new GenerateConditionKeep(this, keep);
        if (conf.MinRedCarpetOnBoard > 0 && generator.GeneRedCarpetRolls)
        {
            yield return new GenerateConditionRedCarpetRolls(this, conf);
        }
    }
}
