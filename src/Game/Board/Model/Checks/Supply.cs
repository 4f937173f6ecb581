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

    /// <summary>Pieces that only go with the help of others, which only fall while there is such a piece in sight.</summary>
    private static readonly (ElementType Piece, ElementType Helper)[] Helpers =
    [
        (ElementType.Door, ElementType.Key),
        (ElementType.TrainCarriage, ElementType.TrainTicket),
    ];

    /// <summary>Where the camera ends. It leaves behind what is still to be done elsewhere, unless it waits for it.</summary>
    private readonly GridRange _lastPart = board.cameraInfo.points[^1].cellRangeBelongToThisPoint;

    private readonly List<ElementConfig> _falling = Falling(seed).ToList();

    /// <summary>A clock falls that would have no move left.</summary>
    public bool HasEmptyClock => _falling.Exists(piece => piece is { type: ElementType.Clock, subType: < 1 })
        && !board.AllCells().Any(cell => cell.element?.type == ElementType.Clock);

    /// <summary>Why the target can't be met; nothing when it can.</summary>
    public string? Shortage(TargetModel target)
    {
        if (target.numReq == 0) return "the board holds none of it when the level starts";
        if (target.type == ItemType.Element && MissingFor((ElementType)target.subType) is { } missing) return missing;
        if (KeepsFalling(target) || IsMade(target)) return null;
        if (Is(target, ObstacleType.Chain) && !(target.isDynamic && Has(ElementType.Lock)))
            return "only a lock takes chains away, and then they count for \"all\" but for no number";
        if (target.isDynamic && CountsByLayer(target) && CountOnBoard(target) is var layers && layers > target.numReq)
            return $"every layer counts, so write {layers} in place of \"all\"";
        return ShortageOnBoard(target);
    }

    private static bool Is(TargetModel target, ObstacleType cover) =>
        target.type == ItemType.Obstacle && target.subType == (int)cover;

    /// <summary>The camera goes on only when these are out of the part that it shows.</summary>
    private static bool CameraWaitsFor(TargetModel target) =>
        target is { type: ItemType.Element, subType: (int)ElementType.MusicNote }
            or { type: ItemType.Collection, subType: (int)CollectionType.ToyUnicorn };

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

    /// <summary>What pieces of this kind can't go without.</summary>
    private string? MissingFor(ElementType piece)
    {
        foreach (var (needy, helper) in Helpers)
        {
            if (piece == needy && !Has(helper)) return $"nothing brings a {helper}";
        }

        if (piece == ElementType.MusicNote && board.exits.Count == 0) return "no cell is an exit";
        if (piece == ElementType.Umbrella && ColorsWithoutSupply() is { Length: > 0 } colors) return $"no {colors} pieces fall";
        return null;
    }

    private bool KeepsFalling(TargetModel target) => target.type == ItemType.Element
        && (target.subType == (int)ElementType.Bomb || _falling.Exists(next => Fits(target, next) && Falls(next.type)));

    private bool IsMade(TargetModel target) =>
        Array.Exists(Makers, maker => maker.Type == target.type && maker.SubType == target.subType && Has(maker.Maker));

    /// <summary>What lies there at the start has to do when nothing comes after it.</summary>
    private string? ShortageOnBoard(TargetModel target)
    {
        var there = target.type == ItemType.Jam
            ? CellsFor(target).Count(cell => cell.hasJam || cell.CanJam)
            : CountOnBoard(target);
        if (there >= target.numReq) return null;
        if (there > 0 && target.isDynamic && Is(target, ObstacleType.Bubble)) return null;
        var place = board.cameraInfo.points.Count > 1 ? "the part where the camera ends" : "the board";
        return $"it asks for {target.numReq}, {place} gives {there} and no more come";
    }

    private bool Has(ElementType type) => IsDrawn(type) || (Falls(type) && _falling.Exists(piece => piece.type == type));

    private bool IsDrawn(ElementType type) => board.CellsIn(_lastPart).Any(cell => cell.element?.type == type);

    private bool Falls(ElementType type) => Array.TrueForAll(Helpers, pair => pair.Helper != type || IsDrawn(pair.Piece));

    private string ColorsWithoutSupply() => string.Join(" or ", board.CellsIn(_lastPart)
        .SelectMany(cell => cell.element is { isUmbrella: true } umbrella ? umbrella.umbrellaColorsToGet : [])
        .Where(color => !_falling.Exists(piece => piece.color == color))
        .Distinct().Select(color => color.ToString().ToLowerInvariant()));

    private IEnumerable<CellModel> CellsFor(TargetModel target) =>
        CameraWaitsFor(target) ? board.AllCells() : board.CellsIn(_lastPart);

    /// <summary>Every layer of a thing may count.</summary>
    private int CountOnBoard(TargetModel target) => target.type == ItemType.Collection
        ? board.collections.Count(hidden => target.EqualItem(ItemType.Collection, (int)hidden.type, ElementColor.None)
            && (CameraWaitsFor(target) || _lastPart.Contains(hidden.row, hidden.col)))
        : CellsFor(target).Sum(cell => LayersOf(target, cell));

    private int LayersOf(TargetModel target, CellModel cell) => target.type switch
    {
        ItemType.Addition when cell.addition is { } layer
            && (int)layer.type == target.subType => IsUnderFixture(cell) ? 0 : layer.hp,
        ItemType.Obstacle when cell.obstacle is { } cover
            && (int)cover.type == target.subType => PopsByItself(cell) ? 0 : cover.hp,
        ItemType.Element when cell is { HasBigElementCellAndNotAnchor: false, element: { } piece }
            && target.EqualItem(ItemType.Element, (int)piece.type, piece.color) =>
                ElementRules.Of(piece.type).CountsAtDeath ? 1 : Math.Max(piece.hp, 1),
        _ => 0,
    };

    /// <summary>A piece that never goes lets nobody at what lies under it.</summary>
    private static bool IsUnderFixture(CellModel cell) => cell.element is { isSteady: true };

    /// <summary>A bubble that nothing in sight falls on is gone after the first move.</summary>
    private bool PopsByItself(CellModel cell) => cell.HasBubble && (cell.prev is not { } prev || !_lastPart.Contains(prev.pos));
}
