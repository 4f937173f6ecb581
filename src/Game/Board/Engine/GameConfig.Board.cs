namespace orvel.game;

// The timing of the board, in seconds unless stated.
public sealed partial class GameConfig
{
    /// <summary>Squares of two by two count as matches.</summary>
    public const bool MATCH_FOURSQUARE = true;

    // Pieces gather into a special one; two special ones merge.
    public const float COMPLEX_GATHER_TIME = 0.1f;
    public const float COMPLEX_COMBIN_TIME = 0.7f;

    // Line explosions: cells a second, and how long they last at least.
    public const float STRIPED_EXPLODE_SPEED = 19;
    public const float STRIPED_EXPLODE_TIME = 0.4f;
    public const float SQUARE_STRIP_DELAY = 0.2f;

    // The colour bomb: between two lasers, before it hits, between two pieces it sets off, before the booster's shoots.
    public const float COLOR_START_TRAIL_INTERVAL = 0.05f;
    public const float COLOR_DELAY_TIME = 0.6f;
    public const float COLOR_TRIGGER_INTERVAL = 0.2f;
    public const float COLOR_PROP_DELAY_TIME = 1.55f;

    // Two colour bombs; the speed in rings a second.
    public const float COLOR_COLOR_EXPLODE_DELAY = 2.7f;
    public const float COLOR_COLOR_EXPLODE_DELAY_MAGIC_MIRROR = 0.6f;
    public const float COLOR_COLOR_EXPLODE_SPEED = 12;
    public const float COLOR_COLOR_EXPLODE_TIME = 1.2f;

    // How long emptied cells stay closed to falling pieces.
    public const float SQUARE_EXPLODE_RECV_DELAY = 0.5f;
    public const float FLYMOB_RECV_DELAY = 0.35f;
    public const float MICEBOX_RECV_DELAY = 0.5f;
    public const float ANTIQUEBOX_RECV_DELAY = 0.35f;
    public const float FIREWORK_RECV_DELAY = 1.25f;

    // From the use of a booster to its effect.
    public const float PROP_SPOON_TIME = 1.3f;
    public const float PROP_CROSS_TIME = 0.8f;
    public const float PROP_COLOR_TIME = 0.4f;
    public const float PROP_ADD_5_MOVES = 0.1f;

    // The longest and the shortest gap between two steps of the bonus phase.
    public const float JAMMING_TIME_MAX_TRIGGER_INTERVAL = 0.7f;
    public const float JAMMING_TIME_MIN_TRIGGER_INTERVAL = 0.1f;
}
