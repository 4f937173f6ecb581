/*
 * Builds the plainer bonus box and, under a path of its own, the gift that goes with it. Build
 * sets up the panel and gives its parts to a BrumeUIDailyBonus, which answers both the claim and
 * the close button. The day cells take their places, gifts, titles and ticks from
 * DailyBonusTemplate, so both boxes share one layout of the days.
 */
namespace orvel.game;

/// <summary>The plainer box of the daily bonus, and its gift.</summary>
public sealed class PlainBonusTemplate : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/DailyBonus", Build);
        // The gift is made as for day 1, which gives it the skin bao_1 whatever the day.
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
        panel.Upright(1020, 1340);
        var box = panel.Object;
        var stage = box.AddShowcase("Stage", ShowcaseLook.Violet, 0, 140, 1300, 380);
        stage.Upright(0, 336, 920, 520);
        // Nothing is put in here; the component receives it as boxAnimationContainer.
        var gift = stage.AddBox("boxAnimationContainer", 0, -30);
        gift.Upright(0, -40, growth: 1.4f);
        var days = box.AddBox("Days", 0, -206);
        var foot = box.AddBox("Foot", 0, -410);
        foot.Upright(0, -650);
        panel.AddTitle("Title", "", 820).Says("dailyBonus.title");
        // The list expression runs AddDay once for each day, in order, so _cells[0] is day 1 and
        // the index is the day less one.
        var bonus = root.AddComponent(new BrumeUIDailyBonus
        {
            mainContent = box,
            boxAnimationContainer = gift,
            _cells = [.. Enumerable.Range(1, BrumeDailyBonusModel.CYCLE_COUNT).Select(day => AddDay(days, day))],
        });
        foot.AddTextButton("buttonClaim", ButtonLook.Green, "", 0, 0, 440, 130).Says("claimbutton").Clicked += bonus.Claim;
        panel.AddCloseButton().Clicked += bonus.ClosePanel;
    }

    private static BrumeUIDailyBonusCell AddDay(SceneObject days, int day)
    {
        var cell = DailyBonusTemplate.AddDayPlace(days, day);
        cell.AddInset("Normal", 0, 0, 248, 236);
        var bright = cell.AddShowcase("bgSelected", ShowcaseLook.Blue, 0, 0, 248, 236);
        var opened = DailyBonusTemplate.AddGift(cell, "boxOpened", day, 0, -92, 0.64f);
        // Replaces the "still1" that AddGift sets for a gift. The closed box below keeps it, and
        // both stand at the same spot.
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
