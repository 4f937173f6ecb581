namespace orvel.game;

// How many hits the items of a board take.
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
        ElementType.JamJar or ElementType.PopcornBucket or ElementType.BubbleNozzle or ElementType.Statue or ElementType.FireWork => 3,
        ElementType.Button or ElementType.MiceBox => 4,
        ElementType.Treasure or ElementType.AntiqueBox or ElementType.Door => 5,
        ElementType.Waffle => 6,
        ElementType.Umbrella => 7,
        ElementType.Table => 8,
        ElementType.Lawnmower => 999,
        _ => 1,
    };
}
