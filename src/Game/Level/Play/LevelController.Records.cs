namespace orvel.game;

/// <content>What an attempt leaves in the player's document.</content>
public sealed partial class LevelController
{
    /// <summary>The attempt has its record: nothing can be played or recorded any more.</summary>
    private bool _isOver;

    /// <summary>Raised when the attempt is over and its last screen opens.</summary>
    public event Action<GameResult>? Ended;

    private void End(GameResult result)
    {
        if (PlayStep != LevelPlayStep.Ended) TellScripts(result);
        Recorder?.UploadGamePlayTrack(result);
        Ended?.Invoke(result);
    }

    private void TellScripts(GameResult result) =>
        DevTools.Current.LevelEnded?.Invoke(
            result == GameResult.Pass, result == GameResult.Pass ? levelLog.moveStepLeft : level.moves, CoinReward);

    /// <summary>Counts the attempt, once.</summary>
    public void AddLevelPlayCount()
    {
        if (IsPlayCountAdded) return;
        IsPlayCountAdded = true;
        if (Game.CurrLevelStatus is { } status) status.PlayCount++;
    }

    public void OnTwoColorBombsSwapped() => PlatformSocial.Instance.TryGotSwitchColorAndColorAchievement();

    public void LevelEndWithFailure() => LevelSuccOrFail(LevelLogResult.Failed);

    /// <summary>
    /// The one place where an attempt ends: it pays or gives back what is due, and records the result. The first end holds; for
    /// any later one this does nothing and returns false.
    /// </summary>
    public bool LevelSuccOrFail(LevelLogResult result)
    {
        if (_isOver) return false;
        _isOver = true;
        GameManager.ForgetNewsOfLostLife();

        // A level that is won by a cheat may be in the middle of a lesson.
        TutorManager.UnRegist(TUTOR_LEVEL_NAME);
        Settle(result);
        UpdateLevelLogInfo(result);
        Tracker.Instance?.TrackLevelEnd(levelLog);
        Tracker.Instance?.TrackLevelDetail(levelLog);
        if (Game.User is { CurrUser: true } player)
        {
            ScientificRevenueManager.SendKVPMsg(ScientificRevenueManager.KV_Level, player.CurrMaxLevel);
        }

        if (Game.User is { } user)
        {
            user.OfflinelevelLog = null;
            user.OpenWin = null;
        }

        if (result == LevelLogResult.QuitLevelWithoutSwap) ActivityManager.Instance.OnLevelLeaveWithoutMove();
        if (result == LevelLogResult.Succ) ActivityManager.Instance.OnLevelComplete();
        Game.SaveData();
        return true;
    }

    /// <summary>Pays the coins of a won level, or gives back the life of one that was left without a move.</summary>
    private void Settle(LevelLogResult result)
    {
        switch (result)
        {
            case LevelLogResult.Succ:
                Game.User?.AddCash(CoinsOwed, TrackGotSource.LevelReward);
                EventManager.ExecuteEvent(LEVEL_WIN_GOT_COIN, CoinsOwed);
                break;
            case LevelLogResult.QuitLevelWithoutSwap when Game.CurrLevelStatus?.IsMainOrBonusLevel() == true:
                Game.User?.EnergyStatus.AddEnergy(1, TrackGotSource.LeaveLevelWithNoMoves, false);
                break;
            case LevelLogResult.QuitLevel:
                Game.GameResult = GameResult.Quit;
                break;
            case LevelLogResult.Failed:
                Game.GameResult = GameResult.Fail;
                break;
        }
    }

    /// <summary>The game is left while the level runs. An attempt that is over has left its record already.</summary>
    private LevelLog? CloseLog()
    {
        if (_isOver) return null;
        UpdateLevelLogInfo(LevelLogResult.QuitApp);
        return levelLog;
    }

    /// <summary>
    /// Brings the statistics of the attempt up to date. A level that is left by closing the game keeps them in the document.
    /// </summary>
    public void UpdateLevelLogInfo(LevelLogResult result)
    {
        var status = Game.CurrLevelStatus;
        var now = Game.CurrSceneTimeCount;
        if (status != null)
        {
            status.PlayTime += now - _levelPlayTimeCount;
            _levelPlayTimeCount = now;
        }

        levelLog.targetInfo = string.Join(';', level.targets.Select(target =>
            $"{(int)target.type}.{(target.isComplete ? target.numReq : target.numElim)}.{target.numReq}"));
        levelLog.result = result;
        levelLog.challengeCount = status?.PlayCount ?? 0;
        levelLog.coinObtained = CoinReward;
        levelLog.timePassed = now;
        levelLog.moveStepLeft = Math.Max(levelLog.moveStepLeft, level.moves);
    }
}
