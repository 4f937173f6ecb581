using Velkit.Net;

namespace orvel.game;

/// <content>For developers: the server's clock, and the one that it keeps for this player. Each answers in UTC seconds.</content>
public sealed partial class GameServerHelper
{
    /// <summary>Where the general time is asked; the game server's own address while it is empty.</summary>
    public string urlGeneral { get; set; } = "";

    private static string Device => "devId=" + Uri.EscapeDataString(User.devId);

    private static string Player => $"{Device}&fbId={Uri.EscapeDataString(User.fbId)}";

    public void GetRealTime(Action<WebAnswer> callBack) =>
        Query((urlGeneral.Length > 0 ? urlGeneral : GetUrlCommon()) + "/time", callBack);

    public void GetUserTime(Action<WebAnswer> callBack) => Query($"{GetUrlCommon()}/time?{Player}", callBack);

    public void SetUserTimeOffset(long seconds, Action<WebAnswer> callBack) =>
        Query(FormattableString.Invariant($"{GetUrlCommon()}/movetime?{Player}&timeLeap={seconds}"), callBack);

    public void ResetUserTime(Action<WebAnswer> callBack) => Query($"{GetUrlCommon()}/resettime?{Device}", callBack);

    private void Query(string url, Action<WebAnswer> callBack)
    {
        StartRoutine(Steps());

        IEnumerator<Wait?> Steps()
        {
            var answer = new WebAnswer(url);
            yield return answer;
            callBack(answer);
        }
    }
}
