namespace orvel.game;

/// <content>The win: it is saved at once, then come the congratulation, the bonus phase and the coins.</content>
public sealed partial class LevelController
{
    private const double BeforeCongratulation = 0.3;
    private const double BeforeWinWindow = 0.5;

    /// <summary>The clock's time before which no box comes: something is being announced.</summary>
    private double _jammingTimeDelay;

    /// <summary>Called when the congratulation has gone.</summary>
    public void OnHideCongratulationTip() => engine.StartRoutine(engine.ShowGrandFinalBoom());

    private void DelayJammingTime(double seconds) => _jammingTimeDelay = Math.Max(_jammingTimeDelay, World.Clock.Now + seconds);

    private void OnLevelSucceed()
    {
        DelayJammingTime(BeforeCongratulation);
        PlayStep = LevelPlayStep.JammingTime;
        GameDebug.Log("OnLevelSucceed    before   SaveLevelWinData");
        SaveLevelWinData();
        GameDebug.Log("OnLevelSucceed    before   DelayShowWin");
        StartRoutine(DelayShowWin());
        Sound.PlayJammingTimeBGM();
        SettingsBar.Current?.OnLevelWin();
        Game.GameResult = GameResult.Pass;
        Recorder?.UploadGamePlayTrack(GameResult.Pass);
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

        ActivityManager.Instance.OnLevelWin();
        Game.SaveData();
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
