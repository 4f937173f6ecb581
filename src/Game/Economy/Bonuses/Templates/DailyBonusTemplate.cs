/*
 * Builds the daily bonus box and the round button that leads to it. Build lays out the stage, the
 * reward row, the day cells, the skin tip and the claim button, and then hands them to a
 * DailyBonusBox, whose Claim the button calls. Each day cell gets a DailyBonusRewardItem of its
 * own, which later switches the layers that AddDay stacks in it. The internal helpers for gifts,
 * places, titles and ticks also serve PlainBonusTemplate, so a change to them shows in both boxes.
 * Calls to Upright give the placing for a tall window.
 */
namespace orvel.game;

/// <summary>The daily bonus box: a stage for today's gift above the five days.</summary>
public sealed class DailyBonusTemplate : TemplateBook
{
    public const string EntryPath = "Other/Addon/MapUI/DailyBonus/Entry";

    /// <summary>
    /// Build makes a slot and an icon for each index from 0 to 3, so a fifth reward on one day
    /// would have no place in the row.
    /// </summary>
    public const int MostRewards = 4;
    private const float GiftX = 170;
    private const float UprightGiftX = 66;

    public override void Register(TemplateSet templates)
    {
        templates.Register("Other/Addon/MapUI/DailyBonus/DailyBonusBox", Build);
        templates.Register(EntryPath, static root =>
        {
            root.GetUiRect().Place(0, 0, 140, 140);
            var button = root.AddButton("buttonDailyBonus", HouseStyle.Art("button_round_blue"), 0, 0, 140, 140)
                .Named("dailyBonus.title", 1).Object;
            button.AddComponent<HighLightButton>();
            // The last day of the cycle is passed only to get the skin bao_2; no day is shown
            // here. The animation set afterwards takes the place of the one that AddGift chose.
            AddGift(button, "Gift", BrumeDailyBonusModel.CYCLE_COUNT, 0, -38, 0.38f).FirstAnimation = "beckon";
        });
    }

    /// <summary>A gift box; the fifth day's is of gold.</summary>
    internal static SkeletonRenderer AddGift(
        SceneObject parent, string name, int day, float x, float y, float size, string skeleton = "gift")
    {
        var gift = RewardWindowTemplates.AddSkeleton(
            parent, name, "bonus/" + skeleton, skeleton == "gift" ? "still1" : "still", true);
        // Only the skeleton "gift" is given a skin, so for the glow the day makes no difference.
        if (skeleton == "gift") gift.Skin = day == BrumeDailyBonusModel.CYCLE_COUNT ? "bao_2" : "bao_1";
        gift.Object.LocalPosition = new(x, y, 0);
        gift.Object.LocalScale = new(size, size, 1);
        return gift;
    }

    /// <summary>The five stand in one row; in a tall window in two.</summary>
    internal static SceneObject AddDayPlace(SceneObject days, int day)
    {
        // Day 3 is the middle: days 1 to 5 stand at -526, -263, 0, 263 and 526, which leaves 15
        // between cells 248 wide.
        var cell = days.AddBox($"Day{day}", (day - 3) * 263, 0, 248, 236);
        // The upper row has days 1 to 3 at -304, 0 and 304; the lower one centres days 4 and 5 at
        // -152 and 152, hence the 4.5.
        cell.Upright(day <= 3 ? (day - 2) * 304 : (day - 4.5f) * 304, day <= 3 ? 96 : -214, growth: 1.14f);
        return cell;
    }

    /// <summary>"Day 1" on a little button over a cell's upper rim.</summary>
    internal static SceneObject AddDayTitle(SceneObject cell, string name, int day, string colour, string rim)
    {
        var tag = cell.AddImage(name, HouseStyle.Art("button_" + colour), 0, 112, 200, 68);
        // The f matters: 68 / 120 in whole numbers would be 0.
        tag.PixelScale = 68 / 120f;
        // The caption starts empty; its words come from the language key, with the day as the
        // argument.
        tag.Object.AddCaption("Text", "", 0, 4, 166, 50, 38, rim)
            .Says("dailyBonus.day").GetComponent<UITextLanguage>()!.arg = $"{day}";
        return tag.Object;
    }

    /// <summary>
    /// Returns the green disc and not the check sign on it, so that switching the result switches
    /// both.
    /// </summary>
    internal static SceneObject AddTick(SceneObject cell, string name) =>
        cell.AddImage(name, HouseStyle.Art("button_round_green"), 88, -84, 76, 76).Object
            .AddImage("Sign", HouseStyle.Art("glyph_check"), 0, 3, 52, 52).Object.Parent!;

    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var panel = root.AddFit(1480).AddPanel("Content", 1420, 920, 0, 14);
        panel.Upright(1020, 1380);
        var box = panel.Object;
        var stage = box.AddShowcase("Stage", ShowcaseLook.Violet, 0, 146, 1300, 460);
        stage.Upright(0, 326, 920, 580);
        var window = stage.Find("Window")!;
        window.Find("Light")!.LocalPosition = new(GiftX, -60, 0);
        var host = RewardWindowTemplates.AddSkeleton(window, "Lunetta", "bonus/host", "still", true);
        host.Object.LocalPosition = new(-440, -230, 0);
        host.Object.LocalScale = new(0.66f, 0.66f, 1);
        host.Object.Upright(-300, -290);
        // A glow and a gift at the same spot, the glow added first. The day goes into the names
        // too, which keeps the two pairs apart.
        SkeletonRenderer[] Gift(int day) =>
            [AddGift(window, $"GiftBack{day}", day, GiftX, -200, 1, "glow"),
                AddGift(window, $"GiftFront{day}", day, GiftX, -200, 1)];
        var usual = Gift(1);
        var golden = Gift(BrumeDailyBonusModel.CYCLE_COUNT);
        // All four parts move together, or a glow would part from its gift in a tall window.
        foreach (var part in usual.Concat(golden)) part.Object.Upright(UprightGiftX, -256);
        panel.AddTitle("Title", "", 820).Says("dailyBonus.title");

        var days = box.AddBox("Days", 0, -236);
        for (var day = 1; day <= BrumeDailyBonusModel.CYCLE_COUNT; day++) AddDay(days, day);

        // Four slots of 170 with gaps of 30 take 770 of the 860.
        var rewards = box.AddRow("Rewards", GiftX, 246, 860, 170, 30);
        rewards.Upright(130, 460); // Three of them have room beside Lunetta.
        for (var i = 0; i < MostRewards; i++) AddReward(rewards, i);

        var tip = AddSkinTip(box);
        var foot = box.AddBox("Foot", 0, -440);
        foot.Upright(0, -670);
        var claim = foot.AddBox("Claim").AddTextButton("buttonClaim", ButtonLook.Green, "", 0, 0, 440, 130).Says("claimbutton");

        // An effect on the button itself would keep it deaf until it stands still.
        claim.Object.Parent!.PopsIn(0);
        // Made only now because it needs the parts built above; the click is hooked up last
        // because it needs this component.
        var bonus = root.AddComponent(new DailyBonusBox
        {
            mainContent = box,
            _lunettaAnimation = host,
            _bigBoxAnimation_1234 = usual,
            _bigBoxAnimation_5 = golden,
            _rewardItemRoot = days,
            _claimButton = claim,
            _upperRewardsRoot = rewards,
            _skinTip = tip,
            _skinTipIcon = tip.Find("Icon")!.GetComponent<Image>()!,
        });
        claim.Clicked += bonus.Claim;
    }

    private static SceneObject AddSkinTip(SceneObject box)
    {
        var place = box.AddBox("SkinTipPlace", 490, 20);
        place.Upright(320, 140);
        var tip = place.AddInset("SkinTip", 0, 0, 280, 170).Object;
        tip.AddText("Name", "", 0, 4, 250, 48, 34);
        tip.AddText("Room", "", 0, -44, 250, 44, 30);
        // Build looks this picture up by the name "Icon", so the two must be renamed together.
        tip.AddImage("Icon", null, 0, 70, 80, 80);
        return tip;
    }

    /// <summary>A place in the row, and an icon that waits in the gift below.</summary>
    private static void AddReward(SceneObject rewards, int index)
    {
        // The slot holds the place and the icon is what is seen. Both start hidden, as nothing is
        // known yet of the day's rewards.
        rewards.AddBox($"slot{index}", 0, 0, 170, 170).SetActive(false);
        var icon = rewards.AddImage($"reward{index}", null, 0, -190, 150, 150);
        icon.KeepsAspect = true;
        icon.Object.AddAmount("Amount", 0, -80, 196, 66, 56);
        // Without this the row would line up the icon as well, between the slots, and not leave it
        // at its own spot 190 below.
        icon.Object.AddComponent(new LayoutElement { IsIgnored = true });
        icon.Object.AddComponent<FlyProp>();
        icon.Object.SetActive(false);
    }

    private static void AddDay(SceneObject days, int day)
    {
        var cell = AddDayPlace(days, day);
        var plain = cell.AddInset("Normal", 0, 0, 248, 236);
        var bright = cell.AddShowcase("Focus", ShowcaseLook.Blue, 0, 0, 248, 236);
        var gift = AddGift(cell, "SmallBox", day, 0, -92, 0.64f);
        // Three icons of 116 that overlap by 54 fill the width exactly: 348 - 108 = 240. For more
        // than three, DailyBonusRewardItem sets a tighter spacing.
        var content = cell.AddRow("Content", 0, -14, 240, 120, -54);
        var icon = content.AddBox("Reward", 0, 0, 116, 116);
        // Must stay the first child of the icon: DailyBonusRewardItem puts the reward's picture on
        // Children[0], also in the copies it makes.
        icon.AddImage("Image", null, 0, 0, 112, 112).KeepsAspect = true;
        cell.AddComponent(new DailyBonusRewardItem
        {
            _backNormal = plain.Object,
            _backFocus = bright,
            _titleOrange = AddDayTitle(cell, "TitleOrange", day, "gold", "#6b3203"),
            _titleGreen = AddDayTitle(cell, "TitleGreen", day, "green", "#0f5a1e"),
            _smallBox = gift,
            _itemContent = content,
            _rewardItem = icon,
            _checkMark = AddTick(cell, "CheckMark"),
            promise = cell.AddStylePromise(50, -50, 136),
        });
    }
}
