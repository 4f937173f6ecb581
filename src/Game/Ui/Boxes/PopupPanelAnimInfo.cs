namespace orvel.game;

/// <summary>One wish to open or to close a box.</summary>
public sealed class PopupPanelAnimInfo
{
    /// <summary>The class of the box.</summary>
    public Type? popupPanelType { get; set; }

    /// <summary>The path of its template.</summary>
    public string url { get; set; } = "";

    public PopupPanelWayType wayType { get; set; }

    /// <summary>What the box is to show.</summary>
    public object? data { get; set; }

    /// <summary>Pictures, or folders of them, that the box shows this time, beside those that it always does.</summary>
    public IEnumerable<string> Art { get; set; } = [];

    public PopupPanelType trackV1 { get; set; }

    /// <summary>How the player left it.</summary>
    public PopupPanelCloseType trackV3 { get; set; }

    public string trackV4 { get; set; } = "";

    /// <summary>Gets the box, once, right before it shows.</summary>
    public Action<PopupPanel>? onLoadDone { get; set; }

    /// <summary>Called where the box could not be made. Whoever waits for it goes on from here.</summary>
    public Action? onLoadFailed { get; set; }

    public void InvokeOnLoadDone(PopupPanel box)
    {
        var callback = onLoadDone;
        onLoadDone = null;
        callback?.Invoke(box);
    }

    public override string ToString() =>
        $"PopupPanelAnimInfo: popupPanelType = {popupPanelType}, url = {url}, wayType = {wayType}, data = {data}, " +
        $"trackV1 = {trackV1}, trackV3 = {trackV3}, trackV4 = {trackV4}, onLoadDone = {onLoadDone}";
}
