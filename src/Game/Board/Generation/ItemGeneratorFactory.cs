/*
 * Turns the configuration of a level into a manager with its generators and their rules. The
 * registry, the level's weights, the counter and the multi-drop mode are created once and shared
 * by the generators. Each generator gets a rule for each part its record contains, and the default
 * rule also gets its limits per piece. Prototypes are registered with the counter last, when the
 * rules have been built.
 */
namespace orvel.game;

/// <summary>Builds the generators of a level from their records.</summary>
public sealed class ItemGeneratorFactory(LevelModel level)
{
    /// <summary>Stands for no limit.</summary>
    public const int MAX_COUNT = 99999;

    /// <summary>Records write "no limit" as any number below 1.</summary>
    public static int LimitOf(int limit) => limit < 1 ? MAX_COUNT : limit;

    /// <summary>None where the record leaves the work to the older generators.</summary>
    public ItemGeneratorManager? CreateItemGeneratorManager(ItemGeneratorManagerConfig mainConf)
    {
        if (!mainConf.useNewMethod) return null;
        var registry = new ElementPrototypeHelper();
        var context = new GeneratorContext(level, registry, CreateWeightedItems(mainConf.weightedItems, registry));
        var multiDrop = CreateMultiDropMode(mainConf.multiDrop);
        // ConvertAll keeps the order of the records, on which the manager relies: it finds a
        // generator by its place in the list, 1 being the first.
        var generators = mainConf.itemGenerators.ConvertAll(conf => CreateItemGenerator(context, mainConf, conf, multiDrop));
        registry.InitAllSpecialTypes(context.Weights.SharedColors);
        // Must follow the building of the rules: it looks up which prototypes they want counted on
        // the board and adds their generic kinds.
        context.Counter.RegisterAllElementPrototypes(registry.SharedPrototypes);
        return new(context, generators, multiDrop);
    }

    private static WeightedItems CreateWeightedItems(WeightedItemsConfig conf, ElementPrototypeHelper registry)
    {
        var weights = new WeightedItems();
        weights.InitElemWeights(conf.weights, registry);
        return weights;
    }

    private MultiDropMode? CreateMultiDropMode(MultiDropModeConfig? conf) =>
        conf == null ? null : new(level.context.Chance, conf);

    private ItemGenerator CreateItemGenerator(
        GeneratorContext context, ItemGeneratorManagerConfig mainConf, ItemGeneratorConfig conf, MultiDropMode? multiDrop)
    {
        // Null means that the generator has no weights of its own.
        var ownWeights = conf.weightConfig == null ? null : new GeneratorWeightedItems(conf.weightConfig, context.Registry);
        List<IGenerateCondition> rules = [];
        // The order of adding decides only between rules of equal priority, as ItemGenerator sorts
        // them.
        if (conf.defaultConfig != null)
        {
            rules.Add(CreateGenerateConditionDefault(context, conf.defaultConfig, ownWeights, multiDrop));
        }

        if (conf.presetQueueConfig != null) rules.Add(new GenerateConditionItemQueue(context, conf.presetQueueConfig));
        foreach (var round in conf.roundConfigs) rules.Add(new GenerateConditionRoundBased(context, round));
        foreach (var elim in conf.elimConfigs) rules.Add(new GenerateConditionElim(context, elim));
        foreach (var keep in conf.keepConfigs) rules.Add(new GenerateConditionKeep(context, keep));
        // Needs both a minimum for the level and the generator's own permission.
        if (mainConf.MinRedCarpetOnBoard > 0 && conf.GeneRedCarpetRolls)
        {
            rules.Add(new GenerateConditionRedCarpetRolls(context, mainConf));
        }

        return new(rules, conf.generatorID);
    }

    private GenerateConditionDefault CreateGenerateConditionDefault(
        GeneratorContext context, ItemGenerateConditionDefaultConfig conf, GeneratorWeightedItems? ownWeights,
        MultiDropMode? multiDrop)
    {
        Dictionary<ElementPrototype, PieceLimits> limits = [];
        foreach (var (element, data) in conf.data)
        {
            var prototype = context.Registry.GetSharedPrototype(element);
            // Board counts cost a pass over the cells each move, so a piece is registered here
            // only if it has a limit there.
            if (data.maxLimit > 0) context.Counter.RegisterCountsOnBoard(prototype);
            // Here 0 is a real limit and only a negative number means none, unlike LimitOf, which
            // turns 0 into 99999.
            var total = data.maxSpawnTotal < 0 ? MAX_COUNT : CorrectData(prototype, data.maxSpawnTotal);
            limits[prototype] = new(LimitOf(data.maxSpawnPerRound), total, LimitOf(data.maxLimit))
            {
                ReductionRate = data.reductionRate == 100 ? null : data.reductionRate * 0.01f,
            };
        }

        var condition = new GenerateConditionDefault(context, limits, ownWeights, multiDrop);
        // The mode is shared, so it is told of the default rule of each generator that has one.
        multiDrop?.BindGenerateCondition(condition);
        return condition;
    }

    /// <summary>Never more music notes than a target asks for.</summary>
    private int CorrectData(ElementPrototype prototype, int total)
    {
        if (prototype.type != ElementType.MusicNote) return total;
        // Finds the first target that needs fewer notes than the total: with a total of 10 and a
        // target of 6, the limit becomes 6.
        var target = level.targets.Find(
            target => target is { type: ItemType.Element, subType: (int)ElementType.MusicNote } && target.numReq < total);
        if (target == null) return total;
        GameDebug.LogError("wrong music note config!!!" + total);
        return target.numReq;
    }
}
