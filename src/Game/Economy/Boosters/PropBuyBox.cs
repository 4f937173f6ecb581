// The shell has a window of the same name.
namespace orvel.game.Popups;

/// <summary>Sells a pack of one booster.</summary>
[Box("Popup/PropBuyBox", PopupPanelType.PropBuyBox)]
public sealed class PropBuyBox : BoosterOfferBox
{
    protected override string LogName => "PropBuyBox";

    protected override void Leave(PopupPanelWayType wayType, PopupPanelCloseType closeType)
    {
        var boxes = PopupPanelManager.Current;
        if (wayType == PopupPanelWayType.Normal && Info.backType == typeof(LevelStart))
            boxes?.ShowStartBox(LevelStart.LevelId, PopupPanelWayType.Recover, ShowStartBoxReason.keepSameReason);
        boxes?.HidePropBuyBox(this, Info, wayType, closeType);
    }
}
