namespace orvel.game;

// How many hits the items of a board take, and what they give.
public sealed partial class GameConfig
{
    public static int GetMaxHP(AdditionType type) => type switch
    {
        AdditionType.IceLayer => 2,
        AdditionType.Cloud or AdditionType.Tiles => 3,
        _ => 1,
    };

    public static int GetMaxHP(ObstacleType type) => type switch
    {
        ObstacleType.Pretzel or ObstacleType.IceBlock => 2,
        ObstacleType.Container => 3,
        ObstacleType.Chain => 99,
        _ => 1,
    };

    public static int GetMaxHP(ElementType type, int subType = 0) => type switch
    {
        ElementType.Bomb => subType == (int)BombType.BigBomb2x2 ? 8 : 1,
        ElementType.Stone or ElementType.Lamp or ElementType.CuckooClock or ElementType.FlyMob => 2,
        ElementType.JamJar or ElementType.PopcornBucket or ElementType.BubbleNozzle or ElementType.Statue
            or ElementType.FireWork => 3,
        ElementType.Button or ElementType.MiceBox => 4,
        ElementType.Treasure or ElementType.AntiqueBox or ElementType.Door => 5,
        ElementType.Waffle => 6,
        ElementType.Umbrella => 7,
        ElementType.Table => 8,
        ElementType.Lawnmower => 999,
        _ => 1,
    };

    /// <summary>How many pieces an item releases.</summary>
    public static int GetSpawnNumber(ElementType type) => type switch
    {
        ElementType.HoneyJar => HONEYJAR_HONEY_COUNT,
        ElementType.JamJar => 1,
        ElementType.PopcornBucket or ElementType.BubbleNozzle => 3,
        _ => 0,
    };

    /// <summary>The template that the minor kinds of pieces share.</summary>
    public static string GetSpineElementResName() => "Level/Elements/SpineElements";

    /// <summary>Whether the player has come far enough for a start booster, whichever level is being started.</summary>
    public static bool IsStartPropUnlock(StartPropType curType) =>
        PropConfig.Current.IsPropUnlock(curType, GameManager.Instance.User?.CurrMaxLevel ?? 0);
}
