namespace orvel.game;

/// <summary>One toy-car race as it is saved: the player's car and score, the rivals, and which awards are earned and paid.</summary>
public sealed partial class ToyCarRacingActivityUserModel : RaceUserModel
{
    public const int Cars = 5;

    /// <summary>The entry of <see cref="awardsGotLog"/> for winning the race. Those before it are the milestones.</summary>
    public const int TeamAward = 3;

    public const int NotEarned = 0;
    public const int Earned = 1;
    public const int Paid = 2;

    public ToyCarRacingActivityUserModel() => Reset();

    public string playerGroupId { get; private set; } = "";

    /// <summary>0 until the player has joined, then 1.</summary>
    public int period { get; set; }

    /// <summary>From 1; 0 until the player has joined.</summary>
    public int carId { get; set; }

    public int score { get; set; }

    public int[] awardsGotLog { get; } = new int[TeamAward + 1];

    public int lastDayPassedLevelCount { get; set; }

    public bool isMainUIRaceStarted { get; set; }

    public int lastMainUIShowScore { get; set; }

    /// <summary>Where each car stood when the race screen was last seen.</summary>
    public float[] carPoses { get; } = new float[Cars];

    public int teamSelectCount { get; set; }

    public List<NPCModel> npcs { get; } = [];

    /// <summary>A milestone that the table lacks can't be reached.</summary>
    public ToyCarActivityConfig.PersonalAwardsConf[] personalAwardConfs { get; } =
        [.. Enumerable.Range(1, ToyCarActivityConfig.Milestones).Select(id => ToyCarActivityConfig.Current.GetPersonalAwards(id) ?? new(id, int.MaxValue, []))];

    public bool HasJoined => period == 1 && carId > 0;

    public bool HasMilestoneWaiting => awardsGotLog.AsSpan(0, TeamAward).Contains(Earned);

    public override void Reset()
    {
        base.Reset();
        Read();
        playerGroupId = "0";
        npcs.Clear();
        npcs.AddRange(Enumerable.Range(0, ToyCarRacingActivityController.NPC_COUNT).Select(_ => new NPCModel()));
    }

    public override CustomJSONObject SerializeToJson()
    {
        base.SerializeToJson();
        data.Set("playerGroupId", playerGroupId);
        data.Set("period", period);
        data.Set("carId", carId);
        data.Set("score", score);
        for (var i = 0; i < awardsGotLog.Length; i++) data.Set($"awards{i + 1}GotLog", awardsGotLog[i]);
        data.Set("lastDayPassedLevelCount", lastDayPassedLevelCount);
        data.Set("isMainUIRaceStarted", isMainUIRaceStarted);
        data.Set("lastMainUIShowScore", lastMainUIShowScore);
        for (var i = 0; i < Cars; i++) data.Set($"carPos{i}", carPoses[i]);
        data.Set("teamSelectCount", teamSelectCount);
        data.Set("npcData", npcs.WriteList(npc => npc.SerializeToJson()));
        return data;
    }

    public override void DeserializeFromJson(CustomJSONObject? json)
    {
        base.DeserializeFromJson(json);
        if (json is not { isDict: true }) return;
        Read();
        foreach (var (i, saved) in (json.Get("npcData")?.list ?? []).Index())
        {
            if (i == npcs.Count) npcs.Add(new());
            npcs[i].DeserializeFromJson(saved);
        }
    }

    public void UpdatePersonalAwardsLog()
    {
        for (var i = 0; i < TeamAward; i++)
        {
            if (awardsGotLog[i] == NotEarned && score >= personalAwardConfs[i].score) awardsGotLog[i] = Earned;
        }
    }

    /// <summary>Decides the race, once the rivals have been brought up to date. A tie is a win.</summary>
    public void UpdateTeamAwardLog()
    {
        if (score > 0 && timeLeft <= 0 && awardsGotLog[TeamAward] == NotEarned && npcs.TrueForAll(npc => npc.score <= score))
            awardsGotLog[TeamAward] = Earned;
    }

    /// <summary>Picks the rivals that match the player's best day, and lets them catch up with the race's clock.</summary>
    public void RefreshNPCs()
    {
        var tables = ToyCarActivityConfig.Current;
        lastDayPassedLevelCount = Math.Max(lastDayPassedLevelCount, RecentDailyWins);
        if (startTime == 0 || tables.GetPlayerGroupConf(lastDayPassedLevelCount) is not { } group) return;
        playerGroupId = group.groupId;
        foreach (var (npc, id) in npcs.Zip(group.npcGroups))
        {
            npc.SetConf(id, tables.GetNPCGroupConf(id));
            npc.RefreshPillowCount(RaceClock, startTime);
        }
    }

    private void Read()
    {
        playerGroupId = data.GetString("playerGroupId", "");
        period = data.GetInt("period", 0);
        carId = data.GetInt("carId", 0);
        score = data.GetInt("score", 0);
        for (var i = 0; i < awardsGotLog.Length; i++) awardsGotLog[i] = data.GetInt($"awards{i + 1}GotLog", 0);
        lastDayPassedLevelCount = data.GetInt("lastDayPassedLevelCount", 0);
        isMainUIRaceStarted = data.GetBool("isMainUIRaceStarted", false);
        lastMainUIShowScore = data.GetInt("lastMainUIShowScore", 0);
        for (var i = 0; i < Cars; i++) carPoses[i] = data.GetFloat($"carPos{i}", 0);
        teamSelectCount = data.GetInt("teamSelectCount", 0);
    }
}
