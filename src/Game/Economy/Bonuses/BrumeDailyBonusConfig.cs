namespace orvel.game;

/// <summary>The daily bonuses of the first days, and those that repeat after them.</summary>
public sealed class BrumeDailyBonusConfig
{
    private List<BrumeDailyBonusConfigItem>[] _fixedBonus = [];
    private List<BrumeDailyBonusConfigItem>[] _cycleBonus = [];

    public static BrumeDailyBonusConfig Current => World.Current.Single<BrumeDailyBonusConfig>();

    public void Init()
    {
        Read(Rows("DailyBonusFixed"), Rows("DailyBonusCycle"));

        static IEnumerable<CustomJSONObject> Rows(string table) =>
            ConfigSheet.Rows(table, "BrumeDailyBonusConfig::Init: Config").Select(row => row.Row);
    }

    public void Read(IEnumerable<CustomJSONObject> firstDays, IEnumerable<CustomJSONObject> laterDays)
    {
        _fixedBonus = ByDay(firstDays);
        _cycleBonus = ByDay(laterDays);
    }

    /// <summary>Draws the bonus of a running day, counted from 1; none where that day has nothing left to give.</summary>
    /// <param name="day">From 1 on.</param>
    /// <param name="user">Whose bonus it is; the player's own where none is named.</param>
    public BrumeDailyBonusConfigItem? GetAwardAtDay(int day, UserModel? user = null)
    {
        var candidates = CandidatesAtDay(day, user ?? GameManager.Instance.User!);
        var sum = candidates.Sum(row => row.weight);
        if (sum == 0) return null;
        var left = World.Current.Chance.Int(1, sum + 1);
        return candidates.Find(row => (left -= row.weight) <= 0);
    }

    /// <summary>
    /// The style that a day brings however its bonus is drawn, as long as the player does not get it elsewhere.
    /// </summary>
    public string? GetStyleAtDay(int day)
    {
        var candidates = CandidatesAtDay(day, GameManager.Instance.User!).Where(row => row.weight > 0);
        var styles = candidates.Select(row => row.AvailableStyle).Distinct();
        return styles.ToList() is [var only] ? only : null;
    }

    private static List<BrumeDailyBonusConfigItem>[] ByDay(IEnumerable<CustomJSONObject> table)
    {
        var rows = table.Select(row => new BrumeDailyBonusConfigItem(row)).ToList();
        if (rows.RemoveAll(row => row.dayIndex < 1) > 0)
        {
            GameDebug.LogError("A daily bonus without a DayIndex from 1 on is left out.");
        }

        var days = rows.Count == 0 ? 0 : rows.Max(row => row.dayIndex);
        return [.. Enumerable.Range(1, days).Select(day => rows.FindAll(row => row.dayIndex == day))];
    }

    private List<BrumeDailyBonusConfigItem> CandidatesAtDay(int day, UserModel user)
    {
        // The cycle counts from the very first day too, so that it keeps step with the five cells.
        List<BrumeDailyBonusConfigItem> candidates = [];
        if (day <= _fixedBonus.Length) candidates = _fixedBonus[day - 1];
        else if (_cycleBonus.Length > 0) candidates = _cycleBonus[(day - 1) % _cycleBonus.Length];
        foreach (var row in candidates) row.RefreshAwailable(user);
        return candidates;
    }
}
