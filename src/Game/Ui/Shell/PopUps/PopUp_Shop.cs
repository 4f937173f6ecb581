using System.Globalization;

namespace OrvelCore;

/// <summary>Coins for money.</summary>
public sealed class PopUp_Shop : UI_WindowBase
{
    public const string NAME = "PopUp_Shop";

    /// <summary>False where it opened over another window: the bars of the level select then stay away when it closes.</summary>
    public bool isOutHideBar { get; set; } = true;

    public Button BTN_Close { get; set; } = null!;

    /// <summary>The packs, BTN_Gift1 first.</summary>
    public Button[] BTN_Gift { get; set; } = [];

    /// <summary>Opens it over another window that needs more coins. Where nothing can be bought for money it says so instead.</summary>
    public static void OpenForMoreCoins()
    {
        if (IPublisherServices.Current == null) PopUp_Tips.Show("shop.notEnough");
        else if (UI_Manager.Instance.OpenPopUp<PopUp_Shop>(NAME) is { } shop) shop.isOutHideBar = false;
    }

    public override void Init()
    {
        var packs = OrvelCnfManager.Instance.getShopGoldData();
        for (var i = 0; i < Math.Min(packs.Count, BTN_Gift.Length); i++) ShowPack(i + 1, packs[i]);
        BTN_Close.Clicked += () => closeShop(0);
    }

    public override bool GoBack() => Press(BTN_Close);

    private void ShowPack(int number, ShopCnf pack)
    {
        var gift = Object.FindBelow($"Gift_{number}")!;
        gift.Find("txtCount")!.GetComponent<Label>()!.Text = StringUtil.FormatNum(pack.count, 9);
        BTN_Gift[number - 1].Object.Find("Text")!.GetComponent<Label>()!.Text = "$ " + pack.cost.ToString(CultureInfo.InvariantCulture);
        BTN_Gift[number - 1].Clicked += () => CoinPayments.Current.Buy(number, answer =>
        {
            if (answer == ServiceAnswer.Success && this.Exists()) closeShop(number);
        });
        var badge = gift.Find("spineOff")!;
        badge.SetActive(pack.off is >= 1 and <= 99);
        badge.Find("txtOff")!.GetComponent<Label>()!.Text = $"{pack.off}%";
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

        award.coinCount = OrvelCnfManager.Instance.getShopGoldData()[pack - 1].count;
        if (isOutHideBar) award.onCloseCallBack = static () => Raise("UnFoldControl_Shop");
    }
}
