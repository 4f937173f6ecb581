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

    /// <summary>Until new shovels come; it means something only while there are none, and may be below 0.</summary>
    public int RecoverSecondsLeft => (int)(BeachActivityConfig.Current.energyRecoverSec - (lastRefreshTime - energyRecoverStartTime));

    /// <summary>What the player knows the next level as, such as "2-4".</summary>
    public string LevelName => $"{period + 1}-{winCount + 1}";

    public bool GetIsGotPeriodAwards(int index) => _isGotPeriodAwards[index];

    public void SetIsGotPeriodAwards(int index, bool value) => _isGotPeriodAwards[index] = value;

    public void SetGotPeriodAwards(int index) => SetIsGotPeriodAwards(index, true);

    public override void Reset()
    {
        DeserializeFromJson(CustomJSONObject.CreateDict());
        lastLevelShowVideoTutorial = lastLevelWinCutsceneIndex = -1;
        energyLeft = BeachActivityController.MAX_ENERGY_COUNT;
    }

    public override CustomJSONObject SerializeToJson()
    {
        base.SerializeToJson();
        data.Set("period", period);
        data.Set("winCount", winCount);
        data.Set("lastWinCount", lastWinCount);
        data.Set("energyLeft", energyLeft);
        data.Set("energyRecoverStartTime", energyRecoverStartTime);
        data.Set("lastLevelShowVideoTutorial", lastLevelShowVideoTutorial);
        data.Set("isBeachSceneOpenCutsceneTriggered", isBeachSceneOpenCutsceneTriggered);
        data.Set("isBeachSceneOpenCutsceneFinished", isBeachSceneOpenCutsceneFinished);
        for (var i = 0; i < Periods; i++) data.Set($"isP{i}CompleteCutsceneFinished", isCompleteCutsceneFinished[i]);
        for (var i = 0; i < Periods; i++) data.Set($"isP{i}CompleteCutscene2Finished", isCompleteCutscene2Finished[i]);
        data.Set("lastAutoShowMainUITime", lastAutoShowMainUITime);
        data.Set("lastLevelWinCutsceneIndex", lastLevelWinCutsceneIndex);
        for (var i = 0; i < Periods; i++) data.Set($"isGotPeriodAwards{i}", _isGotPeriodAwards[i]);
        return data;
    }

    public override void DeserializeFromJson(CustomJSONObject? json)
    {
        base.DeserializeFromJson(json);

        // Without a record the base has reset it all.
        if (json is not { isDict: true }) return;
        period = data.GetInt("period", 0);
        winCount = data.GetInt("winCount", 0);
        lastWinCount = data.GetInt("lastWinCount", 0);
        energyRecoverStartTime = data.GetLong("energyRecoverStartTime", 0);
        energyLeft = data.GetInt("energyLeft", 0);
        lastLevelShowVideoTutorial = data.GetInt("lastLevelShowVideoTutorial", 0);
        isBeachSceneOpenCutsceneTriggered = data.GetBool("isBeachSceneOpenCutsceneTriggered", false);
        isBeachSceneOpenCutsceneFinished = data.GetBool("isBeachSceneOpenCutsceneFinished", false);
        lastAutoShowMainUITime = data.GetLong("lastAutoShowMainUITime", 0);
        lastLevelWinCutsceneIndex = data.GetInt("lastLevelWinCutsceneIndex", 0);
        for (var i = 0; i < Periods; i++)
        {
            isCompleteCutsceneFinished[i] = data.GetBool($"isP{i}CompleteCutsceneFinished", false);
            isCompleteCutscene2Finished[i] = data.GetBool($"isP{i}CompleteCutscene2Finished", false);
            _isGotPeriodAwards[i] = data.GetBool($"isGotPeriodAwards{i}", false);
        }
    }
}
