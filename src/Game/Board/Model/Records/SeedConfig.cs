/*
 * Builds a layout from its JSON and writes it back. The constructor reads the boards first,
 * because the collection settings also take in what each board holds, and then the optional parts,
 * which stay null when their key is missing. The level-wide generator has to be read before its
 * weights can be passed to the older generators.
 */
namespace orvel.game;

/// <summary>One layout of a level: its boards and the rules for new pieces.</summary>
public sealed class SeedConfig
{
    public int seedId;
    public List<GridConfig> grids = [];

    /// <summary>The older generators, which work where <see cref="itemGeneratorManager"/> does not.</summary>
    public List<GeneratorConfig>? generators;
    public LevelGenerateWeightConfig? levelGenerator;
    public ItemGeneratorManagerConfig? itemGeneratorManager;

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
        // This object is given the whole seed, not a member of it, since its settings lie beside
        // the seed's other keys.
        collR = new CollectRandomConfig();
        collR.ParseJson(json);
        // ReadList turns a missing key into an empty list, so this call is what makes a seed
        // without boards throw.
        json.NeedList("grids");
        grids = json.ReadList("grids", grid => new GridConfig(grid));
        foreach (var grid in grids) collR.ParseConfig(grid.collections);
        if (json.TryGet("levelGenerator", out var member)) levelGenerator = new(member);
        if (json.TryGet("generators", out _)) generators = json.ReadList("generators", entry => new GeneratorConfig(entry));
        // Runs only when both parts were read, hence after the two lines above.
        if (levelGenerator != null) generators?.ForEach(generator => generator.SetLevelColorWeight(levelGenerator));
        if (json.TryGet("fishTargetFinder", out member)) fishTargetFinder = new(member);
        if (json.TryGet("itemGeneratorManager", out member)) itemGeneratorManager = new(member);
        if (json.TryGet("initUnmatch", out member)) initUnmatchConf = new(member);
    }

    public GridConfig? GetGridConfig(int id) => grids.Find(grid => grid.id == id);

    public void AddGridConfig(GridConfig grid) => grids.Add(grid);

    /// <summary>The ids of the boards, to choose from.</summary>
    public List<string> GetGridList() => grids.ConvertAll(grid => grid.id.ToString());

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("id", seedId);
        json.Add("grids", grids.WriteList(grid => grid.GetJsonData()));
        // A null list is written as an empty one, so generators that were null come back as an
        // empty list after writing and reading.
        json.Add("generators", (generators ?? []).WriteList(generator => generator.GetJsonData()));
        if (levelGenerator != null) json.Add("levelGenerator", levelGenerator.GetJsonData());
        // Puts the collection settings at the top level of the seed, where the constructor looks
        // for them; a null collR adds nothing.
        foreach (var (key, member) in collR?.GetJsonData()?.dict ?? []) json.Add(key, member);
        if (fishTargetFinder != null) json.Add("fishTargetFinder", fishTargetFinder.GetJsonData());
        if (itemGeneratorManager != null) json.Add("itemGeneratorManager", itemGeneratorManager.GetJsonData());
        if (initUnmatchConf != null) json.Add("initUnmatch", initUnmatchConf.GetJsonData());
        return json;
    }
}
