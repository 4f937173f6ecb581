/*
 * Fills a box with the pack that a PropBuyInfo asks for and sells it. OnShowEffectStart must run
 * first, as it sets Info and the pack that buying relies on. A purchase, a close and a trip to the
 * shop all end in Leave, where the derived class hides the box.
 */
namespace orvel.game;

/// <summary>A box that sells one pack of a booster for coins. Who has too few goes to the shop, and comes back from it.</summary>
public abstract class BoosterOfferBox : PopupPanel
{
    /// <summary>
    /// Null until the box is shown, and afterwards if no pack has this id and type; then nothing
    /// can be bought.
    /// </summary>
    private PropItem? _propPayItem;

    public UITextLanguagePropName titleText { get; set; } = null!;

    public UITextLanguagePropDes desText { get; set; } = null!;

    public Label numText { get; set; } = null!;

    /// <summary>The price.</summary>
    public Label buttonText { get; set; } = null!;

    public UITextLanguagePropNameBuy buyName { get; set; } = null!;

    public Button buyButton { get; set; } = null!;

    public Image icon { get; set; } = null!;

    protected abstract string LogName { get; }

    protected PropBuyInfo Info { get; private set; } = null!;

    public void OnBuyItem()
    {
        // A second touch while the box is hiding must not buy another pack.
        if (_propPayItem == null || IsHiding()) return;
        if (BoosterSale.TryBuy(Info, _propPayItem, GoToShop)) Leave(PopupPanelWayType.Normal, PopupPanelCloseType.OK);
    }

    public void OnClose()
    {
        if (!IsHiding()) Leave(PopupPanelWayType.Normal, PopupPanelCloseType.Close);
    }

    protected abstract void Leave(PopupPanelWayType wayType, PopupPanelCloseType closeType);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // The box must be opened with a PropBuyInfo; other data fails at this cast.
        Info = (PropBuyInfo)AnimInfo!.data!;
        _propPayItem = PropConfig.Current.GetPropPayItem(Info.id, Info.type);
        buyButton.IsInteractable = _propPayItem != null;
        // Without a pack the number and the price are shown as 0, beside a button that is switched
        // off.
        numText.Text = StringUtil.FormatXNum(_propPayItem?.num ?? 0);
        buttonText.Text = StringUtil.FormatNum(_propPayItem?.price ?? 0, 6);
        if (Info.type is PropBuyInfo.Start or PropBuyInfo.InLevel)
        {
            BoosterFace.Show(Info.id, Info.type, icon, titleText, desText, buyName);
        }
        else
        {
            GameDebug.LogError($"[{LogName}] init info = {Info}");
        }
    }

    /// <summary>Only the shop brings the box back, so it stays where the shop can't open.</summary>
    private void GoToShop()
    {
        // GetType names the derived class as the box to bring back. With no manager the result is
        // null, not true, and the box stays.
        if (PopupPanelManager.Current?.ShowDiamondShopBox(new(PaySourceVia.BuyPropItem, Info, GetType())) == true)
            Leave(PopupPanelWayType.Recover, PopupPanelCloseType.Goto);
    }
}
