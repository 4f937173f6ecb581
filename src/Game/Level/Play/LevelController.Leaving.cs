namespace orvel.game;

/// <content>Leaving a level before its end.</content>
public sealed partial class LevelController
{
    private const int LastLevelWithoutQuitting = 4;

    /// <summary>Leaving costs the boosters that lie on the board or have worked there.</summary>
    public const string BoostersAreLost = "level.quitCostsBoosters";

    private bool _isAskedToLeave;

    /// <summary>Moves that are added later don't make up for it.</summary>
    private bool _hasSpentMove;

    /// <summary>Every target is met, also while the move that did it is still under way.</summary>
    public bool IsWon => PlayStep == LevelPlayStep.JammingTime || (PlayStep == LevelPlayStep.Playing && level.isComplete);

    /// <summary>The keys of what is lost by leaving now, the weightiest first; none where that is free.</summary>
    /// <param name="mayTakeBack">This way out gives the life back where nothing has been spent yet.</param>
    public IReadOnlyList<string> GetPricesOfLeaving(bool mayTakeBack = false)
    {
        if (IsWon) return [];
        var isTakenBack = mayTakeBack && CanLeaveWithoutMove();
        var losesBoosters = !Game.IsPractice && !Game.IsTryingLevel && levelLog.HasUsedOwnBooster;
        string?[] prices = [isTakenBack ? null : Game.PriceOfLevel, losesBoosters ? BoostersAreLost : null];
        return [.. prices.OfType<string>()];
    }

    /// <summary>What is lost where the game is closed now, a line for each thing; empty where nothing is.</summary>
    public string TellPriceOfClosing()
    {
        if (_isOver || IsWon || Game.IsLevelUnseen) return "";
        var lost = GetPricesOfLeaving().Select(static key => LangConfig.Current.GetLangByKey(key));
        return string.Join('\n', lost.Concat(ActivityManager.Instance.TellPricesOfClosing()));
    }

    /// <summary>The first levels are played to their end, except by their designer.</summary>
    public bool CanQuitLevel() => Game.IsTryingLevel || Game.User is { LevelStatus.Level: > LastLevelWithoutQuitting };

    public bool CheckQuitLevel() => _isDelayDone && IsOperatable(true) && CanQuitLevel();

    /// <summary>Nothing has been spent yet: the attempt may be taken back.</summary>
    public bool CanLeaveWithoutMove() =>
        level.moves == conf.moves && !_hasSpentMove && !levelLog.HasUsedCertainProp(PropsType.Spoon);

    /// <summary>
    /// Nothing else took the back key. A running move is seen to its end before the question comes; the first levels have none,
    /// and show the menu with the way out instead.
    /// </summary>
    public void OnBackKey()
    {
        if (PlayStep != LevelPlayStep.Playing || LevelScreens.IsAnyOpen) return;
        if (CanQuitLevel()) _isAskedToLeave = true;
        else LevelScreens.FoldMenu();
    }

    private void AskWhenAtRest()
    {
        if (!_isAskedToLeave || (PlayStep == LevelPlayStep.Playing && !CheckQuitLevel())) return;
        _isAskedToLeave = false;
        if (CheckQuitLevel() && !LevelScreens.IsAnyOpen && !TutorManager.isTutorAct) UserChoseQuitLevel(alwaysAsks: true);
    }

    /// <param name="alwaysAsks">For the back key, which is pressed by habit.</param>
    public void UserChoseQuitLevel(bool alwaysAsks = false)
    {
        var isFree = CanLeaveWithoutMove();

        // The usual question names the boosters, and the warnings of the events follow it.
        var losesBoosters = isFree && GetPricesOfLeaving(mayTakeBack: true).Count > 0;
        if (!IsWon && !losesBoosters && ActivityManager.Instance.WarnBeforeLeaving(!isFree)) return;
        if (isFree && !alwaysAsks && !losesBoosters) ComfirmQuitGameWithoutMove();
        else LevelScreens.AskBeforeQuitting();
    }

    /// <summary>
    /// The player gives the attempt up. The question may still stand there when the last move wins: then there is nothing to give
    /// up.
    /// </summary>
    public void ComfirmQuitGame()
    {
        if (IsWon || CanLeaveWithoutMove()) ComfirmQuitGameWithoutMove();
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
        var isWon = IsWon;
        if (isWon && PlayStep == LevelPlayStep.Playing && !_isOver)
        {
            AddLevelPlayCount();
            BeginBonus();
            SaveLevelWinData();
            Game.GameResult = GameResult.Pass;
        }

        var result = LevelLogResult.QuitLevel;
        if (isWon) result = LevelLogResult.Succ;
        else if (mayTakeBack && CanLeaveWithoutMove()) result = LevelLogResult.QuitLevelWithoutSwap;
        if (LevelSuccOrFail(result)) End(isWon ? GameResult.Pass : GameResult.Quit);
    }

    /// <summary>
    /// The game is being closed: a level that is won by now also brings its coins and counts for the live events.
    /// </summary>
    public void Quit()
    {
        if (IsWon) Abandon();
    }
}
