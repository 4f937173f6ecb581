namespace orvel.game;

/// <summary>The bonus phase of a level that is as good as won.</summary>
public sealed class LevelWinDemo : LevelDemo
{
    protected override int Level => 5;

    protected override void Play(LevelController play) => play.StartRoutine(Win(play));

    private static IEnumerator<Wait?> Win(LevelController play)
    {
        yield return Wait.Until(() => play.IsOperatable(true));
        play.CheatShowJammingWin();
    }
}
