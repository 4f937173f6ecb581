/*
 * Builds the list of template paths and copy counts that a board calls for. Fixed lists hold the
 * paths for use everywhere, for every level and for single features. RefreshPreloadList empties
 * the shared currPreloadDict, adds the global list, then scans the board's cells and collections
 * and adds the lists whose conditions hold. Paths must not repeat among lists that can be joined,
 * because UnionPreloadListDict rejects a path that is already there.
 */
using PreloadList = System.Collections.Generic.KeyValuePair<string, int>[];

namespace orvel.game;

/// <content>
/// Which templates are worth having ready, and how many copies of each: always, in every level, and for a board's
/// features.
/// </content>
public static partial class AssetUtility
{
    private const string Particle = "Effects/Particle/", Spine = "Effects/Spine/";
    /// <summary>
    /// Ends in "ColorBomb_", so endings follow directly: "yuansu_2" gives
    /// "Effects/Particle/Color_ColorBomb_brume/ColorBomb_yuansu_2".
    /// </summary>
    private const string ColorBomb = Particle + "Color_ColorBomb_brume/ColorBomb_";

    /// <summary>
    /// Added even when there is no board, so a path here must not appear in any level list.
    /// </summary>
    public static readonly PreloadList globalPreloadDict =
    [
        .. Copies(10, "CurveTemplate/window1_", "in", "out"),
        .. Copies(3, "CurveTemplate/window2_", "in", "out"),
        .. Copies(1, "CurveTemplate/", "YunSlideDown", "YunSlideUp", "popupJellyCurve_in", "popupJellyCurve_out"),
    ];

    /// <summary>
    /// Where the beginning is "", the endings are whole paths that merely share a count. The range
    /// yields eleven paths, from "brick1_eliminate" to "brick11_eliminate", with 5 copies each. A
    /// path entered twice, here or in a feature list, would make the refresh of a board throw.
    /// </summary>
    public static readonly PreloadList lvPreloadDictCommon =
    [
        new("Level/Grid/SpineCombo", 1),
        .. Copies(5, Particle, "bomb/bomb", "move_combination/move_combination_1"),
        .. Copies(20, ColorBomb, "yuansu_1_a", "yuansu_1_b", "zhadan_1_a", "zhadan_1_b"),
        .. Copies(20, ColorBomb, "yuansu_2", "yuansu_3", "yuansu_4", "zhadan_4"),
        .. Copies(5, Spine + "SpecialEffect/ColorBomb_", "yuansu", "zha"),
        .. Copies(3, ColorBomb + "ColorBomb_", "1_a", "1_b", "2"),
        new(Spine + "SpecialEffect/ColorBomb_ColorBomb", 1),
        new(Particle + "target/arrived_target", 3),
        .. Copies(6, Particle + "target/", "target_flying", "target_flying2"),
        .. Copies(1, "", Particle + "item_highlight/item_highlight", Spine + "item0", Particle + "item0/item0"),
        .. Copies(1, Particle + "brick_change/", "brick_move", "brick_move_0"),
        .. Copies(5, Particle + "brick_eliminate/", [.. Enumerable.Range(1, 11).Select(number => $"brick{number}_eliminate")]),
        .. Copies(1, Particle + "number/", "+5", "fly_number", "arrived_number"),
        new(Spine + "number", 1),
        .. Copies(5, "", Particle + "Gold/Gold_flying", Particle + "Gold/Gold_arrived", Spine + "Gold"),
        new(Spine + "Gold2", 10),
        new(Particle + "Gold/Star_flying_y", 1),
        new(Particle + "Gold/Gold_flying_y", 10),
        new(Particle + "explode_striped_brume/zha_shizi", 6),
        new(Particle + "explode_striped_brume/zha_5x5_z", 3),
        .. Copies(4, Particle + "explode_striped_brume/", "zha_shu", "zha_heng"),
        .. Copies(1, Particle + "progressUI/", "progress_flying_hua", "progress_hua"),
    ];

    /// <summary>
    /// Each of these lists is tied to one condition in RefreshPreloadList; a new list has no effect
    /// until it gets a row there. The waffle list, for instance, begins with
    /// "Effects/Particle/Waffle/waffle1_break" at 10 copies.
    /// </summary>
    public static readonly PreloadList
        lvPreloadEnvelop = Copies(2, Particle + "target/", "target_flying2_xin", "target_flying_xin"),
        lvPreloadDictIce = Copies(20, Particle, "ice_layer/ice_layer_break"),
        lvPreloadDictDyerug = Copies(3, Particle + "dye_rug/dye_rug_", "1", "2", "3", "4", "5"),
        lvPreloadDictAngryBirds = Copies(10, Particle + "angry_birds/angry_birds_", "strike", "break", "flying"),
        lvPreloadDictWaffle = Copies(10, Particle + "Waffle/waffle", "1_break", "4_2_break", "5_break", "6_break"),
        lvPreloadDictMiceHolder = Copies(5, Particle, "MiceBox_broken/MiceBox_broken"),
        lvPreloadDictCookie = Copies(20, "game/particles/", "pretzel_break"),
        lvPreloadDictTeleporter = Copies(4, Particle + "Teleporters/Teleporters_", "htn", "top"),
        lvPreloadDictCake = Copies(20, "game/particles/", "cake_break"),
        lvPreloadDictAntiqueBox = Copies(5, Particle + "antiquebox/antiquebox_break", "1", "2_has", "4_3", "5");

    /// <summary>What the last <see cref="RefreshPreloadList"/> has put together.</summary>
    public static OrderedDictionary<string, int> currPreloadDict => World.Current.Single<Preloads>().List;

    /// <summary>A path that is listed already is an error.</summary>
    public static void UnionPreloadListDict(IDictionary<string, int> dict1, PreloadList dict2)
    {
        // Add throws on a repeated path instead of summing the counts, and entries added before it
        // stay in dict1.
        foreach (var entry in dict2) dict1.Add(entry);
    }

    /// <summary>Lists what a board needs; without one, what is needed everywhere.</summary>
    public static void RefreshPreloadList(GridConfig? conf)
    {
        // The same dictionary is refilled on each call. Without clearing it, a second refresh
        // would throw on the first global path.
        currPreloadDict.Clear();
        UnionPreloadListDict(currPreloadDict, globalPreloadDict);
        if (conf == null) return;

        // Flattens the rows into one list. OfType drops null cells, so the checks below need to
        // guard only a cell's own members.
        var cells = conf.cells.SelectMany(row => row).OfType<CellConfig>().ToList();
        bool Has(ElementType type) => cells.Exists(cell => cell.element?.type == type);
        (bool IsNeeded, PreloadList List)[] lists =
        [
            (true, lvPreloadDictCommon),
            (conf.collections.Any(hidden => hidden.type == CollectionType.ToyUnicorn), lvPreloadEnvelop),
            (cells.Exists(cell => cell.addition?.type == AdditionType.IceLayer), lvPreloadDictIce),
            (cells.Exists(cell => cell.dyeRug != null), lvPreloadDictDyerug),
            (Has(ElementType.FireWork), lvPreloadDictAngryBirds),
            (Has(ElementType.Waffle), lvPreloadDictWaffle),
            (Has(ElementType.MiceBox), lvPreloadDictMiceHolder),
            (cells.Exists(cell => cell.obstacle?.type == ObstacleType.Pretzel), lvPreloadDictCookie),
            (cells.Exists(cell => cell.teleporterId > 0), lvPreloadDictTeleporter),
            (Has(ElementType.CupCake), lvPreloadDictCake),
            (Has(ElementType.AntiqueBox), lvPreloadDictAntiqueBox),
        ];
        // Conditions are yes or no, so a list goes in once however many cells ask for it: one
        // waffle cell or forty both give 10 copies of each waffle template.
        foreach (var (_, list) in lists.Where(entry => entry.IsNeeded)) UnionPreloadListDict(currPreloadDict, list);
    }

    /// <summary>
    /// Joins the beginning to each ending and gives all of them the same count: Copies(3,
    /// "CurveTemplate/window2_", "in", "out") makes two entries, "CurveTemplate/window2_in" and
    /// "CurveTemplate/window2_out", at 3 each.
    /// </summary>
    private static PreloadList Copies(int count, string beginning, params string[] endings) =>
        [.. endings.Select(ending => KeyValuePair.Create(beginning + ending, count))];

    /// <summary>
    /// Reached through World.Current on every use of currPreloadDict, so the list belongs to the
    /// current world and is not a static field.
    /// </summary>
    private sealed class Preloads
    {
        /// <summary>
        /// Keeps the order of adding: global paths, then those for every level, then the features.
        /// </summary>
        public OrderedDictionary<string, int> List { get; } = [];
    }
}
