namespace orvel.game;

/// <content>Leaving a level before its end.</content>
public sealed partial class LevelController
{
    private const int LastLevelWithoutQuitting = 4;

    /// <summary>A won level has given its life back, and one that is played once more has taken none.</summary>
    public bool LeavingCostsLife =>
        PlayStep != LevelPlayStep.JammingTime && Game.CurrLevelStatus?.IsMainOrBonusLevel() == true;

    /// <summary>The first levels are played to their end, except by their designer.</summary>
    public bool CanQuitLevel() => Game.IsTryingLevel || Game.User is { LevelStatus.Level: > LastLevelWithoutQuitting };

    public bool CheckQuitLevel() => _isDelayDone && IsOperatable(true) && CanQuitLevel();

    /// <summary>
    /// Nothing has been spent yet: the attempt may be taken back. Moves that were added since don't make up for spent ones.
    /// </summary>
    public bool CanLeaveWithoutMove() =>
        level.moves == conf.moves && !IsPlayCountAdded && !levelLog.HasUsedCertainProp(PropsType.Spoon);

    /// <param name="alwaysAsks">For the back key, which is pressed by habit: even a free way out loses the start boosters.</param>
    public void UserChoseQuitLevel(bool alwaysAsks = false)
    {
        var isFree = CanLeaveWithoutMove();
        if (ActivityManager.Instance.WarnBeforeLeaving(!isFree)) return;
        if (isFree && !alwaysAsks) ComfirmQuitGameWithoutMove();
        else LevelScreens.AskBeforeQuitting();
    }

    /// <summary>The player gives the attempt up. The question may still stand there when the last move wins: then there is nothing to give up.</summary>
    public void ComfirmQuitGame()
    {
        if (PlayStep == LevelPlayStep.JammingTime || CanLeaveWithoutMove()) ComfirmQuitGameWithoutMove();
        else if (LevelSuccOrFail(LevelLogResult.QuitLevel)) EndLevelThenShowStartBox();
    }

    /// <summary>The player leaves before the first move and gets the life back.</summary>
    public void ComfirmQuitGameWithoutMove()
    {
        Abandon(mayTakeBack: true);
        if (board != null) Window_Playing.ExitGameAndBack();
    }

    /// <summary>Settles an attempt that the player walks away from. One that is over stays as it ended.</summary>
    /// <param name="mayTakeBack">True gives the life back where nothing has been spent yet.</param>
    public void Abandon(bool mayTakeBack = false)
    {
        var isWon = PlayStep == LevelPlayStep.JammingTime;
        var result = isWon ? LevelLogResult.Succ
            : mayTakeBack && CanLeaveWithoutMove() ? LevelLogResult.QuitLevelWithoutSwap
            : LevelLogResult.QuitLevel;
        if (LevelSuccOrFail(result)) End(isWon ? GameResult.Pass : GameResult.Quit);
    }
    /// <summary>The game is being closed: a level that is won by now also brings its coins and counts for the live events.</summary>
    public void KeepWin()
    {
        if (PlayStep == LevelPlayStep.JammingTime) Abandon();
    }
}
