namespace orvel.game;

/// <summary>Limits for pieces that a generator picks by weight, in a level file.</summary>
public sealed class ItemGenerateConditionDefaultConfig
{
    public List<(ElementConfig Element, DefaultConditionData Limits)> data = [];

    public ItemGenerateConditionDefaultConfig()
    {
    }

    public ItemGenerateConditionDefaultConfig(CustomJSONObject json)
    {
        foreach (var entry in json.list!) data.Add((new(entry!.Need("element")), new(entry!)));
    }

    /// <summary>Adds the next of the pieces that fall in the level, without limits; popcorn once all are there.</summary>
    public void AddByWeightedItem(WeightedItemsConfig weights)
    {
        var next = weights.weights.Where(entry => entry.Weight > 0).Select(entry => entry.Element).ElementAtOrDefault(data.Count);
        data.Add((next ?? new(ElementType.Jelly, ElementColor.Popcorn, 1, 0), new()));
    }

    public void Remove(int index)
    {
        if (index < data.Count) data.RemoveAt(index);
    }

    public CustomJSONObject GetJsonData() => data.WriteList(entry =>
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("element", entry.Element.GetJsonData());
        entry.Limits.AddTo(json);
        return json;
    });
}
