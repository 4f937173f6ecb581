/*
 * Closes through PopupPanelManager, and the back key takes the same way as OnClose.
 */
namespace orvel.game;

/// <summary>Tells that the disk is full.</summary>
[Box("Popup/NotEnoughStorageBox", PopupPanelType.NotEnoughStorageBox)]
public sealed class NotEnoughStorageBox : PopupPanel
{
    public void OnClose() => PopupPanelManager.Current?.HideNotEnoughStorageBox(this);

    protected override void OnEscape() => OnClose();
}
