namespace orvel.game;

/// <summary>How many of the possible collections of each kind a board keeps, in a level file.</summary>
public sealed class CollectRandomConfig
{
    public List<CollectRandomConfigUnit> confList = [];

    /// <summary>Places that are taken when no random choice works out.</summary>
    public HashSet<GridPosition> presetCollR = [];

    public CollectRandomConfig()
    {
    }

    /// <summary>Reads its two members of a seed.</summary>
    public CollectRandomConfig(CustomJSONObject seed)
    {
        if (seed.TryGet("collR", out var counts))
        {
            foreach (var members in counts.list?.Select(entry => entry!.dict!.Take(1)) ?? [counts.dict!])
            {
                foreach (var (key, count) in members) confList.Add(new(key, count!.i));
            }
        }

        var places = seed.ReadList("presetCollR", number => number.i);
        for (var i = 0; i + 1 < places.Count; i += 2) presetCollR.Add(new(places[i], places[i + 1]));
    }

    public void AddTo(CustomJSONObject seed)
    {
        seed.Add("collR", confList.WriteList(unit =>
        {
            var json = CustomJSONObject.CreateDict();
            json.Add($"{unit.type}_{unit.rowSpan}_{unit.colSpan}", unit.numInConf);
            return json;
        }));
        if (presetCollR.Count > 0)
        {
            seed.Add("presetCollR", presetCollR.SelectMany(place => new[] { place.row, place.col }).WriteList(number => number));
        }
    }
}
