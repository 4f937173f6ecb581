namespace Game.Tests.Player;

/// <summary>Holds every request until the test answers it.</summary>
public sealed class ScriptedServer : IGameServer
{
    private readonly List<(CustomJSONObject Message, Action<int, CustomJSONObject?> Answered)> _open = [];

    public string Waiting => string.Join(' ', _open.Select(request => request.Message.GetString("cmd", "")));

    public void Send(string url, string message, Action<int, CustomJSONObject?> answered) =>
        _open.Add((CustomJSON.Deserialize(message, false)!, answered));

    /// <summary>Answers the oldest request for a player without ids, and returns it.</summary>
    public CustomJSONObject Answer(string members = "", int code = 0)
    {
        var (message, answered) = _open[0];
        _open.RemoveAt(0);
        var answer = CustomJSON.Deserialize("{" + members + "}", false)!;
        answer.Set("devId", answer.GetString("devId", ""));
        answer.Set("fbId", "");
        answered(code, answer);
        return message;
    }
}
