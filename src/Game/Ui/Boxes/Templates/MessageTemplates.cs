/*
 * Registers and builds the templates of messages and questions. Each builder makes a panel, puts
 * text and perhaps a picture on it, adds the component that runs the box, and then ties the
 * buttons to that component's methods. Alerts and the confirm box get their buttons from
 * AddAnswers by type, the others choose a pair or a single button themselves. Heights matter
 * throughout, as pictures and buttons are placed from the panel's edges.
 */
namespace orvel.game;

/// <summary>Messages and short questions. A little falcon sits on the rim of each and feels what it says.</summary>
public sealed class MessageTemplates : TemplateBook
{
    private const float Width = 940;
    /// <summary>
    /// Two such buttons at -205 and 205 have centres 410 apart, which leaves a gap of 30. A wider
    /// button needs new places in AddPair.
    /// </summary>
    private const float ButtonWidth = 380;

    /// <summary>The panel and its guest stand in the middle together.</summary>
    private const float RoomForFalcon = 90;

    public override void Register(TemplateSet templates)
    {
        // Registers a path for every AlertType, matching the one ShowAlert puts together. A new
        // value gets its template here by itself, but its buttons must be added in AddAnswers.
        foreach (var type in Enum.GetValues<AlertType>())
            templates.Register("Popup/Alert_" + type, root => BuildAlert(root, type));
        templates.Register("Popup/Alert_OK_ItemAward", BuildPresent);
        templates.Register("Popup/ConfirmBox", BuildConfirm);
        templates.Register("Popup/Notifications", BuildNotice);
        templates.Register("Popup/NotEnoughStorageBox", BuildStorage);
        templates.Register("Popup/GameQuitComfirmBox", BuildQuit);
    }

    private static void BuildAlert(SceneObject root, AlertType type)
    {
        // Close has a cross and no buttons below, so its panel is 360 high instead of 470 and its
        // text sits near the middle, at -4 instead of 66.
        var hasButtons = type != AlertType.Close;
        var panel = AddMessage(root, hasButtons ? 470 : 360, "still");
        var text = panel.Object.AddText("txtMessage", "", 0, hasButtons ? 66 : -4, 700, hasButtons ? 210 : 240, 50);
        AddAnswers(panel, root.AddComponent(new Alert { mainContent = panel.Object, txtMessage = text }), type);
    }

    /// <summary>
    /// Opened by ShowAlertOKItemAward under its own path. It is an ordinary Alert with one button,
    /// on a panel high enough for a picture.
    /// </summary>
    private static void BuildPresent(SceneObject root)
    {
        var panel = AddMessage(root, 700, "happy");
        AddPicture(panel, ShowcaseLook.Violet, AssetStore.Current.Sprite("shell/chest_open"));
        var text = panel.Object.AddText("txtMessage", "", 0, -76, 740, 130, 48);
        AddAnswers(panel, root.AddComponent(new Alert { mainContent = panel.Object, txtMessage = text }), AlertType.OK);
    }

    private static void BuildConfirm(SceneObject root)
    {
        var panel = AddMessage(root, 580, "still");
        var box = panel.Object;
        var text = box.AddText("txtMessage", "", 0, 146, 740, 170, 50);
        var amount = box.AddInset("Amount", 0, -22, 390, 130).Object;
        var icon = amount.AddImage("_icon", HouseStyle.Art("icon_coin"), -108, 2, 110, 110);
        icon.KeepsAspect = true;
        // The confirm box is passed on as an Alert, so its two buttons call the handlers known to
        // Alert.
        AddAnswers(panel, root.AddComponent(new ConfirmBox
        {
            mainContent = box,
            txtMessage = text,
            _icon = icon,
            _num = amount.AddAmount("_num", 58, 0, 210, 96, 74),
        }), AlertType.YesAndNo);
    }

    private static void BuildNotice(SceneObject root)
    {
        var panel = root.AddBoxPanel(Width, 760);
        AddPicture(panel, ShowcaseLook.Blue, BoxParts.Art("bell"));
        var text = panel.Object.AddText("content", "", 0, -76, 740, 180, 48);
        var notice = root.AddComponent(new NoticeBox { mainContent = panel.Object, content = text });
        // Uses its own handlers, since NoticeBox is not run through AddAnswers.
        AddPair(panel, "common.no", notice.OnNotNow, "common.yes", notice.OnConfirm);
    }

    private static void BuildStorage(SceneObject root)
    {
        var panel = root.AddBoxPanel(Width, 760);
        AddPicture(panel, ShowcaseLook.Blue, BoxParts.Art("suitcase"));
        panel.Object.AddText("Text", "", 0, -76, 740, 180, 48).Says("common.diskFull");
        var box = root.AddComponent(new NotEnoughStorageBox { mainContent = panel.Object });
        AddSingle(panel, "common.ok", box.OnClose);
    }

    private static void BuildQuit(SceneObject root)
    {
        var panel = root.AddBoxPanel(Width, 540);
        // Placed by hand instead of through AddMessage, which would give 540 / 2 - 10 = 260. At
        // 318 the bird sits higher, as this panel also has a title.
        AddFalcon(panel.Object, 318, "sad");
        panel.AddTitle("Title", "", 900).Says("quit.game");
        var quit = root.AddComponent(new GameQuitComfirmBox
        {
            mainContent = panel.Object,
            Price = panel.Object.AddText("Text", "", 0, 46, 760, 204, 50),
        });
        // The sides differ from other questions: the left button, in red, quits, and the green one
        // on the right stays.
        AddPair(panel, "common.quit", quit.OnQuitClick, "quit.stay", quit.OnContinueClick, ButtonLook.Red);
    }

    /// <summary>
    /// Keeps the centre of the picture 200 below the panel's top edge: 180 on a panel 760 high, 150
    /// on one of 700. The texts below it are placed to suit.
    /// </summary>
    private static void AddPicture(Image panel, ShowcaseLook look, Sprite picture) =>
        panel.Object.AddShowcase("Showcase", look, 0, (panel.Rect.Height / 2) - 200, Width - 120, 284)
            .AddImage("Picture", picture);

    /// <summary>
    /// The falcon's height follows the panel's: 470 / 2 - 10 = 225, just under the upper edge.
    /// </summary>
    internal static Image AddMessage(SceneObject root, float height, string mood)
    {
        var panel = root.AddBoxPanel(Width, height);
        AddFalcon(panel.Object, (height / 2) - 10, mood);
        return panel;
    }

    /// <summary>Sits it on the rim, and moves the panel down to make room.</summary>
    internal static void AddFalcon(SceneObject panel, float y, string mood)
    {
        RewardWindowTemplates.AddSkeleton(panel, "Falcon", "boxes/bird", mood, true).Object.LocalPosition = new(0, y, 0);
        // Moves the panel from wherever it stands, so call this once per panel; a second call
        // would lower it by another 90.
        panel.GetUiRect().AnchoredPosition -= new Vector2(0, RoomForFalcon);
    }

    /// <summary>
    /// Close gives the cross alone, OK one button, CloseOK both of these, and YesAndNo a pair
    /// without a cross. Any other type would get no way to answer.
    /// </summary>
    private static void AddAnswers(Image panel, Alert alert, AlertType type)
    {
        if (type is AlertType.Close or AlertType.CloseOK) panel.AddCloseButton().Clicked += alert.onBtClose;
        if (type is AlertType.OK or AlertType.CloseOK) AddSingle(panel, "common.ok", alert.onBtEnsure);
        if (type == AlertType.YesAndNo) AddPair(panel, "common.no", alert.onBtCancel, "common.yes", alert.onBtEnsure);
    }

    internal static void AddSingle(Image panel, string key, Action answer) =>
        AddButton(panel, "buttonEnsure", ButtonLook.Green, key, 0, answer);

    /// <summary>
    /// The look applies to the refusing button; the agreeing one is green in every pair.
    /// </summary>
    internal static void AddPair(
        Image panel, string no, Action refused, string yes, Action agreed, ButtonLook look = ButtonLook.Blue)
    {
        AddButton(panel, "buttonCancel", look, no, -205, refused);
        AddButton(panel, "buttonEnsure", ButtonLook.Green, yes, 205, agreed);
    }

    /// <summary>
    /// Measures from the lower edge, so the panel must have its height already: at 470 the button
    /// stands at -235 + 112 = -123, and it stays 112 above the edge on any other panel.
    /// </summary>
    private static void AddButton(Image panel, string name, ButtonLook look, string key, float x, Action answer) =>
        panel.Object.AddTextButton(name, look, "", x, (-panel.Rect.Height / 2) + 112, ButtonWidth, 130).Says(key)
            .Clicked += answer;
}
