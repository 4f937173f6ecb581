namespace orvel.game;

/// <summary>A layer under a piece, in a level file. Its size is read but never written.</summary>
public sealed class AdditionConfig
{
    public AdditionType type;
    public int hp;
    public int rowSpan = 1;
    public int colSpan = 1;

    public AdditionConfig()
    {
    }

    public AdditionConfig(CustomJSONObject json)
    {
        type = (AdditionType)json.Need("type").i;
        hp = json.GetInt("hp", 1);
        rowSpan = json.GetInt("rowSpan", 1);
        colSpan = json.GetInt("colSpan", 1);
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("type", (int)type);
        json.Add("hp", hp);
        return json;
    }
}
