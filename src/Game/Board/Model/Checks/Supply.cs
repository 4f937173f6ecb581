namespace orvel.game;

/// <summary>Tells whether a board can ever give what a target asks for.</summary>
internal sealed class Supply(SeedConfig seed, GridModel board)
{
    /// <summary>Pieces that make what is asked for.</summary>
    private static readonly (ItemType Type, int SubType, ElementType Maker)[] Makers =
    [
        (ItemType.Addition, (int)AdditionType.RedCarpet, ElementType.RedCarpetRolls),
        (ItemType.Addition, (int)AdditionType.Honey, ElementType.HoneyJar),
        (ItemType.Obstacle, (int)ObstacleType.Bubble, ElementType.BubbleNozzle),
        (ItemType.Element, (int)ElementType.CottonCandy, ElementType.CottonCandy),
        (ItemType.Element, (int)ElementType.CottonCandy, ElementType.CottonCandyCreator),
        (ItemType.Element, (int)ElementType.Climber, ElementType.Climber),
        (ItemType.Element, (int)ElementType.EndlessWell, ElementType.EndlessWell),
    ];

    /// <summary>Pieces that only go with the help of others.</summary>
    private static readonly (ElementType Piece, ElementType Helper)[] Helpers =
    [
        (ElementType.Door, ElementType.Key),
        (ElementType.TrainCarriage, ElementType.TrainTicket),
    ];

    private readonly List<ElementConfig> _falling = Falling(seed).ToList();

    /// <summary>Why the target can't be met; nothing when it can.</summary>
    public string? Shortage(TargetModel target)
    {
        var wanted = target.numReq;
        if (wanted == 0) return "the board holds none of it when the level starts";
        if (target.type == ItemType.Element)
        {
            var piece = (ElementType)target.subType;
            foreach (var (needy, helper) in Helpers)
            {
                if (piece == needy && !Has(helper)) return $"nothing brings a {helper}";
            }

            if (piece == ElementType.MusicNote && board.exits.Count == 0) return "no cell is an exit";
            if (piece == ElementType.Bomb || _falling.Exists(next => Fits(target, next))) return null;
        }

        if (Array.Exists(Makers, maker => maker.Type == target.type && maker.SubType == target.subType && Has(maker.Maker)))
        {
            return null;
        }

        if (target.isDynamic && CountsByLayer(target) && CountOnBoard(target) is var layers && layers > wanted)
            return $"every layer counts, so write {layers} in place of \"all\"";
        var there = target.type == ItemType.Jam
            ? board.AllCells().Count(cell => cell.hasJam || cell.CanJam)
            : CountOnBoard(target);
        return there >= wanted ? null : $"it asks for {wanted}, the board holds {there} and no more come";
    }

    /// <summary>Every hit counts, but "all" is the number of things.</summary>
    private static bool CountsByLayer(TargetModel target) => target is { type: ItemType.Addition or ItemType.Obstacle }
        or { type: ItemType.Element, subType: (int)ElementType.Stone };

    private static bool Fits(TargetModel target, ElementConfig piece)
    {
        // The older way to name the kind of a music note, and targets do so as well.
        var color = piece.type == ElementType.MusicNote && piece.subType > 0 ? (ElementColor)piece.subType : piece.color;
        return target.EqualItem(ItemType.Element, (int)piece.type, color);
    }

    private static IEnumerable<ElementConfig> Falling(SeedConfig seed)
    {
        if (seed.itemGeneratorManager is { useNewMethod: true } manager)
        {
            return manager.weightedItems.weights.Where(item => item.Weight > 0).Select(item => item.Element)
                .Concat(manager.itemGenerators.SelectMany(generator => (generator.weightConfig?.weights ?? [])
                    .Where(item => item.Weight > 0).Select(item => item.Element)
                    .Concat(generator.presetQueueConfig?.elements ?? [])
                    .Concat(generator.roundConfigs.Select(rule => rule.element))
                    .Concat(generator.elimConfigs.Select(rule => rule.element))
                    .Concat(generator.keepConfigs.Select(rule => rule.element))
                    .Concat(generator.GeneRedCarpetRolls ? [new(ElementType.RedCarpetRolls, ElementColor.None, 1, 0)] : [])));
        }

        return (seed.generators ?? []).SelectMany(generator => generator.elements ?? []).SelectMany(choice =>
            Enumerable.Range(1, (int)ElementColor.Popcorn).Where(color => IsPossible(choice, color))
                .Select(color => new ElementConfig(choice.type, (ElementColor)color, 1, choice.subType)));
    }

    private static bool IsPossible(GeneratorElementConfig choice, int color) =>
        choice.colorWeights?.ElementAtOrDefault(color - 1) > 0;

    private bool Has(ElementType type) =>
        _falling.Exists(piece => piece.type == type) || board.AllCells().Any(cell => cell.element?.type == type);

    /// <summary>Every layer of a thing may count.</summary>
    private int CountOnBoard(TargetModel target) => target.type == ItemType.Collection
        ? board.collections.Count(collection => target.EqualItem(ItemType.Collection, (int)collection.type, ElementColor.None))
        : board.AllCells().Sum(cell => LayersOf(target, cell));

    private static int LayersOf(TargetModel target, CellModel cell) => target.type switch
    {
        ItemType.Addition when cell.addition is { } layer && (int)layer.type == target.subType => layer.hp,
        ItemType.Obstacle when cell.obstacle is { } obstacle && (int)obstacle.type == target.subType => obstacle.hp,
        ItemType.Element when cell is { HasBigElementCellAndNotAnchor: false, element: { } piece }
            && target.EqualItem(ItemType.Element, (int)piece.type, piece.color) => Math.Max(piece.hp, 1),
        _ => 0,
    };
}
