namespace orvel.game;

/// <summary>Statistics of one attempt at a level.</summary>
public sealed class LevelLog : BoardLog
{
    public LevelLogResult result { get; set; }

    public int level { get; set; }

    public int seedId { get; set; }

    /// <summary>Reshuffles of the board.</summary>
    public int shuffleCount { get; set; }

    /// <summary>Offers of more moves that were bought.</summary>
    public int addFiveStep { get; set; }

    public int initMoves { get; set; }

    public int currMoves { get; set; }

    /// <summary>Moves left when all targets were met.</summary>
    public int moveStepLeft { get; set; }

    /// <summary>Each target as "kind.done.wanted", divided by semicolons.</summary>
    public string targetInfo { get; set; } = "";

    /// <summary>How often boosters were used.</summary>
    public int numProps { get; private set; }

    /// <summary>Attempts at the level so far.</summary>
    public int challengeCount { get; set; }

    public int coinObtained { get; set; }

    /// <summary>Seconds.</summary>
    public long timePassed { get; set; }

    /// <summary>Boosters used, by item id.</summary>
    public Dictionary<string, int> usedProps { get; } = [];

    /// <summary>How often the moves ran out.</summary>
    public int failedCount { get; set; }

    /// <summary>Special pieces formed while the balloon race shows its awards in the level.</summary>
    public int bombGenerateCountForEventC { get; private set; }

    /// <summary>The attempt's score in the toy-car race.</summary>
    public int redElementCountForCarEvent { get; private set; }

    public void AddStartPropUsed(StartPropType type, int num)
    {
        if (type != StartPropType.None) AddUsed(SysteItemType.StartProp, type, num);
    }

    public void AddAutoStartPropUsed(AutoStartPropType type, int num)
    {
        if (type != AutoStartPropType.None) AddUsed(SysteItemType.AutoStartProp, type, num);
    }

    public override void AddPropUsed(PropsType type, int num) => AddUsed(SysteItemType.Prop, type, num);

    public bool HasUsedCertainProp(PropsType type) => usedProps.ContainsKey(UserModel.GetSystemId(SysteItemType.Prop, type));

    /// <summary>A booster of the player's own was used; the gifts of live events are none.</summary>
    public bool HasUsedOwnBooster =>
        usedProps.Keys.Any(static id => !id.StartsWith(nameof(SysteItemType.AutoStartProp), StringComparison.Ordinal));

    public override void AddOneBombForEventC()
    {
        if (ActivityManager.Instance.GetIsShowAwardsInLevel(ActivityType.DailyEvent_Balloon_A)) bombGenerateCountForEventC++;
    }

    /// <param name="scoreMagnification">What the race gives for one red piece.</param>
    public void AddRedElementElimCount(int scoreMagnification) => redElementCountForCarEvent += scoreMagnification;

    public CustomJSONObject SerializeToJson()
    {
        var json = SavedFields.Write(KeepFields);
        json.Add(nameof(usedProps), JsonSets.Write(usedProps, num => num));
        return json;
    }

    public void DeserializeToJson(CustomJSONObject json)
    {
        KeepFields(new(json, false));
        usedProps.Clear();
        foreach (var (id, num) in JsonSets.Members(json.Get(nameof(usedProps)))) usedProps[id] = num.i;
    }

    /// <summary>Each line both writes and reads.</summary>
    private void KeepFields(SavedFields saved)
    {
        level = saved.Keep(nameof(level), level);
        seedId = saved.Keep(nameof(seedId), seedId);
        result = (LevelLogResult)saved.Keep(nameof(result), (int)result);
        shuffleCount = saved.Keep(nameof(shuffleCount), shuffleCount);
        addFiveStep = saved.Keep(nameof(addFiveStep), addFiveStep);
        initMoves = saved.Keep(nameof(initMoves), initMoves);
        currMoves = saved.Keep(nameof(currMoves), currMoves);
        moveStepLeft = saved.Keep(nameof(moveStepLeft), moveStepLeft);
        targetInfo = saved.Keep(nameof(targetInfo), targetInfo);
        bombCreated = saved.Keep(nameof(bombCreated), bombCreated);
        numProps = saved.Keep(nameof(numProps), numProps);
        challengeCount = saved.Keep(nameof(challengeCount), challengeCount);
        coinObtained = saved.Keep(nameof(coinObtained), coinObtained);
        timePassed = saved.Keep(nameof(timePassed), timePassed);
        bombRound = saved.Keep(nameof(bombRound), bombRound);
        failedOperation = saved.Keep(nameof(failedOperation), failedOperation);
        for (var i = 0; i < continuousElim.Length; i++)
            continuousElim[i] = saved.Keep(nameof(continuousElim) + i, continuousElim[i]);
    }

    private void AddUsed(SysteItemType kind, Enum type, int num)
    {
        var id = UserModel.GetSystemId(kind, type);
        usedProps[id] = usedProps.GetValueOrDefault(id) + num;
        numProps++;
    }
}
