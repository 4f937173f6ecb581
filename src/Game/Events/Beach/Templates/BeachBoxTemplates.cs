/*
 * Builds the beach party's dialog boxes in code and registers each builder under the path by which
 * its box is known. A builder lays out a panel, adds the box's component to the root with
 * references to the parts it works with, and then hooks the buttons to that component's methods.
 * That order matters, because the component's initializer takes the finished parts and the buttons
 * need the finished component. Castles, clams and shovels come from BeachParts, which the map's
 * templates use as well. The builders keep no state of their own; what they make lives in the
 * scene objects.
 */
namespace orvel.game;

/// <summary>The boxes of the beach party.</summary>
public sealed class BeachBoxTemplates : TemplateBook
{
    /// <summary>
    /// Used by the figure registered on its own and by the quit prompt, which both give it the skin
    /// "party".
    /// </summary>
    private const string Heroine = BeachParts.Art + "lunetta";

    public override void Register(TemplateSet templates)
    {
        templates.Register(BeachActivityMainUI.Path, BuildInvitation);
        templates.Register(BeachActivityIntroUI.Path, BuildRules);
        templates.Register(BeachActivityStatusUI.Path, BuildStatus);
        templates.Register(BeachActivityBuyEnergyUI.Path, BuildShovels);
        templates.Register(SummerPromptQuitLevel.Path, BuildPrompt);
        templates.Register(BeachPartyEvent.Folder + "UI_Spine_Lunetta",
            static root => root.AddComponent(new SkeletonRenderer { Skeleton = Heroine, Skin = "party" }));
        // The box is given asset names, not sprites. The first, clam1, is the picture that
        // BeachParts.Clam returns for the last period.
        templates.Register(
            BeachActivityController.GiftPath,
            static root =>
                GiftViewTemplates.BuildBox(
                    root, RewardBoxSourceType.BeachActivity, false, BeachParts.Art + "clam1", BeachParts.Art + "clam"));
    }

    /// <summary>
    /// Text, timer and promise hang on the panel, while the component sits on the root and gets the
    /// panel as mainContent.
    /// </summary>
    private static void BuildInvitation(SceneObject root)
    {
        var panel = root.AddBoxPanel(1000, 920, "beach.title");
        var view = panel.Object.AddImage("View", BeachParts.Picture("view"), 0, 126, 880, 440).Object;
        view.AddFitted("A", BeachParts.Castle(0), -250, -60, 210, 230);
        view.AddFitted("B", BeachParts.Castle(1), 255, -30, 210, 290);
        view.AddFitted("C", BeachParts.Castle(2), 0, -10, 350, 390);
        // The sides -1 and 1 put the palms at x -410 and 410. The left one comes first, so index 0
        // is the one that gets the skin "left" below.
        SkeletonRenderer[] palms =
            [.. ((int[])[-1, 1]).Select(side => view.AddFigure("Palm", BeachParts.Art + "palm", "", side * 410, -214, 0.74f))];
        palms[0].Skin = "left";
        panel.Object.AddText("Text", "", 0, -176, 840, 124, 46).Says("beach.invite");
        panel.Object.AddTimer(BeachPartyEvent.Kind, -300, -330);
        var promise = panel.Object.AddStylePromise(-80, -330, 132);
        var box = root.AddComponent(new BeachActivityMainUI { mainContent = panel.Object, decos = palms, promise = promise });
        panel.Object.AddTextButton("buttonGo", ButtonLook.Green, "", 222, -330, 448, 136).Says("beach.go").Clicked +=
            box.OnOkBtnClocked;
        panel.AddCloseButton().Clicked += box.ClosePanel;
    }

    /// <summary>
    /// Picture i stands beside the text beach.rule{i + 1}, so a change to the order of the pictures
    /// needs the same change in the texts.
    /// </summary>
    private static void BuildRules(SceneObject root)
    {
        var panel = root.AddBoxPanel(1000, 900, "beach.rules");
        foreach (var (i, picture) in ((Sprite[])[BeachParts.Castle(0), BeachParts.Picture("shovel"), BeachParts.Clam(2)]).Index())
        {
            // Rows are 226 high and 242 apart, which leaves a gap of 16: they lie at y 216, -26
            // and -268. A fourth would need a smaller step or a higher panel.
            var row = panel.Object.AddInset($"Rule{i + 1}", 0, 216 - (i * 242), 870, 226).Object;
            row.AddShowcase("Niche", ShowcaseLook.Blue, -310, 0, 220, 200).AddFitted("Picture", picture, 0, 2, 170, 166);
            row.AddText("Text", "", 116, 0, 580, 190, 44).Says($"beach.rule{i + 1}");
        }

        panel.AddCloseButton().Clicked += root.AddComponent(new BeachActivityIntroUI { mainContent = panel.Object }).ClosePanel;
    }

    /// <summary>
    /// The columns are made in the order of the periods, so an index into columns is a period.
    /// </summary>
    private static void BuildStatus(SceneObject root)
    {
        var panel = root.AddBoxPanel(1040, 880, "beach.castles");
        var box = root.AddComponent(new BeachActivityStatusUI
        {
            mainContent = panel.Object,
            columns =
                [.. Enumerable.Range(0, BeachActivityController.PERIOD_AMOUNT).Select(period => AddColumn(panel.Object, period))],
        });
        panel.Object.AddTimer(BeachPartyEvent.Kind, 0, -350);
        panel.AddCloseButton().Clicked += box.ClosePanel;
    }

    /// <summary>
    /// Lays two groups over the same place: Waiting with the gift, the shadow and the dune, and
    /// Done with the castle, the skin and the tick. Neither is hidden here; the Column component
    /// gets both, to switch between them. The niche and the bar belong to the column itself and so
    /// don't depend on either group.
    /// </summary>
    private static BeachActivityStatusUI.Column AddColumn(SceneObject panel, int period)
    {
        // Periods count from 0 but names from 1. Periods 0, 1 and 2 land at x -312, 0 and 312, and
        // a width of 300 leaves 12 between columns.
        var column = panel.AddInset($"Period{period + 1}", (period - 1) * 312, 14, 300, 610).Object;
        column.AddShowcase("Niche", ShowcaseLook.Blue, 0, 146, 276, 294);
        var waiting = column.AddBox("Waiting");
        var done = column.AddBox("Done");
        // The room for the gift widens with the period, 180, 206 and 232, at the same height.
        waiting.AddFitted("Gift", BeachParts.Clam(period), 0, 146, 180 + (period * 26), 220);
        // The awards are looked up when the hint calls this function, not while the box is being
        // built.
        waiting.AddPresentHint(
            0, 146, 230, 220, () => PrizeStyles.Tell(BeachPartyEvent.Kind, [BeachActivityConfig.Current.GetAwards(period)]));
        done.AddFitted("Castle", BeachParts.Castle(period), 14, 152, 290, 280);
        // Shadow and Skin are made without a sprite. Their pictures have to be set through the
        // Column, which holds both images.
        var shadow = waiting.AddFitted("Shadow", null, 4, -146, 250, 220);
        shadow.Tint = Color.Hex("#f6dcae");
        waiting.AddFitted("Dune", BeachParts.Picture("dune"), 0, -212, 290, 164);
        var skin = done.AddFitted("Skin", null, 10, -176, 290, 250);
        done.AddFitted("Tick", HouseStyle.Art("icon_done"), 104, -256, 72, 72);
        var bar = column.AddSlidingBar(0, -30, 264, 50);
        bar.noticeText = bar.Object.AddCaption("Count", "", 0, 2, 160, 44, 36);
        return column.AddComponent(
            new BeachActivityStatusUI.Column
            {
                Waiting = waiting,
                Done = done,
                Progress = bar,
                SkinShadow = shadow,
                Skin = skin,
            });
    }

    /// <summary>
    /// Prepares two states of one box: outOfEnergy offers the purchase and shows a clock, hasEnergy
    /// has only a text and an OK button. The niche with the shovels is outside both groups, so it
    /// stays whichever of them is shown.
    /// </summary>
    private static void BuildShovels(SceneObject root)
    {
        var panel = root.AddBoxPanel(920, 780, "beach.shovels", 700);
        var niche = panel.Object.AddShowcase("Niche", ShowcaseLook.Blue, 0, 120, 780, 310);
        var none = panel.Object.AddBox("outOfEnergy");
        var some = panel.Object.AddBox("hasEnergy");
        some.AddText("Text", "", 0, -118, 760, 130, 42).Says("beach.hasShovels");
        none.AddText("Text", "", -150, -112, 440, 90, 44).Says("beach.newShovels");
        var clock = none.AddImage("Timer", HouseStyle.Art("counter"), 250, -112, 260, 74).Object;
        clock.AddFitted("Icon", AssetStore.Current.Sprite("events/stopwatch"), -112, 6, 100, 100);
        var buy = none.AddTextButton("buttonBuy", ButtonLook.Gold, "", 0, -264, 580, 144);
        var flying = niche.AddFitted("flyProp", BeachParts.Picture("shovel"), 0, 0, 110, 110).Object;
        var box = root.AddComponent(new BeachActivityBuyEnergyUI
        {
            mainContent = panel.Object,
            userInfoParams = new(true, false, true, true, false),
            outOfEnergy = none,
            hasEnergy = some,
            shovels = niche.AddShovels(0, 210),
            timeLabel = clock.AddCaption("timeLabel", "", 26, 2, 170, 58, 42),
            priceLabel = buy.AddPrice("priceLabel", "beach.refill"),
            flyProp = flying.AddComponent(new FlyProp { item = new(SysteItemType.BeachActivityEnergy, 0, 1) }),
        });
        // The loose shovel starts hidden in the middle of the niche; the box reaches it through
        // flyProp.
        flying.SetActive(false);
        buy.Clicked += box.Buy;
        // This button and buttonBuy share the place at y -264, which works because each belongs to
        // a different group.
        some.AddTextButton("buttonOk", ButtonLook.Green, "", 0, -264, 400, 136).Says("common.ok").Clicked += box.ClosePanel;
        panel.AddCloseButton().Clicked += box.ClosePanel;
    }

    /// <summary>
    /// Asks whether to quit a level. No close button is added here, so the two answers below are
    /// the ways out that this builder provides.
    /// </summary>
    private static void BuildPrompt(SceneObject root)
    {
        var content = root.AddBoxPanel(1000, 800, "beach.title", 780).Object;
        // The figures go inside the showcase's child named Window. It must exist, since a null
        // would only fail at the first use below.
        var window = content.AddShowcase("Niche", ShowcaseLook.Blue, 0, 110, 860, 340).Find("Window")!;
        var prompt = root.AddComponent(new SummerPromptQuitLevel
        {
            mainContent = content,
            heroine = window.AddFigure("Lunetta", Heroine, "", -260, -196, 0.54f),
            shovels = window.AddShovels(150, 170),
            text = content.AddText("text", "", 0, -130, 840, 110, 48).Says("beach.lose").GetComponent<UITextLanguage>()!,
        });
        prompt.heroine.Skin = "party";
        content.AddTextButton("buttonLeave", ButtonLook.Red, "", -220, -276, 410, 136).Says("common.quit").Clicked +=
            prompt.OnClose;
        content.AddTextButton("buttonKeep", ButtonLook.Green, "", 220, -276, 410, 136).Says("level.continue").Clicked +=
            prompt.KeepPlaying;
    }
}
