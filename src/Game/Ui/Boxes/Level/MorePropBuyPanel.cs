namespace orvel.game;

/// <summary>After several lost attempts: a booster that may help next time.</summary>
[Box("Popup/LevelFailPropBuyBox", PopupPanelType.LevelFailedPropBuyBox)]
public sealed class MorePropBuyPanel : PopupPanel
{
    private PropBuyInfo _info = null!;
    private PropItem? _propPayItem;

    public UITextLanguagePropNameBuyTry titleText { get; set; } = null!;

    public UITextLanguagePropDes desText { get; set; } = null!;

    public Label numText { get; set; } = null!;

    /// <summary>The price.</summary>
    public Label buttonText { get; set; } = null!;

    public Button buyButton { get; set; } = null!;

    public Image icon { get; set; } = null!;

    public void OnBuyItem()
    {
        if (_propPayItem != null && !IsHiding() && BoosterSale.TryBuy(_info, _propPayItem)) Leave(PopupPanelCloseType.OK);
    }

    public void OnClose() => Leave(PopupPanelCloseType.Close);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _info = (PropBuyInfo)AnimInfo!.data!;
        _propPayItem = PropConfig.Current.GetPropPayItem(_info.id, _info.type);
        buyButton.IsInteractable = _propPayItem != null;
        numText.Text = StringUtil.FormatXNum(_propPayItem?.num ?? 0);
        buttonText.Text = StringUtil.FormatNum(_propPayItem?.price ?? 0, 6);
        BoosterFace.Show(_info.id, _info.type, icon, titleText, desText);
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        LevelController.Current?.OnMorePropBuyBoxHide();
    }

    private void Leave(PopupPanelCloseType closeType) =>
        PopupPanelManager.Current?.HideMorePropBuyBox(this, _info, PopupPanelWayType.Normal, closeType);
}
