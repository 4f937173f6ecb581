namespace orvel.game;

/// <summary>
/// How near to the end of each fall stream a piece has come, by the head of the stream.
/// It never moves back, or two streams could hand a piece to and fro for ever.
/// </summary>
public sealed class PosWeights
{
    private readonly List<(CellModel Root, int Weight)> _entries = new(2);

    public int Count => _entries.Count;

    public void Clear() => _entries.Clear();

    public void Set(CellModel root, int weight)
    {
        for (var i = 0; i < _entries.Count; i++)
        {
            if (_entries[i].Root != root) continue;
            _entries[i] = (root, weight);
            return;
        }

        _entries.Add((root, weight));
    }

    /// <summary>The weight reached in the stream of this head, or -1.</summary>
    public int Get(CellModel root)
    {
        foreach (var (known, weight) in _entries)
        {
            if (known == root) return weight;
        }

        return -1;
    }

    public PosWeights Copy()
    {
        var copy = new PosWeights();
        copy._entries.AddRange(_entries);
        return copy;
    }
}
