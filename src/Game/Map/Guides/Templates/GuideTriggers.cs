using Happening = orvel.game.TutorialManagerTiggerEventType;

namespace orvel.game;

/// <summary>
/// When the tutorials of the home come. A new player is led until the couch has its style. Each step asks only where he stands,
/// so he is picked up wherever he left off.
/// </summary>
public static class GuideTriggers
{
    /// <summary>The scenes that the player has seen to their ends. The numbers are in his document: never change them.</summary>
    public const int SawOpening = 1, SawCouch = 3;

    /// <summary>The player went where he was sent for the second star, and needs no shade to find it again.</summary>
    private const int PlayedAgain = 4;

    /// <summary>It comes to life after the panels, and so hears of a new mode when they are there to be pointed at.</summary>
    public static void AddTo(SceneObject overlay)
    {
        var root = overlay.AddBox(nameof(TutorialManager)).GetUiRect().Stretch().Object;
        var ids = new SceneObject("Ids", root);
        var triggers = new SceneObject("Triggers", root);
        foreach (var (id, scene) in ((int, string)[])[(SawOpening, EventCutsceneTrigger.Opening), (SawCouch, "MendCouch")])
            new SceneObject(scene, ids).AddComponent(new TutorialId { id = id, completeEventInfo = After(scene) });
        new SceneObject(GuideTemplates.PlayAgain, ids).AddComponent(new TutorialId
        {
            id = PlayedAgain, completeEventInfo = new(Happening.TutorialFinishd, GuideTemplates.PlayAgain),
        });
        AddFirstSteps(triggers);
        root.AddComponent(new TutorialManager { tutorialIdsHolder = ids, tutorialTriggersHolder = triggers });
    }

    public static void Add(SceneObject triggers, TutorialTrigger trigger, params Component[] conditions)
    {
        var holder = new SceneObject(trigger.triggerEventInfo.Key, triggers);
        foreach (var part in conditions.Append(trigger)) holder.AddComponent(part);
    }

    private static void AddFirstSteps(SceneObject triggers)
    {
        var arrival = new TutorialManagerEventInfo(Happening.BrumeEnvControllerInitFinish);
        var list = new TutorialManagerEventInfo(Happening.UIViewShowDone, nameof(MapUITask));
        var sweep = GuideTemplates.FirstTasks[0];
        var couch = GuideTemplates.FirstTasks[1];
        void Guide(TutorialManagerEventInfo when, string tutorial, params Component[] conditions) =>
            Add(triggers, new() { triggerEventInfo = when, triggerTutorialName = tutorial },
                [Saw(SawCouch, false), .. conditions]);

        foreach (var (task, scene, play, tasks) in ((string, string, string, string)[])[
            (sweep, EventCutsceneTrigger.Opening, GuideTemplates.Play, GuideTemplates.Tasks),
            (couch, "Sweep", GuideTemplates.PlayAgain, GuideTemplates.TasksAgain)])
        {
            Guide(After(scene), play, Offered(task), HasStar(false));
            Guide(After(scene), tasks, Offered(task), HasStar(true));
            Guide(arrival, play, Saw(SawOpening, true), Saw(PlayedAgain, false), IsOver(scene), Offered(task), HasStar(false));
            Guide(arrival, tasks, Saw(SawOpening, true), IsOver(scene), Offered(task), HasStar(true));
            Guide(list, GuideTemplates.Pay(task), Saw(SawOpening, true), Offered(task), HasStar(true));
        }

        Guide(new(Happening.UIViewShowDone, nameof(SkinCustomizePanel)), GuideTemplates.Style,
            Saw(SawOpening, true), new CutsceneConditionPlay { cutsceneId = "MendCouch" });
        Guide(After("MendCouch"), GuideTemplates.Brush, Saw(SawOpening, true));
    }

    private static TutorialManagerEventInfo After(string scene) => new(Happening.CutsceneFinished, scene);

    /// <summary>A scene that was cut short comes again on arrival, before anything is pointed at.</summary>
    private static CutsceneConditionPlay IsOver(string scene) => new() { cutsceneId = scene, play = false };

    private static UserModelConditionTutorialId Saw(int id, bool completed) => new() { id = id, completed = completed };

    private static UserModelConditionTask Offered(string task) => new() { task = task, status = TaskStatus.Active };

    private static UserModelConditionStar HasStar(bool has) =>
        new() { compareType = has ? CompareType.Greater : CompareType.Equal };
}
