namespace orvel.game;

/// <summary>
/// The pools of a level: the effects of the preload lists, as far as they are drawn. Curves stay out: they are copied in no
/// time, and a used one would remember its last flight.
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

    public static List<PoolObjConfig> Entries(TemplateSet templates) =>
    [
        .. _level.SelectMany(row => row.List.Select(entry => new PoolObjConfig(entry.Key, entry.Value, row.Group)))
            .Where(entry => templates.Knows(entry.path)),
    ];

    /// <summary>Their templates say where their pools are kept.</summary>
    public static void Mark(TemplateSet templates)
    {
        foreach (var entry in Entries(templates))
            templates.Extend(entry.path, static root => root.GetOrAddComponent<PooledObj>().place |= PoolPlace.Level);
    }
}
