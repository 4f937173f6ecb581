namespace orvel.game;

/// <content>The field of rivals, and the order in which all stand.</content>
public sealed partial class BalloonActivityUserModel
{
    /// <summary>The player and all rivals; in their order after <see cref="RefreshRankList"/>.</summary>
    public List<RankListItemData> rankList { get; } = [];

    public RankListItemData selfRankListItemData { get; private set; } = new();

    /// <summary>With so many the player passes the next rival; 0 in the lead.</summary>
    public int BombsForNextRank =>
        npcs.Where(npc => npc.bombCount > bombCount || (npc.bombCount == bombCount && npc.lastRefreshTime < lastGotBombTime))
            .Select(static npc => npc.bombCount).DefaultIfEmpty(-1).Min() + 1;

    /// <summary>Gives it a row in the list, too.</summary>
    public override NPCModel InsertNewNPC()
    {
        var npc = base.InsertNewNPC();
        var row = new RankListItemData();
        row.SetNPCData(npc);
        rankList.Add(row);
        return npc;
    }

    public void RefreshRankList()
    {
        selfRankListItemData.SetSelfData(bombCount, lastGotBombTime);
        RefreshNPCs();
        rankList.Sort(static (a, b) => (b.bombCount, a.lastGotBombTime).CompareTo((a.bombCount, b.lastGotBombTime)));
        foreach (var (i, row) in rankList.Index())
        {
            row.index = i;
            row.rank = i > 0 && rankList[i - 1].bombCount == row.bombCount ? rankList[i - 1].rank : i + 1;
        }

        // The first time the player comes from below the last row.
        if (lastShownRank == 0)
        {
            lastShownRank = rankList[^1].rank + 1;
            lastShowIndex = rankList.Count;
        }
    }

    /// <summary>
    /// Picks the groups that match the player's last day, makes the rivals that are missing, and lets all catch up with the
    /// clock.
    /// </summary>
    public void RefreshNPCs()
    {
        // The last list must show the rank that was paid, and a combo could still lift a rival.
        if (hasGotRankAwards) return;
        var tables = BalloonActivityConfig.Current;
        if (config is not { OpenTime: > 0 } || tables.GetPlayerGroupConf(RecentDailyWins) is not { } group) return;
        playerGroup = group.groupId;
        var position = 0;
        foreach (var id in group.npcGroups)
        {
            if (tables.GetNPCGroupConf(id) is not { } conf) continue;
            for (var end = position + conf.npcCount; position < end; position++)
            {
                if (position == npcs.Count) InsertNewNPC().MakeUpFace();
                npcs[position].SetConf(id, conf);
                npcs[position].RefreshBombCount(bombCount - lastBombCount, RaceClock, config.OpenTime);
            }
        }
    }

    /// <summary>Gives the names and pictures of the server's answer to as many rivals, picked by chance.</summary>
    public void SetNPCHeadIconsAndNames(IEnumerable<CustomJSONObject?> users)
    {
        List<NPCModel> drawn = [.. npcs];
        World.Current.Chance.Shuffle(drawn);
        foreach (var (npc, user) in drawn.Zip(users.OfType<CustomJSONObject>()))
        {
            npc.fbID = user.GetString("fbId", "");
            npc.name = user.GetString("name", "");
        }

        TellApart();
        hasGotNPCHeadIconsAndNames = true;
    }

    /// <summary>As long as there are enough avatars and names, nobody shares one with another rival or with the player.</summary>
    private void TellApart()
    {
        int[] avatars = [.. Enumerable.Range(1, GameConfig.AVATAR_COUNT).Where(id => id != GameManager.Instance.User?.AvatarId)];
        World.Current.Chance.Shuffle(avatars);
        foreach (var (npc, avatar) in npcs.Where(npc => npc.fbID.Length == 0).Zip(avatars)) npc.defaultHeadIconID = $"{avatar}";

        var names = new HashSet<string>();
        foreach (var npc in npcs)
        {
            for (var tries = 0; !names.Add(npc.name) && tries < 50; tries++) npc.name = LangConfig.Current.GetRandomUserName();
        }
    }
}
