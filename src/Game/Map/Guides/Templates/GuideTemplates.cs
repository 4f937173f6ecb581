namespace orvel.game;

/// <summary>The tutorials of the home. When they come stands in <see cref="GuideTriggers"/>.</summary>
public sealed class GuideTemplates : TemplateBook
{
    public const string Play = "1.Play", PlayAgain = "2.PlayAgain", Tasks = "3.Tasks", TasksAgain = "3.TasksAgain",
        Style = "5.Style", Brush = "6.Brush";

    private const string Hud = "UI/HUD/MapUINormal/Content/";

    /// <summary>The tasks to which a new player is led.</summary>
    public static readonly IReadOnlyList<string> FirstTasks = ["T_EntranceSweep", "T_EntranceMendCouch"];

    public static string Pay(string task) => "4.Pay" + task;

    /// <summary>
    /// Makes a tutorial of a template's root: Lunetta's words, a hand, and a shade that leaves only the target to click.
    /// </summary>
    /// <param name="root">The template.</param>
    /// <param name="tutorial">Its settings. Without a target there is no shade.</param>
    /// <param name="textKey">What she says.</param>
    /// <param name="offset">From the hand to the words.</param>
    public static void Build(SceneObject root, Tutorial tutorial, string textKey, Vector2 offset)
    {
        root.GetUiRect().Stretch();
        var hasShade = tutorial._targetPath.Length > 0;
        if (hasShade || tutorial._clickTargetPath.Length == 0)
        {
            root.AddComponent(new Image { Tint = HouseStyle.Shade.WithAlpha(hasShade ? 0.32f : 0) });
        }

        var words = root.AddBox(Tutorial.DialogView, 0, 0, 740, 240);
        var paper = words.AddImage("Paper", HouseStyle.Art("bubble"), 60, 0, 620, 190).Object;
        paper.AddText("Text", "", 44, 2, 460, 144, 46).Says(textKey);
        words.AddImage("Lunetta", AssetStore.Current.Sprite("portraits/heads/C1"), -254, 10, 250, 250);
        var hand = root.AddBox(Tutorial.ArrowImage);
        RewardWindowTemplates.AddSkeleton(hand, "Hand", "story/hand", "tap", true);
        foreach (var part in words.GetComponentsInChildren<Graphic>(true)) part.CatchesPointer = false;
        root.AddComponent(tutorial);
        root.AddComponent(new GuideView
        {
            Tutorial = tutorial, Group = root.AddComponent(new CanvasGroup { Alpha = 0 }),
            Hand = hand, Words = words.GetUiRect(), Speech = words.AddComponent(new CanvasGroup { Alpha = 0 }), Offset = offset,
        });
    }

    public override void Register(TemplateSet templates)
    {
        void Add(string name, Func<Tutorial> tutorial, string textKey, float x, float y) =>
            templates.Register("Tutorials/" + name, root => Build(root, tutorial(), textKey, new(x, y)));

        Add(Play, () => Press(Hud + "Play", "Content"), "guide.play", -300, 260);
        Add(PlayAgain, () => Press(Hud + "Play", "Content"), "guide.playAgain", -300, 260);
        Add(Tasks, () => Press(Hud + "Home", "Content"), "guide.tasks", 440, 260);
        Add(TasksAgain, () => Press(Hud + "Home", "Content"), "guide.tasksAgain", 440, 260);
        foreach (var (task, text) in FirstTasks.Zip(["guide.pay", "guide.payAgain"]))
            Add(Pay(task), () => Press($"MapUITask/Content/Window/Strip/{task}", "Content/Card/activeButton"), text, 640, 300);
        const string Confirm = "buttonConfirm";
        const string Edit = Hud + "Editor/Content";
        Add(Style, static () => new() { _clickTargetPath = Confirm, _arrowPostionObjPath = Confirm }, "guide.style", 260, 350);
        Add(Brush, static () => new() { _clickTargetPath = Edit, _arrowPostionObjPath = Edit, autoFinishTimeLength = 4 },
            "guide.brush", -560, -190);
    }

    private static Tutorial Press(string lifted, string button) =>
        new() { _targetPath = lifted, _clickTargetPath = $"{lifted}/{button}", _arrowPostionObjPath = $"{lifted}/{button}" };
}
