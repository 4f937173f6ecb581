namespace orvel.game;

/// <summary>The generators of a level: which piece falls next, and where. <see cref="ItemGeneratorFactory"/> builds it.</summary>
/// <param name="itemGenerators">The one that cells call k is the k-th, counted from 1.</param>
public sealed class ItemGeneratorManager(
    GeneratorContext context, List<ItemGenerator> itemGenerators, MultiDropMode? multiDropMode)
{
    public WeightedItems weightedItems => context.Weights;

    public ItemGenerateCounter itemCounter => context.Counter;

    public MultiDropMode? multiDropMode { get; } = multiDropMode;

    /// <summary>Stands in for all generators once it is enabled.</summary>
    public CommonItemGenerator? CommonGenerator { get; private set; }

    /// <summary>Colours of plain pieces that the generators on the board make without end.</summary>
    public HashSet<ElementColor> countUnlimitedJelly { get; } = [];

    /// <summary>Called at the start of every move.</summary>
    public void Setup(bool basedOnSwap, bool startDone)
    {
        itemCounter.Setup(context.Level.currentGrid);
        foreach (var generator in itemGenerators) generator.Setup(basedOnSwap, startDone);
    }

    /// <summary>The next piece of a generator for the cell there, or none this time.</summary>
    public ElementModel? GenerateElementModel(int generatorId, GridPosition pos)
    {
        var piece = CommonGenerator?.CreatePiece() ?? CreatePiece(generatorId, pos);
        piece?.SetPosition(pos.row, pos.col);
        return piece;
    }

    /// <summary>From now on all generators make plain pieces of every colour.</summary>
    public void EnableCommonGenerator() => CommonGenerator ??= new(context.Chance);

    /// <summary>The colours of plain pieces with their weights.</summary>
    public Dictionary<ElementColor, int> GetAvailableElementColors() => weightedItems.GetJellyColorWeights();

    public Dictionary<ElementColor, ElementColorPairWeight> GetAvailableElementColorsWithMarkedJelly() =>
        weightedItems.GetJellyColorWeightsWithMarkedJelly();

    public bool IsGeneratorIdHasKeepCondition(int id) =>
        itemGenerators.Exists(generator => generator.ID == id && generator.HasKeepGenerateCondition());

    /// <summary>Fills <see cref="countUnlimitedJelly"/> from the generators that the board uses.</summary>
    public void InitUnlimiteJelly(GridModel grid)
    {
        foreach (var generator in itemGenerators)
        {
            if (!grid.generators.Exists(cell => cell.available && cell.generatorId == generator.ID)) continue;
            countUnlimitedJelly.UnionWith(generator.conditionDefault?.countUnlimitedJelly ?? []);
        }
    }

    /// <summary>The rules stop listening to the board.</summary>
    public void OnDestroy()
    {
        multiDropMode?.OnDestroy();
        foreach (var generator in itemGenerators) generator.OnDestroy();
    }

    private ElementModel? CreatePiece(int generatorId, GridPosition pos)
    {
        if (generatorId < 1 || generatorId > itemGenerators.Count)
        {
            GameDebug.LogError($"Cant find Generator with ID:{generatorId}");
            return null;
        }

        if (itemGenerators[generatorId - 1].GenerateElementPrototype(pos) is not { } next) return null;
        itemCounter.CountEP(next);
        return new ElementModel(next.type, next.subType, next.color, next.hp, chance: context.Chance);
    }
}
