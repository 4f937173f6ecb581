namespace orvel.game;

/// <summary>
/// Picks at random which of a board's possible collections are there this time: so many of each kind, none over another.
/// </summary>
internal sealed class RandomCollections
{
    private const int Tries = 50;

    private readonly Chance _chance;
    private readonly Dictionary<string, int> _wanted = [];

    /// <summary>Candidates by key, in the order in which the keys turned up.</summary>
    private readonly Dictionary<string, List<CollectionModel>> _pools = [];

    public RandomCollections(CollectRandomConfig conf, IEnumerable<CollectionModel> candidates, Chance chance)
    {
        _chance = chance;
        foreach (var unit in conf.confList) _wanted[$"{unit.type}_{unit.rowSpan}_{unit.colSpan}"] = unit.numInConf;
        foreach (var candidate in candidates)
        {
            var key = CollectionConfig.GetKeyByTypeAndSpan(candidate.conf);
            if (!_pools.TryGetValue(key, out var pool)) _pools[key] = pool = [];
            pool.Add(candidate);
        }
    }

    /// <summary>Every candidate, pool by pool.</summary>
    public IEnumerable<CollectionModel> Candidates => _pools.Values.SelectMany(pool => pool);

    /// <summary>False when none of the tries gave a choice without overlaps; the last one is returned then.</summary>
    public bool ShuffleCollection(out List<CollectionModel> chosen)
    {
        LowerToPools();
        chosen = [];
        for (var i = 0; i < Tries; i++)
        {
            ShufflePools();
            chosen = _wanted.SelectMany(entry => _pools[entry.Key].Take(entry.Value)).ToList();
            if (CheckCollectionCollision(chosen)) return true;
        }

        var bag = _wanted.SelectMany(entry => Enumerable.Repeat(entry.Key, entry.Value)).ToList();
        for (var i = 0; i < Tries; i++)
        {
            ShufflePools();
            _chance.Shuffle(bag);
            if (PickOneByOne(bag) is not { } picked) continue;
            chosen = picked;
            return true;
        }

        GameDebug.LogError("Random collections failed.");
        return false;
    }

    private static bool Overlap(CollectionModel a, CollectionModel b) => a.range.intersection(b.range).isValid;

    /// <summary>True when no two of them share a cell.</summary>
    private static bool CheckCollectionCollision(List<CollectionModel> chosen)
    {
        for (var i = 0; i < chosen.Count; i++)
        {
            for (var j = i + 1; j < chosen.Count; j++)
            {
                if (Overlap(chosen[i], chosen[j])) return false;
            }
        }

        return true;
    }

    private void LowerToPools()
    {
        var report = "";
        foreach (var (key, number) in _wanted)
        {
            if (!_pools.TryGetValue(key, out var pool))
            {
                _wanted.Remove(key);
            }
            else if (pool.Count < number)
            {
                report += $"Random collection({key})'s amount({number}/{pool.Count}) is too big.\n";
                _wanted[key] = pool.Count;
            }
        }

        if (report != "") GameDebug.LogError(report);
    }

    private void ShufflePools()
    {
        foreach (var pool in _pools.Values) _chance.Shuffle(pool);
    }

    /// <summary>Each pick strikes out what it overlaps.</summary>
    private List<CollectionModel>? PickOneByOne(List<string> bag)
    {
        var picked = new List<CollectionModel>();
        foreach (var key in bag)
        {
            var next = _pools[key].Find(candidate => !picked.Exists(other => other == candidate || Overlap(other, candidate)));
            if (next == null) return null;
            picked.Add(next);
        }

        return picked;
    }
}
