namespace orvel.game;

/// <summary>How many of the possible collections of each kind a board keeps, in a level file.</summary>
public sealed class CollectRandomConfig
{
    /// <summary>The wanted numbers by their keys as the file spells them; none before anything was read.</summary>
    public Dictionary<string, int>? collNumConf;

    public List<CollectRandomConfigUnit> confList = [];

    /// <summary>Places that are taken when no random choice works out.</summary>
    public HashSet<GridPosition>? presetCollR;

    /// <summary>How many collections of each key the last board holds, bears aside.</summary>
    public Dictionary<string, int>? collSceneConf;

    /// <summary>Reads its two members of a seed.</summary>
    public void ParseJson(CustomJSONObject seed)
    {
        collNumConf = [];
        if (seed.TryGet("collR", out var counts))
        {
            foreach (var members in counts.list?.Select(entry => entry!.dict!.Take(1)) ?? [counts.dict!])
            {
                foreach (var (key, count) in members) collNumConf[key] = count!.i;
            }
        }

        confList = collNumConf.Select(entry => CollectRandomConfigUnit.ParseConf(entry.Key, entry.Value)).ToList();
        if (!seed.TryGet("presetCollR", out _)) return;
        var places = seed.ReadNumbers("presetCollR");
        presetCollR = [];
        for (var i = 0; i + 1 < places.Count; i += 2) presetCollR.Add(new(places[i], places[i + 1]));
    }

    public void ParseConfig(List<CollectionConfig> collections) => collSceneConf = collections
        .Where(collection => collection.type != CollectionType.Bear).CountBy(CollectionConfig.GetKeyByTypeAndSpan).ToDictionary();

    /// <summary>Its members of a seed.</summary>
    public CustomJSONObject? GetJsonData()
    {
        if (collNumConf == null) return null;
        var json = CustomJSONObject.CreateDict();
        json.Add("collR", collNumConf.WriteList(entry =>
        {
            var count = CustomJSONObject.CreateDict();
            count.Add(entry.Key, entry.Value);
            return count;
        }));
        if (presetCollR != null)
        {
            json.Add("presetCollR", presetCollR.SelectMany(place => new[] { place.row, place.col }).WriteList(number => number));
        }

        return json;
    }
}
