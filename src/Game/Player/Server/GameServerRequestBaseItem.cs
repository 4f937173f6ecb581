namespace orvel.game;

/// <summary>What is kept of a request while it waits: the command and its JSON body.</summary>
public sealed class GameServerRequestBaseItem(GameServerRequestCmd cmd, string message)
{
    public GameServerRequestCmd cmd { get; } = cmd;

    public string message { get; } = message;
}
