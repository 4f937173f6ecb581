/*
 * Shows the parts of the story over an unfinished home. Each entry of Demos is an action that
 * HomeDemo runs once the home is ready: it opens a mode, prepares the user's progress, or plays a
 * scene written in place as script lines. SceneOf does the same for an existing scene, finishing
 * first the tasks that FinishedFor finds, then changing the map if need be, and leaving the
 * playing to SceneStage.
 */
using System.Text;

namespace orvel.game;

/// <summary>What tasks and scenes show over the home.</summary>
public sealed class StoryShelf : DemoShelf
{
    private static readonly Dictionary<string, Action> Demos = new()
    {
        ["story/tasks"] = static () => Open(BrumeEnvStatus.Task),
        ["story/starGift"] = EarnGift,
        ["story/album"] = OpenAlbum,
        ["story/newTasks"] = Announce,
        ["story/guide"] = static () => TutorialManager.Current!.Play(GuideTemplates.Play),
        ["story/dialogue"] = static () => Play("DialogueEvent dialogueID=GreetVisitor.tilly"),
        ["story/letter"] = static () => Play("LetterEvent"),
        ["story/photograph"] = static () => Play("RoomCompleteShare areaNameKey=Name.Entrance"),
        ["story/clue"] = static () => Play("ClickableImageEvent image=photograph"),
        ["story/carried"] =
            static () =>
                Play("C1 stands 1.9,2.7,180", "& C3 stands 3.1,1.5,270", "prop toffee on=C1",
                    "& prop bee on=C3 part=head bow=0.4 for 0.6", "C1 plays Hold", "& C3 plays Bow", "wait 1.2"),
        ["story/picture"] = static () => Play("ClickableImageEvent"),
        ["story/effects"] = static () => Play(
            "VoiceOver Voice_Over=task.allDone for 3", "& EntranceCouch FadeToTransparent for 1",
            "+1.5 EntranceCouch FadeFromTransparent for 1",
            "CameraFollowTarget item=C1", "C1 SetCircleRandomPositionEvent at=2,2,0 radius=1",
            "C1 SkeletonAnimationPlayAnimationEvent animName=Wave for 1",
            "BlackBarEvent behaviour_=Hide", "UserInfoEvent _behaviour=Show",
            "SideButtonShow boxType=DailyBonus for 1", "BlackScreenEvent _behaviour=ZoomInOUt for 2"),
    };

    public override IEnumerable<string> Names => Demos.Keys;

    /// <summary>
    /// Read at each use, because HomeDemo puts a new user into GameManager when it is built.
    /// </summary>
    private static UserModel User => GameManager.Instance.User!;

    public override Demo Create(string name) => new HomeDemo(false, Demos[name]);

    /// <summary>
    /// One scene, with the home as its task finds it: "Entrance/Sweep"; or by its name alone one of everyday life,
    /// such as "CatPurrs".
    /// </summary>
    public static Demo SceneOf(string name) => new HomeDemo(false, () =>
    {
        // The search comes first, so an unknown name is logged and leaves the tasks and the map
        // alone.
        if (SceneStage.Find(name) is not { } scene)
        {
            GameDebug.LogError($"No scene is called \"{name}\".");
            return;
        }

        foreach (var task in FinishedFor(name, scene.Path)) User.GetTaskInfo(task.id).SetStatus(TaskStatus.Finish, false);
        // On the island Begin has to wait for the new map, so it is passed along as the callback;
        // at home it can run at once.
        if (scene.Map == nameof(MapType.Island)) BrumeEnvController.Current!.ChangeMap(nameof(MapType.Island), Begin);
        else Begin();

        void Begin()
        {
            // The tasks were finished just before, so the views are brought up to date before the
            // scene starts.
            MapManager.Current!.UpdateViews();
            SceneStage.Play(scene.Path);
        }
    });

    /// <summary>
    /// What is finished when a scene begins: also the task that it shows, unless that still takes time. All for a scene that
    /// has no place in the story.
    /// </summary>
    private static IEnumerable<TaskItem> FinishedFor(string name, string path)
    {
        if (name == EventCutsceneTrigger.Opening) return [];
        var tasks = TaskConfig.Current.items.Values.ToList();
        // The order of the items in TaskConfig counts as the order of the story, here and in the
        // lines below.
        var own = tasks.FindIndex(task => path == task.GetStartBuildCutsceneIdPath() || path == task.GetEndBuildCutsceneIdPath());
        // For the task at index 4, its last scene gives the five tasks 0 to 4, and an earlier one
        // only the four before it.
        if (own >= 0) return tasks.Take(path == tasks[own].GetLastCutsceneIdPath() ? own + 1 : own);
        var ended = EventConfig.Current.GetConfigItem(name)?.conditions ?? [];
        // An event begins after the latest of its conditions: with conditions at indexes 2 and 5,
        // the first six tasks are finished. Conditions that match no task give index -1 and so
        // none. A name without an event, or an event without conditions, gets them all.
        return ended.Count == 0 ? tasks : tasks.Take(tasks.FindLastIndex(task => ended.Contains(task.id)) + 1);
    }

    private static void Open(BrumeEnvStatus mode) => BrumeEnvController.Current!.Status = mode;

    private static void Finish(int tasks)
    {
        foreach (var task in User.GetTasks().Take(tasks)) User.GetTaskInfo(task).SetStatus(TaskStatus.Finish, true);
    }

    private static void EarnGift()
    {
        // Must come first: the last finished task is taken with [^1] below, which throws on an
        // empty list.
        Finish(3);
        User.StarInfo.ReduceCount = GiftListConfig.Current.GetItem(0)!.star;
        User.taskLastAndNewState.LastCompleteTask = User.GetTasks(TaskStatus.Finish)[^1];
        User.taskLastAndNewState.LastCompleteTaskUiIndex = 0;
        Open(BrumeEnvStatus.Task);
    }

    private static void OpenAlbum()
    {
        CharacterInfoUserModel.Current.UnlockCharactors(
            CharacterInfoConfig.Current.characterList.Take(7).Select(card => card.characterId));
        Open(BrumeEnvStatus.CharacterInfo);
    }

    private static void Announce()
    {
        Finish(3);
        // The scene is skipped as soon as it has begun, so that what follows its end comes without
        // the wait.
        CutsceneManager.Current!.Play("CatPurrs", CutsceneStartType.Task, true)!.Skip();
    }

    private static void Play(params string[] lines)
    {
        // The two header lines open a scene of their own, so the lines given need only hold its
        // events, and Scenes[0] is that scene.
        var text = "in Cutscenes, area Entrance\nscene Demo\n" + string.Join('\n', lines);
        var scene = new SceneScript("demo", Encoding.UTF8.GetBytes(text), HomePlan.Current).Scenes[0];
        // The scene exists only in memory, so it is registered under its path before the manager
        // is asked to play it.
        World.Current.Templates.Register(scene.Path, scene.Build);
        CutsceneManager.Current!.Play(scene.Name, CutsceneStartType.Event, true);
    }
}
