namespace OrvelCore;

/// <summary>The gifts for passed levels.</summary>
public static class StarGift
{
    /// <summary>The next gift is reached, and waits to be opened.</summary>
    public static bool IsReady(UserModel user) =>
        OrvelCnfManager.Instance.getLevelAwards().ElementAtOrDefault(user.StarAwardIndex) is { } gift
            && user.CurrMaxLevel >= gift.level;

    /// <summary>How far the next gift is: levels passed towards it, levels that it needs, and the share from 0 to 1.</summary>
    /// <param name="awards">All gifts; without any, everything is 0.</param>
    /// <param name="collected">How many the player has.</param>
    /// <param name="nextLevel">The level that the player plays next.</param>
    public static (int Grade, int Goal, float Share) Progress(IReadOnlyList<LevelAward> awards, int collected, int nextLevel)
    {
        if (awards.Count == 0) return default;
        var goal = awards[Math.Min(collected, awards.Count - 1)].level;
        return goal < nextLevel ? (goal, goal, 1) : (nextLevel - 1, goal, (nextLevel - 1f) / goal);
    }

    /// <summary>The boosters of a gift, by the number that the table gives their kind.</summary>
    public static SystemAwardItem BoosterOf(int type, int count) => type == PopUp_Award.Spoon
        ? new(SysteItemType.Prop, PropsType.Spoon, count)
        : new(SysteItemType.StartProp, (StartPropType)type, count);
}
