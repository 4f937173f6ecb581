/*
 * Opens and closes the booster sale under a key made of id and type, so hiding needs the same pair
 * as showing.
 */
namespace orvel.game;

/// <content>Boosters for coins.</content>
public sealed partial class PopupPanelManager
{
    public void ShowPropBuyBox(PropBuyInfo data, PopupPanelWayType wayType) =>
        Show<Popups.PropBuyBox>(data, wayType, ItemKeyOf(data.id, data.type));

    public void HidePropBuyBox(PopupPanel popup, PropBuyInfo data, PopupPanelWayType wayType, PopupPanelCloseType closeType) =>
        Hide<Popups.PropBuyBox>(popup, closeType, wayType, ItemKeyOf(data.id, data.type));
}
