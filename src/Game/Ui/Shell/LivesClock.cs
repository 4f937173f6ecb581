namespace OrvelCore;

/// <summary>Writes the time until the next life, or how long the player can't lose any.</summary>
public static class LivesClock
{
    public static string TextFor(EnergyStatus lives) => lives switch
    {
        { IsUnLimitEnergy: true } => UserInfo.FormatUnlimitedTime(lives.UnLimitEnergyRemainTime),
        { IsFull: true } => LangConfig.Current.GetLangByKey("shell.livesFull"),
        _ => TransTimeSecondIntToString(lives.LastEnergyTime + EnergyStatus.MaxEnergyTime - TimeUtil.GetUTCTimestamp(true)),
    };

    /// <summary>Minutes and seconds, behind hours where there are any: 12:34, 01:00:00.</summary>
    public static string TransTimeSecondIntToString(long seconds) => StringUtil.FormatTime(Math.Max(0, seconds));
}
