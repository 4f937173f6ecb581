namespace orvel.game;

/// <summary>A button of the cheat panel. It takes its argument from the panel.</summary>
public sealed record CheatCommand(string Label, Action<CheatPanel> Run)
{
    /// <summary>The label without its colour.</summary>
    public string Name => Label.Split('<', '>') is [_, _, var words, _, _] ? words : Label;
}
