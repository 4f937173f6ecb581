namespace orvel.game;

/// <summary>Tells of a booster that has just been unlocked.</summary>
/// <param name="id">A value of <see cref="StartPropType"/> or <see cref="PropsType"/>.</param>
/// <param name="type">Which of both, as in <see cref="PropBuyInfo"/>.</param>
/// <param name="num">How many the player begins with.</param>
public sealed record PropClaimInfo(int id, int type, int num)
{
    private static readonly Enum[] All =
    [
        StartPropType.Stripe, StartPropType.Square, StartPropType.ColorBomb,
        PropsType.Spoon, PropsType.Cross, PropsType.ColorBomb, PropsType.Add5Moves,
    ];

    /// <summary>The booster that passing this level has unlocked, if any.</summary>
    public static PropClaimInfo? For(int passedLevel)
    {
        var config = PropConfig.Current;
        var booster =
            Array.Find(All, type => config.IsPropUnlock(type, passedLevel) && !config.IsPropUnlock(type, passedLevel - 1));
        if (booster == null) return null;
        var kind = booster is StartPropType ? PropBuyInfo.Start : PropBuyInfo.InLevel;
        return new(Convert.ToInt32(booster, null), kind, config.GetPropInitNum(booster));
    }
}
