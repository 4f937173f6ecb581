/*
 * Leads the live events through a session. OnGameInited registers the handlers and restores the
 * saved runs; after that, map, level and quit events reach the controllers through TellAll, which
 * walks a copy of the list, so a controller may drop out while it is told. Execute is the events'
 * turn on the map, and its result says whether one of them took it. Reset closes and forgets
 * everything when the player's own document is reset.
 */
namespace orvel.game;

/// <content>The start, the map, the countdown and the player's document.</content>
public sealed partial class ActivityManager : IOrderAction
{
    public const string EVT_ACTIVITY_START_CUTSCENE_FINISH = "ActivityManager.EVT_ACTIVITY_START_CUTSCENE_FINISH";
    public const string EVT_ACTIVITY_START = "ActivityManager.EVT_ACTIVITY_START";
    public const string EVT_ACTIVITY_CLOSE = "ActivityManager.EVT_ACTIVITY_CLOSE";

    private bool _isListening;
    /// <summary>
    /// Cleared on each map entry and set by the first Execute that gets past the blocking shows, so
    /// later turns on the same visit skip the second pass.
    /// </summary>
    private bool _isNoBlockAutoShowTriggered;

    public void OnGameInited()
    {
        // A second registration would make each handler run twice.
        if (!_isListening) Listen();
        // Must come before RestoreRuns, which adds the saved definitions to this same model.
        _confDataModel.Reset();
        _userDataModel = GameManager.Instance.User?.GetDataModel<ActivityUserDataModel>();
        // Sets startTime of a reopened run to 0, and RestoreRuns passes over such records, so this
        // has to run first.
        _userDataModel?.ReopenRuns();
        _userDataModel?.TrimHistory();
        UpdateActivitiesInfo(RestoreRuns(), 0);
    }

    public void OnReadyToEnterMapScene() => TellAll(controller => controller.OnReadyToEnterMapScene());

    public void OnEnteredMapScene()
    {
        if (GameManager.Instance.User?.CurrentMap.IsHome() == true) RequestActivityList();
        TellAll(controller => controller.OnEnteredMapScene());

        // No time is counted before the player has been home once.
        _ = ActivityCountdown.Instance;
        CheckDelayOperations();
        _isNoBlockAutoShowTriggered = false;
    }

    public void ForgetFuture(long now) => TellAll(controller => controller.GetUserModel()?.ForgetFuture(now));

    public void OnUserLogin() => TellAll(controller => controller.OnUserLogin());

    /// <summary>The event whose picture comes onto the Play button takes the place of another's.</summary>
    public void UpdateDecorations() => TellAll(controller => controller.UpdateLvBtnDecoStatus());

    public IOrderActionType CurrOrderActionType() => IOrderActionType.Activity;

    /// <summary>Lets the events come before the player on the map. True where one of them has.</summary>
    public bool Execute()
    {
        if (Controllers.Count == 0) return false;
        var map = GameManager.Instance.User!.CurrentMap;
        foreach (var controller in Controllers.Values)
        {
            // The first event to show something ends the turn; the others wait for a later one.
            if (controller.IsResReady && controller.CheckMapSceneAutoShow(map)) return true;
        }

        foreach (var controller in Controllers.Values)
        {
            if (!_isNoBlockAutoShowTriggered && controller.IsResReady) controller.CheckNoBlockMapSceneAutoShow(map);
        }

        // Set only after the loop, so that each ready event gets its chance. One whose resources
        // come later waits for the next map entry.
        _isNoBlockAutoShowTriggered = true;
        if (ActivityEntry.hasAnimatingEntry) return false;
        foreach (var controller in Controllers.Values)
        {
            if (controller.IsResReady && controller.CheckFinalMapSceneAutoShow(map)) return true;
        }

        return false;
    }

    private void Listen()
    {
        _isListening = true;
        EventManager.RegisterEvent(ProgressScene.LEVEL_SCENE_WALLPAPER_HIDED, OnEnterLevelScene);
        EventManager.RegisterEvent(UserModel.ServerOverriderEvent, OnArchivingChanged);
        EventManager.RegisterEvent<UserModel>(UserModel.USER_MODEL_RESET_EVENT, Reset);
        // The type is ignored, since one event's change can move the picture to or from another.
        EventManager.RegisterEvent<ActivityType>(EVT_ACTIVITY_START_CUTSCENE_FINISH, _ => UpdateDecorations());
        EventManager.RegisterEvent<ActivityType>(EVT_ACTIVITY_CLOSE, _ => UpdateDecorations());
        EventManager.RegisterEvent(BrumeEnvController.BeforeEnterMapAnimEvent, OnReadyToEnterMapScene);
        EventManager.RegisterEvent(BrumeEnvController.AfterEnterMapAnimEvent, OnEnteredMapScene);
        EventManager.RegisterEvent(GameManager.EVENT_ON_PREPARE_QUIT_GAME, OnPrepareQuitGame);
    }

    private void OnEnterLevelScene()
    {
        TellAll(controller => controller.OnEnteredLevelScene());
        RefreshRecords();
    }

    private void OnArchivingChanged()
    {
        TellAll(controller => controller.OnArchivingChanged());
        UpdateActivitiesInfo(_confDataModel.Definitions, 0);
    }

    private void Reset(UserModel userModel)
    {
        // A visited home's document leaves the player's events alone.
        if (!userModel.CurrUser) return;
        // Closing goes before Clear, because TellAll finds the controllers in that dictionary.
        TellAll(controller => controller.Close(false));
        Controllers.Clear();
        _confDataModel.Reset();
    }

    private void OnPrepareQuitGame() => TellAll(controller => controller.OnPrepareQuitGame());
}
