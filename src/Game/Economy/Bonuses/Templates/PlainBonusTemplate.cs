namespace orvel.game;

/// <summary>The plainer box of the daily bonus, and its gift.</summary>
public sealed class PlainBonusTemplate : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/DailyBonus", Build);
        templates.Register(BrumeUIDailyBonus.GiftPath, static root => root.AddComponent(new RewardBoxConfig
        {
            image = root.AddImage("image", AssetStore.Current.Sprite("bonus/present"), 0, 20),
            anim = DailyBonusTemplate.AddGift(root, "anim", 1, 0, -100, 1),
            rewardItemMoveBeginPos = root.AddBox("rewardItemMoveBeginPos", 0, 30),
            sourceType = RewardBoxSourceType.DailyBonus,
        }));
    }

    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var panel = root.AddFit(1480).AddPanel("Content", 1420, 860, 0, 14);
        var box = panel.Object;
        var stage = box.AddShowcase("Stage", ShowcaseLook.Violet, 0, 140, 1300, 380);
        panel.AddTitle("Title", "", 820).Says("dailyBonus.title");
        var bonus = root.AddComponent(new BrumeUIDailyBonus
        {
            mainContent = box,
            boxAnimationContainer = stage.AddBox("boxAnimationContainer", 0, -30),
            _cells = [.. Enumerable.Range(1, BrumeDailyBonusModel.CYCLE_COUNT).Select(day => AddDay(box, day))],
        });
        box.AddTextButton("buttonClaim", ButtonLook.Green, "", 0, -410, 440, 130).Says("claimbutton").Clicked += bonus.Claim;
        panel.AddCloseButton().Clicked += bonus.ClosePanel;
    }

    private static BrumeUIDailyBonusCell AddDay(SceneObject box, int day)
    {
        var cell = box.AddInset($"Day{day}", (day - 3) * 263, -206, 248, 236).Object;
        var bright = cell.AddShowcase("bgSelected", ShowcaseLook.Blue, 0, 0, 248, 236);
        var opened = DailyBonusTemplate.AddGift(cell, "boxOpened", day, 0, -92, 0.64f);
        opened.FirstAnimation = "still";
        return cell.AddComponent(new BrumeUIDailyBonusCell
        {
            bgSelected = bright,
            boxOpened = opened.Object,
            boxClosed = DailyBonusTemplate.AddGift(cell, "boxClosed", day, 0, -92, 0.64f).Object,
            checkMark = DailyBonusTemplate.AddTick(cell, "checkMark"),
            titleNormal = DailyBonusTemplate.AddDayTitle(cell, "titleNormal", day, "gold", "#6b3203"),
            titleSelected = DailyBonusTemplate.AddDayTitle(cell, "titleSelected", day, "green", "#0f5a1e"),
        });
    }
}
