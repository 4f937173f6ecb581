/*
 * Builds the box that offers the two duck packs, and the icons that lead to it. Register ties each
 * path to a builder, and the icons share SaleTemplates.BuildIcon. BuildBox makes a view for each
 * pack through AddView, which lays both over the same area of one panel. The two views then go to
 * FindDucksGiftBox, which also serves the till.
 */
namespace orvel.game;

/// <summary>The box and the two icons of the ducks' packs.</summary>
public sealed class DuckSaleTemplates : TemplateBook
{
    public const string Box = DuckTemplates.Folder + "MapUIDucksPromo";
    public const string BabyIcon = DuckTemplates.Folder + "DuckSaleEntryBabyIcon";
    public const string MotherIcon = DuckTemplates.Folder + "DuckSaleEntryMotherIcon";

    public override void Register(TemplateSet templates)
    {
        templates.Register(BabyIcon, static root => SaleTemplates.BuildIcon(root, "events/ducks/pack_baby"));
        templates.Register(MotherIcon, static root => SaleTemplates.BuildIcon(root, "events/ducks/pack_mother"));
        templates.Register(Box, BuildBox);
    }

    private static void BuildBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(1060, 940);
        var baby = AddView(panel, "_babyView", PromotionFindDucks.IAP_KEY_BABY_GIFT, ShowcaseLook.Blue, 3);
        baby.AddFigure("Duck", DuckTemplates.Duckling, "hop", -250, 10, 1.05f).Skin = "1";
        var mama = AddView(panel, "_mamaView", PromotionFindDucks.IAP_KEY_MAMA_GIFT, ShowcaseLook.Violet, 4);
        mama.AddFigure("Duck", DuckTemplates.Mother, "still", -250, 6, 0.76f);
        SaleTemplates.AddTill(
            panel, root.AddComponent(new FindDucksGiftBox { _babyView = baby, _mamaView = mama }), new(400, 250));
    }

    private static SceneObject AddView(Image panel, string name, string product, ShowcaseLook look, int slots)
    {
        var view = panel.Object.AddImage(name, null, 0, 0, panel.Rect.Width, panel.Rect.Height);
        // Turns off the image component, which has no sprite; the children below hang on
        // view.Object instead.
        view.Enabled = false;
        view.Object.AddShowcase("Showcase", look, 0, 160, 920, 380);
        view.AddTitle("Title", "", 780).Says("iap.name." + product);
        var gold = view.Object.AddBox("GoldInfo", 130, 160);
        gold.AddImage("Icon", AssetStore.Current.Sprite("events/ducks/nest"), 0, 40, 330, 250).KeepsAspect = true;
        gold.AddAmount("Num", 0, -116, 380, 110, 96);
        // The row is 936 wide whatever the number of slots: three get 312 each, four get 234, and
        // each inset is 16 narrower to leave a gap.
        var width = 936f / slots;
        for (var i = 0; i < slots; i++)
        {
            // Centres the row on zero: four slots lie at -351, -117, 117 and 351. Halving with 2f
            // matters, since whole-number division would shift an even row by half a slot.
            var slot = view.Object.AddInset($"PropItem{i + 1}", (i - ((slots - 1) / 2f)) * width, -152, width - 16, 210).Object;
            slot.AddImage("Icon", null, 0, 26, 130, 130).KeepsAspect = true;
            slot.AddAmount("Num", 0, -62, width - 44, 64, 52);
        }

        return view.Object;
    }
}
