namespace orvel.game;

/// <summary>The most pieces of a type that may be on the board, in a level file.</summary>
public sealed class GenerateTypeConfig
{
    public ElementType type = ElementType.Jelly;

    /// <summary>0 for any number.</summary>
    public int maxIn;

    public GenerateTypeConfig()
    {
    }

    public GenerateTypeConfig(CustomJSONObject json)
    {
        type = (ElementType)json.GetInt("type", (int)ElementType.Jelly);
        maxIn = json.GetInt("maxIn", 0);
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        UpdateJsonData(json);
        return json;
    }

    public void UpdateJsonData(CustomJSONObject json)
    {
        json.Set("type", (int)type);
        json.Set("maxIn", maxIn);
    }
}
