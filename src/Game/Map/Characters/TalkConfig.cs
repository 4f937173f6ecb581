namespace orvel.game;

/// <summary>What people say to themselves. Who goes on at the same point soon falls silent.</summary>
public sealed class TalkConfig
{
    private readonly Dictionary<string, (string Point, int Percent)> _chances = [];
    private List<TalkItem> _items = [];
    private string _lastKey = "";

    public static TalkConfig Current => World.Current.Single<TalkConfig>();

    public void Init() => _items = [.. ConfigSheet.Rows("TalkConfig", "[TalkConfig] Init Config").Select(row => new TalkItem(row.Id, row.Row))];

    public TalkItem? GetItem(string key) => _items.Find(item => item.id == key);

    public TalkItem? GetTalkId(string objId, string action, string pointId)
    {
        var fitting = _items.FindAll(item => item.objectId == objId && item.actions.Contains(action));
        var lines = fitting.FindAll(item => item.points.Contains(pointId));
        if (lines.Count == 0) lines = fitting.FindAll(item => item.points.Count == 0);
        if (lines.Count == 0) return null;
        var chance = World.Current.Chance;
        var line = lines[chance.IndexOtherThan(lines.Count, lines.FindIndex(item => item.id == _lastKey))];
        var percent = _chances.TryGetValue(objId, out var last) && last.Point == pointId ? last.Percent / 10 : 100;
        _chances[objId] = (pointId, percent);
        if (chance.Int(0, 100) >= percent) return null;
        _lastKey = line.id;
        return line;
    }
}
