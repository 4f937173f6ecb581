/*
 * Builds the box before a level in code. Build makes the panel, adds LevelStart to the root and
 * then fills its fields from top to bottom: titles, moves and targets, booster slots and buttons.
 * The helpers return just the parts that are needed later, such as the label with the number of
 * moves, and leave the decoration around them without a reference. Several alternatives share one
 * place, namely the play and retry buttons and the three faces of a slot; choosing between them is
 * not done here.
 */
namespace orvel.game;

/// <summary>The box before a level.</summary>
public sealed class StartBoxTemplate : TemplateBook
{
    private const int Targets = 3;
    /// <summary>
    /// From centre to centre. The slots are 200 wide, so 50 remain between two of them.
    /// </summary>
    private const float SlotStep = 250;

    public override void Register(TemplateSet templates) => templates.Register("Popup/Startbox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(980, 890);
        panel.Rect.AnchoredPosition = new(0, -50);
        var box = panel.Object;
        // Added before its parts exist, because the clicks of the buttons below are tied to its
        // methods. Its fields are therefore set one by one as the parts are made.
        var start = root.AddComponent<LevelStart>();
        start.mainContent = box;
        start.userInfoParams = new(true, false, false, false, false);
        var title = panel.AddTitle("levelTitle", "", 770);
        start.levelTitle = title.Object.AddComponent(new UITextLanguage { langKey = "level.title" });
        // A sibling of the level title, not its child, so that either can be hidden without the
        // other.
        var bonus = title.Object.Parent!.AddHeadline("bonusLevelTitle", "", 0, 8, 550, 100, 74);
        start.bonusLevelTitle = bonus.Object.AddComponent(new UITextLanguage { langKey = "level.bonusTitle" });

        box.AddText("Goals", "", 0, 306, 640, 56, 46).Says("level.goals");
        var task = box.AddInset("Targets", 0, 166, 800, 224).Object;
        var goals = task.AddRow("Row", 0, 0, 780, 216, 12);
        // Added before the targets, which makes the moves the first child of the row.
        start.movesText = AddMoves(goals);
        start.ItemCollections = [.. Enumerable.Range(1, Targets).Select(number => goals.AddTarget("target" + number, 130))];

        start.takeText = box.AddText("Take", "", 0, 14, 760, 56, 46).Says("level.chooseBoosters");
        // The middle slot has index 1, so three boosters stand at -250, 0 and 250. A fourth would
        // be centred at 500, beyond the panel's half width of 490.
        start.props = [.. LevelStart.StartPropTypeList.Select((type, i) => AddSlot(box, type, (i - 1) * SlotStep, -118))];

        // Both buttons lie at the same place and call OnPlay. They differ in name and caption, so
        // only one should be visible at a time.
        start.buttonPlay = AddGo(box, "buttonPlay", "level.play", start);
        start.buttonRetry = AddGo(box, "buttonRetry", "level.retry", start);
        start.buttonClose = panel.AddCloseButton("buttonClose");
        start.buttonClose.GreysOut = false;
        start.buttonClose.Clicked += start.OnClose;
        start.imgHeart = box.AddImage("imgHeart", HouseStyle.Art("icon_heart"), -400, 380, 130, 130);
        start.imgHeart.CatchesPointer = false;
    }

    /// <summary>The plate that counts the moves in the level.</summary>
    private static Label AddMoves(SceneObject goals)
    {
        var moves = goals.AddBox("Moves", 0, 0, 200, 216);
        var plate = moves.AddImage("Plate", AssetStore.Current.Sprite("level/moves_plate"), 0, 12, 168, 168).Object;
        var tag = plate.AddImage("Tag", AssetStore.Current.Sprite("level/tag"), 0, -76, 196, 52).Object;
        tag.AddCaption("Text", "", 0, 3, 176, 40, 30, "#6d3715").Says("level.moves");
        return plate.AddAmount("number", 0, 8, 140, 100, 76);
    }

    private static Button AddGo(SceneObject box, string name, string key, LevelStart start)
    {
        var button = box.AddTextButton(name, ButtonLook.Green, "", 0, -316, 520, 150).Says(key).GrowsTo(660);
        button.GreysOut = false;
        button.Clicked += start.OnPlay;
        return button;
    }

    /// <summary>A slot shows one of its faces: locked, locked with a gift waiting, or open with what is left.</summary>
    private static Prop AddSlot(SceneObject box, StartPropType type, float x, float y)
    {
        // One button carries all the faces as its children. The pictures on them let the pointer
        // through, so that a tap reaches this button whichever face is showing.
        var slot = box.AddButton("prop" + type, BoxParts.Art("slot"), x, y, 200, 200);
        var thing = slot.Object;
        var open = AddFace(thing, "unlocked");
        var chosen = open.AddImage("selected", BoxParts.Art("chosen"), 0, 0, 250, 250);
        chosen.CatchesPointer = false;
        var picture = AddPicture(open);
        // The tick hangs on the frame of the chosen booster, so showing or hiding that frame takes
        // the tick along.
        AddBadge(chosen.Object, "tick", "button_round_green", "glyph_check");

        var half = AddFace(thing, "lockedHalf");
        var halfPicture = AddPicture(half);
        halfPicture.Tint = Color.White.WithAlpha(0.55f);
        half.AddImage("Lock", HouseStyle.Art("icon_lock"), -58, -56, 76, 76).CatchesPointer = false;

        AddNumber(half, out var halfNumber);

        var locked = AddFace(thing, "locked");
        locked.AddImage("Lock", HouseStyle.Art("icon_lock"), 0, 30, 90, 90).CatchesPointer = false;

        // The initializer runs in the order it is written: AddNumber has to come before numLabel,
        // because it assigns the number that numLabel takes.
        var prop = thing.AddComponent(new Prop
        {
            propType = type,
            unlockedView = open,
            selectedView = chosen.Object,
            itemRender = picture,
            numView = AddNumber(open, out var number),
            numLabel = number,
            addView = AddBadge(open, "add", "button_round_green", "glyph_plus"),
            lockedHalfView = half,
            lockedHalfImage = halfPicture,
            lockedHalfNum = halfNumber,
            lockedView = locked,
            lockedText = locked.AddText("Text", "", 0, -43, 140, 66, 30),
        });
        slot.TakesDoubleClickForOne = true;
        slot.Clicked += prop.OnClick;
        return prop;
    }

    private static SceneObject AddFace(SceneObject slot, string name) => slot.AddBox(name, 0, 0, 200, 200);

    private static Image AddPicture(SceneObject face)
    {
        var picture = face.AddImage("Picture", HouseStyle.Art("icon_star"), 0, 4, 140, 140);
        // Booster pictures of other proportions fit into the square of 140 without being
        // stretched.
        picture.KeepsAspect = true;
        picture.CatchesPointer = false;
        return picture;
    }

    /// <summary>
    /// Returns the badge and gives the label separately: the number is changed through the label,
    /// while hiding the badge hides both.
    /// </summary>
    private static SceneObject AddNumber(SceneObject face, out Label number)
    {
        var badge = face.AddImage("Number", AssetStore.Current.Sprite("level/badge"), 66, -60, 78, 78);
        badge.CatchesPointer = false;
        number = badge.Object.AddCaption("Text", "", 0, 3, 64, 56, 46, "#7a0a1f");
        return badge.Object;
    }

    /// <summary>
    /// Sits at the same offset as the badge with the number, 66 and -60, so the two cover each
    /// other if they are shown together.
    /// </summary>
    private static SceneObject AddBadge(SceneObject face, string name, string ground, string sign)
    {
        var badge = face.AddImage(name, HouseStyle.Art(ground), 66, -60, 78, 78);
        badge.CatchesPointer = false;
        badge.Object.AddImage("Sign", HouseStyle.Art(sign), 0, 2, 50, 50).CatchesPointer = false;
        return badge.Object;
    }
}
