namespace orvel.game;

/// <content>The win: it is saved at once, then come the congratulation, the bonus phase and the coins.</content>
public sealed partial class LevelController
{
    private const double BeforeCongratulation = 0.3;
    private const double BeforeWinWindow = 0.5;
    private const double BetweenSavesOfBonus = 2;

    /// <summary>The clock's time before which no box comes: something is being announced.</summary>
    private double _jammingTimeDelay;

    /// <summary>What the bonus will have brought by its end, at least. Whoever does not see its end gets that.</summary>
    private (int Coins, int Pieces) _promised;

    /// <summary>The special pieces that the balloon race counts, with those that the bonus is still to plant.</summary>
    public int PiecesForRace => Math.Max(levelLog.bombGenerateCountForEventC, _promised.Pieces);

    private int CoinsOwed => PaysCoins ? Math.Max(CoinReward, _promised.Coins) : 0;

    /// <summary>Called when the congratulation has gone.</summary>
    public void OnHideCongratulationTip() => engine.StartRoutine(engine.ShowGrandFinalBoom());

    private void DelayJammingTime(double seconds) => _jammingTimeDelay = Math.Max(_jammingTimeDelay, World.Clock.Now + seconds);

    private void OnLevelSucceed()
    {
        DelayJammingTime(BeforeCongratulation);
        BeginBonus();
        GameDebug.Log("OnLevelSucceed    before   SaveLevelWinData");
        SaveLevelWinData();
        GameDebug.Log("OnLevelSucceed    before   DelayShowWin");
        StartRoutine(DelayShowWin());
        StartRoutine(SaveDuringBonus());
        Sound.PlayJammingTimeBGM();
        SettingsBar.Current?.OnLevelWin();
        Game.GameResult = GameResult.Pass;
        Recorder?.UploadGamePlayTrack(GameResult.Pass);
    }

    private void BeginBonus()
    {
        PlayStep = LevelPlayStep.JammingTime;
        _promised = (engine.WorthOfBonus(), levelLog.bombGenerateCountForEventC + engine.CountPiecesToPlant());
    }

    /// <summary>The bonus may bring more than was promised, and takes up to half a minute.</summary>
    private IEnumerator<Wait?> SaveDuringBonus()
    {
        while (true)
        {
            yield return Wait.Seconds(BetweenSavesOfBonus);
            if (_isOver) yield break;
            NoteOpenWin();
            Game.SaveData();
        }
    }

    private void NoteOpenWin()
    {
        if (Game is { User: { } user, IsTryingLevel: false, CurrLevelStatus: { } status })
            user.OpenWin = new(CoinsOwed, status.Level, status.type);
    }

    /// <summary>The player keeps the win from here on, whatever happens to the program.</summary>
    private void SaveLevelWinData()
    {
        var user = Game.User;
        if (user != null && !Game.IsTryingLevel && Game.CurrLevelStatus is { } status)
        {
            user.GetDataModel<DailyPassLevelCountUserModel>()?.OnPassLevel();
            if (status.IsMainOrBonusLevel()) user.EnergyStatus.AddEnergy(1, TrackGotSource.LevelReward, false);
            status.IsPass = true;
            if (status.IsMainLevel()) user.StarInfo.AddStar(1, TrackGotSource.PassLevel);
            if (status.IsBonusLevel()) BonusDataManager.Instance.PassBonusLevel(status.Level);
        }

        // Its notice is gone before the window that tells of the win.
        PlatformSocial.Instance.TryLevelAchievement(user?.CurrMaxLevel ?? 0);
        ActivityManager.Instance.OnLevelWin();
        NoteOpenWin();
        Game.SaveData();
        GameManager.ForgetNewsOfLostLife();
    }

    private IEnumerator<Wait?> DelayShowWin()
    {
        levelLog.moveStepLeft = level.moves;
        yield return Wait.Until(() => World.Clock.Now >= _jammingTimeDelay);
        StopGuideActions();
        if (board == null) OnHideCongratulationTip();
        else LevelScreens.Congratulate();
    }

    private void OnBonusPhaseOver()
    {
        _promised = default;
        if (!DevTools.Current.RobotGoesOnAfterWin()) StartRoutine(EndAWinningGame(BeforeWinWindow));
    }

    private IEnumerator<Wait?> EndAWinningGame(double delay)
    {
        // Whoever has left during the bonus has the coins already.
        if (!LevelSuccOrFail(LevelLogResult.Succ)) yield break;
        var coins = CoinReward;
        if (delay > 0) yield return Wait.Seconds(delay);
        End(GameResult.Pass);
        if (board != null) LevelScreens.ShowWin(coins);
        Sound.PlayLevelWinBGM();
    }
}
