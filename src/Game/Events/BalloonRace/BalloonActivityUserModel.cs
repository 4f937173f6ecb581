namespace orvel.game;

/// <summary>One balloon race as it is saved. A bomb is any special piece that was made in a won level.</summary>
public sealed partial class BalloonActivityUserModel : RaceUserModel<BalloonActivityUserModel.NPCModel>
{
    /// <summary>The periods: towards the first chest, while that is handed over, and the race for ranks.</summary>
    public const int Collecting = 0;
    public const int BaseAwardDue = 1;
    public const int RankRace = 2;

    private const string ChestKey = "chest";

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

    /// <summary>Nobody gains any more; the prize may still wait.</summary>
    public bool IsOver => isClosed || timeLeft <= 0;

    /// <summary>Somebody has passed the player since the list was last seen.</summary>
    public bool IsOvertaken => period == RankRace && !IsOver && selfRankListItemData.rank > lastShownRank;

    public bool hasGotBaseAwards { get; set; }

    public bool hasGotRankAwards { get; set; }

    /// <summary>0 where the list has never been made.</summary>
    public int lastShownRank { get; set; }

    public int lastShowIndex { get; set; }

    public bool hasGotNPCHeadIconsAndNames { get; private set; }

    /// <summary>What the first chest has paid, until the player has seen it.</summary>
    public SystemAwardItem[] periodOneAwardsCache { get; set; } = [];

    public override void Reset()
    {
        base.Reset();
        npcs.Clear();
        rankList.Clear();
        rankList.Add(selfRankListItemData = new());
        selfRankListItemData.SetSelfData(bombCount, lastGotBombTime);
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

    protected override void KeepFields(SavedFields saved)
    {
        base.KeepFields(saved);
        playerGroup = saved.Keep("playerGroup", playerGroup);
        bombCount = saved.Keep("bombCount", bombCount);
        bombCache = saved.Keep("bombCache", bombCache);
        lastBombCount = saved.Keep("lastBombCount", lastBombCount);
        lastGotBombTime = saved.Keep("lastGotBombTime", lastGotBombTime);
        period = saved.Keep("period", period);
        lastShownRank = saved.Keep("lastShownRank", lastShownRank);
        lastShowIndex = saved.Keep("lastShowIndex", lastShowIndex);
        hasGotBaseAwards = saved.Keep("hasGotBaseAwards", hasGotBaseAwards);
        hasGotRankAwards = saved.Keep("hasGotRankAwards", hasGotRankAwards);
        if (saved.IsWriting) saved.Record.Set(ChestKey, periodOneAwardsCache.WriteList(award => award.SerializeToJson()));
        else periodOneAwardsCache = SystemAwardItem.ReadList(saved.Record.Get(ChestKey));
        hasGotNPCHeadIconsAndNames = saved.Keep("hasGotNPCHeadIconsAndNames", hasGotNPCHeadIconsAndNames);
    }
}
