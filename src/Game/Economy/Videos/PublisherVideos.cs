/*
 * Translates the answers of IPublisherServices into the event texts that BrumeVideoAds
 * understands. Start must come first, or Load and End have no one to tell.
 */
namespace orvel.game;

/// <summary>The videos of whoever sells the game. Without a publisher none is ever ready.</summary>
public sealed class PublisherVideos : IVideoSdk
{
    private Action<string>? _tell;

    public bool IsReady => IPublisherServices.Current?.HasVideo("") == true;

    public void Start(string key, Action<string> receiver) => _tell = receiver;

    public void Load() => _tell?.Invoke(IsReady ? "LOADEDREWARDED" : "LOADREWARDEDFAILED");

    public void Show(string placement)
    {
        if (IPublisherServices.Current is { } publisher) publisher.ShowVideo(placement, End);
        else End(ServiceAnswer.Failed);
    }

    private void End(ServiceAnswer answer)
    {
        if (answer != ServiceAnswer.Success)
        {
            _tell?.Invoke(answer == ServiceAnswer.Cancelled ? "USERCLOSEDEARLY" : "REWARDREJECTED");
        }

        // Comes last, as BrumeVideoAds settles the reward on it; after a success it comes alone,
        // since the reward is presumed earned.
        _tell?.Invoke("HIDDENREWARDED");
    }
}
