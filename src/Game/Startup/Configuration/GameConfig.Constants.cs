namespace orvel.game;

// Fixed numbers that several subsystems share. Those of a single rule stand with the rule.
public sealed partial class GameConfig
{
    // Swaps and eliminations, in seconds.
    public const float SWAP_TIME = 0.167f;
    public const float ELIMINATE_TIME = 0.334f;

    // Falling pieces; speeds in cells a second.
    public const float MOVE_SPEED = 3.3f;
    public const float MOVE_SPEED_MAX = 18f;
    public const float MOVE_ACCELERATION = 28f;

    /// <summary>Seconds between two showings of where pieces fall.</summary>
    public const float DIR_INTERVAL = 20;

    public const int SKINGROUP_INIT_COUNT = 3;

    /// <summary>Configuration versions by group.</summary>
    public static readonly IReadOnlyList<int> CONF_VERSIONS = [200000, 200001, 200002];
}
