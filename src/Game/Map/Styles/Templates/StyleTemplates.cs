/*
 * Builds the style panel, the edit mode's back button with its hint, and a progress bar with a
 * brush, all from code. Register ties a path to each builder. A builder makes the parts under the
 * root it is given, then the component that holds them, and wires clicks once their handlers
 * exist. The style panel is built at full width for MaxCount entries; FitTo later sizes it for the
 * entries at hand, relying on the nesting and edge anchors from BuildPanel.
 */
namespace orvel.game;

/// <summary>The choice of styles, the edit mode's way back, and the ring that a held finger fills.</summary>
public sealed class StyleTemplates : TemplateBook
{
    /// <summary>
    /// Card plus Gap, 192 units, is the step from one entry to the next; FitTo counts in the same
    /// step.
    /// </summary>
    private const float Card = 176, Gap = 16, ListWidth = SkinCustomizePanel.MaxCount * (Card + Gap);

    /// <summary>What the panel needs beside its list for a button, and without one.</summary>
    private const float Side = 214, Edge = 50;

    /// <summary>Where the panel ends with its ribbon, in canvas units from the lower edge.</summary>
    internal const float PanelTop = 395;

    public override void Register(TemplateSet templates)
    {
        templates.Register("MapUI/SkinCustomizePanel", BuildPanel);
        templates.Register("MapUI/MapUIEditer", BuildEditMode);
        templates.Register("MapUI/EditorPressProgress", BuildRing);
    }

    /// <summary>
    /// Makes the panel as wide as the entries that are seen at once, and its buttons. The entries have their places then.
    /// </summary>
    internal static void FitTo(ScrollView list, int entries, bool hasCancel)
    {
        list.Content!.Width = entries * (Card + Gap);
        // Puts the list back to its start, so that an earlier scroll doesn't carry over to other
        // entries.
        list.Content.AnchoredPosition = default;
        // Few entries still get the width of a whole offer, and more than MaxCount have to scroll.
        // Math.Clamp throws if SKINGROUP_INIT_COUNT is ever greater than MaxCount.
        list.Viewport!.Width = Math.Clamp(entries, GameConfig.SKINGROUP_INIT_COUNT, SkinCustomizePanel.MaxCount) * (Card + Gap);
        var middle = list.Object.Parent!.GetUiRect();
        var left = hasCancel ? Side : Edge;
        // Without a cancel button left is 50, so the middle moves by (50 - 214) / 2 = -82 while
        // the panel gets 164 narrower. That leaves 50 units left of the list and 214 right of it.
        middle.AnchoredPosition = new((left - Side) / 2, 0);
        middle.Object.Parent!.GetUiRect().Width = list.Viewport.Width + left + Side;
        list.Content.LayoutNow();
    }

    private static void BuildPanel(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content");
        content.GetUiRect().AnchorAt(0.5f, 0).Place(0, 150, 0, 0);
        var info = content.AddBox("Info");
        // KeepAtItsSide reckons with this same width, so change both together.
        var panel = info.AddPanel("Content", ListWidth + (2 * Side), 270).Object;
        var middle = panel.AddBox("Middle");
        var name = middle.AddImage("Ribbon", HouseStyle.Art("ribbon"), 0, 160, 560, 130).Object.AddHeadline(
            "Name", "", 0, 10, 400, 76, 54);
        var window = middle.AddBox("List", 0, -2, ListWidth, 230);
        // Cuts off the cards that are scrolled beyond the window.
        window.AddComponent<Mask>();
        var row = window.AddRow("itemsHolder", 0, 0, ListWidth, 220, Gap);
        var card = row.AddButton("1", HouseStyle.Art("panel_inset"), 0, 0, Card, Card);
        // Stands out 8 units round the card, half of the gap to its neighbour.
        var chosen = card.Object.AddImage("Selected", HouseStyle.Art("showcase_blue"), 0, 0, Card + 16, Card + 16).Object;
        var icon = card.Object.AddImage("icon", null, 0, 0, Card - 22, Card - 22);
        icon.KeepsAspect = true;
        var item = card.Object.AddComponent(new SkinChoiceItem
        {
            icon = icon, _selected = chosen,
            _new = card.Object.AddImage("New", AssetUtility.CreateEditorViewIcon("new"), 70, 70, 64, 64).Object,
        });
        card.Clicked += item.OnClick;
        var cancel = panel.AddButton("buttonCancel", HouseStyle.Art("button_close"), -690, 0, 130, 130);
        var confirm = panel.AddRoundButton("buttonConfirm", "check", 686, 0, 150, "button_round_green");
        var price = panel.AddCounter("Price", "icon_coin", "", 690, 140, 210).Object;
        // Covers nearly the same spot as the price, so the two would overlap if both were active.
        var owned = panel.AddImage("Owned", HouseStyle.Art("counter"), 686, 140, 210, 74).Object;
        owned.AddCaption("Text", "", 0, 2, 176, 62, 42).Says("skin.owned");
        // Hung on the panel's edges, these follow when FitTo changes its width; from the middle
        // they would stay where they are.
        foreach (var part in (SceneObject[])[cancel.Object, confirm.Object, price, owned]) KeepAtItsSide(part.GetUiRect());
        var choice = root.AddComponent(new SkinCustomizePanel
        {
            content = content,
            skinInfo = info.SlidesIn(new(0, -420)),
            scrollRect = window.AddComponent(new ScrollView { Content = row.GetUiRect(), IsVertical = false }),
            firstItem = item,
            leftView = AddArrow(middle, "leftView", (-ListWidth / 2) - 14, -2, 0),
            rightView = AddArrow(middle, "rightView", (ListWidth / 2) + 14, -2, 180),
            _selected = AddArrow(middle, "Pointer", 0, -112, -90),
            _owned = owned,
            _ownedText = owned.Find("Text")!.GetComponent<UITextLanguage>()!,
            _unowned = price,
            _coinNum = price.Find("Text")!.GetComponent<Label>()!,
            _name = name,
            _cancel = cancel.Object,
        });
        cancel.Clicked += choice.OnClickCancel;
        confirm.Clicked += choice.OnClickConfirm;
    }

    private static void KeepAtItsSide(UiRect part)
    {
        // Place and size are read first, because Place below sets them anew.
        var place = part.AnchoredPosition;
        var size = part.Size;
        var side = Math.Sign(place.X);
        // The edge is ListWidth / 2 + Side from the middle. A part at x = -690 gets anchor 0 and
        // that distance minus 690 as its offset; one at 686 gets anchor 1 and 686 minus that
        // distance.
        part.AnchorAt((side + 1) / 2f, 0.5f).Place(place.X - (side * ((ListWidth / 2) + Side)), place.Y, size.X, size.Y);
    }

    private static SceneObject AddArrow(SceneObject panel, string name, float x, float y, float angle)
    {
        var arrow = panel.AddImage(name, AssetUtility.CreateEditorViewIcon("arrow"), x, y);
        arrow.Object.LocalAngle = angle;
        // An arrow over the list must not take the presses meant for the cards.
        arrow.CatchesPointer = false;
        return arrow.Object;
    }

    private static void BuildEditMode(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var corner = root.AddCorner("Back", 0, 0, 110, 100);
        var back = corner.AddRoundButton("Content", "back", 0, 0, 140);
        // A child of the button, so it slides in with it. Its left edge is at 500 - 400 = 100, 30
        // units beyond the button's.
        var hint = back.Object.AddImage("Hint", HouseStyle.Art("bubble"), 500, 0, 800, 150);
        hint.CatchesPointer = false;
        hint.Object.AddText("Text", "", 0, 4, 730, 120, 42).Says("skin.none");
        back.Clicked +=
            root.AddComponent(new MapUIEditer { backButton = corner.SlidesIn(new(-260, 0)), hint = hint.Object }).OnBackClick;
    }

    private static void BuildRing(SceneObject root)
    {
        var content = root.AddBox("Content");
        var back = content.AddImage("Back", HouseStyle.Art("bar_back"), 0, 110, 200, 46);
        // Leaves 7 units of the back visible on each side.
        var bar = back.Object.AddImage("bar", HouseStyle.Art("bar_fill_green"), 0, 0, 186, 32);
        var brush = back.Object.AddImage("Brush", AssetUtility.CreateEditorViewIcon("brush"), -104, 4, 80, 80);
        // Nothing here may catch the finger whose press is being shown.
        back.CatchesPointer = bar.CatchesPointer = brush.CatchesPointer = false;
        root.AddComponent(new EditorPressProgress { content = content, bar = bar });
    }
}
