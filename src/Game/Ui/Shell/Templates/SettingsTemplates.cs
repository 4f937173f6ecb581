/*
 * Builds the tip, the settings and the quit question, each as a panel from AddPopUp whose controls
 * go into the fields of one window component. No click is wired here; the components receive the
 * buttons. Two helpers serve more than one place or take options: AddPriceOfClosing hangs a plate
 * under the panels that offer moves, and AddPriceOfLeaving fills a box with the heart and the
 * price text.
 */
namespace orvel.game;

/// <summary>The small windows that ask or tell something.</summary>
public sealed class SettingsTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register(PopUp_Tips.NAME, BuildTips);
        templates.Register(PopUp_MainOption.NAME, BuildOptions);
        templates.Register(PopUp_QiutGame.NAME, BuildQuit);
    }

    private static void BuildTips(SceneObject root)
    {
        // Without a title key AddPopUp adds no ribbon. A panel this low is held at -20, since 376
        // - 170 = 206 is the larger value.
        var panel = root.AddPopUp(840, 340);
        MessageTemplates.AddFalcon(panel.Object, 160, "still");
        root.AddComponent(new PopUp_Tips
        {
            txtTip = panel.Object.AddText("txtTip", "", 0, 10, 640, 210, 52),
            CloseButton = panel.AddCloseButton(),
        });
    }

    /// <summary>The first row of the settings at home.</summary>
    private static void BuildOptions(SceneObject root)
    {
        var panel = root.AddPopUp(1020, 470, "settings.title", 680);
        panel.Object.Name = "IMG_Bg";
        var row = panel.Object.AddInset("Switches", 0, -16, 900, 250).Object;
        // The names use the same x as the switches below them: -290, 0 and 290. At 270 wide they
        // keep 20 apart.
        AddName(row, "settings.music", -290);
        AddName(row, "settings.sound", 0);
        AddName(row, "settings.language", 290);
        root.AddComponent(new PopUp_MainOption
        {
            btnMusic = row.AddSwitch("btnMusic", "Music", "music", -290, 32, 140),
            btnSound = row.AddSwitch("btnSound", "Sound", "sound", 0, 32, 140),
            BTN_Language = row.AddRoundButton("BTN_Language", "globe", 290, 32, 140),
            BTN_Close = panel.AddCloseButton("BTN_Close"),
        });
    }

    private static void AddName(SceneObject row, string key, float x) => row.AddText("Name", "", x, -74, 270, 60, 42).Says(key);

    /// <summary>Says below the offer of moves what its close button does.</summary>
    internal static void AddPriceOfClosing(Image panel)
    {
        // The plate is a child of the panel and so moves with it. For a height of 850 its centre
        // is at -425 - 31 = -456 and its top at -428, just 3 below the panel's edge.
        var plate = panel.Object.AddImage(
            "PriceOfClosing", HouseStyle.Art("counter"), 0, (-panel.Rect.Height / 2) - 31, 900, 56).Object;
        var text = plate.AddCaption("Text", "", 0, 2, ClosingPrice.TextWidth, 50, 38).Says("level.closingCostsLife");
        var gain = plate.AddBox("EventGain", ClosingPrice.GainX, 4, 190, 100);
        plate.AddComponent(new ClosingPrice
        {
            Text = text, EventGain = gain, Picture = gain.AddFitted("Picture", null, -40, 4, 84),
            Count = gain.AddAmount("Count", 44, 0, 110, 64, 52),
        });
    }

    /// <summary>The life that it costs to leave a level.</summary>
    internal static void AddPriceOfLeaving(SceneObject box, bool mayTakeBack)
    {
        // The box needs about 860 of width for this showcase; the caller adds its own buttons
        // below.
        var niche = box.AddShowcase("Showcase", ShowcaseLook.Rose, 0, 92, 860, 290);
        var heart = niche.AddImage("Heart", BoxParts.Art("heart_broken"), 0, 0, 250, 250);
        heart.KeepsAspect = true;
        var price = box.AddText("price", "", 0, -112, 820, 90, 50);
        box.AddComponent(new QuitPrice { Heart = heart, Text = price, MayTakeBack = mayTakeBack });
    }

    private static void BuildQuit(SceneObject root)
    {
        var panel = root.AddPopUp(1000, 720, "level.quitTitle", 780);
        AddPriceOfLeaving(panel.Object, mayTakeBack: false);
        // The buttons reach from -425 to -15 and from 15 to 425, which leaves a gap of 30.
        root.AddComponent(new PopUp_QiutGame
        {
            btnExit = panel.Object.AddTextButton("btnExit", ButtonLook.Red, "", -220, -240, 410, 136).Says("common.quit"),
            btnResume = panel.Object.AddTextButton("btnResume", ButtonLook.Green, "", 220, -240, 410, 136).Says("level.continue"),
            CloseButton = panel.AddCloseButton(),
        });
    }
}
