namespace orvel.game;

/// <summary>The configuration of the game: its tables, its levels and its fixed numbers.</summary>
public sealed partial class GameConfig : Singleton<GameConfig>
{
    /// <summary>Seconds without a move until a hint shows. The level settings replace it.</summary>
    public static float HINT_INTERVAL
    {
        get => World.Current.Single<Settings>().HintInterval;
        set => World.Current.Single<Settings>().HintInterval = value;
    }

    private sealed class Settings
    {
        public float HintInterval { get; set; } = 5;
    }
}
