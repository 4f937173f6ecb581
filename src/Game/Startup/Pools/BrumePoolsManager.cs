/*
 * Sets countReal on each pool entry of the current place. Outside a level it is simply the
 * configured count. In a level, Count walks the first grid of the first seed and tallies the cells
 * by pool group, with GroupOf naming the group of an element. A group then gets its tally, its
 * configured count where it is marked with AsConfigured, or zero where the board never mentions
 * it.
 */
namespace orvel.game;

/// <summary>Keeps as many copies for a level as its first board shows, and none of what it lacks.</summary>
public sealed class BrumePoolsManager : GameObjectPoolManager
{
    /// <summary>Stands for the configured number.</summary>
    private const int AsConfigured = -1;

    /// <summary>A robot that goes from level to level gets the pools of each.</summary>
    protected override bool ForceRefreshReloadCurScene() => DevTools.Current.RobotChangesLevels();

    protected override void DynamicConfigPool()
    {
        if (CurPlace == PoolPlace.Level)
        {
            DynamicConfigLevelPool();
            return;
        }

        foreach (var entry in GetConfig(CurPlace)) entry.countReal = entry.countConfig;
    }

    private void DynamicConfigLevelPool()
    {
        // Without a level or a board only the default group is in the result, so the other groups
        // get zero.
        var counts = Count(GameConfig.Instance.GetLevelWithSeeds(GameManager.Instance.currLevel));
        foreach (var entry in GetConfig(CurPlace))
        {
            // A missing group reads as 0, which is a real count here and differs from the -1 of
            // AsConfigured.
            var count = counts.GetValueOrDefault(entry.pGroup);
            entry.countReal = count == AsConfigured ? entry.countConfig : count;
        }
    }

    private static Dictionary<PoolGroup, int> Count(LevelConfig? level)
    {
        var counts = new Dictionary<PoolGroup, int> { [PoolGroup.Default] = AsConfigured };
        void Add(PoolGroup group) => counts[group] = counts.GetValueOrDefault(group) + 1;

        if (level?.seeds?.FirstOrDefault()?.grids?.FirstOrDefault() is not { } board) return counts;
        // OfType also drops the null cells. One cell can count for several groups: a jelly under
        // ice adds to Ice and to the group of the jelly.
        foreach (var cell in board.cells.SelectMany(row => row).OfType<CellConfig>())
        {
            if (cell.addition?.type == AdditionType.IceLayer) Add(PoolGroup.Ice);
            // The pattern fails on null, so an element without a pool is passed over.
            if (cell.element is { } element && GroupOf(element) is var (group, isCounted))
            {
                if (isCounted) Add(group);
                else counts[group] = AsConfigured;
            }

            if (cell.obstacle?.type == ObstacleType.Pretzel) Add(PoolGroup.Pretzel);
            if (cell.addition?.type == AdditionType.Tiles) Add(PoolGroup.Tile);
        }

        foreach (var collection in board.collections.Where(hidden => hidden.type == CollectionType.ToyUnicorn))
            Add(PoolGroup.Invelop);
        // Targets come after the cells because they assign instead of adding: a level that asks
        // for red carpet gets the configured number, whatever was tallied before.
        foreach (var target in level.targets)
        {
            if (target is { type: ItemType.Addition, subType: (int)AdditionType.RedCarpet })
                counts[PoolGroup.RedCarpet] = AsConfigured;
            if (target is { type: ItemType.Element, subType: (int)ElementType.MarkedJelly })
                counts[PoolGroup.MarkedJelly] = AsConfigured;
        }

        return counts;
    }

    private static (PoolGroup Group, bool IsCounted)? GroupOf(ElementConfig element)
    {
        // This must come before the lookup by kind, which sees the type alone and could not tell
        // this colour from other jellies.
        if (element is { type: ElementType.Jelly, color: ElementColor.MagicMirror }) return (PoolGroup.MagicMirror, true);
        var look = ElementKinds.Of(element.type);
        return look.Pool is { } group ? (group, look.PoolIsCounted) : null;
    }
}
