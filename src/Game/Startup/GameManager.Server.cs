/*
 * Wakes the outward helpers and downloads with or without a player's document; the tracker feed
 * and server calls need one.
 */
namespace orvel.game;

/// <content>Starting what faces outward.</content>
public sealed partial class GameManager
{
    /// <summary>Once the game is launched.</summary>
    private void InitOutside()
    {
        _ = AdjustHelper.Instance;
        _ = NotificationManager.Instance;
        InitDownloads();
        UpdateDownloadResourceStatus();
        // Without this return, reading devId below would throw on null.
        if (User == null) return;
        TrackerFeed.Begin();
        GameServerHelper.Instance.GetIfSrUser(User.devId);
        GameServerHelper.Instance.Greet();
    }
}
