namespace orvel.game;

/// <summary>What a run of the beach party keeps. A period is the building of one castle.</summary>
public sealed class BeachActivityUserModel : ActivityUserModel
{
    private const int Periods = BeachActivityController.PERIOD_AMOUNT;

    private readonly bool[] _isGotPeriodAwards = new bool[Periods];

    public int period { get; set; }

    /// <summary>Levels won in this period.</summary>
    public int winCount { get; set; }

    /// <summary>The same at the start of the last level.</summary>
    public int lastWinCount { get; set; }

    /// <summary>The last level took the last shovel. Only its win saves what was built.</summary>
    public bool IsCastleFalling => winCount == 0 && lastWinCount > 0;

    /// <summary>Shovels. Every write is announced, also of the same number.</summary>
    public int energyLeft
    {
        get;
        set
        {
            field = value;
            ModelBinder.OnPropChanged(BeachActivityController.ENERGY_COUNT_PROP_KEY, value);
        }
    }

    /// <summary>When the last shovel went, in Unix seconds; 0 for never.</summary>
    public long energyRecoverStartTime { get; set; }

    public int lastLevelShowVideoTutorial { get; set; } = -1;

    public bool isBeachSceneOpenCutsceneTriggered { get; set; }

    public bool isBeachSceneOpenCutsceneFinished { get; set; }

    /// <summary>For each period: the scene before its prize has been started.</summary>
    public bool[] isCompleteCutsceneFinished { get; } = new bool[Periods];

    /// <summary>And the one after it.</summary>
    public bool[] isCompleteCutscene2Finished { get; } = new bool[Periods];

    public long lastAutoShowMainUITime { get; set; }

    public int lastLevelWinCutsceneIndex { get; set; } = -1;

    /// <summary>The period that has paid its prize, which the player has not seen yet; -1 for none.</summary>
    public int untoldPeriod { get; set; } = -1;

    /// <summary>Until new shovels come; it means something only while there are none, and may be below 0.</summary>
    public int RecoverSecondsLeft =>
        (int)(BeachActivityConfig.Current.energyRecoverSec - (lastRefreshTime - energyRecoverStartTime));

    /// <summary>What the player knows the next level as, such as "2-4".</summary>
    public string LevelName => $"{period + 1}-{winCount + 1}";

    public bool GetIsGotPeriodAwards(int index) => _isGotPeriodAwards[index];

    public void SetIsGotPeriodAwards(int index, bool value) => _isGotPeriodAwards[index] = value;

    public void SetGotPeriodAwards(int index) => SetIsGotPeriodAwards(index, true);

    /// <summary>The style that a castle has brought or will bring, or the coins in its place.</summary>
    public SystemAwardItem? StyleOf(int index) => prizeStyles.StyleOf(BeachActivityConfig.Current.GetAwards(index));

    public override void Reset()
    {
        base.Reset();
        lastLevelShowVideoTutorial = lastLevelWinCutsceneIndex = untoldPeriod = -1;
        energyLeft = BeachActivityController.MAX_ENERGY_COUNT;
    }

    protected override void KeepFields(SavedFields saved)
    {
        base.KeepFields(saved);
        period = saved.Keep("period", period);
        winCount = saved.Keep("winCount", winCount);
        lastWinCount = saved.Keep("lastWinCount", lastWinCount);
        energyRecoverStartTime = saved.Keep("energyRecoverStartTime", energyRecoverStartTime);
        energyLeft = saved.Keep("energyLeft", energyLeft);
        lastLevelShowVideoTutorial = saved.Keep("lastLevelShowVideoTutorial", lastLevelShowVideoTutorial);
        isBeachSceneOpenCutsceneTriggered = saved.Keep("isBeachSceneOpenCutsceneTriggered", isBeachSceneOpenCutsceneTriggered);
        isBeachSceneOpenCutsceneFinished = saved.Keep("isBeachSceneOpenCutsceneFinished", isBeachSceneOpenCutsceneFinished);
        lastAutoShowMainUITime = saved.Keep("lastAutoShowMainUITime", lastAutoShowMainUITime);
        lastLevelWinCutsceneIndex = saved.Keep("lastLevelWinCutsceneIndex", lastLevelWinCutsceneIndex);
        untoldPeriod = saved.Keep("untoldPeriod", untoldPeriod, -1);
        for (var i = 0; i < Periods; i++)
        {
            isCompleteCutsceneFinished[i] = saved.Keep($"isP{i}CompleteCutsceneFinished", isCompleteCutsceneFinished[i]);
            isCompleteCutscene2Finished[i] = saved.Keep($"isP{i}CompleteCutscene2Finished", isCompleteCutscene2Finished[i]);
            _isGotPeriodAwards[i] = saved.Keep($"isGotPeriodAwards{i}", _isGotPeriodAwards[i]);
            if (!saved.IsWriting && _isGotPeriodAwards[i])
                prizeStyles.Remember(BeachActivityConfig.Current.GetAwards(i), saved.Record.GetString($"style{i}", ""));
        }
    }
}
