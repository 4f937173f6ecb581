namespace orvel.game;

/// <summary>
/// How levels ended, for scripts: each end is told once. One that runs out of moves is lost, and ends again if more are
/// bought.
/// </summary>
public sealed class LevelEnds
{
    private readonly Queue<string> _untold = new();

    public LevelEnds() => DevTools.Current.LevelEnded = Add;

    public static LevelEnds Instance => World.Current.Single<LevelEnds>();

    /// <summary>
    /// The next end that nobody has asked for yet, such as "won, 7 moves left, 120 coins"; null while there is none.
    /// </summary>
    public string? Next() => _untold.TryDequeue(out var end) ? end : null;

    private void Add(bool isWon, int movesLeft, int coins) =>
        _untold.Enqueue($"{(isWon ? "won" : "lost")}, {movesLeft} moves left, {coins} coins");
}
