namespace orvel.game;

/// <summary>One balloon race as it is saved. A bomb is any special piece that was made in a won level.</summary>
public sealed partial class BalloonActivityUserModel : RaceUserModel
{
    /// <summary>The periods: towards the first chest, while that is handed over, and the race for ranks.</summary>
    public const int Collecting = 0;
    public const int BaseAwardDue = 1;
    public const int RankRace = 2;

    public BalloonActivityUserModel() => Reset();

    public string playerGroup { get; private set; } = "";

    public int bombCount { get; private set; }

    /// <summary>The total before the last gain.</summary>
    public int lastBombCount { get; private set; }

    /// <summary>Of two with the same total, the one who had it first stands higher.</summary>
    public long lastGotBombTime { get; private set; }

    public int period { get; set; }

    /// <summary>The last won level's, until they are added to the total.</summary>
    public int bombCache { get; set; }

    public bool hasGotBaseAwards { get; set; }

    public bool hasGotRankAwards { get; set; }

    /// <summary>0 where the list has never been made.</summary>
    public int lastShownRank { get; set; }

    public int lastShowIndex { get; set; }

    public bool hasGotNPCHeadIconsAndNames { get; private set; }

    /// <summary>What waits for its gift view. Neither is saved.</summary>
    public SystemAwardItem[] periodOneAwardsCache { get; set; } = [];

    public SystemAwardItem[] periodTwoAwardsCache { get; set; } = [];

    public override void Reset()
    {
        base.Reset();
        Read();
        npcs.Clear();
        rankList.Clear();
        rankList.Add(selfRankListItemData = new());
        selfRankListItemData.SetSelfData(bombCount, lastGotBombTime);
    }

    public override CustomJSONObject SerializeToJson()
    {
        base.SerializeToJson();
        data.Set("playerGroup", playerGroup);
        data.Set("bombCount", bombCount);
        data.Set("bombCache", bombCache);
        data.Set("lastBombCount", lastBombCount);
        data.Set("lastGotBombTime", lastGotBombTime);
        data.Set("period", period);
        data.Set("lastShownRank", lastShownRank);
        data.Set("lastShowIndex", lastShowIndex);
        data.Set("hasGotBaseAwards", hasGotBaseAwards);
        data.Set("hasGotRankAwards", hasGotRankAwards);
        data.Set("hasGotNPCHeadIconsAndNames", hasGotNPCHeadIconsAndNames);
        data.Set("npcData", npcs.WriteList(npc => npc.SerializeToJson()));
        return data;
    }

    public override void DeserializeFromJson(CustomJSONObject? json)
    {
        base.DeserializeFromJson(json);
        if (json is not { isDict: true }) return;
        Read();
        foreach (var (i, saved) in (json.Get("npcData")?.list ?? []).Index()) (i < npcs.Count ? npcs[i] : InsertNewNPC()).DeserializeFromJson(saved);
    }

    /// <summary>Adds the cache to the total.</summary>
    public void OnBombCountChanged()
    {
        lastBombCount = bombCount;
        bombCount = Math.Max(bombCount + bombCache, 0);
        RefreshNPCs();
        bombCache = 0;
        lastGotBombTime = lastRefreshTime;
    }

    private void Read()
    {
        playerGroup = data.GetString("playerGroup", "");
        bombCount = data.GetInt("bombCount", 0);
        bombCache = data.GetInt("bombCache", 0);
        lastBombCount = data.GetInt("lastBombCount", 0);
        lastGotBombTime = data.GetLong("lastGotBombTime", 0);
        period = data.GetInt("period", 0);
        lastShownRank = data.GetInt("lastShownRank", 0);
        lastShowIndex = data.GetInt("lastShowIndex", 0);
        hasGotBaseAwards = data.GetBool("hasGotBaseAwards", false);
        hasGotRankAwards = data.GetBool("hasGotRankAwards", false);
        hasGotNPCHeadIconsAndNames = data.GetBool("hasGotNPCHeadIconsAndNames", false);
    }
}
