/*
 * Builds the streak's objects in code and registers each builder or picture under the path by
 * which the other classes load it. The builders make the tree of objects, then add the component
 * whose required members point into it. Some users look up children by name instead, so those
 * names are a contract with them. Where a builder calls Upright, it gives a second set of measures
 * beside the first.
 */
namespace orvel.game;

/// <summary>All that is seen of the lucky streak.</summary>
public sealed class LuckyStreakTemplates : TemplateBook
{
    private const int Steps = LuckyStreakActivityController.MAX_STREAK_COUNT;
    private const float StepWidth = 226;
    private const float UprightWidth = 300;

    public override void Register(TemplateSet templates)
    {
        templates.Register(LuckyStreakActivityMainUI.Path, BuildBox);
        templates.Register(LuckyStreakPomptAddFive.Path, BuildPrompt);
        templates.Register(LuckyStreakActivityEntry.IconPath, BuildIcon);
        templates.Register(LuckyStreakActivityController.StartBoxPath, BuildBadge);
        templates.Register(LuckyStreakCarriage.Path, BuildCarriage);
        templates.Register(LuckyStreakLevelReward.Path, BuildLevelReward);
        templates.Register(LevelController.GiftParcel, BuildParcel);
        templates.RegisterPicture(LuckyStreakActivityLvBtnDeco.LV_BTN_IMG, "streak/clover");
        // Runs from 1 to 6 through the same GradeIconPath that the users call, so both sides agree
        // on the key; there is no picture for 0.
        for (var step = 1; step <= Steps; step++)
        {
            templates.RegisterPicture(LuckyStreakEvent.GradeIconPath(step), $"streak/gift{step}");
        }
    }

    private static Sprite Art(string name) => AssetStore.Current.Sprite("streak/" + name);

    private static void BuildBox(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var panel = root.AddFit(1560).AddPanel("Content", 1500, 950, 0, -6);
        panel.Upright(1020, 1610);
        var content = panel.Object;
        var stage = content.AddShowcase("Stage", ShowcaseLook.Blue, 0, 218, 1380, 350);
        stage.Upright(0, 412, 920, 620);
        var window = stage.Find("Window")!;
        window.Find("Light")!.LocalPosition = new(440, 0, 0);
        window.AddImage("Meadow", Art("meadow"), 0, -100, 1380, 150).Object.Upright(0, -235);
        window.AddFigure("Wagon", "streak/wagon", "still", 490, -84, 0.62f).Object.Upright(230, -200);
        window.AddFigure("Lunetta", "bonus/host", "still", -510, -178, 0.54f).Object.Upright(-300, -315);
        var bubble = window.AddSpeech("chatBubble", -50, 6, 560, 220, -1, 0).Object;
        bubble.Upright(140, 166);
        panel.AddTitle("Title", "", 820).Says("streak.title");

        // ToArray matters: AddStep creates objects, so going through a lazy sequence twice, for
        // the gifts and again for the labels, would build the steps twice.
        var steps = Enumerable.Range(1, Steps).Select(step => AddStep(content, step)).ToArray();
        // Starts out under the content; the box moves it into the step that the player has
        // reached.
        var highlight = content.AddShowcase("highlight", ShowcaseLook.Violet, 0, 0, StepWidth, 330, 30);
        content.AddTimer(LuckyStreakEvent.Kind, -240, -386).Object.Parent!.Upright(-240, -698);
        var play = content.AddTextButton("buttonPlayLevel", ButtonLook.Green, "", 190, -386, 420, 116).Says("level.play");
        play.Object.Upright(190, -698);
        // The labels and the bubble are empty here because OnShowEffectStart fills them. The key
        // "streak.bubble." ends in a dot, as the box supplies the tail: A, B or B_Plural.
        var box = root.AddComponent(new LuckyStreakActivityMainUI
        {
            mainContent = content,
            chatBubble = bubble,
            chatBubbleLabel =
                bubble.AddText("chatBubbleLabel", "", 0, 2, 490, 176, 42).Says("streak.bubble.").GetComponent<UITextLanguage>()!,
            streakGifts = steps,
            streakLabels = [.. steps.Select(step => step.AddAmount("Count", 0, 126, 180, 66, 58))],
            highlight = highlight.GetUiRect(),
        });
        play.Clicked += box.PlayLevel;
        panel.AddCloseButton().Clicked += box.ClosePanel;
    }

    private static SceneObject AddStep(SceneObject content, int step)
    {
        // Subtracting 3.5 centres six steps on 0: at a pitch of 230, step 1 stands at -575 and
        // step 6 at 575. The cells are 218 wide, which leaves gaps of 12.
        var cell = content.AddInset($"Step{step}", (step - 3.5f) * (StepWidth + 4), -138, StepWidth - 8, 322).Object;
        var column = (step - 1) % 3;
        var row = (step - 1) / 3;
        // The upright layout has two rows of three. Step 5 gets column 1 and row 1, hence x = 0
        // and y = -74 - 334 = -408.
        cell.Upright((column - 1) * (UprightWidth + 8), -74 - (row * 334), UprightWidth);
        cell.AddImage("Gift", Art($"gift{step}"), 0, -2, 184, 184);
        var pieces = cell.AddRow("Pieces", 0, -114, StepWidth, 64, 4);
        // AwardsFor leaves out kinds with none, so step 2 shows a square and a line, and step 4
        // shows all three, with a badge of 2 on the square.
        foreach (var gift in LuckyStreakActivityController.AwardsFor(step))
        {
            // The gifts and the pictures use different enums. The last arm takes whatever is
            // neither line nor square, which for AwardsFor is the colour bomb.
            var booster = gift.subType switch
            {
                AutoStartPropType.Line => StartPropType.Stripe,
                AutoStartPropType.Square => StartPropType.Square,
                _ => StartPropType.ColorBomb,
            };
            var piece = pieces.AddImage($"{booster}", AssetUtility.CreateStartPropImage(booster), 0, 0, 64, 64).Object;
            if (gift.num == 1) continue;
            var badge = piece.AddImage("Badge", AssetStore.Current.Sprite("level/badge"), 19, -20, 36, 36).Object;
            badge.AddCaption("Num", $"{gift.num}", 0, 1, 32, 36, 26, "#750a1e");
        }

        return cell;
    }

    private static void BuildPrompt(SceneObject root)
    {
        // After a move it follows the question whether to leave, and must not look like the same one again.
        var content = root.AddBoxPanel(1000, 760, "streak.title", 820).Object;
        // The icon's picture and the number in the text are set by OnShowEffectStart when the box
        // is shown during a counted level with a streak.
        var prompt = root.AddComponent(new LuckyStreakPomptAddFive
        {
            mainContent = content,
            icon = content.AddShowcase("Stage", ShowcaseLook.Violet, 0, 116, 860, 290)
                .AddImage("icon", Art("gift1"), 0, 0, 280, 280),
            text = content.AddText("text", "", 0, -104, 840, 120, 46).Says("streak.lose").GetComponent<UITextLanguage>()!,
        });
        content.AddTextButton("buttonLeave", ButtonLook.Red, "", -220, -256, 410, 136).Says("common.quit").Clicked +=
            prompt.OnClose;
        content.AddTextButton("buttonKeep", ButtonLook.Green, "", 220, -256, 410, 136).Says("level.continue").Clicked +=
            prompt.KeepPlaying;
    }

    /// <summary>
    /// LuckyStreakActivityEntry finds "Status1", "Status2", "Status2/Text" and "spine" by name, so
    /// a new name here needs the same change there. Both states have their own countdown, since one
    /// of them is hidden at a time.
    /// </summary>
    private static void BuildIcon(SceneObject root)
    {
        var button = root.AddSideButton();
        button.GetComponent<HighLightButton>()!.targetSpine = root.AddFigure("spine", "streak/icon", "still_1", 0, 14, 0.62f);
        root.AddBox("Status1").AddSideCaption("Time").CountsDown(LuckyStreakEvent.Kind);
        var streak = root.AddBox("Status2");
        streak.AddSideCaption("Time").CountsDown(LuckyStreakEvent.Kind);
        // The count lies over the button and must let the pointer through to it.
        streak.AddAmount("Text", 0, 14, 100, 54, 46).CatchesPointer = false;
    }

    /// <summary>
    /// DecorateStartBox finds "GradeIcon" and "info/Text" by name and sets the picture and the text
    /// for the present count.
    /// </summary>
    private static void BuildBadge(SceneObject root)
    {
        root.GetUiRect().Place(0, 0, 0, 0);
        root.AddImage("GradeIcon", Art("gift1"), -366, -290, 200, 200);
        root.AddBox("info", -366, -372).AddAmount("Text", 0, 0, 150, 62, 56);
    }

    private static void BuildLevelReward(SceneObject root)
    {
        root.GetUiRect();
        var view = root.AddBox("view");
        view.AddBox("Burst", 214, 170).AddComponent(new ParticleSystem { Effect = "effects/arrive" });
        // The component sits on the root, outside the view, so hiding the view leaves it active
        // until Complete shows the view.
        root.AddComponent(new LuckyStreakLevelReward
        {
            clover = view.AddFigure("clover", "streak/icon", "", 214, 170, 2.2f),
            count = view.AddAmount("count", -120, -242, 300, 140, 116),
            gift = view.AddImage("gift", Art("gift1"), 120, -246, 250, 250),
            view = view,
        });
        view.SetActive(false);
    }

    private static void BuildParcel(SceneObject root)
    {
        root.AddComponent<SortingGroup>();
        // StreakParcel moves and scales this child, while the root stays on its cell; Burst takes
        // the root's position for its effect.
        var parcel = new SceneObject("Parcel", root);
        parcel.AddComponent(new SpriteRenderer { Sprite = Art("gift1") });
        root.AddComponent(new StreakParcel { parcel = parcel });
    }

    private static void BuildCarriage(SceneObject root)
    {
        // Park reads this SortingGroup to set the wagon's order on the map, and fails without it.
        root.AddComponent<SortingGroup>();
        // The area that takes the clicks to which Park attaches its handler.
        root.AddComponent(new BoxCollider { Size = new(4.6f, 4.4f), Offset = new(-0.5f, 1.1f), TakesPointer = true });
        root.AddComponent(new LuckyStreakCarriage { spine = Add("spine", "wagon", 0), spine1 = Add("spine1", "leaves", 1) });

        // Both skeletons start with "still"; the leaves get order 1 and the wagon 0.
        SkeletonRenderer Add(string name, string skeleton, int order) => new SceneObject(name, root)
            .AddComponent(new SkeletonRenderer { Skeleton = "streak/" + skeleton, FirstAnimation = "still", Order = order });
    }
}
