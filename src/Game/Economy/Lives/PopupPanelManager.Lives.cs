/*
 * Opens and closes the lives box through the shared Show and Hide.
 */
namespace orvel.game;

/// <content>The lives box.</content>
public sealed partial class PopupPanelManager
{
    public void ShowEnergyBox(EnergyBoxInfo data, PopupPanelWayType wayType) => Show<EnergyBox>(data, wayType);

    /// <summary>
    /// Hide takes the close type before the way type.
    /// </summary>
    public void HideEnergyBox(PopupPanel popup, PopupPanelWayType wayType, PopupPanelCloseType closeType, string trackV4 = "") =>
        Hide<EnergyBox>(popup, closeType, wayType, trackV4);
}
