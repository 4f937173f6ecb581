using System.Reflection;

namespace orvel.game;

/// <summary>What the game asks of its developer tools. Without them every answer is no.</summary>
public sealed class DevTools
{
    private bool _isDeveloper;

    public static DevTools Current => World.Current.Single<DevTools>();

    /// <summary>Raised with the new answer to <see cref="IsDeveloper"/>.</summary>
    public event Action<bool>? DeveloperChanged;

    /// <summary>The player may use the developer tools.</summary>
    public bool IsDeveloper
    {
        get => _isDeveloper;
        set
        {
            if (_isDeveloper == value) return;
            _isDeveloper = value;
            DeveloperChanged?.Invoke(value);
        }
    }

    /// <summary>Where the tools keep their own templates and scenes.</summary>
    public Assembly? Assembly { get; set; }

    /// <summary>The game's code, and the tools' if they are there.</summary>
    public Assembly[] Assemblies => Assembly == null ? [typeof(DevTools).Assembly] : [typeof(DevTools).Assembly, Assembly];

    /// <summary>A robot plays the levels, so that the player can't.</summary>
    public bool IsRobotPlaying { get; set; }

    /// <summary>The robot also decides what follows a level.</summary>
    public Func<bool> RobotDecidesWhatFollows { get; set; } = static () => false;

    /// <summary>The robot goes from level to level.</summary>
    public Func<bool> RobotChangesLevels { get; set; } = static () => false;

    /// <summary>Asked when a level is won: true where the robot goes on by itself, and nothing is to be shown.</summary>
    public Func<bool> RobotGoesOnAfterWin { get; set; } = static () => false;

    /// <summary>
    /// Told the name of a stretch whose frames are worth counting when it begins; an empty name only ends the last.
    /// </summary>
    public Action<string>? StretchBegins { get; set; }

    /// <summary>Told whether a level was won, with the moves that were left and the coins that it brought.</summary>
    public Action<bool, int, int>? LevelEnded { get; set; }

    /// <summary>The switch that offers the daily bonus again and again.</summary>
    public bool dailyBonusAlwaysOpen { get; set; }

    public bool GivesBonusAlways => IsDeveloper && dailyBonusAlwaysOpen;

    /// <summary>Every style that is put on is seen being put together.</summary>
    public bool changeSkinPlayAnim { get; set; }

    /// <summary>The visits that every wishing tree shows; below 0, its own.</summary>
    public int wishingTapsCount { get; set; } = -1;

    public bool IsInLevelEditorMode { get; set; }

    /// <summary>What every speech bubble says instead of its own text; empty for nothing.</summary>
    public string TestBubbleKey { get; set; } = "";

    /// <summary>The announcement that follows every move; empty for the one that the move has earned.</summary>
    public string comboAnim { get; set; } = "";

    /// <summary>The address of a game server that goes before all others; empty for none.</summary>
    public string diyGameServerURL { get; set; } = "";

    public IPlayRecorder? Recorder { get; set; }

    /// <summary>A developer has pressed this letter in this frame, and not to write it into a field.</summary>
    public bool IsPressed(char letter) =>
        IsDeveloper
            && World.Current.Pointers.Focused == null
            && World.Current.Input.Text.Contains(letter, StringComparison.OrdinalIgnoreCase);

    /// <summary>Says how the run begins. That is no change, so nobody is told.</summary>
    public void BeginAs(bool isDeveloper) => _isDeveloper = isDeveloper;
}
