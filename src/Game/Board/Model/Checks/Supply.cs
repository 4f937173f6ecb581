namespace orvel.game;

/// <summary>Tells whether a board can ever give what a target asks for.</summary>
internal sealed partial class Supply(SeedConfig seed, GridModel board)
{
    /// <summary>Pieces that make as much of what is asked for as anybody wants.</summary>
    private static readonly (ItemType Type, int SubType, ElementType Maker)[] Makers =
    [
        (ItemType.Addition, (int)AdditionType.RedCarpet, ElementType.RedCarpetRolls),
        (ItemType.Obstacle, (int)ObstacleType.Bubble, ElementType.BubbleNozzle),
        (ItemType.Element, (int)ElementType.Climber, ElementType.Climber),
        (ItemType.Element, (int)ElementType.EndlessWell, ElementType.EndlessWell),
        (ItemType.Element, (int)ElementType.Mushroom, ElementType.Mushroom),
    ];

    /// <summary>Pieces that only go with the help of others, which only fall while there is such a piece in sight.</summary>
    private static readonly (ElementType Piece, ElementType Helper)[] Helpers =
    [
        (ElementType.Door, ElementType.Key),
        (ElementType.TrainCarriage, ElementType.TrainTicket),
    ];

    private readonly List<ElementConfig> _falling = Falling(seed).ToList();

    /// <summary>A clock falls that would have no move left.</summary>
    public bool HasEmptyClock => _falling.Exists(piece => piece is { type: ElementType.Clock, subType: < 1 })
        && !board.AllCells().Any(cell => cell.element?.type == ElementType.Clock);

    /// <summary>Why the target can't be met; nothing when it can.</summary>
    public string? Shortage(TargetModel target)
    {
        if (target.numReq == 0) return "the board holds none of it when the level starts";
        if (MissingFor(target) is { } missing) return missing;
        if (KeepsFalling(target) || IsMade(target)) return null;
        if (Is(target, ObstacleType.Chain) && !(target.isDynamic && Has(ElementType.Lock)))
            return "only a lock takes chains away, and then they count for \"all\" but for no number";
        if (target.isDynamic && CountsByLayer(target) && CountOnBoard(target) is var layers && layers > target.numReq)
            return $"every layer counts, so write {layers} in place of \"all\"";
        return ShortageOnBoard(target);
    }

    private static bool Is(TargetModel target, ObstacleType cover) =>
        target.type == ItemType.Obstacle && target.subType == (int)cover;

    /// <summary>Every hit counts, but "all" is the number of things.</summary>
    private static bool CountsByLayer(TargetModel target) => target.type is ItemType.Addition or ItemType.Obstacle
        || (target.type == ItemType.Element && !ElementRules.Of((ElementType)target.subType).CountsAtDeath);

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

    private bool KeepsFalling(TargetModel target) => target.type == ItemType.Element
        && (target.subType == (int)ElementType.Bomb || _falling.Exists(next => Fits(target, next) && Falls(next.type)));

    /// <summary>A clover beside a colour bomb makes others of its colour.</summary>
    private bool IsMade(TargetModel target) =>
        Array.Exists(Makers, maker => maker.Type == target.type && maker.SubType == target.subType && Has(maker.Maker))
        || (target is { type: ItemType.Element, subType: (int)ElementType.Jelly } && HasColor(target.color))
        || (target is { type: ItemType.Element, subType: (int)ElementType.Fish } && CountOnBoard(target) > 0);

    /// <summary>Where there is any of a colour, copiers, rugs and what matches leave behind may bring more.</summary>
    private bool HasColor(ElementColor color) => color != ElementColor.None
        && (_falling.Exists(piece => piece.color == color) || (color == ElementColor.Purple && Has(ElementType.PopcornBucket))
            || board.AllCells().Any(cell => cell.element?.color == color || cell.dyeRug?.color == color));

    /// <summary>What lies there at the start has to do when nothing comes after it.</summary>
    private string? ShortageOnBoard(TargetModel target)
    {
        var there = CountOnBoard(target) + MostMade(target);
        if (there >= target.numReq) return null;
        if (there > 0 && target.isDynamic && Is(target, ObstacleType.Bubble)) return null;
        return $"it asks for {target.numReq}, the board gives {there} and no more come: ask for less, or draw more";
    }

    private bool Has(ElementType type) => IsDrawn(type) || Drops(type);

    private bool Drops(ElementType type) => Falls(type) && _falling.Exists(piece => piece.type == type);

    private bool IsDrawn(ElementType type) => CellsWith(type).Any();

    private IEnumerable<CellModel> CellsWith(ElementType type) =>
        board.AllCells().Where(cell => cell.element?.type == type && !cell.HasBigElementCellAndNotAnchor);

    private bool Falls(ElementType type) => Array.TrueForAll(Helpers, pair => pair.Helper != type || IsDrawn(pair.Piece));

    /// <summary>Every layer of a thing may count.</summary>
    private int CountOnBoard(TargetModel target) => target.type == ItemType.Collection
        ? board.collections.Count(hidden => target.EqualItem(ItemType.Collection, (int)hidden.type, ElementColor.None))
        : board.AllCells().Sum(cell => LayersOf(target, cell));

    private int LayersOf(TargetModel target, CellModel cell) => target.type switch
    {
        ItemType.Addition when cell.addition is { } layer
            && (int)layer.type == target.subType => IsUnderFixture(cell) ? 0 : layer.hp,
        ItemType.Obstacle when cell.obstacle is { } cover
            && (int)cover.type == target.subType => PopsByItself(cell) ? 0 : cover.hp,
        ItemType.Element when cell is { HasBigElementCellAndNotAnchor: false, element: { } piece }
            && target.EqualItem(ItemType.Element, (int)piece.type, piece.color) =>
                ElementRules.Of(piece.type).CountsAtDeath ? 1 : Math.Max(piece.hp, 1),
        ItemType.Jam when cell.CanJam => 1,
        _ => 0,
    };

    /// <summary>A piece that never goes lets nobody at what lies under it, unless a lawnmower passes.</summary>
    private bool IsUnderFixture(CellModel cell) => cell.element is { isSteady: true } && !IsDrawn(ElementType.Lawnmower);

    /// <summary>A bubble that nothing in sight falls on is gone after the first move.</summary>
    private bool PopsByItself(CellModel cell) => cell.HasBubble && (cell.prev is not { } prev || !board.cameraInfo.points.Exists(
        point => point.cellRangeBelongToThisPoint.Contains(cell.pos) && point.cellRangeBelongToThisPoint.Contains(prev.pos)));
}
