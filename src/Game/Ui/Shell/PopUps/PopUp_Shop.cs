using System.Globalization;

namespace OrvelCore;

/// <summary>Coins for money.</summary>
public sealed class PopUp_Shop : UI_WindowBase
{
    public const string NAME = "PopUp_Shop";

    private IReadOnlyList<ShopCnf> _shopConfig = [];

    /// <summary>False where it opened over another window: the bars of the level select then stay away when it closes.</summary>
    public bool isOutHideBar { get; private set; } = true;

    public Button BTN_Close { get; set; } = null!;

    /// <summary>The packs, BTN_Gift1 first.</summary>
    public Button[] BTN_Gift { get; set; } = [];

    /// <summary>
    /// Opens it over another window that needs more coins. Where nothing can be bought for money it says so instead.
    /// </summary>
    public static void OpenForMoreCoins()
    {
        if (IPublisherServices.Current == null) PopUp_Tips.Show("shop.howToEarn");
        else if (UI_Manager.Instance.OpenPopUp<PopUp_Shop>(NAME) is { } shop) shop.setOutBar(false);
    }

    public void setOutBar(bool tag) => isOutHideBar = tag;

    public override void Init()
    {
        _shopConfig = OrvelCnfManager.Instance.getShopGoldData();
        for (var i = 0; i < Math.Min(_shopConfig.Count, BTN_Gift.Length); i++) ShowPack(i + 1, _shopConfig[i]);
        BTN_Close.Clicked += () => closeShop(0);
    }

    public override bool GoBack() => Press(BTN_Close);

    private void ShowPack(int number, ShopCnf pack)
    {
        var gift = Object.FindBelow($"Gift_{number}")!;
        gift.Find("txtCount")!.GetComponent<Label>()!.Text = StringUtil.FormatNum(pack.count);
        var product = DiamondPayConfig.Current.diamondPayItems.ElementAtOrDefault(number - 1);
        gift.Find("Text_name")!.GetComponent<UITextLanguage>()!.langKeyTail = product?.iapKey ?? "";
        var button = BTN_Gift[number - 1];
        button.Object.Find("Text")!.GetComponent<Label>()!.Text = "$ " + pack.cost.ToString(CultureInfo.InvariantCulture);
        button.Clicked += () => CoinPayments.Buy(number, () => paymentEventCallback(number));
        var badge = gift.Find("spineOff")!;
        badge.SetActive(pack.off is >= 1 and <= 99);
        badge.Find("txtOff")!.GetComponent<Label>()!.Text = $"{pack.off}%";
    }

    /// <summary>The coins are there by now, whether the shop still is or not.</summary>
    private void paymentEventCallback(int id)
    {
        if (this.Exists() && !IsLeaving) closeShop(id);
    }

    /// <param name="pack">The pack that was bought; 0 where the player just leaves.</param>
    private void closeShop(int pack)
    {
        if (pack == 0)
        {
            Leave();
            if (isOutHideBar) Raise("UnFoldControl_Shop");
            return;
        }

        Close(true);
        if (UI_Manager.Instance.OpenPopUp<PopUp_Award>(PopUp_Award.NAME) is not { } award)
        {
            if (isOutHideBar) Raise("UnFoldControl_Shop");
            return;
        }

        award.AwardCoin(_shopConfig[pack - 1].count);
        if (isOutHideBar) award.SetCloseCallFunc(static () => Raise("UnFoldControl_Shop"));
    }
}
