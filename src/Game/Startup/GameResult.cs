namespace orvel.game;

/// <summary>How an attempt at a level ended.</summary>
public enum GameResult
{
    Pass,
    Fail,
    Quit,
}
