namespace orvel.game;

public sealed partial class LevelModel
{
    private readonly AI _limiter;

    /// <summary>The source of new pieces; none in levels with the older generators.</summary>
    public ItemGeneratorManager? ItemGeneratorManager { get; private set; }

    /// <summary>The older sources, which are used where there is no <see cref="ItemGeneratorManager"/>.</summary>
    public List<GeneratorModel>? generators { get; private set; }

    /// <summary>The older source that fills gifts.</summary>
    public GeneratorModel? giftGenerator { get; private set; }

    /// <summary>Colour weights and limits for the older generators.</summary>
    public LevelGenerateWeightModel? levelGeneratorModels { get; private set; }

    /// <summary>Colours of the fly mobs that are still to come.</summary>
    public List<ElementColor> flyMobCreateList { get; } = [];

    /// <summary>Called whenever a move starts.</summary>
    /// <param name="swapDone">The move began with a swap.</param>
    /// <param name="startDone">The opening of the level is over.</param>
    public void SetupGenerators(bool swapDone, bool startDone)
    {
        _limiter.StartMove();
        ItemGeneratorManager?.Setup(swapDone, startDone);
    }

    /// <summary>Lets go of everything that outlives the level.</summary>
    public void OnDestroy() => ItemGeneratorManager?.OnDestroy();

    /// <summary>The next new piece for a generator cell, or none this time.</summary>
    public ElementModel? GenerateOneElement(CellModel gCell)
    {
        if (ItemGeneratorManager == null) return GenerateElement(gCell.pos);
        if (!gCell.generatorEnable) return null;
        var piece = ItemGeneratorManager.GenerateElementModel(gCell.generatorId, gCell.pos);
        if (piece?.type == ElementType.Clock && maxClockCountDownNumber > 0) piece.subType = maxClockCountDownNumber;
        return piece;
    }

    /// <summary>The next piece of an older generator.</summary>
    public ElementModel? GenerateElement(GridPosition bornPos)
    {
        if (currentGrid?.GetCellAt(bornPos) is not { HasGenerator: true, generatorEnable: true } cell) return null;
        if (generators?.Find(generator => generator.generatorId == cell.generatorId) is not { } source)
        {
            GameDebug.LogError($"Generate error. gid:{cell.generatorId}, row:{cell.row}, col:{cell.col}");
            return null;
        }

        var piece = source.GenerateElement();
        piece?.SetPosition(cell.row, cell.col);
        return piece;
    }

    /// <summary>What a gift holds; none in a seed without a generator for gifts.</summary>
    public ElementModel? GenerateGiftElement()
    {
        if (giftGenerator == null) GameDebug.LogError($"The gift generator is NULL. Lv: {id}");
        return giftGenerator?.GenerateElement();
    }

    /// <summary>Every older generator gets one more colour, which makes the level harder.</summary>
    public void AddExtraColors() => generators?.ForEach(generator => generator.AddExtraCorlor());

    /// <summary>The older generators make nothing but plain pieces, every colour as often.</summary>
    public void AverageColors() => generators?.ForEach(generator => generator.AverageJellyColor());

    /// <summary>Gives the pieces without a colour one of the level's, whether that makes matches or not.</summary>
    public void CheckColorForCells(GridModel board)
    {
        if (levelGeneratorModels == null) return;
        foreach (var cell in board.AllCells())
        {
            if (cell is not { available: true, element: { CanDyeing: true, color: ElementColor.None } piece }) continue;
            piece.color = levelGeneratorModels.CreateRandomColor(context.Chance);
        }
    }

    /// <summary>The colour of the next fly mob; none when all have come.</summary>
    public ElementColor CreateFlyMob()
    {
        if (flyMobCreateList.Count == 0) return ElementColor.None;
        var color = flyMobCreateList[0];
        flyMobCreateList.RemoveAt(0);
        return color;
    }

    private void InitGenerators(SeedConfig seed)
    {
        if (seed.levelGenerator != null) _limiter.SetLevelGenerate(levelGeneratorModels = new(seed.levelGenerator));
        if (seed.itemGeneratorManager is { } rules)
        {
            ItemGeneratorManager = new ItemGeneratorFactory(this).CreateItemGeneratorManager(rules);
        }

        generators = seed.generators?.ConvertAll(generator => new GeneratorModel(generator, _limiter, context.Chance));
        giftGenerator = generators?.FindLast(generator => generator.isGift);
        if (ItemGeneratorManager == null && generators?.Exists(generator => generator.LacksColors) == true)
        {
            GameDebug.LogError($"Seed {seedId} of level {id} has generators without colour weights.");
        }
    }

    private void InitFlyMobs()
    {
        foreach (var target in targets)
        {
            if (target is not { type: ItemType.Element, subType: (int)ElementType.FlyMob }) continue;
            GameDebug.LogError("Flymob not support currently!");
            var missing = target.numReq - grids.Sum(grid => CountTargetInGrid(target, grid));
            if (missing > 0) flyMobCreateList.AddRange(Enumerable.Repeat(target.color, missing));
        }

        context.Chance.Shuffle(flyMobCreateList);
    }
}
