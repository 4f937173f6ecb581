namespace orvel.game;

/// <summary>The definitions that the server has sent since the start. They are never saved.</summary>
public sealed class ActivityConfigDataModel
{
    public CustomJSONObject Data { get; set; } = CustomJSONObject.CreateList();

    public IEnumerable<CustomJSONObject> Definitions => Data.list?.OfType<CustomJSONObject>() ?? [];

    public void Deserialize() => Reset();

    public void Reset() => Data = CustomJSONObject.CreateList();
}
