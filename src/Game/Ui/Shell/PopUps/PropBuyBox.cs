namespace OrvelCore;

/// <summary>Sells a pack of one booster for coins.</summary>
public sealed class PropBuyBox : UI_WindowBase
{
    public const string NAME = "PropBuyBox";

    private PropBuyInfo info = null!;
    private PropItem? propPayItem;

    public UITextLanguagePropName titleText { get; set; } = null!;

    public Image icon { get; set; } = null!;

    public Label numText { get; set; } = null!;

    public UITextLanguagePropDes desText { get; set; } = null!;

    public Button BuyButton { get; set; } = null!;

    /// <summary>The price.</summary>
    public Label buttonText { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    /// <summary>Opens it for a booster.</summary>
    public static void Offer(PropBuyInfo wanted) => UI_Manager.Instance.OpenPopUp<PropBuyBox>(NAME)?.initBuyInfo(wanted);

    public void initBuyInfo(PropBuyInfo data)
    {
        info = data;
        propPayItem = PropConfig.Current.GetPropPayItem(info.id, info.type);
        BuyButton.IsInteractable = propPayItem != null;
        numText.Text = StringUtil.FormatXNum(propPayItem?.num ?? 0);
        buttonText.Text = StringUtil.FormatNum(propPayItem?.price ?? 0, 6);
        BoosterFace.Show(info.id, info.type, icon, titleText, desText);
    }

    public override void Init()
    {
        CloseButton.Clicked += Leave;
        BuyButton.Clicked += Buy;
    }

    public override bool GoBack() => Press(CloseButton);

    private void Buy()
    {
        var user = GameManager.Instance.User!;
        if (user.Cash < propPayItem!.price)
        {
            PopUp_Shop.OpenForMoreCoins();
            return;
        }

        user.ReduceCash(propPayItem.price, UseCashSourceType.PropBuy);
        if (info.type == PropBuyInfo.Start) user.AddStartProp((StartPropType)info.id, propPayItem.num, TrackGotSource.PropBuyBox);
        else user.AddProp((PropsType)info.id, propPayItem.num, TrackGotSource.PropBuyBox);
        Leave();
    }
}
