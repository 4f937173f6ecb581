/*
 * Turns events of the home into string keys and looks up the triggers and ids filed under them. A
 * trigger whose conditions hold can call Play, which copies a template below this object; the copy
 * reports back through StartATutorial and, once stopped, through FinishATutorial. Both reports are
 * happenings too, so the end of one tutorial can set off another.
 */
using Happening = orvel.game.TutorialManagerTiggerEventType;

namespace orvel.game;

/// <summary>Hears what happens in the home, and starts the tutorials that wait for it.</summary>
public sealed class TutorialManager : Component
{
    public const string TutorialStartEvent = "TutorialManagerTutorialStartEvent";
    public const string TutorialFinishEvent = "TutorialManagerTutorialFinishEvent";

    /// <summary>What the player was told to click needs so many seconds to open.</summary>
    private const float Afterglow = 0.6f;

    private ILookup<string, TutorialTrigger> _tutorialTriggers = null!;
    private ILookup<string, TutorialId> _tutorialIds = null!;
    /// <summary>
    /// Clock time up to which notices are held: a tutorial removed at 10.0 sets 10.6. The start
    /// value lies before any clock time, so nothing is held at first.
    /// </summary>
    private double _busyUntil = double.MinValue;

    public static TutorialManager? Current => World.Current.TryGetSingle<TutorialManager>(out var manager) ? manager : null;

    /// <summary>No news may come between a tutorial and what it leads to.</summary>
    public static bool HoldsNotices =>
        Current is { } manager && (manager.Tutorial != null || manager.World.Clock.Now < manager._busyUntil);

    public required SceneObject tutorialIdsHolder { get; init; }

    public required SceneObject tutorialTriggersHolder { get; init; }

    /// <summary>The one on the screen.</summary>
    public Tutorial? Tutorial { get; private set; }

    public string LastTutorialId { get; private set; } = "";

    /// <summary>None where there is no such template below "Tutorials/".</summary>
    public Tutorial? Play(string tutorialName)
    {
        GameDebug.Log("TutorialManager called  name = " + tutorialName);
        if (tutorialName.Length == 0
            || AssetUtility.LoadAsset($"Tutorials/{tutorialName}.prefab") is not { } template
            || template.GetComponent<Tutorial>() == null)
        {
            return null;
        }

        // The copy's own Play calls StartATutorial, which sets the Tutorial property; that is why
        // it is not set here.
        var tutorial = template.Copy(Object).GetComponent<Tutorial>()!;
        tutorial.Play();
        return tutorial;
    }

    public void StartATutorial(Tutorial tutorial)
    {
        Tutorial = tutorial;
        EventManager.ExecuteEvent(TutorialStartEvent, tutorial.Object.Name);
        UpdateTutorialIds(Happening.TutorialStart, tutorial.Object.Name);
    }

    /// <summary>
    /// Name and follower are read before the object is destroyed. Removal comes before the events,
    /// so that listeners and triggers no longer find this tutorial as the current one, and what
    /// they start is not cleared afterwards.
    /// </summary>
    public void FinishATutorial(Tutorial tutorial)
    {
        GameDebug.Log("FinishATuorial called!!!");
        var name = tutorial.Object.Name;
        var next = tutorial.readyTutorialName;
        RemoveTutorial(tutorial);
        EventManager.ExecuteEvent(TutorialFinishEvent, name);
        UpdateTutorialIds(Happening.TutorialFinishd, name);
        Play(next);
    }

    public void RemoveTutorial(Tutorial tutorial)
    {
        // If another tutorial has taken over meanwhile, its state stays and only the old object
        // goes.
        if (tutorial == Tutorial)
        {
            Tutorial = null;
            LastTutorialId = tutorial.Object.Name;
            _busyUntil = World.Clock.Now + Afterglow;
        }

        tutorial.Object.Destroy();
    }

    /// <summary>The first trigger whose conditions hold fires; then the ids of the same happening are noted.</summary>
    public void UpdateTutorialIds(Happening type, string stringParam)
    {
        if (type == Happening.None) return;
        var key = new TutorialManagerEventInfo(type, stringParam).Key;
        // Any stops at the first success, so later triggers under this key are not tried. Triggers
        // run before the ids, so their conditions do not yet see what this happening completes.
        _ = _tutorialTriggers[key].Any(trigger => trigger.TryTrigger());
        foreach (var id in _tutorialIds[key]) id.TryComplete();
    }

    protected override void OnCreated()
    {
        World.SetSingle(this);
        // Both lookups are built once, so the holders must be filled before this component is
        // added. An unknown key gives an empty group, not an error.
        _tutorialIds = tutorialIdsHolder.GetComponentsInChildren<TutorialId>().ToLookup(id => id.completeEventInfo.Key);
        _tutorialTriggers =
            tutorialTriggersHolder.GetComponentsInChildren<TutorialTrigger>().ToLookup(trigger => trigger.triggerEventInfo.Key);
        Subscriptions.Of(this)
            .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneFinishEvent,
                (scene, _) => UpdateTutorialIds(Happening.CutsceneFinished, scene.Object.Name))
            .On(BrumeEnvController.InitFinishedEvent, () => UpdateTutorialIds(Happening.BrumeEnvControllerInitFinish, ""))
            .On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent,
                mode => UpdateTutorialIds(Happening.BrumeEvnControllerUpdated, mode.ToString()))
            .On<string>(PopupPanel.UI_VIEW_SHOW_FINISHED, box => UpdateTutorialIds(Happening.UIViewShowDone, box))
            .On<string>(PopupPanel.UI_VIEW_SHOW_START, box => UpdateTutorialIds(Happening.UIViewShowStart, box))
            .On(BrumeEnvController.MapChangeFinishedEvent,
                () => UpdateTutorialIds(Happening.MapChangeFinished, GameManager.Instance.User!.CurrentMap.ToString()))
            .Until(World.RemoveSingle<TutorialManager>);
    }
}
