namespace orvel.game;

/// <summary>Says that what the player wanted needs a server.</summary>
[Box("Popup/NetworkDisconnectivityBox", PopupPanelType.NetworkDisconnectivityBox)]
public sealed class NetworkDisconnectivityBox : PopupPanel
{
    public void OnClose() => PopupPanelManager.Current?.HideNetworkDisconnectivityBox(this);

    protected override void OnEscape() => OnClose();
}
