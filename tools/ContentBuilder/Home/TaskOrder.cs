using Stage;

namespace ContentBuilder.Home;

/// <summary>Which tasks of the story are done before others.</summary>
internal sealed class TaskOrder(IEnumerable<KeyValuePair<string, DataNode>> tasks)
{
    private readonly Dictionary<string, List<string>> _needs =
        tasks.ToDictionary(row => row.Key, row => (row.Value["active"]?.Items ?? []).Select(task => task.Text).ToList());

    private readonly Dictionary<string, HashSet<string>> _before = [];

    /// <summary>All that are surely done when one is offered.</summary>
    public IReadOnlySet<string> Before(string task)
    {
        if (_before.TryGetValue(task, out var known)) return known;
        var earlier = _before[task] = [];
        void AddEarlier(string later) => _needs.GetValueOrDefault(later)?.FindAll(earlier.Add).ForEach(AddEarlier);
        AddEarlier(task);
        return earlier;
    }
}
