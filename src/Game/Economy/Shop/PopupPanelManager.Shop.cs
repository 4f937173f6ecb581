namespace orvel.game;

/// <content>The coin shop.</content>
public sealed partial class PopupPanelManager
{
    /// <summary>
    /// False where the store names no prices; a player who asked is then told why, or how coins are earned where there is no
    /// store at all. A box that sends the player here may only hide after true.
    /// </summary>
    public bool ShowDiamondShopBox(DiamondShopBoxInfo data, bool auto = false)
    {
        if (DiamondShopBox.PriceAvailable(data))
        {
            Show<DiamondShopBox>(data);
            return true;
        }

        if (auto) return false;

        // Without any store no connection would help. Who taps his coins lacks none, and wants to know what they are for.
        var line = data.paySourceVia == PaySourceVia.UserBar ? "shop.aboutCoins" : "shop.howToEarn";
        var howToEarn = new AlertInfo { content = LangConfig.Current.GetLangByKey(line), escapeEvent = static () => { } };
        if (IPublisherServices.Current == null) ShowAlert(PopupPanelType.NetworkDisconnectivityBox, howToEarn, AlertType.OK);
        else ShowNetworkDisconnectivityBox();
        return false;
    }

    public void HideDiamondShopBox(PopupPanel popup) => Hide<DiamondShopBox>(popup);

    /// <summary>Brings back the box that made room for the shop.</summary>
    internal void ReturnFromShop(DiamondShopBoxInfo shop)
    {
        if (shop.backType == null) return;
        var wish = CreateDefaultPopupPanelAnimInfo(shop.backType);
        wish.data = shop.data;
        wish.wayType = PopupPanelWayType.Recover;
        if (shop.data is PropBuyInfo booster) wish.trackV4 = ItemKeyOf(booster.id, booster.type);
        if (wish.trackV1 is PopupPanelType.EnergyBox or PopupPanelType.TimeSpeedUpBox or PopupPanelType.PropBuyBox
            or PopupPanelType.LevelFailedPropBuyBox) ShowBox(wish);
    }
}
