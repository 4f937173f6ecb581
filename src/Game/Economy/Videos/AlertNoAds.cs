namespace orvel.game;

/// <summary>Says that no video could be played.</summary>
[Box("Popup/Alert_NoAds", PopupPanelType.Alert_NoAds)]
public sealed class AlertNoAds : PopupPanel
{
    public void OnClose() => PopupPanelManager.Current?.HideNoVideoAdsBox(this);

    protected override void OnEscape() => OnClose();
}
