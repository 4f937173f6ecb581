namespace Stage;

/// <content>What can be seen of it.</content>
public sealed partial class World
{
    /// <summary>Everything that is drawn, in order.</summary>
    public DrawList Drawing { get; } = new();

    /// <summary>How large the picture is.</summary>
    public Screen Screen { get; } = new();
}
