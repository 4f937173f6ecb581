namespace orvel.game;

/// <content>Short ways for developers and for the robot.</content>
public sealed partial class LevelController
{
    /// <summary>Wins at once, without a bonus phase.</summary>
    public void CheatWin()
    {
        level.CheatWin();
        engine.setCheatRoundEnd();
        SaveLevelWinData();
        StartRoutine(EndAWinningGame(0));
    }

    /// <summary>Wins with the bonus phase.</summary>
    public void CheatShowJammingWin()
    {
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
        LevelEndWithFailure();
        EndLevelThenShowStartBox();
    }
}
