namespace orvel.game;

/// <summary>
/// Hands over what was paid while no screen listened, as after the program was ended in the middle of a purchase.
/// </summary>
public sealed class OrderActionPurchaseNotice : IOrderAction
{
    public IOrderActionType CurrOrderActionType() => IOrderActionType.Purchase;

    public bool Execute() =>
        BrumeEnvController.Current?.IsAtRest == true && PopupPanelManager.Current?.ShowOwedPurchase() == true;
}
