/*
 * Holds back an event's files on a local server to show that the event waits at Opened and becomes
 * Started only once they arrive. The manifest is written and the network set up before Init, and
 * the server's pace is released after the first check.
 */
using Game.Tests.Startup;

namespace Game.Tests.Events;

public sealed class EventDownloadTests
{
    [Theory]
    [InlineData(ActivityType.ToyCarEvent, "dailyeventtoycar.ab")]
    [InlineData(ActivityType.DailyEvent_Balloon_A, "dailyeventballoon.ab")]
    [InlineData(BeachPartyEvent.Kind, "beachpartyevent.ab")]
    public void An_event_begins_when_its_files_have_been_fetched(ActivityType type, string bundle)
    {
        // Unsettled, the player only presses play, which leaves time to set up the download before
        // the home is pressed through.
        using var player = new EventPlayer(type, settles: false);
        using var server = new FileServer(new byte[5000], "") { Pace = new(0) };
        var bundles = AssetBundleManager.Instance;
        var manifest = bundles.GetCurrentAssetFile("bigmap.dat");
        Directory.CreateDirectory(Path.GetDirectoryName(manifest)!);
        // The size matches the 5000 bytes that the server holds. With two dollar signs only the
        // doubled braces are filled in, so the first case is named "big-dailyeventtoycar.ab".
        File.WriteAllText(
            manifest, Crypter.EncryptToBase64String(
                $$"""{"assets":[{"name":"big-{{bundle}}","size":5000,"hash":"","pack":"?"}]}""", BuildKeys.Manifest));
        bundles.Host = server.Url;
        NetworkStatus.Instance.Reachability = static () => NetworkStatusConnectType.Wifi;
        NetworkStatus.Instance.UpdateConnectType();
        bundles.Init("big", "big", server.Url, "", null);
        player.Settle();
        Assert.Equal(ActivityStatus.Opened, ActivityManager.Instance.GetActivityStatus(type));

        server.Pace.Release(20);
        RealTime.Until(player.World, () => ActivityManager.Instance.GetActivityStatus(type) == ActivityStatus.Started);
        player.Settle();
        Assert.True(ActivityManager.Instance.GetIsShowMapEntry(type));
        Assert.True(ActivityManager.Instance.GetUserModel(type)!.isOpenCutsceneFinished);
    }
}
