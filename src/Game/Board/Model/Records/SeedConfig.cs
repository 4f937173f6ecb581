namespace orvel.game;

/// <summary>One layout of a level: its boards and the rules for new pieces.</summary>
public sealed class SeedConfig
{
    public int seedId;
    public List<GridConfig> grids = [];

    /// <summary>Homing pieces aim by these settings.</summary>
    public FishTargetFinderConfig? fishTargetFinder;

    /// <summary>Colours of the first pieces.</summary>
    public InitUnmatchConfig? initUnmatchConf;
    public CollectRandomConfig? collR;

    public SeedConfig()
    {
    }

    public SeedConfig(CustomJSONObject json)
    {
        seedId = json.GetInt("id", 0);
        collR = new CollectRandomConfig(json);
        json.Need("grids");
        grids = json.ReadList("grids", grid => new GridConfig(grid));
        if (json.TryGet("fishTargetFinder", out var member)) fishTargetFinder = new(member);
        if (json.TryGet("initUnmatch", out member)) initUnmatchConf = new(member);
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("id", seedId);
        json.Add("grids", grids.WriteList(grid => grid.GetJsonData()));
        collR?.AddTo(json);
        if (fishTargetFinder != null) json.Add("fishTargetFinder", fishTargetFinder.GetJsonData());
        if (initUnmatchConf != null) json.Add("initUnmatch", initUnmatchConf.GetJsonData());
        return json;
    }
}
