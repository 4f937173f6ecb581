namespace orvel.game;

/// <summary>The box that sells a booster.</summary>
public sealed class PropBuyTemplate : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register("Popup/PropBuyBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(920, 850);

        // Its title stays clear of the coins.
        panel.Rect.AnchoredPosition = new(0, -40);
        var box = root.AddComponent(new Popups.PropBuyBox
        {
            titleText = panel.AddTitle("titleText", "", 740).Object.AddComponent<UITextLanguagePropName>(),
        });
        AddOffer(box, panel, 132);
    }

    /// <summary>The booster on show at a height, and below it what it does and the button that buys it.</summary>
    internal static void AddOffer(BoosterOfferBox box, Image panel, float y)
    {
        var content = box.mainContent = panel.Object;
        box.userInfoParams = new(false, false, true, false, false);
        (box.icon, box.numText) = content.AddBoosterCase(ShowcaseLook.Blue, y);
        box.desText = content.AddText("desText", "", 0, y - 242, 780, 120, 46).Object.AddComponent<UITextLanguagePropDes>();
        box.buyButton = content.AddTextButton("BuyButton", ButtonLook.Gold, "", 0, y - 410, 800, 144);
        box.buyName = box.buyButton.Object.Find("Text")!.AddComponent<UITextLanguagePropNameBuy>();
        box.buttonText = box.buyButton.AddPrice("buttonText");
        box.buyButton.Clicked += box.OnBuyItem;
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
