namespace orvel.game;

/// <summary>Every hit on a cell comes through here, whatever caused it: this finds the layer that takes it.</summary>
public sealed partial class Engine
{
    private const ElimSource Blasts = ElimSource.Bomb | ElimSource.FireWork | ElimSource.Umbrella;

    /// <summary>
    /// Hits the topmost layer of a cell. A silent hit leaves out the piece's own command. Jam spreads from the source cell
    /// where it has any. The score is always 0.
    /// </summary>
    public int EliminateCell(
        CellModel? cell,
        ElimSource source,
        bool elimSilently = false,
        CellModel? jamSourceCell = null,
        SideElimData? sideElimData = null)
    {
        if (cell == null) return 0;
        currGridView.ShakeCurtain(cell);
        if (source.Has(ElimSource.Match) && jamSourceCell is { hasJam: true }) SprawlJam(cell, 0);
        if (cell.obstacle is { } obstacle && !HitObstacle(cell, obstacle, source)) return 0;

        if (cell.element is { } element && !IsLeftToLawnmower(element, source))
            return HitElement(cell, element, source, elimSilently, jamSourceCell, sideElimData);
        if (cell.addition is { } addition
            && (!source.Has(ElimSource.Bomb | ElimSource.Side | ElimSource.Umbrella) || addition.isElimByBomb))
            CrushAddition(addition, true);
        return 0;
    }

    /// <summary>Carries out a hit that has got through to a piece. The score is always 0.</summary>
    public int EliminateElement(
        CellModel cell, ElementModel element, CellModel? jamSourceCell, bool elimSilently, ElimSource source,
        SideElimData? sideElimData)
    {
        new ElementHit(this, cell, element, source, jamSourceCell, sideElimData).Apply(elimSilently);
        return 0;
    }

    public static bool CanBreakObstacle(ElimSource source, ObstacleModel obstacle) =>
        (!source.Has(ElimSource.Match) || obstacle.isElimByMatchElimDown)
        && (!source.Has(Blasts) || obstacle.isElimByBomb)
        && (!source.Has(ElimSource.Side) || obstacle.isSideElimByMatch);

    public static bool CanEliminateElement(ElimSource source, ElementModel element, SideElimData? sideElimData)
    {
        if (element.isElimByFireWork && source.Has(ElimSource.FireWork)) return true;
        if (source.Has(Blasts) && !element.isElimByBomb) return false;
        if (!source.Has(ElimSource.Side)) return true;
        if (!element.isSideElimByMatch) return false;
        var color = sideElimData?.color ?? ElementColor.None;
        return element.type switch
        {
            ElementType.Lock => element.color == color,
            ElementType.Umbrella => element.umbrellaColorsToGet.Contains(color),
            _ => true,
        };
    }

    /// <summary>Takes a hit point from an obstacle, and the obstacle from its cell when it was the last.</summary>
    public void BreakObstacle(ObstacleModel obstacle, bool isCollect)
    {
        if (obstacle.isDead || obstacle.isInvincible || grid.GetCellAt(obstacle.position) is not { } cell) return;
        cell.BreakObstacle();
        if (cell.HasRoadNode && obstacle is { isDead: true, type: ObstacleType.Pretzel }) CheckFairy();
        var targetIndex = isCollect ? CountForTarget(ItemType.Obstacle, (int)obstacle.type, ElementColor.None) : -1;
        commander.AddCommand(new BreakObstacleCmd(obstacle, targetIndex));
    }

    /// <summary>Takes a hit point from the layer under a piece, and the layer from its cell when it was the last.</summary>
    public void CrushAddition(AdditionModel addition, bool isCollect)
    {
        if (addition.isDead || (addition.cellModel ?? grid.GetCellAt(addition.position)) is not { } cell) return;
        if (addition.IsIceLayer && cell.isFill) return;
        cell.CrushAddition();
        if (cell.HasRoadNode && addition.isDead) CheckFairy();
        var targetIndex = isCollect ? CountForTarget(ItemType.Addition, (int)addition.type, ElementColor.None) : -1;
        commander.AddCommand(new CrushAdditionCmd(addition, targetIndex));
    }

    /// <summary>Counts an item where the level still needs it. Returns the target's index, or -1.</summary>
    internal int CountForTarget(ItemType type, int subType, ElementColor color) =>
        level.CheckThenGetRemainNumOfTarget(type, subType, color) > 0 ? level.TryAddElimItemToTargets(type, subType, color) : -1;

    /// <summary>So many layers of a piece go with the next one, and count like it.</summary>
    internal void CountLayers(ElementModel piece, int count)
    {
        for (; count > 0; count--)
        {
            var targetIndex = CountForTarget(ItemType.Element, (int)piece.type, piece.color);
            if (targetIndex >= 0) currGridView.GetElement(piece)?.ShowCollectAnim(targetIndex);
        }
    }

    /// <summary>More has come onto the board. A goal that asks for all of it grows too, but what is won stays won.</summary>
    internal void AskForMore(ItemType type, int subType)
    {
        if (levelPlay.PlayStep != LevelPlayStep.JammingTime) level.TryAddReqItemToTargets(type, subType, ElementColor.None);
    }

    /// <summary>Takes a piece off the board without a hit.</summary>
    public void ElementDisappear(CellModel? cellModel)
    {
        if (cellModel?.element is not { } element) return;
        cellModel.RemoveElement();
        element.hp = 0;
        level.TryReduceReqItemToTargets(ItemType.Element, (int)element.type, element.color);
        commander.AddCommand(new ElimElementCmd(element, -1));
    }

    /// <summary>Takes an obstacle off the board without a hit.</summary>
    public void ObstacleDisappear(CellModel? cellModel)
    {
        if (cellModel?.obstacle is not { } obstacle) return;
        cellModel.RemoveObstacle();
        obstacle.hp = 0;
        level.TryReduceReqItemToTargets(ItemType.Obstacle, (int)obstacle.type, ElementColor.None);
        commander.AddCommand(new ObstacleDisappearCmd(obstacle));
    }

    /// <summary>Sends a key that has left its cell to the next door.</summary>
    public void ElimElementKey(ElementModel key) => commander.AddCommand(new ElimKeyCmd(key));

    /// <summary>Sends a ticket that has left its cell to the train.</summary>
    public void ElimTrainTicket(ElementModel ticket) => commander.AddCommand(new ElimTicketCmd(ticket));

    /// <summary>A collection came free: it flies to its target and clears its place.</summary>
    public void OnCleanCollectionModel(CollectionModel collection)
    {
        levelPlay.PlayCollectionAnim(collection);
        commander.AddCommand(new OnCollectionCleanedCmd(collection), delayStart: true);
    }

    /// <summary>The fairy ship rejoices when its road is cleaned.</summary>
    internal void CheckFairy() => currGridView.OnRoadCleaned();

    /// <summary>A lawnmower leaves notes, colour bombs and the toy train where they are and takes what lies under them.</summary>
    internal static bool IsLeftToLawnmower(ElementModel element, ElimSource source) =>
        source.Has(ElimSource.Lawnmower)
            && (element.isMusicNote || element.isColorBomb || element.type == ElementType.TrainCarriage);

    /// <summary>Breaks what can break and answers whether the hit goes on to the piece.</summary>
    private bool HitObstacle(CellModel cell, ObstacleModel obstacle, ElimSource source)
    {
        if (CanBreakObstacle(source, obstacle) && elimChecker.PassMultipleHit(source, obstacle, cell.pos))
            BreakObstacle(obstacle, true);
        if (obstacle.isPassElim) return true;
        if (cell.element is not { isComplex: true } special) return false;
        if (source.Has(ElimSource.ColorBomb)) return true;
        if (!source.Has(ElimSource.Match) || special.color != ElementColor.MagicMirror) return false;
        special.notElim = true;
        return true;
    }

    private int HitElement(
        CellModel cell, ElementModel element, ElimSource source, bool silently, CellModel? jamSourceCell,
        SideElimData? sideElimData)
    {
        if (element.isElimLocked) return 0;
        if (!CanEliminateElement(source, element, sideElimData))
        {
            if (element.isUmbrella && !source.Has(ElimSource.Side)) currGridView.GetElement(element)?.PlayAffectedAni();
            return 0;
        }

        if (element.type == ElementType.ColorCopier && source.Has(ElimSource.Side))
        {
            if (sideElimData is { color: not ElementColor.None }) ConvertColorCopier(cell, sideElimData.color);
            return 0;
        }

        return elimChecker.PassMultipleHit(source, element, cell.pos)
            ? EliminateElement(cell, element, jamSourceCell, silently, source, sideElimData)
            : 0;
    }
}
