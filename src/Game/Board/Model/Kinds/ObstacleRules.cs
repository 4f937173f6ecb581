/*
 * Looks up the traits and hit points of a cover by its kind in one static table, with a shared row
 * for kinds that are not listed.
 */
using static orvel.game.ItemTraits;

namespace orvel.game;

/// <summary>What the rules say of each kind of cover over a piece.</summary>
internal sealed record ObstacleRules(ItemTraits Traits = None, int MaxHp = 1)
{
    private const ItemTraits Breakable = ElimByMatchElimDown | ElimByBomb;

    private static readonly ObstacleRules Others = new();

    private static readonly Dictionary<ObstacleType, ObstacleRules> Rows = new()
    {
        [ObstacleType.Pretzel] = new(Breakable, MaxHp: 2),
        [ObstacleType.Bubble] = new(Breakable | Reverse | PassElim | Swappable | Movable),
        [ObstacleType.Chain] = new(BlockConveyor | CoverColor | Invincible, MaxHp: 99),
        [ObstacleType.Container] = new(CoverColor | SideElimByMatch | ElimByBomb, MaxHp: 3),
        [ObstacleType.IceBlock] = new(Breakable, MaxHp: 2),
    };

    /// <summary>
    /// None and other kinds without a row get Others, with no traits and 1 hit point, and nothing
    /// is logged.
    /// </summary>
    public static ObstacleRules Of(ObstacleType type) => Rows.GetValueOrDefault(type, Others);
}
