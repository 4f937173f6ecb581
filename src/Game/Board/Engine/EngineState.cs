namespace orvel.game;

public enum EngineState
{
    Destroyed = -1,
    Created = 0,
    Initialized = 1,

    /// <summary>A move is running.</summary>
    RoundRunning = 2,

    /// <summary>The last move has ended.</summary>
    RoundEnded = 3,
}
