namespace orvel.game;

/// <summary>Says which template a class of boxes is made from, and under which number its openings are counted.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class BoxAttribute(string url, PopupPanelType trackId = PopupPanelType.Default) : Attribute
{
    public string Url { get; } = url;

    public PopupPanelType TrackId { get; } = trackId;

    /// <summary>Folders of pictures that it shows and not every scene holds. It opens once they are there.</summary>
    public string[] Art { get; init; } = [];
}
