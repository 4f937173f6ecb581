/*
 * Registers builders for the coin sale's box, the feature box, two side button icons and a picture
 * of each chest, under the paths that name them. Both boxes are made the same way: AddFrame lays
 * out panel, stage and reward row, the box component is created with parts placed in these, and
 * SaleTemplates.AddTill adds the prices, the buttons and the seal. AddTill comes last because it
 * writes into the box component.
 */
namespace orvel.game;

/// <summary>The boxes and icons of the coin sale and of the feature promotion.</summary>
public sealed class CoinSaleTemplates : TemplateBook
{
    /// <summary>
    /// AddTill makes the seal and sets PriceOff only when it is given a place.
    /// </summary>
    private static readonly Vector2 SealPlace = new(430, 230);

    /// <summary>The chests of the sale, which its products in the shop show, too.</summary>
    public static IReadOnlyList<string> Chests { get; } = ["treasurechest1", "treasurechest2", "treasurechest3"];

    public override void Register(TemplateSet templates)
    {
        templates.Register(CoinSaleGiftBoxPop.Path, BuildCoinSale);
        templates.Register(CoinSaleFeatureGiftBoxPop.Path, BuildFeature);
        templates.Register(BrumeUIDiamondGiftEntry.Icon, static root => SaleTemplates.BuildIcon(root, "sales/treasurechest2"));
        templates.Register(FeatureGiftEntry.Icon, static root => SaleTemplates.BuildIcon(root, "sales/toolbox"));
        foreach (var chest in Chests)
        {
            // The loop gives each lambda a chest of its own, so each path builds its own picture.
            templates.Register(CoinSaleGiftBoxPop.Folder + chest, root => root.AddComponent(new Image(Art(chest))));
        }
    }

    private static Sprite Art(string name) => AssetStore.Current.Sprite("sales/" + name);

    private static (Image Panel, SceneObject Stage, SceneObject Row) AddFrame(SceneObject root, ShowcaseLook look)
    {
        root.GetUiRect().Stretch();
        var panel = root.AddFit(1280).AddPanel("Content", 1220, 960, 0, -10);
        var stage = panel.Object.AddShowcase("Stage", look, 0, 186, 1100, 410);
        stage.Find("Window")!.AddBox("Twinkle").AddComponent(new ParticleSystem { Effect = "rewards/twinkle" });
        return (panel, stage, panel.Object.AddInset("Rewards", 0, -150, 1100, 230).Object.AddRow("Row", 0, 0, 1080, 220, 10));
    }

    /// <summary>
    /// A place starts switched off, and SaleReward.Show switches it on. Five places of 206 take
    /// 1030 of the row's 1080, which leaves room for the feature box's gold and four items.
    /// </summary>
    private static SaleReward AddReward(SceneObject row, string name)
    {
        var place = row.AddBox(name, 0, 0, 206, 210);
        place.SetActive(false);
        var icon = place.AddImage("PropIcon", null, 0, 30, 136, 136);
        icon.KeepsAspect = true;
        return place.AddComponent(new SaleReward { PropIcon = icon, Text = place.AddAmount("Text", 0, -68, 180, 68, 52) });
    }

    private static SceneObject AddPicture(SceneObject stage, string name)
    {
        // Place and size are the same for each picture, so the three chests of the coin sale lie
        // on one another.
        var picture = stage.AddImage(name, Art(name), 0, -6, 560, 420);
        picture.KeepsAspect = true;
        return picture.Object;
    }

    private static void BuildCoinSale(SceneObject root)
    {
        var (panel, stage, row) = AddFrame(root, ShowcaseLook.Violet);
        // This is only the front of a language key. The box gets the text component as Title,
        // while the feature box below has its whole key from the start.
        var title = panel.AddTitle("Title", "", 820).Says("iap.name.");
        var box = root.AddComponent(new CoinSaleGiftBoxPop
        {
            Title = title.GetComponent<UITextLanguage>()!,
            GoldBoxes = [.. Chests.Select(chest => AddPicture(stage, chest))],
            Gold = AddReward(row, "Gold"),
            UnlimiLife = AddReward(row, "UnlimiLife"),
            Item = AddReward(row, "Item"),
        });
        SaleTemplates.AddTill(panel, box, SealPlace);
    }

    private static void BuildFeature(SceneObject root)
    {
        var (panel, stage, row) = AddFrame(root, ShowcaseLook.Blue);
        AddPicture(stage, "toolbox");
        panel.AddTitle("Title", "", 820).Says("iap.name." + PromotionFeature.IAP_KEY_GIFT);
        var box = root.AddComponent(new CoinSaleFeatureGiftBoxPop
        {
            Gold = AddReward(row, "Gold"),
            Items = [.. Enumerable.Range(1, 4).Select(number => AddReward(row, $"Item{number}"))],
        });
        SaleTemplates.AddTill(panel, box, SealPlace);
    }
}
