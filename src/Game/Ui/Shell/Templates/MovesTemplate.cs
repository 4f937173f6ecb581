/*
 * Builds two hosts for the same offer of extra moves: BuildWindow makes the shell's pop-up,
 * BuildBox the box under "Popup/Add5". Both make a titled panel first, then AddOffer fills it with
 * targets, award and buy button, and AddPeek adds the eye button. The window hands its buttons to
 * PopUp_AddFiveStep without wiring clicks here, while the box ties them to AddFiveStep's own
 * methods. The title must exist before AddOffer runs, because AddOffer looks it up by path.
 */
namespace orvel.game;

/// <summary>The offer of more moves, as the shell's window and as the game's own box.</summary>
public sealed class MovesTemplate : TemplateBook
{
    /// <summary>
    /// The row in AddOffer is 920 wide and a target 300, so three fit (900) and a fourth would not.
    /// </summary>
    private const int Targets = 3;

    public override void Register(TemplateSet templates)
    {
        templates.Register(PopUp_AddFiveStep.NAME, BuildWindow);
        templates.Register("Popup/Add5", BuildBox);
    }

    private static void BuildWindow(SceneObject root)
    {
        var panel = root.AddPopUp(1080, 850, "level.outOfMoves", 880);
        SettingsTemplates.AddPriceOfClosing(panel);
        root.ShowsPurse();
        var close = panel.AddCloseButton();
        close.IsReadFirst = true;
        root.AddComponent(new PopUp_AddFiveStep
        {
            offer = AddOffer(panel.Object, 204, 540),
            VideoAdsButton = panel.Object.AddTextButton("VideoAdsButton", ButtonLook.Blue, "", -278, -294, 400, 144)
                .Says("video.watch").WithSign("video"),
            CloseButton = close,
        });
        // The shade is looked up only when Peek asks for it; AddPopUp has put it right under root
        // with the name "Shade".
        AddPeek(panel, () => root.Find("Shade"));
    }

    private static void BuildBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(1060, 850, "level.outOfMoves", 860);
        panel.Rect.AnchoredPosition = new(0, -38);
        SettingsTemplates.AddPriceOfClosing(panel);

        // Cup, buy button and ads button share the bottom row: the cup spans -476 to -324, the buy
        // button -300 to 300, the ads button 330 to 470. Widening one means moving its neighbour.
        var cup = panel.Object.AddImage("Countdown", HouseStyle.Art("teacup"), -400, -308, 152, 114).Object;
        var box = root.AddComponent(new AddFiveStep
        {
            mainContent = panel.Object,
            userInfoParams = new(false, false, true, false, false),
            offer = AddOffer(panel.Object, 0, 600),
            LabelCountdown = cup.AddText("LabelCountdown", "", -2, -11, 70, 34, 30),
            Steam = RewardWindowTemplates.AddSkeleton(cup, "Steam", "boxes/steam", "rise", true),
        });
        box.Steam.Object.LocalPosition = new(-5, 72, 0);
        box.Steam.Object.LocalScale = new(0.64f, 0.64f, 1);
        box.offer.PlayButton.Clicked += box.OnAdd5Moves;
        var close = panel.AddCloseButton();
        close.IsReadFirst = true;
        close.Clicked += box.OnClose;
        var video = panel.Object.AddRoundButton("adsButton", "video", 400, -294, 140, "button_round_blue").Object;
        video.SetActive(false);
        video.AddComponent(
            new AdsButtonColdDownAdd5
            {
                _text = video.Find("Icon")!,
                _coldDownText = video.AddCaption("Clock", "", 0, 4, 120, 60, 40),
            });
        // The current overlay is read at each call and not kept, and the result is null while
        // there is none.
        AddPeek(panel, static () => UIBoxOverlay.Current?.Object);
    }

    private static void AddPeek(Image panel, Func<SceneObject?> shade)
    {
        // A square window is hardly wider than the panel.
        var x = (-panel.Rect.Width / 2) + 54;
        // Both panels are 850 high, so this gives 425 - 190 = 235.
        var y = (panel.Rect.Height / 2) - 190;
        var button = panel.Object.AddRoundButton("Peek", "eye", x, y, 124).Object;
        // The button is a child of the panel whose group Peek receives. Without a group that
        // ignores its parents it would fade together with the window it should bring back.
        button.AddComponent(new CanvasGroup { IgnoresParents = true });
        button.AddComponent(new Peek { Window = panel.Object.AddComponent<CanvasGroup>(), Shade = shade });
    }

    private static MovesOffer AddOffer(SceneObject box, float buttonX, float buttonWidth)
    {
        // The parts are stacked by hand: targets from 302 down to 118, showcase from 102 to -194,
        // button from -222 to -366.
        var row = box.AddInset("Targets", 0, 210, 940, 184).Object.AddRow("Row", 0, 0, 920, 170, 0);
        var info = box.AddShowcase("Showcase", ShowcaseLook.Violet, 0, -46, 940, 296).AddRow("Add5Info", 0, 0, 900, 260, 10);
        var plate = info.AddImage("Add5Icon", AssetStore.Current.Sprite("level/moves_plate"), 0, 0, 240, 240).Object;
        plate.AddAmount("Text", 0, 6, 180, 130, 104);
        plate.AddComponent(new HoppingRow { Round = 2.4f, Delay = 1 });
        var buy = box.AddTextButton("PlayButton", ButtonLook.Gold, "", buttonX, -294, buttonWidth, 144);
        // Find returns the title only if the caller gave its panel a title key; without one this
        // line throws. The targets are named Require1 to Require3, counted from 1.
        return box.AddComponent(new MovesOffer
        {
            Title = box.Find("TitleRibbon/Title")!.GetComponent<UITextLanguage>()!,
            Requires = [.. Enumerable.Range(1, Targets).Select(number => AddTarget(row, $"Require{number}"))],
            Add5Info = info,
            Add5Icon = plate,
            PlusText = info.AddHeadline("PlusText", "+", 0, 0, 60, 90, 80),
            AwardItem = AddAward(info),
            PlayButton = buy,
            moneyCostLabel = buy.AddPrice("moneyCostLabel", "level.continue"),
        });
    }

    /// <summary>A target above the words for how much of it is missing.</summary>
    private static Require AddTarget(SceneObject row, string name)
    {
        // Number and tick lie nearly on the same spot below the icon, at -54 and -48.
        var slot = row.AddBox(name, 0, 0, 300, 170);
        return slot.AddComponent(new Require
        {
            itemRender = slot.AddBox("icon", 0, 28, 104, 104).GetUiRect(),
            numLabel = slot.AddText("number", "", 0, -54, 280, 56, 46),
            complete = slot.AddImage("tick", AssetStore.Current.Sprite("level/tick"), 0, -48, 72, 66).Object,
        });
    }

    private static SystemAwardItemView AddAward(SceneObject parent)
    {
        var item = parent.AddBox("AwardItem", 0, 0, 190, 190);
        var content = item.AddBox("Content");
        var picture = content.AddImage("Image", HouseStyle.Art("icon_star"), 0, 10, 150, 150);
        return item.AddComponent(new SystemAwardItemView
        {
            awardImage = picture,
            awardBottomText = content.AddAmount("num", 50, -62, 110, 66, 54),
        });
    }
}
