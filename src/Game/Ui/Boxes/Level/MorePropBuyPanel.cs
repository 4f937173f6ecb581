namespace orvel.game;

/// <summary>After several lost attempts: a booster that may help next time.</summary>
[Box("Popup/LevelFailPropBuyBox", PopupPanelType.LevelFailedPropBuyBox)]
public sealed class MorePropBuyPanel : PopupPanel
{
    private PropBuyInfo info = null!;
    private PropItem? propPayItem;

    public UITextLanguagePropNameBuyTry titleText { get; set; } = null!;

    public UITextLanguagePropDes desText { get; set; } = null!;

    public Label numText { get; set; } = null!;

    /// <summary>The price.</summary>
    public Label buttonText { get; set; } = null!;

    public Button buyButton { get; set; } = null!;

    public Image icon { get; set; } = null!;

    public void OnBuyItem()
    {
        if (propPayItem == null || IsHiding()) return;
        var user = GameManager.Instance.User!;
        if (user.Cash < propPayItem.price)
        {
            PopUp_Shop.OpenForMoreCoins();
            return;
        }

        user.ReduceCash(propPayItem.price, UseCashSourceType.PropBuy);
        if (info.type == PropBuyInfo.Start) user.AddStartProp((StartPropType)info.id, propPayItem.num, TrackGotSource.PropBuyBox);
        else user.AddProp((PropsType)info.id, propPayItem.num, TrackGotSource.PropBuyBox);
        Leave(PopupPanelCloseType.OK);
    }

    public void OnClose() => Leave(PopupPanelCloseType.Close);

    public override bool CanEscape()
    {
        if (!base.CanEscape()) return false;
        OnClose();
        return true;
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        info = (PropBuyInfo)AnimInfo!.data!;
        propPayItem = PropConfig.Current.GetPropPayItem(info.id, info.type);
        buyButton.IsInteractable = propPayItem != null;
        numText.Text = StringUtil.FormatXNum(propPayItem?.num ?? 0);
        buttonText.Text = StringUtil.FormatNum(propPayItem?.price ?? 0, 6);
        BoosterFace.Show(info.id, info.type, icon, titleText, desText);
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        LevelController.Current?.OnMorePropBuyBoxHide();
    }

    private void Leave(PopupPanelCloseType closeType) => PopupPanelManager.Current?.HideMorePropBuyBox(this, info, PopupPanelWayType.Normal, closeType);
}
