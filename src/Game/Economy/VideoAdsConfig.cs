namespace orvel.game;

/// <summary>What players get for watching a video, by group of players.</summary>
public sealed class VideoAdsConfig() : RowTables("VideoAdsConfig", "VideoAdsConfig_a", "VideoAdsConfig_b")
{
    public static VideoAdsConfig Current => World.Current.Single<VideoAdsConfig>();
}
