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

    public CustomJSONObject GetJsonData() => data.WriteList(entry =>
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("element", entry.Element.GetJsonData());
        entry.Limits.AddTo(json);
        return json;
    });
}
