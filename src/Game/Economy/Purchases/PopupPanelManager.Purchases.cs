namespace orvel.game;

/// <content>The end of a purchase.</content>
public sealed partial class PopupPanelManager
{
    /// <summary>Who has cancelled knows it, and is shown nothing.</summary>
    public void ShowPurchasePromptBox(PurchasePromptBoxInfo data)
    {
        if (data.type == VaxoPurchaseResult.Cancel || PurchaseWish(data, nameof(ShowPurchasePromptBox)) is not { } wish) return;
        wish.data = data;
        ShowBox(wish);
    }

    public void HidePurchasePromptBox(PopupPanel popup, PurchasePromptBoxInfo data)
    {
        if (PurchaseWish(data, nameof(HidePurchasePromptBox)) is not { } wish) return;
        wish.wayType = WayOut(data.exitEvent, data.parameter);
        wish.trackV3 = PopupPanelCloseType.OK;
        popup.HidePopupPanel(wish);
    }

    /// <summary>
    /// Hands over a purchase that was paid while no screen listened. False where there is none, or a box is in the way.
    /// </summary>
    public bool ShowOwedPurchase()
    {
        if (VaxoPurchaseManager.Instance?.Owed() is not { } paid || UIBoxOverlay.HasBox()) return false;
        ShowPurchasePromptBox(new(VaxoPurchaseResult.Succ, paid.IapId));
        return true;
    }

    private static PopupPanelAnimInfo? PurchaseWish(PurchasePromptBoxInfo data, string caller)
    {
        var wish = CreateDefaultPopupPanelAnimInfo<PurchasePromptBox>();
        wish.trackV4 = data.item?.iapID ?? "";
        wish.trackV1 = data.type switch
        {
            VaxoPurchaseResult.Succ => PopupPanelType.PurchasePromptBox_Succ,
            VaxoPurchaseResult.Failed => PopupPanelType.PurchasePromptBox_Failed,
            VaxoPurchaseResult.ServerError => PopupPanelType.PurchasePromptBox_ServerError,
            VaxoPurchaseResult.Invalid => PopupPanelType.PurchasePromptBox_Invalid,
            _ => PopupPanelType.Default,
        };
        if (wish.trackV1 != PopupPanelType.Default) return wish;
        GameDebug.LogError($"{caller} type = {data.type}");
        return null;
    }
}
