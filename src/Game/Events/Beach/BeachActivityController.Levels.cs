/*
 * Keeps the books for one level at a time. OnLevelStart notes the wins and shovels, then writes
 * the loss into State at once; OnLevelWin and OnLevelLeaveWithoutMove go through GiveShovelBack to
 * restore the noted values. A win that fills the period pays its prize into _heldGains and leaves
 * the period marked as untold. CheckReissueAwards later pays whatever is still owed, releases the
 * held gains and moves on to the next period.
 */
namespace orvel.game;

/// <content>Levels, the shovels that they cost, and the prize at the end of a period.</content>
public sealed partial class BeachActivityController
{
    private readonly HeldGains _heldGains = new();

    // While a level runs the state says that it is lost, so that ending the program saves nobody. These undo that; -1 for nothing
    // to undo.
    private int _winCountBeforeLevel = -1;
    private int _energyLeftBeforeLevel = -1;

    private bool _needShowLevelRewardUI;
    private LevelResult _lastLevelRes = LevelResult.None;

    private enum LevelResult
    {
        None = -1,
        LeftWithoutMove,
        Won,
        NotWon,
    }

    private static bool IsBeachLevel => Game.CurrLevelStatus?.IsBeachActivityLevel() == true;

    private IReadOnlyList<int> Levels => Config.GetLevels(State.period);

    private bool IsPeriodDone => State.winCount >= Levels.Count;

    /// <summary>
    /// State has already lost the shovel while a level runs, so the noted count is returned then: a
    /// player who started with 3 still sees 3 while State holds 2.
    /// </summary>
    public int GetCurEnergy(bool isPlayingLevel) => isPlayingLevel ? _energyLeftBeforeLevel : State.energyLeft;

    public int GetTotalWinCount() => Config.CountLevelsBefore(State.period) + State.winCount;

    /// <summary>
    /// A done period has no level at index winCount, so the first level of the next period is
    /// given, or the last level again when no period follows.
    /// </summary>
    public override int GetLevelId()
    {
        if (!IsPeriodDone) return Levels[State.winCount];
        return State.period < LastPeriod ? Config.GetLevels(State.period + 1)[0] : Levels[^1];
    }

    public override bool GetIsShowAwardsInLevel() => IsUnderWay && IsBeachLevel;

    public override string? NameLevel(LevelStatus level) => level.IsBeachActivityLevel() ? NameLevel(level.Level) : null;

    public override string? TellLossOfClosing(int level)
    {
        if (IsOver || NameLevel(level) is not { } name) return null;
        var lost = LangConfig.Current.GetLangByKey("beach.closedInside", name);
        return State.IsCastleFalling ? $"{lost}\n{LangConfig.Current.GetLangByKey("beach.castleFell")}" : lost;
    }

    /// <summary>
    /// Both numbers count from 1: the third level of the second period is "2-3". An id found in no
    /// period gives null.
    /// </summary>
    private static string? NameLevel(int level)
    {
        for (var period = 0; period < PERIOD_AMOUNT; period++)
        {
            foreach (var (i, id) in Config.GetLevels(period).Index())
            {
                if (id == level) return $"{period + 1}-{i + 1}";
            }
        }

        return null;
    }

    public override LevelStake? GetStake(LevelStatus level) => level.IsBeachActivityLevel()
        ? new("events/beach/shovel", State.IsCastleFalling ? "beach.loseLast" : "beach.lose", "beach.quitIsFree")
        : null;

    public override void OnLevelStart()
    {
        // This must come before the noting below, so that a finished period is left behind and the
        // wins noted belong to the current one.
        CheckReissueAwards();
        if (!IsBeachLevel) return;
        State.lastWinCount = _winCountBeforeLevel = State.winCount;
        _energyLeftBeforeLevel = State.energyLeft;
        // With 1 shovel and 4 wins, State now says 0 and 0 and the recovery time starts. Winning
        // brings back 1 and 4 before the new win makes it 5. The start time stays set, but Refresh
        // ignores it while shovels are left.
        State.energyLeft = Math.Max(0, State.energyLeft - 1);
        if (State.energyLeft == 0)
        {
            State.winCount = 0;
            State.energyRecoverStartTime = State.lastRefreshTime;
        }

        _lastLevelRes = LevelResult.NotWon;
    }

    public override void OnLevelWin()
    {
        // The restoring must come before the increment, since winCount may have been set to zero
        // at the start. A second call finds nothing to undo and counts no second win.
        if (!GiveShovelBack(LevelResult.Won)) return;
        _needShowLevelRewardUI = true;
        State.winCount++;
        if (State.winCount != Levels.Count) return;
        SendAwards();
        State.untoldPeriod = State.period;
        State.isCompleted |= State.period == LastPeriod;
    }

    public override void OnLevelLeaveWithoutMove() => GiveShovelBack(LevelResult.LeftWithoutMove);

    /// <summary>
    /// Reads and clears the flag in one step, so one win answers true only once.
    /// </summary>
    public override bool ShowLevelReward()
    {
        (var isDue, _needShowLevelRewardUI) = (_needShowLevelRewardUI, false);
        return isDue;
    }

    public override bool WarnBeforeLeaving(bool hasMoved) => hasMoved && Warn(false);

    public override bool WarnBeforeDecliningMoves() => Warn(true);

    public override bool EndsWithoutAnotherTry(LevelStatus status) => State.energyLeft < 1;

    /// <summary>
    /// Goes on from a period that is done without waiting for its gift to be opened, and pays for it if that is still owed.
    /// </summary>
    public void CheckReissueAwards()
    {
        if (!IsPeriodDone) return;
        if (!State.GetIsGotPeriodAwards(State.period)) SendAwards();
        _heldGains.Release();
        if (State.period == LastPeriod) State.isCompleted = true;
        else
        {
            // The wins must be reduced before the period changes, because Levels follows
            // State.period and would otherwise give the next period's count.
            State.winCount = State.winCount - Levels.Count;
            State.period = State.period + 1;
        }
    }

    private static bool Warn(bool quitLevelFail)
    {
        PopupPanelManager.Current?.ShowSummerPromptQuitLevel(quitLevelFail);
        return true;
    }

    private bool GiveShovelBack(LevelResult result)
    {
        if (!IsBeachLevel || _winCountBeforeLevel < 0) return false;
        State.winCount = _winCountBeforeLevel;
        State.energyLeft = _energyLeftBeforeLevel;
        _winCountBeforeLevel = _energyLeftBeforeLevel = -1;
        _lastLevelRes = result;
        return true;
    }

    /// <summary>
    /// Granted gains stay in _heldGains until Release is called. The mark set at the end keeps
    /// CheckReissueAwards from paying the same period twice.
    /// </summary>
    private void SendAwards()
    {
        foreach (var award in State.prizeStyles.Pay(Config.GetAwards(State.period)))
        {
            _heldGains.Grant(award, TrackGotSource.BeachPartyActivity);
        }

        State.SetGotPeriodAwards(State.period);
    }
}
