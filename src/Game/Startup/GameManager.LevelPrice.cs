namespace orvel.game;

/// <content>
/// What the open level costs. That is gone once the board can be seen, until the level is won. Where the program ends in between,
/// the next start tells the player.
/// </content>
public sealed partial class GameManager
{
    private const string LeftLevel = "LevelClosedInside";

    private bool _knowsOfLostLife;

    /// <summary>A level has been begun, and its board is still behind the curtain.</summary>
    public bool IsLevelUnseen { get; private set; }

    /// <summary>
    /// The open level has taken a life, and gives it back when it is won. One that is played once more has taken none, and where
    /// lives are full or unlimited, none is missing.
    /// </summary>
    public bool HasPaidLife => CurrLevelStatus?.IsMainOrBonusLevel() == true && User is { EnergyStatus.IsFull: false };

    /// <summary>The key of what the open level has cost, until it is won; none where it is free.</summary>
    public string? PriceOfLevel
    {
        get
        {
            if (CurrLevelStatus is not { } level) return null;
            if (ActivityManager.Instance.GetStake(level) is { } stake) return stake.IsLost;
            return HasPaidLife ? "level.quitCostsLife" : null;
        }
    }

    /// <summary>
    /// The board can be seen, or is about to be played. What the level puts at stake is taken only now, and saved as taken.
    /// </summary>
    public void OnLevelSeen()
    {
        if (!IsLevelUnseen) return;
        IsLevelUnseen = false;
        User!.EnergyStatus.IsPaidAhead = false;
        ActivityManager.Instance.OnLevelStart();
        if (PriceOfLevel != null || ActivityManager.Instance.TellPricesOfClosing().Any()) KeepNewsOfLostLife(currLevel);
        SaveData();
    }

    public static void ForgetNewsOfLostLife()
    {
        if (!Preferences.Current.HasKey(LeftLevel)) return;
        Preferences.Current.DeleteKey(LeftLevel);
        Preferences.Current.Save();
    }

    /// <summary>For the next start, should the program end in the middle of this level, in whatever way.</summary>
    private static void KeepNewsOfLostLife(int level)
    {
        Preferences.Current.SetInt(LeftLevel, level);
        Preferences.Current.Save();
    }

    /// <summary>
    /// A box that waits for its answer: nobody should wonder where a life has gone. One that goes with its scene comes again.
    /// </summary>
    private void TellOfLostLife()
    {
        if (_knowsOfLostLife) return;
        var level = Preferences.Current.GetInt(LeftLevel);
        _knowsOfLostLife = level == 0;
        if (_knowsOfLostLife) return;
        var losses = ActivityManager.Instance.TellLossesOfClosing(level).ToList();
        if (TellOfLevel(level, losses.Count > 0) is { } opening) losses.Insert(0, opening);
        var news = string.Join('\n', losses);
        if (news.Length == 0) Read();
        else ShowAlert(PopupPanelType.Default, news, Read, AlertType.OK);

        void Read()
        {
            _knowsOfLostLife = true;
            ForgetNewsOfLostLife();
        }
    }

    /// <summary>Where lives are full or unlimited, nobody misses one. Then it only leads to what the events have lost.</summary>
    private string? TellOfLevel(int level, bool hasLosses)
    {
        var isBonus = GameConfig.Instance.IsBonusLevel(level);
        if (!isBonus && !GameConfig.IsMainLevel(level)) return null;
        if (User!.EnergyStatus.IsFull) return hasLosses ? LangConfig.Current.GetLangByKey("level.closedFree") : null;
        return LangConfig.Current.GetLangByKey(isBonus ? "level.closedInBonus" : "level.closedInside", level);
    }
}
