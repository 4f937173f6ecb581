namespace orvel.game;

/// <summary>The bonus phase of a level that is as good as won.</summary>
public sealed class LevelWinDemo : LevelDemo
{
    protected override int Level => 5;

    protected override void Play(LevelController play) => play.After(2, play.CheatShowJammingWin);
}
