/*
 * Decides which scene or box comes up by itself on a map. CheckMapSceneAutoShow runs a chain of
 * checks for the map at hand, and the first that returns true ends the chain, so their order is
 * their priority. Flags in State remember what has been shown for good, while the private fields
 * here cover only the current visit or run. The level result left by the last level chooses the
 * scene on the beach, and untoldPeriod stays set until the gift view reports that it was closed.
 */
namespace orvel.game;

/// <content>The scenes and boxes that come by themselves.</content>
public sealed partial class BeachActivityController
{
    public const string GiftPath = BeachPartyEvent.Folder + "BeachParty_TreasureBox";

    private const string Scene = "E_Seasonal_Summer_";

    private bool _isCheckedLevelResCutscene;
    private bool _isCanAutoShowMainUI = true;
    private bool _isCloseAlerted;
    private bool _isGiftOpen;

    protected override string CutsceneFolder => BeachPartyEvent.Cutscenes;

    private static BeachPartyActivityMapController? Beach => BeachPartyActivityMapController.Current;

    /// <summary>
    /// Without shovels a celebration is put off, not lost: its finished flag is set only once this
    /// is true.
    /// </summary>
    private bool MayCelebrate => State.energyLeft > 0 && !IsPlayingCutScene;

    public override bool CheckMapSceneAutoShow(MapType mapType) => IsResReady && mapType switch
    {
        MapType.House or MapType.Island => CheckShowOpenGiftView() || CheckStartCutscenePlay() || CheckCloseCutscenePlay(),
        MapType.BeachParty => CheckBeachMapIntroCutscenePlay() || CheckLevelResCutscenePlay() || CheckShowOpenGiftView()
            || CheckPeriodCompleteCutscene2Play() || CheckEnd(),
        _ => false,
    };

    /// <summary>Invites once a day, unless the player has been to the beach already.</summary>
    public override bool CheckFinalMapSceneAutoShow(MapType mapType)
    {
        // A lastAutoShowMainUITime below 1 means that no invitation has been given yet. The first
        // one comes from the end of the opening scene, and only later days are handled here.
        if (!mapType.IsHome()
            || !IsUnderWay
            || !_isCanAutoShowMainUI
            || State.lastAutoShowMainUITime < 1
            || !TimeManager.IsCrossDay(State.lastRefreshTime, State.lastAutoShowMainUITime, false)) return false;
        Invite();
        return true;
    }

    private void Invite()
    {
        PopupPanelManager.Current?.ShowBeachActivityMainUI();
        State.lastAutoShowMainUITime = State.lastRefreshTime;
    }

    private bool CheckStartCutscenePlay()
    {
        if (!IsOpeningDue) return false;
        PlayOpening(Scene + "Intro", () =>
        {
            if (!State.isClosed) Invite();
        });
        return true;
    }

    private bool CheckCloseCutscenePlay()
    {
        if (State is { isCompleted: false, isClosed: false } || State.isCloseCutsceneFinished || IsPlayingCutScene)
        {
            // A party that was won has said goodbye long before it closes, so the next one can't wait for this scene.
            CheckNextActivity();
            return false;
        }

        PlayClosing(Scene + "End", UpdateEntry);
        return true;
    }

    private bool CheckBeachMapIntroCutscenePlay()
    {
        if (State.isBeachSceneOpenCutsceneFinished || IsPlayingCutScene) return false;
        // The result check is marked as done too, so the intro is not followed by a level result
        // scene on the same arrival.
        State.isBeachSceneOpenCutsceneTriggered = _isCheckedLevelResCutscene = true;
        Beach?.PlayBarbecueEnterAnim(false);
        Play(Scene + "Stage1_Intro", () => State.isBeachSceneOpenCutsceneFinished = true);
        return true;
    }

    private bool CheckLevelResCutscenePlay()
    {
        if (_isCheckedLevelResCutscene || Beach is not { } beach) return false;
        _isCheckedLevelResCutscene = true;
        beach.PlayBarbecueStillAnim(true);
        // The loss has already set State.winCount to zero, so the scene needs the noted count:
        // with 5 levels in earlier periods and 3 wins before the level, it gets 8.
        if (_lastLevelRes == LevelResult.NotWon && State.energyLeft == 0)
            beach.PlayBrokeCutScene(Config.CountLevelsBefore(State.period) + _winCountBeforeLevel, State.period);
        else if (_lastLevelRes == LevelResult.Won && IsPeriodDone)
            CheckPeriodCompleteCutscenePlay();
        else if (_lastLevelRes == LevelResult.Won)
            State.lastLevelWinCutsceneIndex = beach.PLayApplauseCutScene(GetTotalWinCount() - 1, State.lastLevelWinCutsceneIndex);
        // True is returned even when no scene fitted, such as after a loss with shovels left. The
        // next call passes this check by and reaches the later ones.
        return true;
    }

    private void CheckPeriodCompleteCutscenePlay()
    {
        if (!MayCelebrate || State.isCompleteCutsceneFinished[State.period]) return;
        State.isCompleteCutsceneFinished[State.period] = true;
        Play($"{Scene}Stage{State.period + 1}_Complete", static () => { });
    }

    private bool CheckPeriodCompleteCutscene2Play()
    {
        // No wins in period 1 means that period 0 is the one last finished; in period 0 this gives
        // -1 and nothing plays. The last period is never left behind, so isCompleted stands for
        // it.
        var done = State.winCount == 0 ? State.period - 1 : -1;
        if (State.isCompleted) done = LastPeriod;
        if (done < 0 || !MayCelebrate || State.isCompleteCutscene2Finished[done]) return false;
        State.isCompleteCutscene2Finished[done] = true;
        Beach?.PlayBarbecueStillAnim(false);
        Play($"{Scene}Stage{done + 1}_Complete_2", static () => { });
        return true;
    }

    private bool CheckShowOpenGiftView()
    {
        if (State.untoldPeriod < 0) return false;
        // An open gift still answers true, which holds back the checks after it without showing a
        // second view.
        if (_isGiftOpen) return true;
        _isGiftOpen = true;

        // From here on the view holds the counters back.
        var gift = new OpenGiftView.Data(State.prizeStyles.Of(Config.GetAwards(State.untoldPeriod)), GiftPath);
        _heldGains.Release();
        // The skins count down as periods go up: with three periods, period 0 takes bao_3 and
        // period 2 takes bao_1.
        gift.rewardBoxConfig.anim.Skin = $"bao_{PERIOD_AMOUNT - State.untoldPeriod}";
        gift.rewardBoxConfig.image?.Sprite = BeachParts.Clam(State.untoldPeriod);
        Subscriptions.Of(gift.rewardBoxConfig).On<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnGotAwards);
        PopupPanelManager.Current?.ShowOpenGiftView(gift);
        return true;
    }

    private void OnGotAwards(RewardBoxSourceType sourceType)
    {
        // Views of other activities may send the same event, and a repeated one finds untoldPeriod
        // at -1, so neither can move the period on.
        if (sourceType != RewardBoxSourceType.BeachActivity || State.untoldPeriod < 0) return;
        var period = State.untoldPeriod;
        State.untoldPeriod = -1;
        _isGiftOpen = false;

        // A gift that had to wait belongs to a period that has been left behind already.
        if (period != State.period || period == LastPeriod) return;
        // Reached only if CheckReissueAwards has not moved the period on already; otherwise one
        // win would skip a whole period.
        State.period = State.period + 1;
        State.winCount = 0;
        BeachActivityMapUI.Instance?.InitView(State.period, 0);
    }

    /// <summary>A party that is won or over sends the player home, where its closing scene plays.</summary>
    private bool CheckEnd()
    {
        var owesGoodbye = State is { isCompleted: true, isCloseCutsceneFinished: false };
        if (!owesGoodbye && State.timeLeft > 0) return false;
        // When time runs out the first check only shows the alert, and the next one takes the
        // player home. A party that was won goes home without the alert.
        if (owesGoodbye || _isCloseAlerted) LeaveBeachMap();
        else ShowCloseAlert();
        return true;
    }

    private void ShowCloseAlert()
    {
        _isCloseAlerted = true;
        PopupPanelManager.Current?.ShowAlert(
            PopupPanelType.Alert_BeachActivityClose,
            new() { content = LangConfig.Current.GetLangByKey("Summer_Event_EndPop"), escapeEvent = static () => { } },
            AlertType.OK);
    }
}
