namespace orvel.game;

/// <summary>A curtain, in a level file. It covers three by three cells from its own upward and to the right.</summary>
public sealed class CurtainConfig
{
    public bool isOpen;

    public CurtainConfig()
    {
    }

    public CurtainConfig(CustomJSONObject json) => isOpen = json.Need("isOpen").b;

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("isOpen", isOpen);
        return json;
    }
}
