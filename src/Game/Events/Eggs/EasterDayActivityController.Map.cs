/*
 * Runs the egg hunt on the home map. Entering the map releases held lives, refreshes the buttons
 * and places the egg layer, whose eggs show only while the hunt is started and no visit is on. A
 * found egg arrives by event, is counted and saved at once, and then flies to the side button,
 * which holds back its number until the flight ends. CheckMapSceneAutoShow plays the opening and
 * closing scenes, with flags in userModel deciding which is due.
 */
namespace orvel.game;

/// <content>At home: the hidden eggs, the buttons and the scenes.</content>
public sealed partial class EasterDayActivityController
{
    /// <summary>
    /// Set while a scene plays and cleared when it finishes; meanwhile CheckMapSceneAutoShow starts
    /// no other.
    /// </summary>
    private Cutscene? _scene;
    private bool _isEntryPlayingAnim;

    private static EasterDayActivityEntry? Entry => EasterDayActivityEntry.Instance;

    public bool IsEntryPlayingAnim() => _isEntryPlayingAnim;

    public void OnEnteredMapScene()
    {
        ClearEnergy();
        UpdateBtnStatus();
        InitMapEggs();
        _isEntryPlayingAnim = false;
    }

    public void InitMapEggs()
    {
        // Both entering the map and the arrival of config data lead here, so an existing layer is
        // kept and not copied again.
        if (MapEggManager.instance != null || MapManager.Current is not { } map) return;
        AssetUtility.LoadAsset(EggTemplates.Layer)?.Copy(map.Object);
        UpdateMapEggs();
    }

    public void HideEggsAnew()
    {
        MapEggManager.instance?.Refresh();
        UpdateMapEggs();
    }

    /// <summary>The egg counts at once; the side button shows the old number until it has flown there.</summary>
    public void FoundAnEggInMap(Vector3 screenPosition, string skinName)
    {
        AddEgg(skinName);
        GameManager.Instance.SaveData();
        // Holds the new egg back from the button. For the third egg the count is 3 and the step 1,
        // so the button shows 2. The fifth resets the count to 0, so with sets of five the step is
        // 1 - 5 = -4 and the button shows 0 + 4 = 4. The endless delay means that
        // OnMapEggFlyComplete has to remove the step.
        var step = new PropertyViewDelayInfo<int>(float.MaxValue, userModel.eggsCount == 0 ? 1 - MAX_EGG : 1, true);
        Entry?.counter?.AddDelayInfo(step);
        EasterDayActivityMapEggFly.Create(skinName)?.Play(screenPosition, () => OnMapEggFlyComplete(step));
        _isEntryPlayingAnim = true;
    }

    public void OnMapEggFlyComplete(PropertyViewDelayInfo<int> counterEntry)
    {
        // Only the egg that fills a set has a negative step, so this opens the heart box just for
        // a full set whose lives are still held.
        if (counterEntry.Value < 0 && _delayInfoEnergy.Count > 0) PopupPanelManager.Current?.ShowEasterDayMapEnegyUI();
        Entry?.counter?.RemoveDelayInfo(counterEntry);
        _isEntryPlayingAnim = false;
    }

    public void UpdateBtnStatus()
    {
        Entry?.UpdateView();
        UpdateLvBtnDecoStatus();
    }

    public void UpdateLvBtnDecoStatus() => ActivityMapPlayBtnDeco.Of(ActivityType.EasterDay)?.UpdateView();

    public bool CheckMapSceneAutoShow(MapType mapType)
    {
        if (!mapType.IsHome() || _scene.Exists()) return false;
        if (userModel is { isOpenCutsceneFinished: false, timeLeft: > 0 })
        {
            Play("E_EasterStart", OnOpened);
            return true;
        }

        // One that never began has no time either, but nothing to close.
        if (userModel is { timeLeft: > 0 } or { isCloseCutsceneFinished: true } or { startTime: 0 }) return false;
        // Set before the closing scene plays, so it is not started twice. The opening sets its
        // flag in OnOpened, at the end, so one that was cut short plays again.
        userModel.isCloseCutsceneFinished = true;
        Play("E_EasterEnd", UpdateBtnStatus);
        return true;
    }

    private void OnBrumeEnvStatusChanged(BrumeEnvStatus status) => UpdateMapEggs();

    private void UpdateMapEggs()
    {
        // Nothing is shown or hidden unless the hunt is started; Close hides the eggs itself.
        if (GetActivityStatus() != ActivityStatus.Started) return;
        if (BrumeEnvController.Current?.Status == BrumeEnvStatus.Visit) MapEggManager.instance?.HideEggs();
        else MapEggManager.instance?.ShowEggs();
    }

    private void Play(string name, Action finished) => _scene = StagedActivityController.PlayScene(name, () =>
    {
        // Cleared before the callback, so that whatever the callback sets off no longer finds a
        // scene playing.
        _scene = null;
        finished();
    });

    private void OnOpened()
    {
        userModel.isOpenCutsceneFinished = true;
        UpdateBtnStatus();
        // The hunt can close while its opening scene plays; then the box stays shut, but the event
        // below still goes out.
        if (!userModel.isClosed) PopupPanelManager.Current?.ShowEasterDayActivityMainUI(true);
        EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_START_CUTSCENE_FINISH, ActivityType.EasterDay);
    }
}
