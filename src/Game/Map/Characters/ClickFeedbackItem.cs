namespace orvel.game;

/// <summary>A small scene that answers a click on a thing or a person.</summary>
public sealed class ClickFeedbackItem(string id, CustomJSONObject row)
{
    private readonly int[] _clickCounts = [.. JsonSets.Numbers(row.Get("clickCount"))];
    private readonly string[] _cutsceneIds = [.. JsonSets.Texts(row.Get("cutscene"))];
    private readonly string[] _unlockMaps = [.. JsonSets.Texts(row.Get("unlockMaps"))];
    private bool _isActive;

    public IReadOnlyList<string> activeTasks { get; } = [.. JsonSets.Texts(row.Get("active"))];

    public IReadOnlyList<string> unactiveTasks { get; } = [.. JsonSets.Texts(row.Get("unactive"))];

    public string objId { get; } = row.GetString("obj", "");

    /// <summary>True needs the person to do none of the <see cref="actions"/>, false one of them.</summary>
    public bool mutex { get; } = row.GetInt("mutex", 0) != 0;

    public IReadOnlyList<string> actions { get; } = [.. JsonSets.Texts(row.Get("actions"))];

    public string RandomCutsceneId => StringUtil.GetRandomValue(_cutsceneIds) ?? "";

    /// <param name="check">False repeats the last answer.</param>
    /// <param name="user">Whose home is shown.</param>
    public bool IsActive(bool check, UserModel user) => !check ? _isActive
        : _isActive = user.IsActive(activeTasks, unactiveTasks)
            && (_unlockMaps.Length == 0 || _unlockMaps.Contains(user.CurrentMap.ToString()));

    /// <summary>A 0 between two counts means all between them, and at the end all above.</summary>
    public bool IsInClickCountArr(int count)
    {
        for (var i = 0; i < _clickCounts.Length; i++)
        {
            if (_clickCounts[i] == count || (_clickCounts[i] == 0 && i == _clickCounts.Length - 1)) return true;
            if (_clickCounts[i] < count) continue;
            if (i < 2) return false;
            if (_clickCounts[i - 1] == 0 && _clickCounts[i - 2] < count) return true;
        }

        return false;
    }

    public override string ToString() =>
        $"[ClickFeedbackItem] ToString "
            + $"id = {id}, objId = {objId}, cutsceneId = {_cutsceneIds.Length}, activeTasks = {activeTasks.Count}"
        + $", unactiveTasks = {unactiveTasks.Count}, clickCounts = {_clickCounts.Length}, mutex = {mutex}, unlockMaps={_unlockMaps.Length}";
}
