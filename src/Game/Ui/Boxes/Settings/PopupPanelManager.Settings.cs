/*
 * Opens and closes the settings box through Show and Hide.
 */
namespace orvel.game;

public sealed partial class PopupPanelManager
{
    public void ShowSettingBox() => Show<SettingBox>();

    public void HideSettingBox(PopupPanel popup, PopupPanelCloseType closeType) => Hide<SettingBox>(popup, closeType);
}
