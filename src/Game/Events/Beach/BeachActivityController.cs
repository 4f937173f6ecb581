/*
 * Ties the beach party to the game's events, clock and saved state. Init registers the handlers
 * for entering, leaving and castle clicks, and Close and Kill remove them again through
 * StopListening. Refresh runs the recovery of shovels on each tick that the base class lets
 * through. State is shared with the level, map and scene code of this class, and
 * CheckReissueAwards is called wherever a run is loaded or left, so that a finished period does
 * not stay unpaid.
 */
namespace orvel.game;

/// <summary>The beach party's life, from its start to its end, and the return of its shovels.</summary>
public sealed partial class BeachActivityController : StagedActivityController, IIntroducesObstacles
{
    public const int PERIOD_AMOUNT = 3;
    public const int MAX_ENERGY_COUNT = 3;
    public const string ENTERY_ACTIVITY_MAP = "EnteryBeachActivityMap";
    public const string LEAVE_ACTIVITY_MAP = "LeaveBeachActivityMap";
    public const string ON_SANDCASTLE_CLICK_EVENT = "On_Sandcastle_Click";
    public const string ENERGY_COUNT_PROP_KEY = "BeachActivity.energyCount";
    public const string ENERGY_RECOVER_SEC_PROP_KEY = "BeachActivity.energyRrecoverSec";
    public const string EVT_CHANCE_RECOVERED = "BeachActivityController.EVT_CHANCE_RECOVERED";

    private const int LastPeriod = PERIOD_AMOUNT - 1;

    private bool _isInited;

    public BeachActivityUserModel State { get; } = new();

    public override bool HasLvBtnDeco => false;

    public int lastLevelShowVideoTutorial
    {
        get => State.lastLevelShowVideoTutorial;
        set => State.lastLevelShowVideoTutorial = value;
    }

    protected override bool IsReplaceable => OwesNoScene;

    private static BeachActivityConfig Config => BeachActivityConfig.Current;

    private static GameManager Game => GameManager.Instance;

    public override ActivityType GetActivityType() => BeachPartyEvent.Kind;

    public override string GetActivityName() => "海滩派对活动";

    public override ActivityUserModel GetUserModel() => State;

    /// <summary>
    /// Even a started party keeps its map entry hidden until the opening scene has finished and its
    /// resources are ready.
    /// </summary>
    public override bool GetIsCanShowMapEntry() =>
        GetActivityStatus() is ActivityStatus.Started or ActivityStatus.Completed && State.isOpenCutsceneFinished && IsResReady;

    public override void Init()
    {
        // Guards against registering the handlers twice. StopListening clears the flag, so a later
        // run can register them again.
        if (_isInited) return;
        _isInited = true;
        EventManager.RegisterEvent(ENTERY_ACTIVITY_MAP, EnteryBeachMap);
        EventManager.RegisterEvent(LEAVE_ACTIVITY_MAP, LeaveBeachMap);
        EventManager.RegisterEvent(ON_SANDCASTLE_CLICK_EVENT, OnSandCastleClicked);
    }

    public override bool Refresh(float delta)
    {
        if (!base.Refresh(delta)) return false;
        // Recovery runs only with no shovels left, and a start time below 1 means that no wait is
        // going on. While seconds remain, the bound views are told the new value; at zero all
        // three shovels come back together, not one by one.
        if (State.energyLeft != 0 || State.energyRecoverStartTime < 1) return true;
        if (State.RecoverSecondsLeft > 0)
        {
            ModelBinder.OnPropChanged(ENERGY_RECOVER_SEC_PROP_KEY, State.RecoverSecondsLeft);
            return true;
        }

        // State is brought up to date before the event goes out, so its listeners already read 3
        // shovels and no running wait.
        State.energyRecoverStartTime = 0;
        State.energyLeft = MAX_ENERGY_COUNT;
        EventManager.ExecuteEvent(EVT_CHANCE_RECOVERED);
        return true;
    }

    /// <summary>A level may be played to its end: the party closes only on a map. Its boxes hear of it and go.</summary>
    public override void Close(bool byServer)
    {
        if (!Game.IsActiveMapScene()) return;
        base.Close(byServer);
        StopListening();
    }

    public override void Kill()
    {
        if (State.isClosed) return;
        base.Kill();
        StopListening();
        // Called directly, so it works although the leave event has just been unregistered. It
        // does nothing off the beach, and on it settles a finished period before the map changes.
        LeaveBeachMap();
    }

    /// <summary>A run that still owes its closing scene is saved as running; next time it closes at its first tick.</summary>
    public override void OnPrepareQuitGame()
    {
        // Quitting on the beach may come before the gift is opened, so the prize is settled and
        // the held gains are released first.
        if (BeachPartyEvent.IsOnBeach) CheckReissueAwards();
        if (!State.isCloseCutsceneFinished) State.isClosed = false;
    }

    /// <summary>
    /// This can only switch the invitation back on: a login on the beach leaves the flag as it was.
    /// </summary>
    public override void OnUserLogin() => _isCanAutoShowMainUI |= !BeachPartyEvent.IsOnBeach;

    protected override IReadOnlyList<string> GetABNames() =>
        ["beachpartyevent.ab", "beachpartyprefab.ab", "env_beachparty_default.ab",
            "c10_model.ab", "c16_model.ab", "cottoncandy.mp4", "redcarpet.mp4", "umbrella.mp4"];

    protected override void OnRunLoaded(long serverTime)
    {
        // The controller may have served the last run.
        _isCloseAlerted = false;
        _isCanAutoShowMainUI = true;
        // A run may have been saved with its period done but not left, so it is paid if needed and
        // moved on here.
        CheckReissueAwards();
    }

    protected override void UpdateStatus()
    {
        base.UpdateStatus();
        if (GetActivityStatus() == ActivityStatus.Started)
        {
            // GetLevelId already looks past a finished period, so the status added is for the
            // level to be played next.
            ActivityManager.Instance.AddLevelStatus(LevelGroupType.BeachActivity, GetLevelId());
        }
    }

    private void OnSandCastleClicked()
    {
        if (GetActivityStatus() == ActivityStatus.Started) PopupPanelManager.Current?.ShowBeachActivityStatusUI();
    }

    /// <summary>
    /// Takes away exactly the three handlers that Init added. A handler added there must be removed
    /// here as well, or the next Init would register it a second time.
    /// </summary>
    private void StopListening()
    {
        EventManager.UnregisterEvent(ENTERY_ACTIVITY_MAP, EnteryBeachMap);
        EventManager.UnregisterEvent(LEAVE_ACTIVITY_MAP, LeaveBeachMap);
        EventManager.UnregisterEvent(ON_SANDCASTLE_CLICK_EVENT, OnSandCastleClicked);
        _isInited = false;
    }
}
