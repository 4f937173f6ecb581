namespace orvel.game;

/// <summary>
/// Pieces of furniture that change their style together: each player is offered the same three styles for all of them.
/// </summary>
public sealed class SkinGroupItem(
    string id, IReadOnlyList<string> skinIds, IReadOnlyList<int> indexes, IReadOnlyList<(int, int)> mutex)
{
    public string id { get; } = id;

    public IReadOnlyList<string> skinIds { get; } = skinIds;

    /// <summary>Every allowed offer.</summary>
    public IReadOnlyList<int[]> AllIndexGroups { get; } = [.. GenerateAllIndexGroups(indexes, mutex)];

    /// <summary>Fills a set with one of the allowed offers; with nothing where there is none.</summary>
    public void RandomIndexGroups(ISet<int> target)
    {
        target.Clear();
        if (AllIndexGroups.Count > 0) target.UnionWith(AllIndexGroups[World.Current.Chance.Int(0, AllIndexGroups.Count)]);
    }

    private static IEnumerable<int[]> GenerateAllIndexGroups(IReadOnlyList<int> indexes, IReadOnlyList<(int, int)> mutex)
    {
        bool Match(int one, int other) => one != other && !mutex.Contains((one, other)) && !mutex.Contains((other, one));

        for (var a = 0; a < indexes.Count; a++)
        {
            for (var b = a + 1; b < indexes.Count; b++)
            {
                if (!Match(indexes[a], indexes[b])) continue;
                for (var c = b + 1; c < indexes.Count; c++)
                {
                    if (Match(indexes[a], indexes[c]) && Match(indexes[b], indexes[c]))
                    {
                        yield return [indexes[a], indexes[b], indexes[c]];
                    }
                }
            }
        }
    }
}
