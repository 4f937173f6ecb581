/*
 * Declares compile-time constants only, with no state and no code that runs. Being `const`, a
 * value is copied into whatever code names it when that code is compiled, so another assembly
 * using one would keep the former number until it is rebuilt.
 */
namespace orvel.game;

// Numbers and switches that describe the rules as they are built. Nothing reads them, so a change here changes nothing.
public sealed partial class GameConfig
{
    public const float SWAP_SCALE = 1.3f;
    public const float GIFT_ELIMINATE_TIME = 0;
    public const float FORM_BOMB_TIME = 0.167f;
    public const float COMPLEX_SQUAREMATCH_TIME = 0.18f;
    public const float GIFT_GATHER_TIME = 0.15f;
    public const float STRIPED_EXPLODE_INTERVAL = 0.05f;
    public const float SQUARE_STRIP_EXPLODE_DELAY = 0.2f;
    public const float BOMB_SQUARE_SECOND_DELAY = 0.3f;
    /// <summary>
    /// The suffix makes this a float division: 1 / 60f is about 0.0167, while 1 / 60 would divide
    /// integers and give 0.
    /// </summary>
    public const float SQUARE_EXPLODE_TIME = 1 / 60f;
    public const float SQUARE_STRIP_EXPLODE_TIME = 1 / 60f;
    public const float BIG_SQUARE_EXPLODE_TIME = 1 / 60f;
    public const float COLOR_WITH_COLOR_INTERVAL = 0.03f;
    public const float COLOR_TRAIL_FLY_TIME = 0.2f;
    public const float COLOR_EXPLODE_TIME = 0.2f;
    public const float DYE_TRIGGER_INTERVAL = 0.05f;
    public const float DYE_BUBBLE_SPLASH_TIME = 0.5f;
    public const float DYE_EXPLODE_TIME = 0.2f;
    public const float DYE_DELAY_TIME = 0.1f;
    public const float SPRAWL_JAM_INTERVAL = 0.1f;
    public const float JAMMING_TIME_DURATION = 2.1f;
    public const float MOVE_ACCELERATION_OUT_OF_VIEW = 8;
    public const float BUBBLE_MOVE_SPEED = 4;
    /// <summary>
    /// About 0.083, five times the 1 / 60f above; the suffix is needed here too.
    /// </summary>
    public const float MOVE_END_CHECK_DELAY = 1 / 12f;
    public const int WINDOW_BG_PER_LEVEL = 15;
    public const int WINDOW_BG_COUNT = 8;
    public const int OpenedMapZone = 2;

    // Which kinds of elimination hit the neighbouring cells too.
    public const bool MATCH_TRIGGER_SIDEELIM = true;
    public const bool EXPLOSION_TRIGGER_SIDEELIM = true;
    public const bool DESTRUCT_TRIGGER_SIDEELIM = false;
    public const bool SPOON_TRIGGER_SIDEELIM = true;
    public const bool CRUSH_WHEN_ELIMINATED = true;
    public const bool CRUSH_WHEN_SIDEELIMED = false;

    public const bool DEBUG_MOVE_INFO = false;
}
