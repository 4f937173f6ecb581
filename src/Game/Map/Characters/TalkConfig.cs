namespace orvel.game;

/// <summary>What people say to themselves. Who goes on at the same point soon falls silent.</summary>
public sealed class TalkConfig
{
    /// <summary>So many others are heard before a remark returns, and so many are remembered.</summary>
    private const int OthersBetween = 5, Remembered = 60;

    private readonly Dictionary<string, (string Point, int Percent)> _chances = [];

    /// <summary>Outlives the program, since who comes back soon has not forgotten it either.</summary>
    private List<string> _said = [];

    private List<TalkItem> _items = [];
    private string _lastKey = "";

    public static TalkConfig Current => World.Current.Single<TalkConfig>();

    public void Init()
    {
        _items = [.. ConfigSheet.Rows("TalkConfig", "[TalkConfig] Init Config").Select(row => new TalkItem(row.Id, row.Row))];
        _said = [.. PlayerPrefsUtils<TalkConfig>.Get(nameof(_said), "").Split(' ', StringSplitOptions.RemoveEmptyEntries)];
    }

    public TalkItem? GetItem(string key) => _items.Find(item => item.id == key);

    public TalkItem? GetTalkId(string objId, string action, string pointId)
    {
        var user = MapManager.Current?.User;
        var fitting =
            _items.FindAll(item => item.objectId == objId && item.actions.Contains(action) && item.IsApt(user, pointId));
        var lines = fitting.FindAll(item => item.points.Contains(pointId));
        if (lines.Count == 0) lines = fitting.FindAll(item => item.points.Count == 0);
        if (lines.Count == 0) return null;
        if (lines.FindAll(item => item.building.Length > 0 && !WasJustSaid(item)) is [_, ..] work) lines = work;
        var longestAgo =
            lines.Where(item => item.image.Length == 0).Select(item => _said.LastIndexOf(item.id)).DefaultIfEmpty(-1).Min();
        lines.RemoveAll(item => _said.LastIndexOf(item.id) > longestAgo);
        var chance = World.Current.Chance;
        var line = lines[chance.IndexOtherThan(lines.Count, lines.FindIndex(item => item.id == _lastKey))];
        var percent = _chances.TryGetValue(objId, out var last) && last.Point == pointId ? last.Percent / 10 : 100;
        _chances[objId] = (pointId, percent);
        if (chance.Int(0, 100) >= percent) return null;
        _lastKey = line.id;
        return line;
    }

    public bool WasJustSaid(TalkItem line) => _said.LastIndexOf(line.id) is >= 0 and var at && at >= _said.Count - OthersBetween;

    /// <summary>A line has been heard. Thoughts may return sooner.</summary>
    public void Remember(TalkItem line)
    {
        if (line.image.Length > 0) return;
        _said.Remove(line.id);
        _said.Add(line.id);
        if (_said.Count > Remembered) _said.RemoveAt(0);
        PlayerPrefsUtils<TalkConfig>.Set(nameof(_said), string.Join(' ', _said));
    }
}
