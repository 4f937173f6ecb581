/*
 * Builds the finder lists that decide where fish and firework missiles go, and hands them to the
 * two HomingTargets that ElimFishCmd and ElimFireWorkCmd draw from. InitAllTargetFinders reads the
 * level's targets, the modes derived from them and the optional fish settings, so these must be
 * loaded first. Finders for collectable items come from AddCollectFinders, the rest from single
 * modes.
 */
namespace orvel.game;

/// <summary>What fish and fireworks of a level fly to.</summary>
public sealed partial class Engine
{
    internal HomingTargets fishTargets { get; } = new();

    internal HomingTargets fireWorkTargets { get; } = new();

    /// <summary>Takes the finders that the level's modes, targets and settings ask for.</summary>
    public void InitAllTargetFinders()
    {
        // Fish begin with the catch-all finder; fireworks get none, so their list holds specific
        // wishes only.
        List<TargetFinder> fish = [new DefaultTargetFinder()];
        List<TargetFinder> fireWork = [];
        var settings = level.fishTargetModel;
        var modes = new LevelModeInfo(level.targets);

        // Missing settings fail the pattern, which leaves the priorities static.
        if (modes.HasType(LevelModeType.CollectItems) || AsksFor(ItemType.Obstacle))
            AddCollectFinders(fish, fireWork, settings is { priorityBasedOnRemainNum: true });
        if (AsksFor(ItemType.Collection, (int)CollectionType.ToyDuck))
        {
            fish.Add(new DuckFinder());
            fireWork.Add(new DuckFinder());
        }

        if (modes.HasType(LevelModeType.SprawlJam)) fish.Add(new SprawlJamFinder());
        if (modes.HasType(LevelModeType.FindEnvelope)) fireWork.Add(new EnvelopeFinder());
        if (modes.HasType(LevelModeType.FindAntique)) fireWork.Add(new BearFinder());
        if (modes.HasType(LevelModeType.FindMice))
            fireWork.Add(
                new CertainItemsFinder(TargetFinder.COLLECT_TARGET, ElementType.MiceBox, collection: CollectionType.Mice));
        if (modes.HasType(LevelModeType.ExitMusicNote))
        {
            foreach (var list in new[] { fish, fireWork })
            {
                // Created inside the loop so that each list has its own finders:
                // ExitMusicNoteFinder keeps search results between Setup and the priority queries.
                list.Add(new CertainItemsFinder(TargetFinder.COLLECT_TARGET, ElementType.MusicNote, anyObstacle: true));
                list.Add(new ExitMusicNoteFinder());
            }
        }

        if (modes.HasType(LevelModeType.ReachLollipop))
            fish.Add(new CertainItemsFinder(TargetFinder.COLLECT_TARGET, addition: AdditionType.Cloud));
        if (modes.HasType(LevelModeType.DoorAndKey)) fireWork.Add(new DoorKeyFinder());
        if (modes.HasType(LevelModeType.CollectCuckooClock)) fireWork.Add(new CuckooClockFinder());
        if (modes.HasType(LevelModeType.RedCarpet)) fireWork.Add(new RedCarpetRollsFinder());
        if (modes.HasType(LevelModeType.ToyTrain)) fireWork.Add(new TrainTicketFinder());
        fireWork.Add(new LawnmowerJellyFinder());

        // Forced items apply to fish alone. The pattern also fails on null settings, so the line
        // below can read them.
        if (settings is { forcedElement: not ElementType.None })
            fish.Add(new CertainItemsFinder(TargetFinder.FORCED_TARGET, settings.forcedElement));
        if (settings is { forcedObstacle: not ObstacleType.None })
            fish.Add(new CertainItemsFinder(TargetFinder.FORCED_TARGET, obstacle: settings.forcedObstacle));

        fishTargets.Use(fish);
        fireWorkTargets.Use(fireWork);
    }

    private void AddCollectFinders(List<TargetFinder> fish, List<TargetFinder> fireWork, bool isDynamic)
    {
        // One finder per item type is enough, because it looks up the need by the cell's own item.
        // Red and blue jelly targets share one CollectElementFinder.
        HashSet<ItemType> added = [];
        foreach (var target in level.targets)
        {
            // Notes have a finder of their own: they can't be hit.
            if (target.type == ItemType.Element && target.subType == (int)ElementType.MusicNote) continue;
            // Stands before the duplicate check, or a purple target listed after a red one would
            // be missed.
            if (target.type == ItemType.Element && target.color == ElementColor.Purple && HasPopcornBucket()
                && (ElementType)target.subType is ElementType.Jelly or ElementType.MarkedJelly)
                fireWork.Add(new PopcornBucketFinder());
            if (!added.Add(target.type)) continue;
            // Made twice on purpose, one instance for each list. Types without a collect finder,
            // such as Collection, give null and add nothing.
            if (MakeCollectFinder(target.type, isDynamic) is { } forFish) fish.Add(forFish);
            if (MakeCollectFinder(target.type, isDynamic) is { } forFireWork) fireWork.Add(forFireWork);
        }
    }

    private static CollectFinder? MakeCollectFinder(ItemType type, bool isDynamic) => type switch
    {
        ItemType.Obstacle => new CollectObstacleFinder(isDynamic),
        ItemType.Addition => new CollectAdditionFinder(isDynamic),
        ItemType.Element => new CollectElementFinder(isDynamic),
        _ => null,
    };

    /// <summary>
    /// Without a subType the target's own is compared with itself, so any target of that type
    /// matches.
    /// </summary>
    private bool AsksFor(ItemType type, int? subType = null) =>
        level.targets.Exists(target => target.type == type && (subType ?? target.subType) == target.subType);

    private bool HasPopcornBucket() => grid.AllCells().Any(cell => cell.element is { type: ElementType.PopcornBucket });
}
