namespace orvel.game;

/// <summary>Weights of the colours that the first pieces of a board take, in a level file.</summary>
public sealed class InitUnmatchConfig
{
    private const int UsualWeight = 1000;

    private static readonly ElementColor[] UsualColors =
    [
        ElementColor.Blue, ElementColor.Brown, ElementColor.Green, ElementColor.Yellow, ElementColor.Red, ElementColor.Purple,
        ElementColor.MagicMirror,
    ];

    public Dictionary<ElementColor, int> colorWeights = [];

    /// <summary>Reads a map from colour names to weights, or a list of colour numbers with weights.</summary>
    public InitUnmatchConfig(CustomJSONObject json)
    {
        if (json.dict is { } named)
        {
            foreach (var (name, weight) in named) colorWeights.Add(RecordReading.MemberNamed<ElementColor>(name), weight!.i);
            return;
        }

        foreach (var entry in json.list!) colorWeights.Add((ElementColor)entry!.Need("color").i, entry!.Need("weight").i);
    }

    /// <summary>Switches between no weights at all and the usual colours, all as likely.</summary>
    public void Add()
    {
        if (colorWeights.Count > 0) colorWeights.Clear();
        else colorWeights = UsualColors.ToDictionary(color => color, _ => UsualWeight);
    }

    /// <summary>Always the list. Colours that never come are left out.</summary>
    public CustomJSONObject GetJsonData() => colorWeights.Where(entry => entry.Value > 0).WriteList(entry =>
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("color", (int)entry.Key);
        json.Add("weight", entry.Value);
        return json;
    });
}
