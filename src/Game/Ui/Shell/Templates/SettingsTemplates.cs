namespace orvel.game;

/// <summary>The small windows that ask or tell something.</summary>
public sealed class SettingsTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register(PopUp_Tips.NAME, BuildTips);
        templates.Register(PopUp_MainOption.NAME, BuildOptions);
        templates.Register(PopUp_QiutGame.NAME, BuildQuit);
        templates.Register(PopUp_TestService.NAME, BuildTestService);
    }

    private static void BuildTips(SceneObject root)
    {
        var panel = root.AddPopUp(840, 340);
        MessageTemplates.AddFalcon(panel.Object, 160, "still");
        root.AddComponent(new PopUp_Tips
        {
            txtTip = panel.Object.AddText("txtTip", "", 0, 10, 640, 210, 52),
            CloseButton = panel.AddCloseButton(),
        });
    }

    private static void BuildOptions(SceneObject root)
    {
        var panel = root.AddPopUp(860, 720, "settings.title", 680);
        var box = panel.Object;
        box.Name = "IMG_Bg";
        var language = box.AddTextButton("BTN_Language", ButtonLook.Blue, "", 0, -236, 690, 136).Says("settings.language")
            .WithSign("globe");
        root.AddComponent(new PopUp_MainOption
        {
            btnMusic = AddField(box, "Music", "music", "settings.music", -180),
            btnSound = AddField(box, "Sound", "sound", "settings.sound", 180),
            BTN_Language = language,
            BTN_Close = panel.AddCloseButton("BTN_Close"),
        });
    }

    private static SwitchButton AddField(SceneObject box, string kind, string glyph, string key, float x)
    {
        box.AddInset("Ground" + kind, x, 44, 330, 370);
        box.AddText("Text" + kind, "", x, -84, 290, 80, 50).Says(key);
        return box.AddSwitch("btn" + kind, kind, glyph, x, 86, 220);
    }

    /// <summary>Players never see it, so it speaks English only.</summary>
    private static void BuildTestService(SceneObject root)
    {
        var panel = root.AddPopUp(1180, 460);
        var box = panel.Object;
        panel.AddTitle("Title", "For testers", 760);
        root.AddComponent(new PopUp_TestService
        {
            txtWhat = box.AddText("txtWhat", "", 0, 40, 1000, 120, 52),
            btnSuccess = box.AddTextButton("btnSuccess", ButtonLook.Green, "Success", -360, -120, 330),
            btnCancel = box.AddTextButton("btnCancel", ButtonLook.Pale, "Cancel", 0, -120, 330),
            btnFailure = box.AddTextButton("btnFailure", ButtonLook.Red, "Failure", 360, -120, 330),
        });
    }

    /// <summary>Says below the offer of moves what its close button does.</summary>
    internal static void AddPriceOfClosing(Image panel)
    {
        var plate = panel.Object.AddImage(
            "PriceOfClosing", HouseStyle.Art("counter"), 0, (-panel.Rect.Height / 2) - 31, 900, 56).Object;
        plate.AddCaption("Text", "", 0, 2, 840, 50, 38).Says("level.closingCostsLife");
        plate.AddComponent<ClosingPrice>();
    }

    /// <summary>The life that it costs to leave a level.</summary>
    internal static void AddPriceOfLeaving(SceneObject box, bool mayTakeBack)
    {
        var niche = box.AddShowcase("Showcase", ShowcaseLook.Rose, 0, 92, 860, 290);
        var heart = niche.AddImage("Heart", BoxParts.Art("heart_broken"), 0, 0, 250, 250);
        heart.KeepsAspect = true;
        var price = box.AddText("price", "", 0, -112, 820, 90, 50).Says("level.quitCostsLife");
        box.AddComponent(new QuitPrice { Heart = heart, Text = price, MayTakeBack = mayTakeBack });
    }

    private static void BuildQuit(SceneObject root)
    {
        var panel = root.AddPopUp(1000, 720, "level.quitTitle", 820);
        AddPriceOfLeaving(panel.Object, mayTakeBack: false);
        root.AddComponent(new PopUp_QiutGame
        {
            btnExit = panel.Object.AddTextButton("btnExit", ButtonLook.Red, "", -220, -240, 410, 136).Says("common.quit"),
            btnResume = panel.Object.AddTextButton("btnResume", ButtonLook.Green, "", 220, -240, 410, 136).Says("level.continue"),
            CloseButton = panel.AddCloseButton(),
        });
    }
}
