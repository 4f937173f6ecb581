namespace orvel.game;

/// <content>The event as the calendar and the map see it. <see cref="ActivityController"/> has the rules that all events
/// share.</content>
public partial interface IActivityController
{
    bool IsResReady => true;

    bool HasMapEntry => false;

    bool HasLvBtnDeco => false;

    /// <summary>Without one, nobody waits for a run that is over.</summary>
    bool HasClosingScene => true;

    ActivityConfig? GetConfig() => null;

    ActivityUserModel? GetUserModel() => null;

    ActivityStatus GetActivityStatus() => ActivityStatus.Closed;

    ActivityStatus GetActivityStatusInLevel() => GetActivityStatus();

    bool GetIsCanShowMapEntry() => HasMapEntry;

    bool GetIsCanShowLvBtnDeco() => HasLvBtnDeco;

    /// <summary>The next of the event's own levels; -1 where it has none.</summary>
    int GetLevelId() => -1;

    bool IsPaused() => false;

    bool IsEntryPlayingAnim() => false;

    /// <summary>Counts seconds down. True where the map should show a new time.</summary>
    bool Refresh(float delta) => false;

    /// <summary>True where it has opened something that the other events must wait for.</summary>
    bool CheckMapSceneAutoShow(MapType mapType) => false;

    /// <summary>True where it has shown something, after all events have had their first turn.</summary>
    bool CheckFinalMapSceneAutoShow(MapType mapType) => false;

    /// <summary>True where it has opened a reward panel of its own.</summary>
    bool ShowLevelReward() => false;

    /// <summary>Once for each arrival on the map.</summary>
    void CheckNoBlockMapSceneAutoShow(MapType mapType)
    {
    }

    /// <summary>Before each definition is applied.</summary>
    void Init()
    {
    }

    void SetConfigData(CustomJSONObject? data)
    {
    }

    void SetUserModelData(CustomJSONObject? data, long serverTime)
    {
    }

    void OnReadyToEnterMapScene()
    {
    }

    void OnEnteredMapScene()
    {
    }

    void OnEnteredLevelScene()
    {
    }

    void Start()
    {
    }

    void Close(bool byServer)
    {
    }

    void CheckUnlockCharacters()
    {
    }

    void Kill()
    {
    }

    void OnArchivingChanged()
    {
    }

    void Pause()
    {
    }

    void Resume()
    {
    }

    void UpdateLvBtnDecoStatus()
    {
    }

    void OnUserLogin()
    {
    }

    void OnPrepareQuitGame()
    {
    }
}
