namespace orvel.game;

/// <summary>The effects that boards show by the dozen. Their copies wait in pools; a group has as many as the board has of its pieces.</summary>
internal static class PoolList
{
    private static readonly (PoolGroup Group, int Count, string Folder, string[] Names)[] Level =
    [
        (PoolGroup.Default, 5, "brick_eliminate/", [.. Enumerable.Range(1, 7).Select(colour => $"brick{colour}_eliminate")]),
        (PoolGroup.Default, 6, "target/", ["target_flying", "target_flying2"]),
        (PoolGroup.Default, 3, "target/", ["arrived_target"]),
        (PoolGroup.Default, 5, "bomb/", ["bomb"]),
        (PoolGroup.Default, 5, "move_combination/", ["move_combination_1"]),
        (PoolGroup.Default, 4, "explode_striped_brume/", ["zha_shu", "zha_heng"]),
        (PoolGroup.Default, 20, "Color_ColorBomb_brume/",
            ["ColorBomb_yuansu_1_a", "ColorBomb_yuansu_1_b", "ColorBomb_yuansu_2", "ColorBomb_yuansu_4", "ColorBomb_zhadan_1_a", "ColorBomb_zhadan_1_b", "ColorBomb_zhadan_4"]),
        (PoolGroup.Ice, 20, "ice_layer/", ["ice_layer_break"]),
        (PoolGroup.Book, 10, "Waffle/", ["waffle1_break", "waffle4_2_break", "waffle5_break", "waffle6_break"]),
        (PoolGroup.AntiqueBox, 5, "antiquebox/", ["antiquebox_break1", "antiquebox_break2_has", "antiquebox_break4_3", "antiquebox_break5"]),
    ];

    public static List<PoolObjConfig> Entries => [.. Level.SelectMany(row => Paths(row.Folder, row.Names).Select(path => new PoolObjConfig(path, row.Count, row.Group)))];

    /// <summary>Their templates say where their pools are kept.</summary>
    public static void Mark(TemplateSet templates)
    {
        foreach (var path in Level.SelectMany(row => Paths(row.Folder, row.Names)))
            templates.Extend(path, static root => root.AddComponent(new PooledObj { place = PoolPlace.Level }));
    }

    private static IEnumerable<string> Paths(string folder, string[] names) => names.Select(name => "Effects/Particle/" + folder + name);
}
