using static orvel.game.BalloonActivityUserModel;

namespace orvel.game;

/// <content>The balloon on the lawn, the scenes, and what opens by itself at home.</content>
public sealed partial class BalloonActivityController
{
    public const string MapTemplate = Folder + "DailyEventBalloon_Map";

    /// <summary>The name of its place in the files of the maps.</summary>
    public const string Place = "BalloonPlace";

    private const string OpeningScene = "E_HotAirBalloon_Intro";
    private const string EndScene = "E_HotAirBalloon_End";
    private const string DisappearScene = "E_HotAirBalloon_Disappear";

    /// <summary>
    /// The list has come by itself since the player arrived. One that is sent away at once must not come straight back.
    /// </summary>
    private bool _hasShownPromotion;

    private static FireBalloon? Balloon => FireBalloon.instance;

    public override void OnEnteredMapScene()
    {
        base.OnEnteredMapScene();

        // A first chest that is still closed comes again, and its coins wait for it.
        if (_userModel.periodOneAwardsCache is not [_, ..] untold) ClearDelayInfos();
        else if (!_treasureBox.Exists()) HoldBack(untold);
        CheckNextActivity();
        _bombsGotInLevel = _userModel.bombCache;
        _hasShownPromotion = false;
        CheckBombCache();
        if (_userModel is { period: BaseAwardDue, hasGotBaseAwards: true }) BeginRankRace();

        // The side button resumes it, once it has shown the gain. Whatever paused it in a home that was left is over.
        if (_bombsGotInLevel > 0 && GameManager.Instance.User!.CurrentMap.IsHome()) Pause();
        else Resume();
    }

    public override bool CheckMapSceneAutoShow(MapType mapType)
    {
        if (!mapType.IsHome() || IsPaused() || _userModel is { period: RankRace, bombCache: not 0 }) return false;
        if (CheckBaseAwards()) return true;
        if (_userModel is { timeLeft: > 0, period: RankRace, periodOneAwardsCache: [] }
            && Rank < _userModel.lastShownRank && !_hasShownPromotion)
        {
            if (IsResReady) ShowRaceBox();
            return IsResReady;
        }

        return CheckStartCutscenePlay() || CheckCloseCutscenePlay() || CheckRankAwards();
    }

    public override void CheckNoBlockMapSceneAutoShow(MapType mapType)
    {
        if (!mapType.IsHome()) return;

        // The first chest may rattle on the button already, which would seem to be at rest again.
        if (!_treasureBox.Exists()) UpdateBtnStatus(_bombsGotInLevel);
        UpdateMapBalloon();
        _userModel.RefreshRankList();
        if (_userModel.IsOvertaken) Balloon?.News = "DailyEvent_Balloon_Overtaken";
        if (_bombsGotInLevel <= 0) return;
        Balloon?.PlayVictoryAnim();
        if (BalloonActivityEntry.Instance is not { isPlayingAnim: true }) Resume();
    }

    public void OnMainUIClosed()
    {
        if (_userModel is { period: RankRace, isClosed: true }) CheckNextActivity();
    }

    public void UpdateMapBalloon()
    {
        if (BrumeEnvController.Current is not { } home || MapManager.Current is not { } map) return;
        if (GetActivityStatus() == ActivityStatus.Opened || _userModel.isCloseCutsceneFinished)
        {
            // The map's mode tells of a scene before the call that starts it has returned.
            if (_userModel.isCloseCutsceneFinished && !IsPlayingCutScene && !CutsceneManager.IsBlocking) RemoveMapPiece();
            return;
        }

        if (Balloon == null && IsResReady && home.Object.AddCopy(MapTemplate) is { } made)
        {
            made.Name = "DailyEventBalloon_Map";
            EventTriggerListener.Get(made).onClick = _ => OnMapBalloonClicked();
        }

        var place = map.FindPlace(Place);
        if (place != null) Balloon?.Object.Position = place.Position;
        Balloon?.Object.SetActive(place != null && home.Status != BrumeEnvStatus.Visit && _userModel.isOpenCutsceneTriggered);
    }

    protected override void UpdateMapPiece() => UpdateMapBalloon();

    protected override void RemoveMapPiece() => Balloon?.Object.DestroyNow();

    private void ShowRaceBox()
    {
        _hasShownPromotion = true;
        PopupPanelManager.Current?.ShowBalloonActivityMainUI(true);
    }

    /// <summary>While the first chest is on its way the race is paused, and its list would come twice.</summary>
    private void OnMapBalloonClicked()
    {
        if (!IsPlayingCutScene && !IsPaused() && FireBalloon.IsCanClick())
        {
            PopupPanelManager.Current?.ShowBalloonActivityMainUI(false);
        }
    }

    private bool CheckStartCutscenePlay()
    {
        if (!IsOpeningDue || Balloon == null) return false;
        _userModel.isOpenCutsceneTriggered = true;
        UpdateMapBalloon();
        PlayOpening(OpeningScene, () =>
        {
            UpdateBtnStatus(0);
            if (GetActivityStatus() != ActivityStatus.Closed) PopupPanelManager.Current?.ShowBalloonActivityMainUI(true);
        });
        return true;
    }

    /// <summary>The rank's award is paid before the scene begins, so that ending the program in it loses nothing.</summary>
    private bool CheckCloseCutscenePlay()
    {
        if (!IsClosingDue || Balloon is not { } balloon) return false;
        _userModel.isCloseCutsceneFinished = true;
        var hasRaced = _userModel.period != Collecting;
        if (hasRaced)
        {
            PayRankAwards();
            balloon.SetSpineSkin(Rank switch { 1 => "b", 2 => "c", 3 => "d", _ => "a" });
        }

        PlayClosing(hasRaced ? EndScene : DisappearScene, () =>
        {
            UpdateViews();

            // With a chest to open, the next race goes on waiting.
            CheckNextActivity();
        });
        return true;
    }
}
