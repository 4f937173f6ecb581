namespace orvel.game;

/// <summary>
/// One toy-car race as it is saved: the player's car and score, the rivals, and which awards are earned and paid.
/// </summary>
public sealed partial class ToyCarRacingActivityUserModel : RaceUserModel<ToyCarRacingActivityUserModel.NPCModel>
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

    /// <summary>The milestone that has been paid and whose gift has not been closed yet; -1 for none.</summary>
    public int unseenPresent { get; set; }

    public int lastDayPassedLevelCount { get; set; }

    public bool isMainUIRaceStarted { get; set; }

    public int lastMainUIShowScore { get; set; }

    /// <summary>Where each car stood when the race screen was last seen.</summary>
    public float[] carPoses { get; } = new float[Cars];

    public int teamSelectCount { get; set; }

    /// <summary>A milestone that the table lacks can't be reached.</summary>
    public ToyCarActivityConfig.PersonalAwardsConf[] personalAwardConfs { get; } =
        [.. Enumerable.Range(1, ToyCarActivityConfig.Milestones)
            .Select(id => ToyCarActivityConfig.Current.GetPersonalAwards(id) ?? new(id, int.MaxValue, []))];

    public bool HasJoined => period == 1 && carId > 0;

    public bool HasMilestoneWaiting => unseenPresent >= 0 || awardsGotLog.AsSpan(0, TeamAward).Contains(Earned);

    /// <summary>The next milestone above a score; 0 behind the last.</summary>
    public int GoalAfter(int points) => personalAwardConfs.FirstOrDefault(present => present.score > points)?.score ?? 0;

    public override void Reset()
    {
        base.Reset();
        playerGroupId = "0";
        npcs.Clear();
        while (npcs.Count < ToyCarRacingActivityController.NPC_COUNT) InsertNewNPC();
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

    /// <summary>
    /// All five cars, the first first. The player stands before others with the same score, but not without a point.
    /// </summary>
    public IReadOnlyList<Finisher> GetFinish()
    {
        var own = new Finisher(carId, score, true);
        var others = Enumerable.Range(1, Cars).Where(id => id != carId);
        var rivals = others.Zip(npcs, (id, npc) => new Finisher(id, npc.score, false));
        return [.. (score > 0 ? rivals.Prepend(own) : rivals.Append(own)).OrderByDescending(car => car.Score)];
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

    public sealed record Finisher(int CarId, int Score, bool IsPlayer);

    protected override void KeepFields(SavedFields saved)
    {
        base.KeepFields(saved);
        playerGroupId = saved.Keep("playerGroupId", playerGroupId);
        period = saved.Keep("period", period);
        carId = saved.Keep("carId", carId);
        score = saved.Keep("score", score);
        for (var i = 0; i < awardsGotLog.Length; i++) awardsGotLog[i] = saved.Keep($"awards{i + 1}GotLog", awardsGotLog[i]);
        unseenPresent = saved.Keep("unseenPresent", unseenPresent, -1);
        lastDayPassedLevelCount = saved.Keep("lastDayPassedLevelCount", lastDayPassedLevelCount);
        isMainUIRaceStarted = saved.Keep("isMainUIRaceStarted", isMainUIRaceStarted);
        lastMainUIShowScore = saved.Keep("lastMainUIShowScore", lastMainUIShowScore);
        for (var i = 0; i < Cars; i++) carPoses[i] = saved.Keep($"carPos{i}", carPoses[i]);
        teamSelectCount = saved.Keep("teamSelectCount", teamSelectCount);
    }
}
