namespace orvel.game;

/// <summary>What the game asks of its developer tools. Without them every answer is no.</summary>
public sealed class DevTools
{
    public static DevTools Current => World.Current.Single<DevTools>();

    /// <summary>The player may use the developer tools.</summary>
    public bool IsDeveloper { get; set; }

    /// <summary>What every speech bubble says instead of its own text; empty for nothing.</summary>
    public string TestBubbleKey { get; set; } = "";
}
