namespace orvel.game;

/// <summary>Things that count the hits beside them and act once they are full and the board rests.</summary>
public sealed partial class Engine
{
    /// <summary>Cells that a jam jar throws each way.</summary>
    private const int JamReach = 8;

    /// <summary>Pieces that were chosen to become popcorn in this move.</summary>
    private readonly HashSet<ElementModel> _replaceList = [];

    /// <summary>The visible things of a kind that are full, the bottom row first.</summary>
    public List<CellModel> GetWaitingTriggerCells(ElementType type) =>
        [.. ActiveCells().Where(cell => cell.element is { isReadyToTrigger: true } piece && piece.type == type)];

    /// <summary>Where a jar throws its jam, in the window or not: on covered cells only where no open one is left.</summary>
    public List<CellModel> GetJamJarTargets(CellModel jarCell)
    {
        var reach = new GridRange(jarCell.row - JamReach, jarCell.col - JamReach, (2 * JamReach) + 1, (2 * JamReach) + 1);
        List<CellModel> cells = [.. grid.CellsIn(reach).Where(cell => cell != jarCell && cell.CanJam)];
        chance.Shuffle(cells);
        return [.. cells.OrderBy(cell => cell.HasObstacle).Take(GameConfig.GetSpawnNumber(ElementType.JamJar))];
    }

    /// <summary>Jellies that are not purple yet, and marked ones to fill up. They are reserved until the move ends.</summary>
    public CellModel[] GetReplaceablePopcornTarget(int amount)
    {
        CellFilter[] kinds = [CellModel.VerifySpawnPopcorn, CellModel.VerifySpawnPopcornMarkedJelly];
        return [.. kinds.SelectMany(kind => GetActiveCells(grid, kind, true, int.MaxValue) ?? [])
            .Where(cell => CanReplaceElement(cell.element!)).Take(amount)];
    }

    /// <summary>Reserves a piece for this move. False where somebody already has.</summary>
    public bool CanReplaceElement(ElementModel element) => _replaceList.Add(element);

    /// <summary>Turns a jelly into popcorn after so many seconds.</summary>
    public void ChangePopcorn(ElementModel element, float delay)
    {
        var popcorn = element.isMarkedJelly ? ElementModel.CreateMarkedPopcorn() : ElementModel.CreatePopcorn();
        commander.AddCommand(new JammingTimeCmd(element, popcorn, delay, JammingTimeCmd.Source.PopcornBucket));
    }

    /// <summary>A full thing shows that it gives what it holds, and counts anew.</summary>
    internal void Discharge(ElementModel trigger)
    {
        currGridView.GetElement(trigger)?.ShowTriggerAnim();
        trigger.ResetTriggerCD();
    }

    internal bool TriggerJamJars()
    {
        var hasThrown = false;
        foreach (var cell in GetWaitingTriggerCells(ElementType.JamJar))
        {
            Discharge(cell.element!);
            foreach (var target in GetJamJarTargets(cell))
                hasThrown |= SprawlJam(target, effects.PlayTriggerFlyAnim(cell.element!, target.pos));
        }

        return hasThrown;
    }

    internal bool TriggerPopcorns()
    {
        var buckets = GetWaitingTriggerCells(ElementType.PopcornBucket);
        if (buckets.Count > 0) commander.AddCommand(new TriggerPopcornBucketCmd(buckets));
        return buckets.Count > 0;
    }
}
