namespace orvel.game;

/// <summary>
/// How near to the end of each fall stream a piece has come, by the head of the stream.
/// It never moves back, or two streams could hand a piece to and fro for ever.
/// </summary>
public sealed class PosWeights
{
    private readonly List<(CellModel Root, int Weight)> entries = new(2);

    public int Count => entries.Count;

    public void Clear() => entries.Clear();

    public void Set(CellModel root, int weight)
    {
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i].Root != root) continue;
            entries[i] = (root, weight);
            return;
        }

        entries.Add((root, weight));
    }

    /// <summary>The weight reached in the stream of this head, or -1.</summary>
    public int Get(CellModel root)
    {
        foreach (var (known, weight) in entries)
        {
            if (known == root) return weight;
        }

        return -1;
    }

    public PosWeights Copy()
    {
        var copy = new PosWeights();
        copy.entries.AddRange(entries);
        return copy;
    }
}
