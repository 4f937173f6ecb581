namespace orvel.game;

/// <summary>The choice of styles, the edit mode's way back, and the ring that a held finger fills.</summary>
public sealed class StyleTemplates : TemplateBook
{
    private const float Card = 190;

    public override void Register(TemplateSet templates)
    {
        templates.Register("MapUI/SkinCustomizePanel", BuildPanel);
        templates.Register("MapUI/MapUIEditer", BuildEditMode);
        templates.Register("MapUI/EditorPressProgress", BuildRing);
    }

    private static void BuildPanel(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content");
        content.GetUiRect().AnchorAt(0.5f, 0).Place(0, 150, 0, 0);
        var info = content.AddBox("Info");
        var panel = info.AddPanel("Content", 1180, 270).Object;
        var name = panel.AddImage("Ribbon", HouseStyle.Art("ribbon"), 0, 160, 620, 130).Object.AddHeadline("Name", "", 0, 10, 460, 76, 54);
        var window = panel.AddBox("List", 0, -8, 840, 230);
        window.AddComponent<Mask>();
        var row = window.AddRow("itemsHolder", 0, 0, 840, 220, 14);
        var card = row.AddButton("1", HouseStyle.Art("panel_inset"), 0, 0, Card, Card);
        var chosen = card.Object.AddImage("Selected", HouseStyle.Art("showcase_blue"), 0, 0, Card + 16, Card + 16).Object;
        var icon = card.Object.AddImage("icon", null, 0, 0, Card - 22, Card - 22);
        icon.KeepsAspect = true;
        var item = (SkinChoiceItem)card.Object.AddComponent(new SkinChoiceItem
        {
            icon = icon, _selected = chosen, _new = card.Object.AddImage("New", AssetUtility.CreateEditorViewIcon("new"), 70, 70, 64, 64).Object,
        });
        card.Clicked += item.OnClick;
        var cancel = panel.AddButton("buttonCancel", HouseStyle.Art("button_close"), -490, 0, 130, 130);
        var confirm = panel.AddRoundButton("buttonConfirm", "check", 490, 0, 150, "button_round_green");
        var price = panel.AddCounter("Price", "icon_coin", "", 480, 140, 230).Object;
        var choice = (SkinCustomizePanel)root.AddComponent(new SkinCustomizePanel
        {
            content = content,
            skinInfo = info.SlidesIn(new(0, -420)),
            scrollRect = (ScrollView)window.AddComponent(new ScrollView { Content = row.GetUiRect(), IsVertical = false }),
            firstItem = item,
            _unowned = price,
            _coinNum = price.Find("Text")!.GetComponent<Label>()!,
            _name = name,
            _cancel = cancel.Object,
        });
        cancel.Clicked += choice.OnClickCancel;
        confirm.Clicked += choice.OnClickConfirm;
    }

    private static void BuildEditMode(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var corner = root.AddCorner("Back", 0, 0, 120, 120);
        var back = corner.AddRoundButton("Content", "back", 0, 0, 150);
        back.Clicked += ((MapUIEditer)root.AddComponent(new MapUIEditer { backButton = corner.SlidesIn(new(-260, 0)) })).OnBackClick;
    }

    private static void BuildRing(SceneObject root)
    {
        var content = root.AddBox("Content");
        var back = content.AddImage("Back", HouseStyle.Art("bar_back"), 0, 110, 200, 46);
        var bar = back.Object.AddImage("bar", HouseStyle.Art("bar_fill_green"), 0, 0, 186, 32);
        var brush = back.Object.AddImage("Brush", AssetUtility.CreateEditorViewIcon("brush"), -104, 4, 80, 80);
        back.CatchesPointer = bar.CatchesPointer = brush.CatchesPointer = false;
        root.AddComponent(new EditorPressProgress { content = content, bar = bar });
    }
}
