namespace orvel.game;

/// <summary>Pieces that a generator makes first, one after the other, in a level file.</summary>
public sealed class ItemGenerateConditionPresetQueueConfig
{
    public List<ElementConfig> elements = [];

    /// <summary>How many times the whole row comes.</summary>
    public int cycleTimes = 1;

    public ItemGenerateConditionPresetQueueConfig()
    {
    }

    public ItemGenerateConditionPresetQueueConfig(CustomJSONObject json)
    {
        elements = json.ReadList("presetQueue", element => new ElementConfig(element));
        cycleTimes = json.GetInt("cycleTimes", 1);
    }

    public void Add() => elements.Add(new(ElementType.Jelly, ElementColor.Blue, 1, 0));

    public bool Remove() => elements.RemoveLast();

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("presetQueue", elements.WriteList(element => element.GetJsonData()));
        json.Add("cycleTimes", cycleTimes);
        return json;
    }
}
