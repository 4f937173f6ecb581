namespace orvel.game;

/// <summary>
/// Plays rewarded videos. One makes itself known with <c>World.SetSingle&lt;IVideoSdk&gt;</c> before the game starts; else those
/// of the publisher are shown.
/// </summary>
public interface IVideoSdk
{
    bool IsReady { get; }

    /// <param name="key">The build's key with it.</param>
    /// <param name="receiver">Hears its events, such as "LOADEDREWARDED", on the game's thread.</param>
    void Start(string key, Action<string> receiver);

    void Load();

    /// <param name="placement">May be empty.</param>
    void Show(string placement);
}
