/*
 * Registers the scene objects of the saving pot under the paths that their users load them by: the
 * main box, the reward scene, the small pig, the side button and one map picture per fill state.
 * BuildBox and BuildReward first create the visible parts, then hand references to them to a
 * component added on the root; click handlers come last because they need that component. Both
 * gauges are measured from the same Tube height, so the bar, the marks and the tag beside it agree
 * on where empty and full lie.
 */
namespace orvel.game;

/// <summary>All that is seen of the saving pot.</summary>
public sealed class SaveMoneyTemplates : TemplateBook
{
    /// <summary>
    /// Height of the gauge between empty and full. It equals the highest position of the box's
    /// money tip, so changing that limit resizes the tube, bars and marks with it.
    /// </summary>
    private const float Tube = SaveMoneyActivityBox.MoneyTipYMax;

    public override void Register(TemplateSet templates)
    {
        templates.Register(SaveMoneyActivityBox.Path, BuildBox);
        templates.Register(SaveMoneyActivityLvRewardUI.Path, BuildReward);
        templates.Register(SaveMoneyActivityController.ACTIVITY_PIG_SPINE_PATH,
            static root => root.AddComponent(new SkeletonRenderer { Skeleton = "pot/smallPig" }));
        // The caption's label becomes a direct child of the root, not of the button, and gets a
        // component that refreshes the remaining time.
        templates.Register(SaveMoneyActivityEntry.ButtonPath, static root =>
        {
            root.AddSideButton().Object.AddImage("_icon", null, 0, 8, 140, 140).KeepsAspect = true;
            root.AddSideCaption("_timeLabel").CountsDown(SaveMoneyEvent.Kind);
        });
        // Pictures have odd numbers only: a state of value 0 takes pig1, value 1 takes pig3.
        // RegisterPicture drops ".png" from the path.
        foreach (var fill in Enum.GetValues<SaveMoneyState>())
            templates.RegisterPicture(SaveMoneyActivityEntry.GetMapIconPath(fill), $"pot/stages/pig{((int)fill * 2) + 1}");
    }

    private static Sprite Art(string name) => AssetStore.Current.Sprite("pot/" + name);

    private static void BuildBox(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var panel = root.AddFit(1280).AddPanel("Content", 1220, 940, 0, -14);
        var content = panel.Object;
        var stage = content.AddShowcase("Stage", ShowcaseLook.Blue, -240, 112, 620, 520);
        // Foot is a sizeless box at the lower end of the gauge, so heights inside it count upwards
        // from empty: 0 is empty and Tube is full. Images are placed by their middle, hence the
        // Tube / 2 below.
        var gauge = content.AddInset("Gauge", 320, 112, 460, 520).Object.AddBox("Foot", -54, -Tube / 2 - 10, 0, 0);
        gauge.AddImage("Tube", Art("tube"), 0, Tube / 2, 100, Tube + 30);
        var bar = gauge.AddImage("_progressBar", Art("gold"), 0, Tube / 2, 70, Tube);
        bar.Shape = SpriteShape.Filled(SpriteShape.FillFrom.Bottom, 0);
        var amount = AddTag(gauge, "_moneyTip", 158, 0);
        panel.AddTitle("Title", "", 820).Says("iap.name." + SaveMoneyActivityController.IAP_KEY);
        content.AddTimer(SaveMoneyEvent.Kind, -360, -356);
        var box = root.AddComponent(new SaveMoneyActivityBox
        {
            mainContent = content,
            coin = AddCoin(stage),
            _pigAnim = stage.AddFigure("_pigAnim", "pot/pig", "", 0, -156, 0.78f),
            _fullTip = AddFullSeal(stage, -214, 56),
            _desc = content.AddText("_desc", "", 0, -220, 1080, 116, 42),
            _buyBlue = AddBuy("_buyBlue"),
            _buyNormal = AddBuy("_buyNormal"),
            _moneyTip = amount.Object.Parent!.GetUiRect(),
            _moneyNum = amount,
            _progressBar = bar,
            _leastMark = AddMark(SaveMoneyActivityController.MONEY_MININUM),
            _fullMark = AddMark(SaveMoneyActivityController.MONEY_FULL),
        });
        AddRule(stage);
        EventTriggerListener.Get(stage).onClick += _ => box.Jingle();
        box._buyBlue.Clicked += box.Buy;
        box._buyNormal.Clicked += box.Buy;
        panel.AddCloseButton().Clicked += box.ClosePanel;

        // Sets a mark at its share of the tube: MONEY_FULL lands at Tube, half of it at Tube / 2.
        // The multiplication must come first, as it makes the division a float one; dividing the
        // two whole numbers first would put any smaller count at 0.
        Label AddMark(int coins) =>
            gauge.AddText($"Mark{coins}", "", -108, Tube * coins / SaveMoneyActivityController.MONEY_FULL, 110, 50, 38);

        // Both buy buttons get the same place and size and so cover each other. Their text is left
        // empty, and the loading glyph starts hidden.
        Button AddBuy(string name)
        {
            var button = content.AddTextButton(name, ButtonLook.Gold, "", 230, -356, 480, 130);
            button.Object.AddImage("Loading", HouseStyle.Art("glyph_retry"), 0, 4, 76, 76).Object.SetActive(false);
            return button;
        }
    }

    /// <summary>A won level's coins, times ten, go into the pig.</summary>
    private static void AddRule(SceneObject stage)
    {
        var rule = stage.AddInset("Rule", 0, 196, 440, 96).Object;
        rule.AddImage("Coins", HouseStyle.Art("icon_coin"), -146, 0, 76, 76);
        rule.AddImage("Ten", Art("timesTen"), -40, 0, 120, 66).KeepsAspect = true;
        rule.AddText("Arrow", "→", 60, 2, 60, 80, 60);
        rule.AddImage("Pig", Art("stages/pig1"), 148, 2, 210, 130).KeepsAspect = true;
    }

    private static SceneObject AddCoin(SceneObject stage)
    {
        var coin = stage.AddImage("Coin", HouseStyle.Art("icon_coin"), 6, 20, 74, 74).Object;
        coin.SetActive(false);
        return coin;
    }

    /// <summary>An amount on a tag that points to the left.</summary>
    private static Label AddTag(SceneObject parent, string name, float x, float y) =>
        parent.AddImage(name, Art("tag"), x, y, 220, 84).Object.AddAmount("Amount", 14, 2, 160, 62, 52);

    /// <summary>
    /// The seal is returned switched on; BuildReward hides it itself, while BuildBox leaves it as
    /// it is.
    /// </summary>
    private static SceneObject AddFullSeal(SceneObject parent, float x, float y)
    {
        var seal = parent.AddImage("Full", AssetStore.Current.Sprite("shop/seal_green"), x, y, 170, 170).Object;
        seal.LocalAngle = 12;
        seal.AddCaption("Text", "", 0, 2, 124, 80, 44, "#0f5a1e").Says("savingPot.full");
        return seal;
    }

    private static void BuildReward(SceneObject root)
    {
        // The picture is taller than the tube, because only its fill between EmptyFill and
        // NearlyFullFill is to span the tube. Were those 0.1 and 0.9, the height would be Tube /
        // 0.8, or 1.25 times Tube.
        const float BarHeight = Tube / (SaveMoneyActivityLvRewardUI.NearlyFullFill - SaveMoneyActivityLvRewardUI.EmptyFill);
        const float Foot = 110;
        const float BarX = -80;
        root.GetUiRect().Size = default;
        var pig = root.AddFigure("_pig", "pot/pig", "", 0, -260, 0.92f);
        var gauge = root.AddBox("Gauge");
        gauge.AddImage("Tube", Art("tube"), BarX, Foot + (Tube / 2), 100, Tube + 30);
        // The middle is shifted so that the surface stands at Foot when the fill is EmptyFill, and
        // at Foot + Tube when it is NearlyFullFill.
        var bar = gauge.AddImage("_progress", Art("goldAndStar"), BarX,
            Foot + (BarHeight * (0.5f - SaveMoneyActivityLvRewardUI.EmptyFill)), 120, BarHeight);
        bar.Shape = SpriteShape.Filled(SpriteShape.FillFrom.Bottom, 0);
        // Starts at the same point as _lableStart below; _lableEnd is exactly one Tube higher.
        var amount = AddTag(gauge, "Tag", BarX + 158, Foot);
        var gain = root.AddBox("Gain");
        var ten = gain.AddFigure("TimesTen", "pot/timesTen", "in", 0, 120, 1, false).Object;
        var gold = gain.AddBox("Gold");
        var coin = gold.AddImage("GoldIcon", HouseStyle.Art("icon_coin"), -110, 0, 96, 96).Object;
        var full = AddFullSeal(root, 0, 0);
        // These three start hidden, while the pig, the gauge and its tag are visible from the
        // beginning.
        foreach (var later in (SceneObject[])[ten, gold, full]) later.SetActive(false);
        root.AddComponent(new SaveMoneyRewardLayout { Gauge = gauge, Gain = gain, FullSeal = full });
        root.AddComponent(new SaveMoneyActivityLvRewardUI
        {
            _pig = pig,
            _goldTemplete = coin,
            _goldTarget = root.AddBox("_goldTarget", 10, -30),
            _progress = bar,
            _progressLable = amount,
            _lableStart = new(BarX + 158, Foot, 0),
            _lableEnd = new(BarX + 158, Foot + Tube, 0),
            _tapMax = root.AddFigure("_tapMax", "pot/max", "hidden", -120, 10, 1, false),
            _fullText = full,
            _timesTen = ten,
            _goldLeft = gold.AddAmount("_goldLeft", 50, 2, 210, 96, 80),
        });
    }
}
