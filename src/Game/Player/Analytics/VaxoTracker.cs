using System.Globalization;
using System.Runtime.InteropServices;

namespace orvel.game;

/// <summary>Stamps events and keeps them in a queue that outlives the program. Nothing here sends them.</summary>
public partial class VaxoTracker : Component
{
    /// <summary>Nobody empties the queue, so it forgets its oldest events.</summary>
    public const int MostEvents = 2000;

    /// <summary>The number of the one format that our textures have, RGBA with a byte each.</summary>
    private const int Rgba32 = 4;

    private readonly HashSet<string> _cacheCheckUniqueKeys = [];
    private string _facebookId = "";
    private int _cacheTime;

    public bool isOn { get; set; } = true;

    public string appId { get; set; } = BuildKeys.TrackingApp;

    public string signKey { private get; set; } = BuildKeys.TrackingSign;

    /// <summary>Drops an event that has been recorded in the same second.</summary>
    public bool checkUnique { get; set; } = true;

    public int confVersion { get; set; }

    /// <summary>A desktop has no model name; the kind of its processor stands in.</summary>
    protected static string DeviceModel => RuntimeInformation.OSArchitecture.ToString();

    protected static string OperatingSystemName => RuntimeInformation.OSDescription;

    public static string GetClientType() => GameConfig.platform;

    /// <summary>Writes ascending numbers as runs in hex: 1, 2, 3, 4 and 7 become "1-4|7".</summary>
    public static string FormatRuns(IEnumerable<int> ascending) => string.Join('|', ascending
        .Select((number, place) => (number, run: number - place)).GroupBy(one => one.run, one => one.number)
        .Select(run => run.Count() > 1 ? $"{run.First():X}-{run.Count():X}" : $"{run.First():X}"));

    public void UpdateUser(string facebookId) => _facebookId = facebookId;

    public void Track(string action, int level, params object?[] values) => Track(action, level, true, values);

    /// <summary>Numbers are written in decimal, enumerations by name. What does not persist lives in memory only.</summary>
    public void Track(string action, int level, bool persist, object?[] values)
    {
        if (!isOn) return;
        var item = BuildTrackItem(action, level, persist, values);
        if (checkUnique)
        {
            if (item.time != _cacheTime) _cacheCheckUniqueKeys.Clear();
            _cacheTime = item.time;
            if (!_cacheCheckUniqueKeys.Add(item.GetUniqueKey())) return;
        }

        Enqueue(item);
    }

    public TrackItem BuildTrackItem(string action, int level, bool persist, object?[] values) => new(
        (int)TimeUtil.GetUTCTimestamp(),
        action,
        Array.ConvertAll(values, value => Convert.ToString(value, CultureInfo.InvariantCulture) ?? ""),
        level,
        confVersion,
        GameServerRequestItem.BuildVersion,
        persist);

    /// <summary>The form in which a batch would travel; none for no events.</summary>
    public CustomJSONObject? BuildTrackMessage(IReadOnlyList<TrackItem>? items)
    {
        if (items is not [var first, ..]) return null;
        var json = CustomJSONObject.CreateDict();
        json.Add("app", appId);
        json.Add("client", GetClientType());
        json.Add("uid", TrackId.id);
        json.Add("confVersion", first.confVersion);
        json.Add("ver", first.appVersion);
        json.Add("fbid", _facebookId);
        json.Add("events", JsonSets.Write(items.Select(Describe)));
        return json;
    }

    public (string Text, string Sign) BuildMessage(IReadOnlyList<TrackItem>? items)
    {
        if (BuildTrackMessage(items) is not { } message) return ("", "");
        var text = CustomJSON.Serialize(message, true);
        return (text, RIZavozidu.Md5Sum(text + signKey));
    }

    public void TrackInstall() =>
        Track("install", 0, DeviceModel, OperatingSystemName, TrackId.type, World.Clock.Zone.GetUtcOffset(World.Clock.UtcNow));

    /// <summary>The game is not told which graphics device draws it, so those places stay empty.</summary>
    public void TrackDeviceInfo() => Track(
        "device_info", 0, DeviceModel, OperatingSystemName,
        GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20, "", "", "OpenGL", FormatRuns([Rgba32]), "");

    private static CustomJSONObject Describe(TrackItem item)
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("action", item.action);
        json.Add("level", item.level);
        json.Add("time", item.time.ToString(CultureInfo.InvariantCulture));
        foreach (var (place, value) in item.v.Index())
        {
            if (!string.IsNullOrEmpty(value)) json.Add($"v{place + 1}", value);
        }

        return json;
    }
}
