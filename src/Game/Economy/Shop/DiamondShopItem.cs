/*
 * Fills one shop cell with an offer and carries its purchase from the tap to the result.
 * UpdateDiamondPayItem must run before OnBuy, since it stores the box, the product and the source
 * that the purchase uses. OnBuy hands this cell to the store as its listener, and the two
 * callbacks then lock the shop through StartBuy and close it through FinishedBuy.
 */
namespace orvel.game;

/// <summary>One offer in the shop.</summary>
public class DiamondShopItem : Component, VaxoPurchaseManagerPurchaseListener
{
    private PaySourceVia _paySourceVia;
    private string _srAdKey = "";

    public SceneObject? hotIcon { get; init; }

    public SceneObject? bestValueIcon { get; init; }

    public Image? icon { get; init; }

    public required UITextLanguage Text_name { get; init; }

    public required Label price { get; init; }

    /// <summary>
    /// Three rows for awards: one in the middle, and two that share the room. Without them it shows only coins.
    /// </summary>
    public SceneObject[] InfoList { get; init; } = [];

    public string iapID { get; private set; } = "";

    public string iapKey { get; private set; } = "";

    protected DiamondShopBox? diamondShopBox { get; private set; }

    public void UpdateDiamondPayItem(DiamondShopBox box, string iapId, string key, PaySourceVia paySourceVia)
    {
        diamondShopBox = box;
        iapID = iapId;
        iapKey = key;
        _paySourceVia = paySourceVia;
        Object.SetActive(true);
        price.Text = VaxoPurchaseManager.Instance?.PriceStringOfItem(iapId) ?? "";
        Text_name.langKeyTail = key;
    }

    public void UpdateDiamondPayItem(DiamondShopBox box, DiamondPayItem pack, PaySourceVia paySourceVia)
    {
        UpdateDiamondPayItem(box, pack.iapId, pack.iapKey, paySourceVia);
        _srAdKey = pack.srAdKey;
        hotIcon?.SetActive(pack.special == 1);
        bestValueIcon?.SetActive(pack.special == 2);
        icon?.Sprite = AssetUtility.CreateIconImage(pack.icon, "IAPDefault");
        icon?.SetNativeSize();
        if (InfoList.Length == 3) ShowAwards(pack.awardItems);
        else ShowCoins(pack.num);
    }

    public virtual void OnBuy()
    {
        // A missing box does not stop the purchase, because null != true holds; only a box that is
        // already hiding does.
        if (diamondShopBox?.IsHiding() != true) VaxoPurchaseManager.Instance?.PurchaseItem(iapID, _paySourceVia.ToString(), this);
    }

    public virtual void OnPurchaseStarted(string key)
    {
        diamondShopBox.OrNull()?.StartBuy(this);
        ScientificRevenueManager.makeAPurchase(_srAdKey, key);
    }

    public virtual void OnPurchaseFinished(string key, VaxoPurchaseResult result)
    {
        // Comes before the result is looked at, so a purchase that fails closes the shop too.
        diamondShopBox.OrNull()?.FinishedBuy();
        PopupPanelManager.Current?.ShowPurchasePromptBox(new(result, iapID));
        if (result == VaxoPurchaseResult.Succ) ScientificRevenueManager.receivePurchaseSuccess(key);
        else ScientificRevenueManager.receivePurchaseAbort(key);
    }

    protected void ShowCoins(int coins) =>
        Object.Find("Num/NumText")!.GetComponent<Label>()!.Text = StringUtil.FormatNum(coins, 6);

    private void ShowAwards(IReadOnlyList<SystemAwardItem> awards)
    {
        if (awards.Count <= InfoList.Length)
        {
            // Row 0 is the middle one. One award shows row 0, two show rows 1 and 2, three show
            // all, and none hides all.
            for (var i = 0; i < InfoList.Length; i++) InfoList[i].SetActive(i == 0 ? awards.Count is 1 or 3 : awards.Count >= 2);
        }

        // Zip pairs visible rows with awards in order and stops at the shorter list, so of two
        // awards the first goes to row 1. With more than three the rows stay as they were, and the
        // surplus is not shown.
        foreach (var (row, award) in InfoList.Where(row => row.ActiveSelf).Zip(awards))
        {
            row.Find("IconGold")!.GetComponent<Image>()!.Sprite = AssetUtility.CreateSystemItem(award.type, award.subType);
            row.Find("NumText")!.GetComponent<Label>()!.Text =
                award.type == SysteItemType.UnlimitEnergy ? award.numToString() : StringUtil.FormatNum(award.num, 6);
        }
    }
}
