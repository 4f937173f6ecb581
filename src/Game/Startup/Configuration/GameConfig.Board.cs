namespace orvel.game;

// How many hits the items of a board take, and what they give.
public sealed partial class GameConfig
{
    private const int BIG_BOMB_HP = 8;

    public static int GetMaxHP(AdditionType type) => AdditionRules.Of(type).MaxHp;

    public static int GetMaxHP(ObstacleType type) => ObstacleRules.Of(type).MaxHp;

    public static int GetMaxHP(ElementType type, int subType = 0) =>
        type == ElementType.Bomb && subType == (int)BombType.BigBomb2x2 ? BIG_BOMB_HP : ElementRules.Of(type).MaxHp;

    /// <summary>How many pieces an item releases.</summary>
    public static int GetSpawnNumber(ElementType type) => ElementRules.Of(type).SpawnNumber;

    /// <summary>The template that the minor kinds of pieces share.</summary>
    public static string GetSpineElementResName() => "Level/Elements/SpineElements";

    /// <summary>Whether the player has come far enough for a start booster, whichever level is being started.</summary>
    public static bool IsStartPropUnlock(StartPropType curType) =>
        PropConfig.Current.IsPropUnlock(curType, GameManager.Instance.User?.CurrMaxLevel ?? 0);
}
