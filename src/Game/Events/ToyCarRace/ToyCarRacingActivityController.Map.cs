using static orvel.game.ToyCarRacingActivityUserModel;

namespace orvel.game;

/// <content>The track, the scenes, and what opens by itself at home.</content>
public sealed partial class ToyCarRacingActivityController
{
    public const string MapTemplate = Folder + "MapToyCar";

    private const string OpeningScene = "E_DailyEvent_RaceTrack_Start";
    private const string WinnerScene = "E_DailyEvent_RaceTrack_Winner";
    private const string NonWinnerScene = "E_DailyEvent_RaceTrack_NonWinner";

    /// <summary>Who came in where, until the player has been shown it.</summary>
    private IReadOnlyList<Finisher>? _finish;

    private static ToyCarRacingActivityMapController? Track => ToyCarRacingActivityMapController.Instance;

    public override void OnEnteredMapScene()
    {
        base.OnEnteredMapScene();
        ClearDelayInfos();

        // The next race may still be waiting, where the home was left in the middle of the closing show.
        ShowWhatIsDue();
    }

    public override bool CheckMapSceneAutoShow(MapType mapType)
    {
        if (!mapType.IsHome() || !IsResReady) return false;
        if (IsOpeningDue)
        {
            _userModel.isOpenCutsceneTriggered = true;
            UpdateMapCar();
            PlayOpening(OpeningScene, OnOpeningFinished);
        }
        else if (_flyPillowComplete && IsUnderWay && _userModel.HasMilestoneWaiting)
        {
            PopupPanelManager.Current?.ShowToyCarRacingActivityMainUI();
        }
        else if (IsClosingDue && _userModel.isOpenCutsceneFinished)
        {
            PlayClosingShow();
        }
        else if (!IsPlayingCutScene && _userModel is { isClosed: true, isCloseCutsceneFinished: true, lastPrize.Length: > 0 })
        {
            // The program ended before the cup was opened.
            _finish = _userModel.GetFinish();
            ShowCup();
        }
        else
        {
            // A race whose opening was cut short by the end of the program has nothing to say goodbye to.
            if (!IsClosingDue) return false;
            _userModel.isCloseCutsceneFinished = true;
            ShowWhatIsDue();
        }

        return true;
    }

    public override void CheckNoBlockMapSceneAutoShow(MapType mapType)
    {
        if (!mapType.IsHome() || GetActivityStatus() != ActivityStatus.Started || _flyPillowComplete) return;
        if (ToyCarRacingActivityEntry.Instance is { } entry) entry.FlyPillow(_scoreLastLevel, OnFlyPillowComplete);
        else OnFlyPillowComplete();
    }

    public void UpdateMapCar()
    {
        if (!IsResReady) return;
        if (_userModel.isCloseCutsceneFinished)
        {
            // The closing scene takes the track away itself, and may begin before the home has been entered.
            if (!IsPlayingCutScene) RemoveMapPiece();
            return;
        }

        if (BrumeEnvController.Current is not { } home || MapManager.Current == null) return;
        if (Track == null && home.Object.AddCopy(MapTemplate) != null) Track?.StartCarsAnim(!_userModel.isOpenCutsceneFinished);
        Track?.Show(home.Status != BrumeEnvStatus.Visit && _userModel.isOpenCutsceneTriggered);
    }

    protected override void UpdateMapPiece() => UpdateMapCar();

    protected override void RemoveMapPiece() => Track?.Object.DestroyNow();

    protected override void OnGiftViewClosed()
    {
        if (!_userModel.isCloseCutsceneFinished) return;
        _userModel.lastPrize = [];
        EndClosingShow();
    }

    private void OnFlyPillowComplete() => _flyPillowComplete = true;

    private void OnOpeningFinished()
    {
        ShowWhatIsDue();
        Track?.KeepRunning();
        if (GetActivityStatus() != ActivityStatus.Closed) PopupPanelManager.Current?.ShowToyCarRacingActivityIntroUI(true);
    }

    /// <summary>Everything is paid before the scene begins, so that ending the program in it loses nothing.</summary>
    private void PlayClosingShow()
    {
        _userModel.isCloseCutsceneFinished = true;
        CheckSendAwards(AllMilestones, null);
        _userModel.lastPrize = PayTeamAward() ?? [];
        _finish = _userModel.HasJoined ? _userModel.GetFinish() : null;

        // Else a program that is killed would draw a lost race anew.
        GameManager.Instance.SaveData();
        StopFollowingMapMode();
        PlayClosing(_userModel.awardsGotLog[TeamAward] == NotEarned ? NonWinnerScene : WinnerScene, ShowCup);
    }

    private void ShowCup()
    {
        if (_userModel.lastPrize.Length == 0 || !ShowOpenGiftView(TeamAward + 1, _userModel.lastPrize, null)) OnGiftViewClosed();
    }

    private void EndClosingShow()
    {
        if (_finish != null) PopupPanelManager.Current?.ShowToyCarRacingActivityFinishUI(_finish);
        _finish = null;
        ShowWhatIsDue();
    }

    private void ShowWhatIsDue()
    {
        UpdateBtnStatus();
        UpdateMapCar();
        CheckNextActivity();
    }
}
