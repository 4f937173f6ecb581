namespace orvel.game;

/// <content>Short ways for developers and for the robot.</content>
public sealed partial class LevelController
{
    /// <summary>Raised in the first frame of a level that can be seen.</summary>
    public const string LEVEL_OPENED_EVENT = "LevelController_LEVEL_OPENED_EVENT";

    /// <summary>A cheat that is pressed again would pay for the win twice.</summary>
    private bool IsDecided => _isOver || PlayStep == LevelPlayStep.JammingTime;

    string? ILevelPlay.comboAnim => DevTools.Current.comboAnim;

    private static IPlayRecorder? Recorder => DevTools.Current.Recorder;

    void ILevelPlay.TrackGridState() => Recorder?.TrackGridState(level.currentGrid, level);

    void ILevelPlay.TrackShuffle() => Recorder?.TrackShuffle();

    public void CheatShuffle()
    {
        if (!IsOperatable(true)) return;
        StopGuideActions();
        DoShuffle();
    }

    /// <summary>Wins at once, without a bonus phase.</summary>
    public void CheatWin()
    {
        if (IsDecided) return;
        level.CheatWin();
        engine.setCheatRoundEnd();
        SaveLevelWinData();
        StartRoutine(EndAWinningGame(0));
    }

    /// <summary>Wins with the bonus phase.</summary>
    public void CheatShowJammingWin()
    {
        if (IsDecided) return;
        level.CheatWin();
        engine.setCheatRoundEnd();
        DecideAfterMove();
    }

    /// <summary>Decides again what the last move means: the robot has left the level to the player.</summary>
    public void CheatLevelOverRobot() => DecideAfterMove();

    /// <summary>Shows where every cell lets its piece fall.</summary>
    public void CheatShowDirection()
    {
        if (board != null) (_dirGuide ??= CreateDirGuide(board)).CheatShowDirection();
    }

    public void CheatRestart()
    {
        if (IsDecided) return;
        LevelEndWithFailure();
        EndLevelThenShowStartBox();
    }
}
