namespace orvel.game;

/// <summary>What answers clicks on the map.</summary>
public sealed class ClickFeedbackConfig
{
    private List<ClickFeedbackItem> _items = [];

    public static ClickFeedbackConfig Current => World.Current.Single<ClickFeedbackConfig>();

    public void Init() =>
        _items = [.. ConfigSheet.Rows("ClickFeedbackConfig", "[ClickFeedbackConfig] Init Config").Select(row => new ClickFeedbackItem(row.Row))];

    /// <summary>The rows that answer this click of a series, in the table's order from a place drawn by chance.</summary>
    public List<ClickFeedbackItem> GetItems(string objId, int clickCount, UserModel user)
    {
        var rows = _items.FindAll(item => item.objId == objId);
        var start = rows.Count > 0 ? World.Current.Chance.Int(0, rows.Count) : 0;
        return [.. rows.Skip(start).Concat(rows.Take(start)).Where(item => item.IsActive(user) && item.IsInClickCountArr(clickCount))];
    }
}
