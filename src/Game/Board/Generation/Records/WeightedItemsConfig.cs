namespace orvel.game;

/// <summary>Pieces with their weights, in a level file. A piece may be named more than once.</summary>
public sealed class WeightedItemsConfig
{
    private const int DefaultWeight = 1000;

    private static readonly ElementColor[] DefaultColors =
    [
        ElementColor.Blue, ElementColor.Green, ElementColor.Yellow, ElementColor.Red, ElementColor.Brown, ElementColor.Purple,
    ];

    public List<(ElementConfig Element, int Weight)> weights = [];

    public WeightedItemsConfig() => CreateDefaultWeightedItemsConfig();

    public WeightedItemsConfig(CustomJSONObject json) => weights = ReadEntries(json);

    /// <summary>Adds plain pieces of six colours, all as likely.</summary>
    public void CreateDefaultWeightedItemsConfig()
    {
        foreach (var color in DefaultColors) weights.Add((new(ElementType.Jelly, color, 1, 0), DefaultWeight));
    }

    /// <summary>Takes the colour weights of the older generators, from Red on, in place of all others.</summary>
    public void CreateWeightedItemsConfigByOldConfig(IEnumerable<int>? colorWeights)
    {
        if (colorWeights == null) return;
        weights = [.. colorWeights.Select((weight, i) =>
            (new ElementConfig(ElementType.Jelly, (ElementColor)(i + 1), 1, 0), weight))];
    }

    public bool Remove() => weights.RemoveLast();

    public CustomJSONObject GetJsonData() => WriteEntries(weights);

    internal static List<(ElementConfig Element, int Weight)> ReadEntries(CustomJSONObject json) =>
        json.list!.ConvertAll(entry => (new ElementConfig(entry!.Need("element")), entry!.Need("weight").i));

    internal static CustomJSONObject WriteEntries(List<(ElementConfig Element, int Weight)> weights) =>
        weights.Where(entry => entry.Weight > 0).WriteList(entry =>
        {
            var json = CustomJSONObject.CreateDict();
            json.Add("element", entry.Element.GetJsonData());
            json.Add("weight", entry.Weight);
            return json;
        });
}
