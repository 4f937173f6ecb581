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

    public override void AddOneBombForEventC()
    {
        if (ActivityManager.Instance.GetIsShowAwardsInLevel(ActivityType.DailyEvent_Balloon_A)) bombGenerateCountForEventC++;
    }

    /// <param name="scoreMagnification">What the race gives for one red piece.</param>
    public void AddRedElementElimCount(int scoreMagnification) => redElementCountForCarEvent += scoreMagnification;

    public CustomJSONObject SerializeToJson()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add(nameof(level), level);
        json.Add(nameof(seedId), seedId);
        json.Add(nameof(result), (int)result);
        json.Add(nameof(shuffleCount), shuffleCount);
        json.Add(nameof(addFiveStep), addFiveStep);
        json.Add(nameof(initMoves), initMoves);
        json.Add(nameof(currMoves), currMoves);
        json.Add(nameof(moveStepLeft), moveStepLeft);
        json.Add(nameof(targetInfo), targetInfo);
        json.Add(nameof(bombCreated), bombCreated);
        json.Add(nameof(numProps), numProps);
        json.Add(nameof(challengeCount), challengeCount);
        json.Add(nameof(coinObtained), coinObtained);
        json.Add(nameof(timePassed), timePassed);
        json.Add(nameof(bombRound), bombRound);
        json.Add(nameof(failedOperation), failedOperation);
        for (var i = 0; i < continuousElim.Length; i++) json.Add(nameof(continuousElim) + i, continuousElim[i]);
        var props = CustomJSONObject.CreateDict();
        foreach (var (id, num) in usedProps) props.Add(id, num);
        json.Add(nameof(usedProps), props);
        return json;
    }

    public void DeserializeToJson(CustomJSONObject json)
    {
        level = json.GetInt(nameof(level), level);
        seedId = json.GetInt(nameof(seedId), seedId);
        result = (LevelLogResult)json.GetInt(nameof(result), (int)result);
        shuffleCount = json.GetInt(nameof(shuffleCount), shuffleCount);
        addFiveStep = json.GetInt(nameof(addFiveStep), addFiveStep);
        initMoves = json.GetInt(nameof(initMoves), initMoves);
        currMoves = json.GetInt(nameof(currMoves), currMoves);
        moveStepLeft = json.GetInt(nameof(moveStepLeft), moveStepLeft);
        targetInfo = json.GetString(nameof(targetInfo), targetInfo);
        bombCreated = json.GetInt(nameof(bombCreated), bombCreated);
        numProps = json.GetInt(nameof(numProps), numProps);
        challengeCount = json.GetInt(nameof(challengeCount), challengeCount);
        coinObtained = json.GetInt(nameof(coinObtained), coinObtained);
        timePassed = json.GetLong(nameof(timePassed), timePassed);
        bombRound = json.GetInt(nameof(bombRound), bombRound);
        failedOperation = json.GetInt(nameof(failedOperation), failedOperation);
        for (var i = 0; i < continuousElim.Length; i++)
        {
            continuousElim[i] = json.GetInt(nameof(continuousElim) + i, continuousElim[i]);
        }

        usedProps.Clear();
        foreach (var (id, num) in json.Get(nameof(usedProps))?.dict ?? []) usedProps[id] = num?.i ?? 0;
    }

    private void AddUsed(SysteItemType kind, Enum type, int num)
    {
        var id = UserModel.GetSystemId(kind, type);
        usedProps[id] = usedProps.GetValueOrDefault(id) + num;
        numProps++;
    }
}
