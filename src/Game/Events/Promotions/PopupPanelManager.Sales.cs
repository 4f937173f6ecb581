namespace orvel.game;

/// <content>The boxes of the promotions.</content>
public sealed partial class PopupPanelManager
{
    /// <summary>False where the store names no price; a player who asked is then told.</summary>
    public bool ShowSaleBox<T>(DiamondPayItem? payItem, string source, bool auto) where T : SaleBox
    {
        var canBuy = SaleBox.PriceAvailable(payItem);
        if (canBuy) Show<T>(payItem, trackV4: source);
        else if (!auto) ShowNetworkDisconnectivityBox();
        return canBuy;
    }
}
