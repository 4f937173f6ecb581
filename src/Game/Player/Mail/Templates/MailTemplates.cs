/*
 * Builds the scene objects of the mail box, the letter and the entry button in code, and registers
 * each builder under the path by which it is found. A builder makes the objects first, then the
 * component that runs them, handing it the parts it needs, and last ties clicks to that
 * component's methods. AddList, AddTab, BuildRow and AddPhoto make the repeated pieces. The box
 * also gets the local function Fit, with which MailBoxUI can resize the panel after it is built.
 */
namespace orvel.game;

/// <summary>The mail box, a letter, and the side button that leads to them.</summary>
public sealed class MailTemplates : TemplateBook
{
    public const string EntryPath = "MapUI/MailBoxEntry";

    /// <summary>
    /// The two belong together: the panel is 1050 wide, and 1050 less two rims of 53 leaves 944,
    /// which is RowWidth and the 24 that BuildBox adds for the inset.
    /// </summary>
    private const float RowWidth = 920, SideRim = 53;

    /// <summary>A box for one letter has room for the snail that brought it. A cut row shows that there are more.</summary>
    private const float FewestRows = 2.7f, RowsBelowTabs = 3.6f, MostRows = 4.3f;

    /// <summary>
    /// Indexed by the number of the TabType, so the order must follow that enum. Each name serves
    /// both as the picture and as the end of the key "mail.tab.".
    /// </summary>
    private static readonly string[] TabIcons = ["all", "life", "ask", "friend", "letter"];

    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/MailBox", BuildBox);
        templates.Register("Popup/MailLetterPaper", BuildLetter);
        templates.Register(EntryPath, static root =>
        {
            root.GetUiRect().Place(0, 0, 140, 140);
            var button = root.AddButton("buttonMail", HouseStyle.Art("button_round_blue"), 0, 0, 140, 140)
                .Named("mail.title", 1).Object;
            button.AddComponent<HighLightButton>();
            button.AddImage("Icon", Art("letter"), 0, 6, 112, 112).CatchesPointer = false;
        });
    }

    internal static Sprite Art(string name) => AssetStore.Current.Sprite("social/" + name);

    /// <summary>A list in an inset, whose rows are copies of the returned one.</summary>
    internal static (RecycledList List, ScrollView Scroll, SceneObject Row) AddList(
        SceneObject inset, Vector2 rowSize, int lanes = 1)
    {
        // The 20 leaves a rim of 10 above and below. A caller whose inset changes its height must
        // stretch the viewport itself, as BuildBox does.
        var window = inset.AddImage("Viewport", null, 0, 0, rowSize.X * lanes, inset.GetUiRect().Height - 20);
        window.Tint = Color.White.WithAlpha(0);
        window.Object.AddComponent<Mask>();
        var items = window.Object.AddBox("Items", 0, 0, rowSize.X * lanes, 0);
        // Anchor and pivot both lie at the middle of the upper edge, so the content grows
        // downwards from the top of the window when its height changes from 0.
        items.GetUiRect().AnchorAt(0.5f, 1).Pivot = new(0.5f, 1);
        items.GetUiRect().AnchoredPosition = default;
        var row = items.AddBox("Row", 0, 0, rowSize.X, rowSize.Y);
        // The card is 10 narrower and 8 lower than its row, which leaves the gaps between
        // neighbours.
        row.AddImage("Card", Art("card"), 0, 0, rowSize.X - 10, rowSize.Y - 8);
        var list = items.AddComponent(new RecycledList { Entry = row, EntrySize = rowSize, Lanes = lanes });
        return (list, window.Object.AddComponent(new ScrollView { Content = items.GetUiRect() }), row);
    }

    private static void BuildBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(1050, 1000, "mail.title", 620);
        // Only a server brings lives, wishes and friends. Without one the list takes the tabs' place.
        const float TabsHeight = 110;
        // Read once, while the box is built; Fit keeps to this answer for as long as the box
        // lives.
        var hasTabs = GameServerHelper.Instance.BringsMail;
        var bar = panel.Object.AddBox("Tabs", 0, 322);
        bar.SetActive(hasTabs);
        var group = bar.AddComponent<ToggleGroup>();
        // The tabs are made even where the bar is hidden, so MailBoxUI gets the full array in both
        // cases.
        var tabs = Enum.GetValues<MailBoxUI.TabType>().Select(tab => AddTab(bar, tab, group)).ToArray();
        var frame = panel.Object.AddInset("List", 0, 0, RowWidth + 24, 700);
        var inset = frame.Object;
        var empty = inset.AddBox("emptyView");
        var postman = inset.AddImage("Postman", Art("snail"), 0, 60).Object;
        empty.AddText("Text", "", 0, -110, 760, 110, 46).Says("mail.empty");
        var (list, scroll, row) = AddList(inset, new(RowWidth, MailBoxUI.itemHeight));
        // Replaces the fixed size from AddList, so the window follows the frame when Fit changes
        // it. The rims are the same: 12 and 12 make the 24 of the width, 10 and 10 the 20 of the
        // height.
        scroll.Object.GetUiRect().Stretch(12, 10, 12, 10);
        BuildRow(row);
        var all = panel.Object.AddTextButton("AcceptAllButton", ButtonLook.Green, "", 0, 102, 500, 116).Says("mail.acceptAll");
        // Tied to the lower edge of the panel, so it stays in place there when Fit changes the
        // height.
        all.Object.GetUiRect().AnchorAt(0.5f, 0);
        var box = root.AddComponent(new MailBoxUI
        {
            mainContent = panel.Object,
            T_Grid = list,
            scrollRect = scroll,
            AcceptAllButton = all,
            tabs = tabs,
            emptyView = empty,
            postman = postman,
            Fit = Fit,
        });
        foreach (var tab in tabs) tab.Changed += box.OnTabClick;
        all.Clicked += box.AcceptAll;
        panel.AddCloseButton().Clicked += box.OnClose;
        // Gives the panel a valid size before any mail is counted.
        Fit(0, true);

        void Fit(int mails, bool hasButton)
        {
            // Tabs change what is listed, and the box should not jump under the finger.
            var rows = hasTabs ? RowsBelowTabs : Math.Clamp(mails, FewestRows, MostRows);
            // 121 without tabs, 231 with them.
            var top = 121 + (hasTabs ? TabsHeight : 0);
            // With tabs the room for the button stays even when there is none, so that switching
            // tabs leaves the height alone.
            var bottom = hasTabs || hasButton ? 179 : 62;
            // Without tabs, 1 mail gives 2.7 rows, 3 give 3 and 10 give 4.3. The 20 is the upper
            // and lower rim of the viewport.
            var height = (rows * MailBoxUI.itemHeight) + 20;
            panel.Rect.Height = top + height + bottom;
            frame.Rect.Stretch(SideRim, bottom, SideRim, top);
        }
    }

    private static Toggle AddTab(SceneObject bar, MailBoxUI.TabType type, ToggleGroup group)
    {
        // Number 2 stands in the middle. Numbers 0 to 4 lie at -356, -178, 0, 178 and 356, which
        // leaves 10 between tabs that are 168 wide.
        var tab = bar.AddImage("tab" + type, Art("tab"), ((int)type - 2) * 178, 0, 168, 112).Object;
        var mark = tab.AddImage("Checked", Art("tab_on"), 0, 0, 168, 112);
        tab.AddImage("Icon", Art(TabIcons[(int)type]), 0, 22, 66, 66);
        tab.AddText("Word", "", 0, -27, 146, 34, 28).Says("mail.tab." + TabIcons[(int)type]).Weight = 14;
        // The tab for all mail has no "Tip", so whoever looks for that child must expect none
        // there.
        if (type != MailBoxUI.TabType.All) tab.AddImage("Tip", Art("tip"), 62, 38, 46, 46);
        return tab.AddComponent(new Toggle { Mark = mark, Group = group, IsOn = type == MailBoxUI.TabType.All });
    }

    private static void BuildRow(SceneObject row)
    {
        var icon = row.AddImage("icon", Art("letter"), -374, 2);
        var title = row.AddText("content", "", -95, 2, 390, 120, 40);
        title.Alignment = Alignment.MiddleLeft;
        // A title can come from a server, so it is shown as plain text, without reading tags in
        // it.
        title.HasTags = false;
        var refuse = row.AddButton("BtnRefuse", HouseStyle.Art("button_close"), 142, 2, 76, 76);
        var accept = row.AddTextButton("BtnAccept", ButtonLook.Green, "", 320, 0, 270, 108);
        var word = accept.Object.Find("Text")!;
        // The whole row is a button too; a click beside the smaller buttons does the same as the
        // accept button.
        var letter = row.AddComponent(new Button { PressedScale = 0.98f });
        row.AddComponent<HighLightButton>();
        var item = row.AddComponent(new MailItemInfo
        {
            icon = icon,
            content = title,
            acceptText =
                word.AddComponent(
                    new UITextLanguage { text = word.GetComponent<Label>()!, langKey = "mail.button.", langKeyTail = "read" }),
            letter = letter,
            BtnRefuse = refuse.Object,
            headIcon = FriendTemplates.AddHeadIcon(row, -330, -32, 70),
            iconList = [Art("letter_server"), Art("friend"), Art("life"), Art("ask"), Art("letter")],
        });

        // The row may show the next mail by the second click.
        accept.TakesDoubleClickForOne = letter.TakesDoubleClickForOne = refuse.TakesDoubleClickForOne = true;
        accept.Clicked += item.Accept;
        letter.Clicked += item.Accept;
        refuse.Clicked += item.Refuse;
    }

    private static void BuildLetter(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content", 0, -30, 1060, 940);
        var card = content.AddImage("Card", Art("postcard"), 0, 60).Object;
        var gift = card.AddInset("Reward", 290, -252, 340, 132).Object;
        var icon = gift.AddImage("Image", null);
        icon.KeepsAspect = true;
        var claim = content.AddTextButton("buttonClaim", ButtonLook.Green, "", 0, -394, 440, 136);
        // The calls to Writing and AddPhoto in here add their objects to the card as the values
        // are set, so the order of these lines is also the order of the children.
        var letter = root.AddComponent(new MailLetterPaper
        {
            mainContent = content,
            userInfoParams = new(true, false),
            salutation = Writing("salutation", 284, 70),
            Text_Content = Writing("Text_Content", 14, 450),
            signature = Writing("signature", -268, 100),
            _localMailLetterStamp = card.AddImage("_localMailLetterStamp", Art("stamp_local"), 340, 244).Object,
            _QKMailLetterStamp = card.AddImage("_QKMailLetterStamp", Art("stamp_server"), 340, 244).Object,
            noPhotoText = card.AddText("noPhotoText", "", 290, -10, 340, 260, 38),
            singlePhoto = AddPhoto(card, "singlePhoto", 290, -8, 1, 3),
            photo = [AddPhoto(card, "photo0", 236, 62, 0.68f, 6), AddPhoto(card, "photo1", 346, -76, 0.68f, -5)],
            reward = icon.Object.AddComponent(new FlyProp { labelCoinReward = gift.AddAmount("Text", 58, 0, 168, 90, 66) }),
            claimText = claim.Object.Find("Text")!.GetComponent<Label>()!,
        });
        letter.noPhotoText.HasTags = false;
        claim.Clicked += letter.OnClaim;

        Label Writing(string name, float y, float height)
        {
            var text = card.AddText(name, "", -196, y, 540, height, 40);
            text.HasTags = false;
            text.Color = Color.Hex("#27407a");
            return text;
        }
    }

    /// <summary>
    /// Size and tilt are set on the frame, and the picture inside follows: at 0.68 its 330 by 250
    /// appear as about 224 by 170.
    /// </summary>
    private static Image AddPhoto(SceneObject card, string name, float x, float y, float size, float tilt)
    {
        var frame = card.AddImage(name, Art("photo_frame"), x, y).Object;
        frame.LocalScale = new(size);
        frame.LocalAngle = tilt;
        var picture = frame.AddImage("Picture", null, 0, 8, 330, 250);
        picture.KeepsAspect = true;
        // The picture is returned, not its frame; to hide a photo with its frame, go to the
        // parent.
        return picture;
    }
}
