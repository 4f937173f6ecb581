namespace orvel.game;

/// <summary>How the generators of a seed choose new pieces, in a level file.</summary>
public sealed class ItemGeneratorManagerConfig
{
    public bool useNewMethod;

    /// <summary>The generator that cells call k is the k-th, counted from 1.</summary>
    public List<ItemGeneratorConfig> itemGenerators = [];
    public WeightedItemsConfig weightedItems = new();
    public MultiDropModeConfig? multiDrop;

    public ItemGeneratorManagerConfig()
    {
    }

    public ItemGeneratorManagerConfig(CustomJSONObject json)
    {
        useNewMethod = json.GetBool("UseNewMethod", false);
        itemGenerators = json.ReadList("itemGenerators", generator => new ItemGeneratorConfig(generator));
        if (json.TryGet("weightedItems", out var member)) weightedItems = new(member);
        if (json.TryGet("multiDrop", out member)) multiDrop = new(member);
        MinRedCarpetOnBoard = json.GetInt("minRedCarpetOnBoard", 0);
        ContinuesRedCarpetRollsStop = json.GetBool("continuesRedCarpetRollsStop", false);
    }

    /// <summary>Rolls of carpet come while less carpet than this is there.</summary>
    public int MinRedCarpetOnBoard { get; set; }

    /// <summary>No more rolls come than the target needs.</summary>
    public bool ContinuesRedCarpetRollsStop { get; set; }

    public void AddGenerator() => itemGenerators.Add(new() { generatorID = itemGenerators.Count + 1, defaultConfig = new() });

    public bool RemoveGenerator() => itemGenerators.RemoveLast();

    /// <summary>False where there is one already.</summary>
    public bool AddMultiDrop()
    {
        if (multiDrop != null) return false;
        multiDrop = new();
        return true;
    }

    public bool RemoveMultiDrop()
    {
        if (multiDrop == null) return false;
        multiDrop = null;
        return true;
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("UseNewMethod", useNewMethod);
        if (itemGenerators.Count > 0) json.Add("itemGenerators", itemGenerators.WriteList(generator => generator.GetJsonData()));
        json.Add("weightedItems", weightedItems.GetJsonData());
        if (multiDrop != null) json.Add("multiDrop", multiDrop.GetJsonData());
        json.Add("minRedCarpetOnBoard", MinRedCarpetOnBoard);
        json.Add("continuesRedCarpetRollsStop", ContinuesRedCarpetRollsStop);
        return json;
    }
}
