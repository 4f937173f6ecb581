namespace orvel.game;

/// <content>To the beach and back, and what is set up on arrival.</content>
public sealed partial class BeachActivityController
{
    public static void EnteryBeachMap()
    {
        if (!BeachPartyEvent.IsOnBeach) BehindCurtain(GotoActivityMap);
    }

    public void LeaveBeachMap()
    {
        if (!BeachPartyEvent.IsOnBeach) return;
        CheckReissueAwards();
        BehindCurtain(GotoHomeMap);
    }

    /// <summary>The player may also have come by the world map, so all that the beach needs is made here.</summary>
    public override void OnReadyToEnterMapScene()
    {
        _isGiftOpen = false;
        if (!BeachPartyEvent.IsOnBeach)
        {
            _lastLevelRes = LevelResult.None;
            return;
        }

        BeachActivityEnergyPropertyView.TakePlaceOfLives();
        BeachPartyActivityMapController.Create()?.BeforeEnterLoadingAnim(GetTotalWinCount());
        if (_lastLevelRes == LevelResult.NotWon && State.energyLeft == 0)
            ActivityManager.Instance.GetLevelStatus(LevelGroupType.BeachActivity)?.Reset(GetLevelId());

        // After a win castle and bar start a step behind, so that they are seen to grow.
        if (_lastLevelRes == LevelResult.Won) Beach?.AwaitRise(State.period);
        BeachActivityMapUI.Create()?.InitView(State.period, State.winCount - (_lastLevelRes == LevelResult.Won ? 1 : 0));
        _isCanAutoShowMainUI = _isCheckedLevelResCutscene = false;
    }

    public override void OnEnteredMapScene()
    {
        base.OnEnteredMapScene();

        // Coins that are about to come out of a gift stay out of their counter until then.
        if (State.untoldPeriod < 0 || !BeachPartyEvent.IsOnBeach) _heldGains.Release();
        if (_lastLevelRes != LevelResult.Won || !BeachPartyEvent.IsOnBeach) return;
        BeachActivityMapUI.Instance?.OnLevelWin();
        Beach?.castles[State.period].Rise();
    }

    private static void BehindCurtain(Action change)
    {
        if (Game.IsActiveMapScene() && !LoadingTips.IsLoading)
        {
            LoadingTips.Instance.Show(true, change, LoadingAnimType.MapSwitchAnim);
        }
    }

    private static void GotoActivityMap() => ChangeMap(BrumeEnvStatus.BeachPartyMap, MapType.BeachParty);

    private static void GotoHomeMap() => ChangeMap(BrumeEnvStatus.Normal, Game.User!.LastMap);

    private static void ChangeMap(BrumeEnvStatus mode, MapType map)
    {
        if (BrumeEnvController.Current is not { } home) return;
        home.Status = mode;
        home.ChangeMap(map.ToString(), null);
    }
}
