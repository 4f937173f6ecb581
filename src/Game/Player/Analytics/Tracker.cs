/*
 * Names the events about the player's session, the device and the panels, and fixes the order of
 * their values. They go through Record, which adds UserLevel, to Track in the base class, which
 * stamps them, drops repeats within a second while checkUnique is set, and queues them. OnCreated
 * registers the tracker, and from then on Instance finds it. Empty strings among the values hold a
 * place: a batch leaves them out but numbers the others by position.
 */
using System.Globalization;
using static System.FormattableString;

namespace orvel.game;

/// <summary>
/// The catalogue of what can be recorded about a game: one call for each event. This part is about the player and the machine.
/// </summary>
public sealed partial class Tracker : VaxoTracker
{
    /// <summary>None until the game is launched; call it with "?.".</summary>
    public static Tracker? Instance => World.Current.TryGetSingle<Tracker>(out var tracker) ? tracker.OrNull() : null;

    /// <summary>The level that most events carry.</summary>
    public static int UserLevel =>
        Game is { currLevel: -1, isMapScene: true, User.CurrentMap: MapType.BeachParty } ? BeachLevel : UserMainLevel;

    /// <summary>
    /// A level in play wins. With currLevel at -1 it is the one after the highest passed, so 41
    /// passed gives 42; without a game or a player it is 0.
    /// </summary>
    public static int UserMainLevel =>
        Game is { currLevel: not -1 } playing ? playing.currLevel : (Game?.User?.CurrMaxLevel + 1) ?? 0;

    private static int BeachLevel => ActivityManager.Instance.GetLevelId(LevelGroupType.BeachActivity);

    private static GameManager Game => GameManager.Instance;

    private static UserModel User => Game.User!;

    /// <summary>
    /// Energy 5 and cash 1200 give "5.1200".
    /// </summary>
    private static string Resources => Dotted(User.EnergyStatus.Energy, User.Cash);

    /// <summary>
    /// Pairs of id and stock in this fixed order, joined by semicolons. The cast gives the
    /// bracketed list a type, without which Select could not be called on it.
    /// </summary>
    public static string GetPropsInfo() => string.Join(';', ((string[])
    [
        UserModel.GetSystemId(SysteItemType.StartProp, StartPropType.Stripe),
        UserModel.GetSystemId(SysteItemType.StartProp, StartPropType.Square),
        UserModel.GetSystemId(SysteItemType.StartProp, StartPropType.ColorBomb),
        UserModel.GetSystemId(SysteItemType.Prop, PropsType.Spoon),
    ]).Select(id => Dotted(id, User.GetProp(id))));

    /// <summary>Records any event, at the player's level.</summary>
    public void Record(string action, params object?[] values) => Track(action, UserLevel, values);

    public void TrackTechLog(string log) => Record("techLog", log);

    /// <summary>Once for each new id that the device takes.</summary>
    public void CheckTrackChangeId()
    {
        var id = NativeUtil.GetDeviceIdentifier().id;
        // The && keeps AddTrackChangeId from running while the device still has the id that events
        // are reported under. Where no id was stored yet, TrackId takes the current one, so there
        // is no change to tell.
        if (id != TrackId.id && User.AddTrackChangeId(id)) Record("changeID", id);
    }

    /// <summary>
    /// The empty fifth value keeps the connection at v6 and the time at v7.
    /// </summary>
    public void TrackLogin(int type) => Record(
        "login", Resources, GetPropsInfo(), User.EnergyStatus.OfflineEnergyRecover, type,
        "", (int)NetworkStatus.Instance.ConnectType, (long)TimeUtil.GetUTCTimestamp());

    public void TrackBackground(double onlineTime, double todayOnlineTime)
    {
        // Resources and GetPropsInfo read the player, so they must not be reached without one. The
        // casts cut off fractions: 75.9 seconds become 75.
        if (Game?.User != null) Record("background", Resources, GetPropsInfo(), (long)onlineTime, (long)todayOnlineTime);
    }

    public void TrackCrashReport(string type, string className, string methodName, string data) =>
        Record("crash_report", type, className, methodName, data);

    public void TrackSyncChoose(bool chooseServer, string localData, string serverData) =>
        Record("syncChoose", Bit(chooseServer), localData, serverData);

    public void TrackCheatOpen() => Record("damnit");

    /// <summary>
    /// Opening and closing share the name "Dialog", and v2 tells them apart as 1 or 0. The empty
    /// third value stands where closing has its type, so the detail is v4 in both.
    /// </summary>
    public void TrackPanelOpen(string panel, string detail) => Record("Dialog", panel, 1, "", detail);

    public void TrackPanelClose(string panel, int closeType, string detail) => Record("Dialog", panel, 0, closeType, detail);

    /// <param name="res">0 where the file has arrived.</param>
    /// <param name="asset">Which file.</param>
    /// <param name="errorMessage">Why it has not.</param>
    public void TrackADDownloadResult(int res, AssetInfo? asset, string errorMessage)
    {
        if (asset == null) return;
        // Only a failure names the error and the machine; on success both are empty and drop out
        // of a batch.
        var (error, device) = res == 0 ? ("", "") : (errorMessage, $"{DeviceModel} {OperatingSystemName}");
        Record("abDownload", asset.name, res, NetworkStatus.Instance.ConnectType,
            NativeUtil.GetFreeDiskSpace(), asset.hash, asset.bytesDownloaded, error, device);
    }

    /// <summary>
    /// 59.987 becomes "59.99", with a point whatever the machine's language.
    /// </summary>
    public void TrackFPS(string sceneType, float averageFPS, int warnCount, int errorCount, float timeLength) =>
        Record("fps", sceneType, Invariant($"{averageFPS:0.00}"), warnCount, errorCount, Invariant($"{timeLength:0.00}"));

    /// <summary>The second place is the signing key's, and always stays empty.</summary>
    public void TrackGameServerSignError(string message, string sign) => Record("gameServerSignError", message, "", sign);

    public void TrackPushLocal(int id) => Record("pushLocal", id);

    public void TrackLoginPush(int id, string source) => Record("loginPush", id, source);

    public void TrackUserProfile()
    {
        var screen = Invariant($"{World.Screen.Width}*{World.Screen.Height}");
        Record("userProfile", NativeUtil.GetSimOperatorName(), World.DeviceLanguage, screen);
    }

    public void TrackUserStatus() => Record("userStatus", NativeUtil.GetIsCharging(), NativeUtil.GetBatteryQuantity());

    public void TrackDebugASTC() => Record("TrackDebugASTC", GameConfig.SupportASTCFormat(), "", GameConfig.IsLowMemoryDevice());

    protected override void OnCreated()
    {
        base.OnCreated();
        World.SetSingle(this);
    }

    /// <summary>
    /// A bare bool would be written as "True" or "False".
    /// </summary>
    private static int Bit(bool flag) => flag ? 1 : 0;

    private static string Dotted(params object[] values) =>
        string.Join('.', values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture)));
}
