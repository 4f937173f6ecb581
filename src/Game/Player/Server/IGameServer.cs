namespace orvel.game;

/// <summary>Carries requests to a server. While the world has none, requests are dropped and nothing answers.</summary>
public interface IGameServer
{
    /// <summary>Calls back at most once, on the game's thread, with the result code and the answer.</summary>
    void Send(string url, string message, Action<int, CustomJSONObject?> answered);
}
