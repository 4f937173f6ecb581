namespace orvel.game;

/// <summary>
/// After several lost attempts: a booster that may help next time. Leaving it ends the level, unless that is for the shop.
/// </summary>
[Box("Popup/LevelFailPropBuyBox", PopupPanelType.LevelFailedPropBuyBox)]
public sealed class MorePropBuyPanel : BoosterOfferBox
{
    protected override string LogName => "MorePropBuyBox";

    protected override void OnHideEffectDone()
    {
        var comesBack = AnimInfo?.wayType == PopupPanelWayType.Recover;
        base.OnHideEffectDone();
        if (!comesBack) LevelController.Current?.OnMorePropBuyBoxHide();
    }

    protected override void Leave(PopupPanelWayType wayType, PopupPanelCloseType closeType) =>
        PopupPanelManager.Current?.HideMorePropBuyBox(this, Info, wayType, closeType);
}
