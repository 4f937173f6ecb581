namespace orvel.game;

/// <summary>
/// The pools of a level: the effects of the preload lists, as far as they are drawn. Curves stay out: they are copied in no
/// time, and a used one would remember its last flight.
/// </summary>
internal static class PoolList
{
    private static readonly (PoolGroup Group, KeyValuePair<string, int>[] List)[] _level =
    [
        (PoolGroup.Default, AssetUtility.lvPreloadDictCommon),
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
