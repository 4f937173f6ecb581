namespace orvel.game;

/// <summary>
/// What each place keeps ready: everywhere the curves of windows, at home the sparks of rewards, and in a level the effects
/// of the preload lists.
/// </summary>
internal static class PoolList
{
    /// <summary>
    /// The art of the pieces, of which a full board wears 108 while a wave of them still bursts, and what else comes by
    /// the dozen.
    /// </summary>
    private static readonly KeyValuePair<string, int>[] _board =
    [
        new("Level/Elements/SpineBrick", 150), new("Level/Elements/SpineNewBomb", 12),
        new("Effects/Spine/SpecialEffect/SpineColorLaser", 24), new("Effects/Particle/target/arrived_number", 8),
        new("Effects/Spine/Bomb/SpineZhaShizi", 4), new("Effects/Spine/Bomb/SpineZhaSquare", 3),
    ];

    private static readonly KeyValuePair<string, int>[] _map =
        [new("Effects/Particle/Gold/Gold_flying_y", 10), new("Effects/Particle/Gold/Gold_arrived", 5)];

    private static readonly (PoolGroup Group, KeyValuePair<string, int>[] List)[] _level =
    [
        (PoolGroup.Default, AssetUtility.lvPreloadDictCommon),
        (PoolGroup.Default, _board),
        (PoolGroup.Invelop, AssetUtility.lvPreloadEnvelop),
        (PoolGroup.Ice, AssetUtility.lvPreloadDictIce),
        (PoolGroup.FireWork, AssetUtility.lvPreloadDictAngryBirds),
        (PoolGroup.Book, AssetUtility.lvPreloadDictWaffle),
        (PoolGroup.MiceBox, AssetUtility.lvPreloadDictMiceHolder),
        (PoolGroup.Pretzel, AssetUtility.lvPreloadDictCookie),
        (PoolGroup.Cake, AssetUtility.lvPreloadDictCake),
        (PoolGroup.AntiqueBox, AssetUtility.lvPreloadDictAntiqueBox),
    ];

    public static Dictionary<PoolPlace, List<PoolObjConfig>> Entries() => new()
    {
        [PoolPlace.Map] = Entries((PoolGroup.Default, _map)),
        [PoolPlace.Level] = Entries(_level),
        [PoolPlace.Global] = Entries((PoolGroup.Default, AssetUtility.globalPreloadDict)),
    };

    /// <summary>Their templates say where their pools are kept.</summary>
    public static void Mark(TemplateSet templates)
    {
        foreach (var (place, entries) in Entries())
        {
            foreach (var entry in entries)
            {
                templates.Extend(entry.path, root => root.GetOrAddComponent<PooledObj>().place |= place);
            }
        }
    }

    private static List<PoolObjConfig> Entries(params (PoolGroup Group, KeyValuePair<string, int>[] List)[] rows) =>
        [.. rows.SelectMany(row => row.List.Select(entry => new PoolObjConfig(entry.Key, entry.Value, row.Group)))];
}
