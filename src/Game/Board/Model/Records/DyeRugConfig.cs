namespace orvel.game;

/// <summary>A dye rug, in a level file. A cell writes it as the bare number of its colour.</summary>
public sealed class DyeRugConfig(int colorIndex = 0)
{
    public ElementColor color = (ElementColor)colorIndex;

    public DyeRugConfig(CustomJSONObject json) : this(json.GetInt("color", 0))
    {
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("color", (int)color);
        return json;
    }
}
