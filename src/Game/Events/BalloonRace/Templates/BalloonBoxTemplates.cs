/*
 * Builds the two boxes out of scene objects and hands the parts to their components, which fill
 * them when shown. The main box hangs its balloons and panel in one flier, with its parts 1750
 * units too high, and the shown positions bring it down by just that distance. AddRules and
 * AddList make the pages before the component that needs them, and the buttons are wired after it.
 * The list is laid out in larger units of its own and scaled as a whole, so the sums in
 * BalloonActivityRankUI need not know the scale.
 */
using static orvel.game.BalloonActivityRankUI;

namespace orvel.game;

/// <summary>The box of the balloon race with its two pages, and its question in a level.</summary>
public sealed class BalloonBoxTemplates : TemplateBook
{
    private const string Key = "DailyEvent_Balloon_";
    private const string Art = "events/balloon/";

    /// <summary>How far above its place the box waits: out of sight also in a tall window.</summary>
    private const float Above = 1750;
    /// <summary>
    /// In units before scaling: 1110 by 0.73 takes up about 810 on the panel, and the list's height
    /// of 804 about 587.
    /// </summary>
    private const float ListWidth = 1110;
    private const float ListScale = 0.73f;

    public override void Register(TemplateSet templates)
    {
        // Both names match those in the Box attributes of the two box classes, and have to change
        // together with them.
        templates.Register(BalloonActivityController.Folder + "MapUIBalloonBox", BuildBox);
        templates.Register(BalloonActivityController.Folder + "MapUIBalloon_CollectPrompt", BuildPrompt);
    }

    private static void BuildBox(SceneObject root)
    {
        root.GetUiRect().Stretch();
        // Becomes mainContent, the part that the curves move, so whatever is to fly along must
        // hang in it.
        var flier = root.AddBox("Flier");
        // One balloon for each side: -1 gives x -462 and an angle of 32, and 1 gives 462 and -32.
        foreach (var side in (int[])[-1, 1])
        {
            var carrier = flier.AddMotion("Carrier", "balloon/carrier", side * 462, Above + 30, 0.8f, "still").Object;
            carrier.LocalAngle = side * -32;
            carrier.Upright(side * 180, Above + 330);
        }

        var panel = flier.AddPanel("Content", 940, 980, 0, Above - 18);
        var box = panel.Object;
        var desc = AddRules(box);
        var list = AddList(box);
        panel.AddTitle("Title", "", 760).Says(Key + "Title");
        // The parent of the returned part is kept, because that is what ShowEnd hides when no time
        // is left.
        var timer = box.AddTimer(ActivityType.DailyEvent_Balloon_A, -256, -384).Object.Parent!;
        var play = box.AddTextButton("buttonPlayLevel", ButtonLook.Green, "", 222, -384, 380, 126).Says("level.play");
        var race = root.AddComponent(new BalloonActivityMainUI
        {
            mainContent = flier, descUI = desc, rankUI = list, descUIShownPos = new(0, -Above), rankUIShownPos = new(0, -Above),
            promise = box.AddStylePromise(-30, -384, 108), timer = timer, playButton = play.Object,
        });
        play.Clicked += race.PlayLevel;
        panel.AddCloseButton().Clicked += race.ClosePanel;
    }

    private static SceneObject AddSky(SceneObject niche)
    {
        // The niche must have a child named Window. The clouds hang in it, and in the prompt the
        // balloon, the pieces and the count as well.
        var sky = niche.Find("Window")!;
        foreach (var (x, y, size) in ((int, int, int)[])[(-340, -120, 240), (-70, -170, 200), (330, -130, 220)])
        {
            sky.AddFitted("Cloud", Art + "cloud", x, y, size);
        }
        return sky;
    }

    private static BalloonActivityDescUI AddRules(SceneObject box)
    {
        var page = box.AddBox("descUI", 0, 20);
        AddSky(page.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 112, 810, 460));
        var bunting = page.AddMotion("caidaiSkeleton", "balloon/bunting", 0, 300);
        var rules = page.AddBox("ruleDescContent");
        var ranks = page.AddBox("rankDescContent");
        var bubble = rules.AddImage("Bubble", HouseStyle.Art("bubble"), 140, 198, 470, 130).Object;
        bubble.AddText("Text", "", 0, 4, 400, 100, 38).Says(Key + "Bubble");
        for (var i = 1; i <= 3; i++)
        {
            // A copy for each turn: the lambda would otherwise share the loop's variable, and
            // after the loop all three chests would ask for the prize of rank 4.
            var rank = i;
            ranks.AddMotion("Chest", "balloon/chest", (i - 2) * 250, 80, 0.6f, "still1", $"bao_{i}").Object
                .AddPresentHint(0, 0, 260, 240, () => BalloonActivityController.PrizeOf(rank));
        }

        ranks.AddText("Rules", "", 0, -214, 800, 160, 40).Says(Key + "RankRules");
        // Only the text of step 1, made further down, is kept for the component, since Show puts
        // the goal into it.
        AddStep(rules, 2, "Then", -270, 60);
        var fill = rules.AddProgressBar("Progress", 110, -62, 400, 54, "bar_fill_green");
        // The hint gets a function, so the prizes are looked up when it asks for them and not
        // while the box is being built.
        rules.AddMotion("Chest", "balloon/chest", 322, -60, 0.36f, "still1").Object
            .AddPresentHint(0, 0, 300, 280, static () => BalloonActivityController.ChestPrizes);
        return page.AddComponent(new BalloonActivityDescUI
        {
            caidaiSkeleton = bunting,
            ruleDescContent = rules,
            rankDescContent = ranks,
            ruleDescCharacterSkeleton = rules.AddMotion("Character", "balloon/guide", -250, -122, 0.68f, "still"),
            ruleDescBombsSkeleton = rules.AddMotion("Bombs", "balloon/pieces", 140, 50),
            progress = fill.Object.AddComponent(new ProgressBar { FillImage = fill.GetComponent<Image>() }),
            progressText = rules.AddCaption("ProgressText", "", 90, -60, 280, 48, 40),
            rules = AddStep(rules, 1, "Rules", -184, 100),
        });
    }

    /// <summary>A numbered line: first the chest, then the race.</summary>
    private static UITextLanguage AddStep(SceneObject page, int number, string key, float y, float height)
    {
        var row = page.AddBox($"Step{number}", 0, y);
        row.AddImage("Medal", HouseStyle.Art("medallion"), -366, 0, 78, 78).Object
            .AddAmount("Number", 0, 2, 60, 56, 44).Text = $"{number}";
        // The key serves as the object's name and as the end of its text key: Rules becomes
        // DailyEvent_Balloon_Rules.
        var text = row.AddText(key, "", 46, 0, 710, height, 40);
        text.Alignment = Alignment.MiddleLeft;
        row.AddComponent<ReadingRow>();
        return text.Object.AddComponent(new UITextLanguage { langKey = Key + key });
    }

    private static BalloonActivityRankUI AddList(SceneObject box)
    {
        // Six rows of 134 make 804. ScrollFor reckons with the same two constants, so with a
        // window of another height the list's end would no longer meet the lower edge.
        const float Height = ItemsPerPage * ItemHeight;
        var page = box.AddBox("rankUI", 0, -2);
        page.AddImage("Sky", HouseStyle.Art("showcase_blue"), 0, 0, (ListWidth * ListScale) + 36, (Height * ListScale) + 32);
        var view = page.AddImage("scrollRect", Sprite.White, 0, 0, ListWidth, Height);
        // Fully transparent, so that the sky behind it shows between the rows.
        view.Tint = Color.White.WithAlpha(0);
        view.Object.LocalScale = new(ListScale, ListScale, 1);
        // The mask on this part cuts off the rows that UpdateItemByPos keeps ready above and below
        // the view.
        var window = view.Object.AddBox("Window", 0, 0, ListWidth, Height);
        window.AddComponent<Mask>();
        // This height is only a start: Show sets it to 134 for each entry before it works out the
        // scroll.
        var grid = Hang(window.AddBox("T_Grid"), Height);
        var rival = AddRow(grid.Object, "rankItemBase", "row");
        // Hangs beside the window and not in it, so it doesn't scroll with the grid, nor is it cut
        // where it reaches 4 units above the window or 6 below.
        var own = AddRow(view.Object, "selfRankItem", "ownRow");
        // It serves only as the pattern for Copy; CreateItem switches on the rows that it makes
        // from it.
        rival.Object.SetActive(false);
        // SetHeadIconAndName returns early for the player, so the face and name of this row are
        // given to OwnFace instead.
        own.Object.AddComponent(new OwnFace { picture = own.headIcon, nameText = own.userName });
        return page.AddComponent(new BalloonActivityRankUI
        {
            rankItemBase = rival, selfRankItem = own, T_Grid = grid,
            scrollRect = view.Object.AddComponent(new ScrollView { Content = grid }),
            standing = page.AddText("standing", "", 0, 342, 820, 54, 42),
            confetti = page.AddConfetti(),
        });
    }

    /// <summary>Hangs a part from its parent's upper edge.</summary>
    private static UiRect Hang(SceneObject part, float height)
    {
        // Anchor and pivot both lie in the middle of the upper edge, so Y 0 is flush with the
        // parent and a row's place is simply -134 times its slot.
        var rect = part.GetUiRect().AnchorAt(0.5f, 1);
        rect.Pivot = new(0.5f, 1);
        return rect.Place(0, 0, ListWidth, height);
    }

    private static BalloonActivityRankUIItem AddRow(SceneObject parent, string name, string ground)
    {
        var row = Hang(parent.AddBox(name), ItemHeight).Object;
        // Two units lower than the row, which leaves a thin gap between neighbours.
        row.AddImage("Ground", AssetStore.Current.Sprite(Art + ground), 0, 0, ListWidth, ItemHeight - 2);
        var who = row.AddText("userName", "", -100, 2, 350, 70, 54);
        who.Alignment = Alignment.MiddleLeft;
        var gain = row.AddText("gain", "", 144, 2, 124, 64, 54);
        gain.Weight = 15;
        gain.Color = Color.Hex("#2f8f1f");
        gain.Object.PopsIn(0.9f);
        row.AddFitted("Piece", "pieces/square", 250, 2, 96);
        // Medals and number share one place, as SetData shows a medal up to rank 3 and the number
        // from 4 on. There must be one chest more than medals: the first three are switched along
        // with them by index, and the last stands for ranks 4 to 15. The hint stays empty until
        // SetData gives it the prizes of the row's rank.
        return row.AddComponent(new BalloonActivityRankUIItem
        {
            badges =
                [.. Enumerable.Range(1, 3)
                    .Select(rank => row.AddFitted($"Medal{rank}", $"{Art}medal{rank}", -480, 0, 116).Object)],
            rankingNumber = row.AddText("rankingNumber", "", -480, 2, 110, 80, 60),
            headIcon = row.AddFitted("headIcon", null, -350, 2, 108),
            userName = who,
            collectNum = row.AddText("collectNum", "", 356, 2, 130, 70, 56),
            gain = gain,
            boxes =
                [.. Enumerable.Range(1, 4).Select(
                    chest => row.AddMotion($"Chest{chest}", "balloon/chest", 484, -4, 0.3f, "still1", $"bao_{chest}").Object)],
            hint = row.AddPresentHint(484, 0, 120, 110, static () => []),
        });
    }

    private static void BuildPrompt(SceneObject root)
    {
        var (box, niche, quit, stay) = root.AddLastQuestion("DailyEvent_Balloon_Title");
        var sky = AddSky(niche);
        sky.AddMotion("Balloon", "balloon/guide", -260, -152, 0.46f, "still");
        sky.AddMotion("Bombs", "balloon/pieces", 120, 70, 0.9f, "still");
        box.AddText("Text", "", 0, -128, 820, 120, 44).Says(Key + "GiveUp");
        var prompt = root.AddComponent(new BalloonCollectPromptAddFive
        {
            mainContent = box, _textCountCollected = sky.AddAmount("_textCountCollected", 120, -62, 300, 130, 120),
        });
        // Quitting hides the prompt and then raises CLOSE_EVENT, while staying only hides it. Both
        // do nothing while the prompt is still coming or going.
        quit.Clicked += prompt.OnClose;
        stay.Clicked += prompt.KeepPlaying;
    }
}
