namespace orvel.game;

// The fixed numbers of the game. Times are seconds, speeds are cells a second.
public sealed partial class GameConfig
{
    // Swaps and eliminations.
    public const float SWAP_TIME = 0.167f;
    public const float ELIMINATE_TIME = 0.334f;
    public const float COMPLEX_BORN_TIME = 0.3f;
    public const float COMPLEX_GATHER_TIME = 0.1f;
    public const float COMPLEX_COMBIN_TIME = 0.7f;

    // Striped and square pieces.
    public const float STRIPED_EXPLODE_SPEED = 19;
    public const float STRIPED_EXPLODE_TIME = 0.4f;
    public const float SQUARE_STRIP_DELAY = 0.2f;
    public const float SQUARE_2ND_EXPLODE_DELAY = 0.3f;
    public const float SQUARE_EXPLODE_RECV_DELAY = 0.5f;
    public const int CrossBombArea = 2;

    // Colour pieces.
    public const float COLOR_COLOR_EXPLODE_DELAY = 2.7f;
    public const float COLOR_COLOR_EXPLODE_DELAY_MAGIC_MIRROR = 0.6f;
    public const float COLOR_COLOR_EXPLODE_SPEED = 12;
    public const float COLOR_COLOR_EXPLODE_TIME = 1.2f;
    public const float COLOR_TRIGGER_INTERVAL = 0.2f;
    public const float COLOR_START_TRAIL_INTERVAL = 0.05f;
    public const float COLOR_DELAY_TIME = 0.6f;
    public const float COLOR_PROP_DELAY_TIME = 1.55f;

    // Dye and jam.
    public const float JAMMING_TIME_MAX_TRIGGER_INTERVAL = 0.7f;
    public const float JAMMING_TIME_MIN_TRIGGER_INTERVAL = 0.1f;

    // Items of the board.
    public const int HONEYJAR_HONEY_COUNT = 9;
    public const float HONEYJAR_EXPLODE_SPEED = 8;
    public const int FLYMOB_ROUND_MAX_FILL_NUM = 2;
    public const float FLYMOB_RECV_DELAY = 0.35f;
    public const float MICEBOX_RECV_DELAY = 0.5f;
    public const float ANTIQUEBOX_RECV_DELAY = 0.35f;
    public const float FIREWORK_RECV_DELAY = 1.25f;

    // Falling, rising and flying.
    public const float MOVE_SPEED = 3.3f;
    public const float MOVE_SPEED_MAX = 18;
    public const float MOVE_ACCELERATION = 28;
    public const float ANIM_BUBBLE_MOVE_TIME = 0.467f;
    public const float CONVEYOR_MOVE_SPEED = 6;
    public const float ITEM_FLY_TO_TARGET = 0.8f;

    /// <summary>Between two showings of where pieces fall.</summary>
    public const float DIR_INTERVAL = 20;

    // Boosters.
    public const float PROP_SPOON_TIME = 1.3f;
    public const float PROP_CROSS_TIME = 0.8f;
    public const float PROP_COLOR_TIME = 0.4f;
    public const float PROP_ADD_5_MOVES = 0.1f;

    // The view of the board, and the map.
    public const int DEFAULT_MAX_VISIBLE_ROWS = 9;
    public const int DEFAULT_MAX_VISIBLE_COLS = 12;
    public const int PARTICLE_ZOREDER = -10;
    public const float MAP_EDITORHOLD_BASE = 0.2f;
    public const float MAP_EDITORHOLD_THRESHOLD = 0.5f;
    public const int SKINGROUP_INIT_COUNT = 3;
    public const int AVATAR_COUNT = 15;
    public const float VISIT_WAIT_SERVER_TIME_LENGTH = 7;

    /// <summary>Configuration versions by group.</summary>
    public static readonly IReadOnlyList<int> CONF_VERSIONS = [200000, 200001, 200002];

    /// <summary>The bundles that are fetched before all others.</summary>
    public static readonly IReadOnlyList<string> AUTO_DOWNLOAD_AB = ["musics.ab"];

    // Switches are properties: behind a constant the compiler would refuse the branch that is not taken.

    /// <summary>Four pieces in a square are a match.</summary>
    public static bool MATCH_FOURSQUARE => true;

    public static bool MATCH_DYE_BOMB => false;

    /// <summary>The set of rules that the board plays by: 0 in the game, 1 where special pieces have colours.</summary>
    public static int BRUME_TYPE => World.CurrentOrNull is { } world && world.TryGetSingle<ColoredRules>(out _) ? 1 : 0;
}
