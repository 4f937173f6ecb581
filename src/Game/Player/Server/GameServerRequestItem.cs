using System.Globalization;

namespace orvel.game;

/// <summary>Takes an answer. The code is 0 for success; -1 and -2 are failures that no second try mends.</summary>
public delegate void ItemRequestResult(int ret, GameServerRequestItem requstItem, CustomJSONObject? res);

/// <summary>A request on its way.</summary>
public sealed class GameServerRequestItem(GameServerRequestBaseItem baseItem)
{
    private const int Malformed = -1;

    public static string BuildVersion { get; } = typeof(GameServerRequestItem).Assembly.GetName().Version?.ToString(3) ?? "";

    public GameServerRequestBaseItem baseItem { get; } = baseItem;

    public List<ItemRequestResult> callBack { get; } = [];

    public static string Store() => "GooglePlay";

    /// <summary>What JSON of the wrong shape makes its reader throw.</summary>
    internal static bool IsUnreadable(Exception error) =>
        error is FormatException or InvalidCastException or OverflowException or InvalidOperationException;

    /// <summary>The body in its envelope, as it goes out.</summary>
    public string GetMessage()
    {
        var body = StringUtil.DeserializeFromStringToQKJson(baseItem.message);
        var json = body is { isDict: true } ? body : CustomJSONObject.CreateDict();
        json.Add("cmd", baseItem.cmd.ToString());
        json.Add("time", TimeUtil.GetUTCTimestamp(true).ToString(CultureInfo.InvariantCulture));
        json.Add("buildVersion", BuildVersion);
        json.Add("store", Store());
        return json.ToString();
    }

    /// <summary>A handler that can't read its answer hears of a failure instead, so that nothing waits for ever.</summary>
    public void Answer(int ret, CustomJSONObject? res)
    {
        foreach (var handler in callBack)
        {
            try
            {
                if (res is { isDict: false, isNull: false }) throw new FormatException("It is no JSON object.");
                handler(ret, this, res is { isDict: true } ? res : null);
            }
            catch (Exception error) when (IsUnreadable(error))
            {
                GameDebug.LogError($"The server's answer to {baseItem.cmd} can't be read: {error.Message}");
                handler(Malformed, this, null);
            }
        }
    }
}
