namespace orvel.game;

/// <summary>The star gifts of the home in their order. After the last, the row "default" comes again and again.</summary>
public sealed class GiftListConfig
{
    private readonly List<GiftListItem> _items;
    private readonly GiftListItem? _defaultItem;

    public GiftListConfig()
    {
        var rows = ConfigSheet.Rows("GiftList", "[GiftListConfig] Init ObjectConfig").ToLookup(
            row => row.Id == "default",
            row => new GiftListItem(
                row.Row.GetInt("index", 0), row.Row.GetInt("star", 0), SystemAwardItem.ReadList(row.Row.Get("awards"))));
        _items = [.. rows[false].OrderBy(item => item.index)];
        _defaultItem = rows[true].LastOrDefault();
    }

    public static GiftListConfig Current => World.Current.Single<GiftListConfig>();

    public GiftListItem? GetItem(int index) => _items.ElementAtOrDefault(index) ?? _defaultItem;

    /// <summary>
    /// The next style that the player lacks, and how many stars he has still to spend until its gift opens. None where the tasks
    /// that are left don't cost so many.
    /// </summary>
    public (string Style, int Stars)? NextStyle(UserModel user)
    {
        var stars = -user.StarInfo.ReduceCount;
        foreach (var gift in _items.Skip(user.StarInfo.GiftIndex))
        {
            stars += gift.star;
            if (SkinItem.FindNew(gift.awardItems, user) is not { } next) continue;
            return stars <= StarsToSpend(user) ? (next, Math.Max(0, stars)) : null;
        }

        return null;
    }

    private static int StarsToSpend(UserModel user) =>
        user.GetTasks(TaskStatus.Unactive, TaskStatus.Active).Sum(task => TaskConfig.Current.GetItem(task)!.starCost);
}
