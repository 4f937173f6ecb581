/*
 * Shows the pack and the price of one booster and sells it. Offer opens the window and passes the
 * wish to initBuyInfo, which must run before a purchase because it sets both fields that Buy
 * reads. Buy leaves the sale to BoosterSale.TryBuy and closes the window only if that succeeds.
 */
namespace OrvelCore;

/// <summary>Sells a pack of one booster for coins.</summary>
public sealed class PropBuyBox : UI_WindowBase
{
    public const string NAME = "PropBuyBox";

    private PropBuyInfo _info = null!;
    private PropItem? _propPayItem;

    public UITextLanguagePropName titleText { get; set; } = null!;

    public Image icon { get; set; } = null!;

    public Label numText { get; set; } = null!;

    public UITextLanguagePropDes desText { get; set; } = null!;

    public Button BuyButton { get; set; } = null!;

    /// <summary>The name of the booster, above its price.</summary>
    public UITextLanguagePropName buyName { get; set; } = null!;

    /// <summary>The price.</summary>
    public Label buttonText { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    /// <summary>Opens it for a booster.</summary>
    public static void Offer(PropBuyInfo wanted) => UI_Manager.Instance.OpenPopUp<PropBuyBox>(NAME)?.initBuyInfo(wanted);

    public void initBuyInfo(PropBuyInfo data)
    {
        _info = data;
        _propPayItem = PropConfig.Current.GetPropPayItem(_info.id, _info.type);
        // No pay item means nothing to sell: the button is disabled and number and price show
        // zero. Buy relies on this when it passes _propPayItem on as not null.
        BuyButton.IsInteractable = _propPayItem != null;
        numText.Text = StringUtil.FormatXNum(_propPayItem?.num ?? 0);
        buttonText.Text = StringUtil.FormatNum(_propPayItem?.price ?? 0, 6);
        if (_info.type is PropBuyInfo.Start or PropBuyInfo.InLevel)
            BoosterFace.Show(_info.id, _info.type, icon, titleText, desText, buyName);
        else GameDebug.LogError($"[PropBuyBox] init info = {_info}");
    }

    public override void Init()
    {
        CloseButton.Clicked += Leave;
        BuyButton.Clicked += Buy;
    }

    public override bool GoBack() => Press(CloseButton);

    private void Buy()
    {
        // A false answer keeps the window open, so the player can try again.
        if (!BoosterSale.TryBuy(_info, _propPayItem!, PopUp_Shop.OpenForMoreCoins)) return;
        // When backType is LevelStart, the start box is shown again for its LevelId before this
        // window leaves.
        if (_info.backType == typeof(LevelStart))
            PopupPanelManager.Current?.ShowStartBox(
                LevelStart.LevelId, PopupPanelWayType.Recover, ShowStartBoxReason.keepSameReason);
        Leave();
    }
}
