/*
 * Builds four pop-up boxes in code. Register hands each builder to the template set under a path;
 * a builder is then given an empty root, on which it puts a panel, its pictures, texts and
 * buttons, and last the box component that runs them. The component gets its parts through its
 * initialiser, so the parts are made first, and clicks that lead to the box are joined on after it
 * exists. The star box and the refund box share one layout, AddStarMessage.
 */
namespace orvel.game;

/// <summary>The small boxes round the tasks.</summary>
public sealed class TaskTemplates : TemplateBook
{
    /// <summary>
    /// The path is the link between box and builder: TimeSpeedUpBox carries the same
    /// "Popup/TimeSpeedUpBox" in its Box attribute, so the two have to be changed together.
    /// </summary>
    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/AddStarBox", BuildAddStar);
        templates.Register("Popup/TaskUpdateUI", BuildRefund);
        templates.Register("Popup/RoomCompeleteBox", BuildRoomComplete);
        templates.Register("Popup/TimeSpeedUpBox", BuildSpeedUp);
    }

    /// <summary>
    /// Title and text are language keys, not words to show. The callers look up "Showcase" and
    /// "Star" by name afterwards, so those names must stay as they are.
    /// </summary>
    private static Image AddStarMessage(SceneObject root, string title, string text)
    {
        var panel = root.AddBoxPanel(900, 800, title, 696);
        panel.Object.AddShowcase("Showcase", ShowcaseLook.Violet, 0, 130, 780, 310)
            .AddImage("Star", AssetStore.Current.Sprite("shell/star"), 0, 0, 260, 260).KeepsAspect = true;
        panel.Object.AddText("Text", "", 0, -110, 760, 140, 48).Says(text);
        return panel;
    }

    private static void BuildAddStar(SceneObject root)
    {
        var panel = AddStarMessage(root, "addStar.title", "addStar.text");
        var niche = panel.Object.Find("Showcase")!;
        // Makes room for the headline below. Left at 260 high round 0, the star would reach down
        // to -130, across the headline at -104; at 210 high and raised by 34 it ends at -71.
        niche.Find("Star")!.GetUiRect().Place(0, 34, 210, 210);
        var box = root.AddComponent(new AddStarBox
        {
            mainContent = panel.Object, userInfoParams = new(true, false),
            missing = niche.AddHeadline("missing", "", 0, -104, 720, 80, 56),
        });
        panel.Object.AddTextButton("buttonLevel", ButtonLook.Green, "", 0, -280, 440, 140).Says("level.play").Clicked +=
            box.OnLevelButtonClick;
        panel.AddCloseButton().Clicked += box.OnClose;
    }

    private static void BuildRefund(SceneObject root)
    {
        var panel = AddStarMessage(root, "award.title", "taskUpdate.refund");
        // Made before the box, which takes it as btn_ok; its click is joined on only at the end,
        // because the handler belongs to the box.
        var ok = panel.Object.AddTextButton("btn_ok", ButtonLook.Green, "", 0, -280, 440, 140).Says("claimbutton");
        var box = root.AddComponent(new TaskUpdateUI
        {
            mainContent = panel.Object,
            userInfoParams = new(true, false),
            text_starNum = panel.Object.AddAmount("text_starNum", 200, 60, 200, 110, 92),
            btn_ok = ok,
            go_star = panel.Object.Find("Showcase/Star")!.AddComponent(new FlyProp { targetScale = new(0.4f) }),
        });
        ok.Clicked += box.ConfirmUpdate;
    }

    private static void BuildRoomComplete(SceneObject root)
    {
        var panel = root.AddBoxPanel(1040, 860);
        panel.Rect.AnchoredPosition = new(0, 10);
        var window = panel.Object.AddInset("Frame", 0, 46, 940, 539).Object.AddBox("Window", 0, 0, 916, 515);
        // Cuts the photograph to the window: at 1260 by 708 it is 344 wider and 193 higher than
        // the 916 by 515 it is seen through.
        window.AddComponent<Mask>();
        var photograph = window.AddImage("screenShotImg", null, 0, 0, 1260, 708);
        // -258 is about half the window's height of 515, which sets the figure's origin on the
        // lower edge.
        var lunetta = window.AddBox("charactor", -340, -258);
        RewardWindowTemplates.AddSkeleton(lunetta, "Portrait", "portraits/c1", "still", true).Skin = "C1_happy";
        // Counts on the skeleton being the first child, so nothing may be put into this box before
        // it.
        lunetta.Children[0].LocalScale = new(0.42f, 0.42f, 1);
        // Added after the photograph and the figure so that it lies over both, and it lets the
        // pointer through.
        var flash = window.AddImage("Flash", null);
        flash.Rect.Stretch();
        flash.CatchesPointer = false;
        flash.Tint = Color.White;
        var box = root.AddComponent(new RoomCompeleteBox
        {
            Flash = flash,
            mainContent = panel.Object, screenShotImg = photograph,
            charactor = lunetta, areaText = panel.AddTitle("areaText", "", 800),
            Caption = panel.Object.AddText("Caption", "", 0, -296, 900, 80, 54),
        });
        panel.Object.AddTextButton("buttonOk", ButtonLook.Green, "", 0, -420, 380, 130).Says("common.ok").Clicked += box.OnClose;
        root.AddBox("Twinkle").AddComponent(new ParticleSystem { Effect = "rewards/twinkle" });
    }

    private static void BuildSpeedUp(SceneObject root)
    {
        var panel = root.AddBoxPanel(900, 740, "timeSpeedUp.title", 800);
        // Looked up before the captions and buttons bring language texts of their own, so that the
        // search can only meet the one made with the panel.
        var title = panel.Object.GetComponentInChildren<UITextLanguage>(true)!;
        var niche = panel.Object.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 60, 780, 380);
        var builder = niche.Find("Window")!.AddBox("charactorIcon", -190, -200);
        builder.LocalScale = new(0.55f, 0.55f, 1);
        // Gets only the beginning of a key, "task.title."; the box adds the task's id as the tail
        // when it shows.
        var task = niche.AddCaption("taskTitle", "", 170, 110, 380, 120, 50);
        // This button and the two after it stand on the same spot, 0, -240.
        // TimeSpeedUpBox.UpdateView decides which of them are seen.
        var pay = panel.Object.AddTextButton("buttonSpeedUp", ButtonLook.Gold, "", 0, -240, 540, 144);
        var finish =
            panel.Object.AddTextButton("buttonFinish", ButtonLook.Green, "", 0, -240, 480, 150).Says("task.build.finish");
        var free = panel.Object.AddTextButton("buttonFree", ButtonLook.Green, "", 0, -240, 480, 150).Says("timeSpeedUp.FREE");
        var video = panel.Object.AddRoundButton("adsButton", "video", 352, -240, 124, "button_round_blue").Object;
        // Starts hidden; the box asks CheckVisibleAndSetActive about it on showing.
        video.SetActive(false);
        var box = root.AddComponent(new TimeSpeedUpBox
        {
            mainContent = panel.Object,
            userInfoParams = new(true, false),
            countDownText = niche.AddAmount("countDownText", 170, -30, 340, 130, 104),
            tick = niche.AddImage("tick", AssetStore.Current.Sprite("level/tick"), 170, -50, 170, 154).Object,
            title = title,
            taskTitle = task.Object.AddComponent(new UITextLanguage { text = task, langKey = "task.title." }),
            costText = pay.AddPrice("costText", "task.build.finish"),
            buildingView = pay.Object,
            costTextFree = free.Object,
            adsButton =
                video.AddComponent(new AdsButtonBuildSpeedUp { _text = video.AddCaption("Text", "", 0, -70, 150, 44, 34) }),
            finishedView = finish.Object,
            charactorIcon = builder.AddComponent(new CharacterUISpine { loop = true }),
        });
        // One handler serves all three, since OnSpeedUp goes by the task's status and cost and not
        // by the button that was clicked.
        foreach (var button in (Button[])[pay, free, finish]) button.Clicked += box.OnSpeedUp;
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
