namespace orvel.game;

/// <summary>The saved state of a race against rivals who are worked out from the clock.</summary>
public abstract class RaceUserModel<TRival> : ActivityUserModel where TRival : RaceRival, new()
{
    private const string LastPrizeKey = "lastPrize";

    /// <summary>The definition of its run; none in a copy of an old record.</summary>
    public ActivityConfig? config { get; init; }

    public List<TRival> npcs { get; } = [];

    /// <summary>What the race has paid at its end, until the player has seen it. For so long it is kept as open.</summary>
    public SystemAwardItem[] lastPrize { get; set; } = [];

    public override bool HasMoreToShow => base.HasMoreToShow || lastPrize.Length > 0;

    /// <summary>How far the rivals have come. They stop at the finish, however late the player comes to see the result.</summary>
    protected long RaceClock => Math.Min(lastRefreshTime > 0 ? lastRefreshTime : TimeUtil.GetUTCTimestamp(true), config switch
    {
        { Duration: < 0 } => config.CloseTime,
        not null when startTime > 0 => startTime + (config.Duration * 60L),
        _ => long.MaxValue,
    });

    /// <summary>The player's wins on the last earlier day that had any. The rivals are picked to match.</summary>
    protected static int RecentDailyWins =>
        GameManager.Instance.User?.GetDataModel<DailyPassLevelCountUserModel>()?.DailyPassLevelCount ?? 0;

    /// <summary>A race that still owes its closing scene is kept as open. It closes again at its next tick.</summary>
    public override CustomJSONObject SerializeToJson()
    {
        if (isClosed && isOpenCutsceneTriggered && startTime > 0 && !isCloseCutsceneFinished) isClosed = false;
        return base.SerializeToJson();
    }

    public virtual TRival InsertNewNPC()
    {
        var npc = new TRival();
        npcs.Add(npc);
        return npc;
    }

    protected override void KeepFields(SavedFields saved)
    {
        base.KeepFields(saved);
        if (saved.IsWriting)
        {
            saved.Record.Set(ActivityUserDataModel.RivalsKey, npcs.WriteList(npc => npc.SerializeToJson()));
            saved.Record.Set(LastPrizeKey, lastPrize.WriteList(award => award.SerializeToJson()));
            saved.Record.Set("isClosed", isClosed && lastPrize.Length == 0);
            return;
        }

        lastPrize = SystemAwardItem.ReadList(saved.Record.Get(LastPrizeKey));

        foreach (var (i, rival) in (saved.Record.Get(ActivityUserDataModel.RivalsKey)?.list ?? []).Index())
        {
            (i < npcs.Count ? npcs[i] : InsertNewNPC()).DeserializeFromJson(rival);
        }
    }
}
