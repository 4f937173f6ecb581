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

    /// <summary>Plain pieces of six colours, all as likely.</summary>
    public WeightedItemsConfig()
    {
        foreach (var color in DefaultColors) weights.Add((new(ElementType.Jelly, color, 1, 0), DefaultWeight));
    }

    public WeightedItemsConfig(CustomJSONObject json) => weights = ReadEntries(json);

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
