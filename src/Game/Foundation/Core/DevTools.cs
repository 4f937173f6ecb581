namespace orvel.game;

/// <summary>What the game asks of its developer tools. Without them every answer is no.</summary>
public sealed class DevTools
{
    public static DevTools Current => World.Current.Single<DevTools>();

    /// <summary>Raised with the new answer to <see cref="IsDeveloper"/>.</summary>
    public event Action<bool>? DeveloperChanged;

    /// <summary>The player may use the developer tools.</summary>
    public bool IsDeveloper
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            DeveloperChanged?.Invoke(value);
        }
    }

    public bool IsRobotPlaying { get; set; }

    public bool IsInLevelEditorMode { get; set; }

    /// <summary>What every speech bubble says instead of its own text; empty for nothing.</summary>
    public string TestBubbleKey { get; set; } = "";
}
