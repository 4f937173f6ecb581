/*
 * Holds a fixed list of bundle file names, built once and exposed read-only; the names are full
 * file names, with the `.ab` ending.
 */
namespace orvel.game;

/// <summary>The bundles that every player needs.</summary>
public static class NessaryABConfig
{
    public static readonly IReadOnlyList<string> NECESSARY_AB_NAMES =
    [
        "fonts.ab", "shader.ab", "three_d.ab", "Env_common_ui.ab", "c1.ab", "c2.ab", "c3.ab", "c4.ab", "c5.ab", "c6.ab",
        "c1_model.ab", "c3_model.ab", "c4_model.ab", "c103.ab", "c102.ab", "c5_model.ab", "c6_model.ab", "c7_model.ab",
        "c7.ab", "c101.ab", "Entrance_SkinIcons.ab", "Entrance_TaskIcons.ab", "Doorway_SkinIcons.ab",
    ];
}
