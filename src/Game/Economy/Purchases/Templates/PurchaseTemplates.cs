/*
 * Registers the component that sells, the icon pictures and the purchase box under the paths they
 * are created by. BuildResult makes both the success and the failure view and hands their parts to
 * one PurchasePromptBox, which activates the view that fits and fills it in. Text keys that end in
 * a dot are only beginnings: the box supplies the tail, such as the product's key or "invalid".
 * AddAward builds the single award row that the box later copies.
 */
namespace orvel.game;

/// <summary>The way to the store, the pictures of its products, and the box that ends a purchase.</summary>
public sealed class PurchaseTemplates : TemplateBook
{
    private const float AwardSize = 100;

    /// <summary>
    /// Coins1 to Coins6 each have their own drawing, while IAPDefault shares that of Coins3. The
    /// purchase box names IAPDefault beside the product's own icon when it asks for a picture.
    /// </summary>
    private static readonly (string Name, string Drawing)[] Icons =
    [
        .. Enumerable.Range(1, 6).Select(number => ($"Coins{number}", $"shell/coins_{number}")),
        ("IAPDefault", "shell/coins_3"), ("Gift", "shell/chest_open"), ("PiggyBank", "pot/stages/pig5"),
    ];

    /// <summary>What products of the shop can show.</summary>
    public static IEnumerable<string> IconNames => Icons.Select(icon => icon.Name);

    public override void Register(TemplateSet templates)
    {
        templates.Register(VaxoPurchaseManager.PlatformPath, static root => root.AddComponent<PublisherStore>());
        templates.Register("Popup/PurchasePromptBox", BuildResult);
        // The sprite is looked up when a template is built, not here; each registration keeps its
        // own drawing.
        foreach (var (name, drawing) in Icons)
            templates.Register(
                "IconPrefabs/" + name, root => root.AddComponent(new Image { Sprite = AssetStore.Current.Sprite(drawing) }));
    }

    private static void BuildResult(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content");
        var won = content.AddPanel("succView", 1000, 830, 0, -40);
        won.AddTitle("Title", "", 740).Says("purchase.thanks");
        var icon = won.Object.AddShowcase("Showcase", ShowcaseLook.Violet, 0, 136, 880, 320)
            .AddImage("succIcon", null, 0, 4, 400, 290);
        icon.KeepsAspect = true;
        icon.Object.PopsIn(0.15f);
        var name = won.Object.AddText("succName", "", 0, -66, 760, 66, 52).Says("iap.name.");
        // The row's width of 830 is the room that the box scales a large set of awards down to.
        var awards = won.Object.AddInset("Awards", 0, -170, 880, 130).Object.AddRow("Row", 0, 0, 830, 120, 24);
        var go = won.Object.AddTextButton("succButton", ButtonLook.Green, "", 0, -310, 440, 130).Says("claimbutton");

        var lost = content.AddPanel("failedView", 880, 540);
        MessageTemplates.AddFalcon(lost.Object, 318, "sad");
        var back = lost.Object.AddTextButton("failedButton", ButtonLook.Green, "", 0, -158, 370, 130).Says("purchase.button.");
        var box = root.AddComponent(new PurchasePromptBox
        {
            mainContent = content,
            userInfoParams = new(true, false, true, false, false),
            succView = won.Object,
            failedView = lost.Object,
            succIcon = icon,
            succName = Language(name.Object),
            failedTitle = Language(lost.AddTitle("failedTitle", "", 820).Says("purchase.title.").Object),
            failedDes = Language(lost.Object.AddText("failedDes", "", 0, 40, 740, 200, 48).Says("purchase.des.").Object),
            failedButton = Language(back.Object),
            infoItem = AddAward(awards),
        });
        go.Clicked += box.OnContinue;
        back.Clicked += box.OnContinue;

        static UITextLanguage Language(SceneObject part) => part.GetComponentInChildren<UITextLanguage>(true)!;
    }

    private static SceneObject AddAward(SceneObject awards)
    {
        var row = awards.AddBox("infoItem", 0, 0, 260, AwardSize);
        var image = row.AddImage("Image", null, 0, 0, AwardSize, AwardSize);
        image.KeepsAspect = true;
        image.Object.AddComponent<FlyProp>();
        FromLeft(image.Rect, 0);
        // Both labels take the same place, since the box activates one of them: GoldText for
        // coins, ItemText for everything else.
        foreach (var amount in (Label[])[
            row.AddAmount("GoldText", 0, 0, 220, 80, 54), row.AddAmount("ItemText", 0, 0, 180, 80, 54)])
        {
            amount.Alignment = Alignment.MiddleLeft;
            amount.Wraps = false;
            FromLeft(amount.Rect, AwardSize + 4);
        }

        return row;

        static void FromLeft(UiRect rect, float x)
        {
            // Anchoring to the left edge keeps picture and text in place when the box changes the
            // row's width. The position is that of the middle, so half the width is added: the
            // picture sits at 50, and GoldText at 104 + 110 = 214.
            rect.AnchorMin = rect.AnchorMax = new(0, 0.5f);
            rect.AnchoredPosition = new(x + (rect.Width / 2), 0);
        }
    }
}
