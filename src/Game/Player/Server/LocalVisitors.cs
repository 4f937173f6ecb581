namespace orvel.game;

/// <summary>
/// The neighbours that <see cref="LocalServer"/> makes up: a few call every day, each at a time of his own. Player and day decide
/// on them, so that no restart sends for others.
/// </summary>
internal static class LocalVisitors
{
    private const int Day = 86400;
    private const int Fewest = 3;
    private const int Most = 6;

    /// <summary>1 January 2026. A clock that shows less is wrong: the game is not as old.</summary>
    private const int FirstDay = 20454 * Day;

    /// <summary>
    /// How many have come since this was first asked; never fewer than the player knows of, whatever became of the preferences.
    /// </summary>
    /// <param name="tree">The wishing tree that they came to, or 0 for the player's home.</param>
    public static int CountFor(UserModel player, int tree)
    {
        var preferences = Preferences.Current;
        var countKey = $"LocalVisitors_{tree}";
        var untilKey = $"LocalVisitors_{tree}_until";
        var known = tree == 0
            ? player.currentVisitCount
            : player.GetDataModel<WishingTreeModel>()?.GetVisitsNum((WishingTreeModel.WishTreeType)tree) ?? 0;
        var count = Math.Max(known, preferences.GetInt(countKey));
        var until = preferences.GetInt(untilKey);
        var now = (int)TimeUtil.GetUTCTimestamp(true);

        // Somebody else has moved in since, or the clock has been set right.
        var isNew = until < Math.Max(player.InstallTime, FirstDay);
        var arrivals = isNew ? 0 : CountBetween(until, now, player.InstallTime);

        // A clock that was set back sends nobody away.
        if (!isNew && arrivals == 0 && until <= now) return count;
        count = isNew ? known : count + arrivals;
        preferences.SetInt(countKey, count);
        preferences.SetInt(untilKey, now);
        preferences.Save();
        return count;
    }

    private static int CountBetween(int from, int to, int player)
    {
        var count = 0;
        for (var day = from / Day; day <= to / Day; day++)
        {
            var chance = new Chance((ulong)player * Day + (ulong)day);
            for (var left = chance.Int(Fewest, Most + 1); left > 0; left--)
            {
                var comes = (day * Day) + chance.Int(0, Day);
                if (comes > from && comes <= to) count++;
            }
        }

        return count;
    }
}
