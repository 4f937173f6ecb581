namespace orvel.game;

/// <summary>Which curtain the player sees between scenes, and how often it was changed.</summary>
public sealed class LoadingTipsSkinStatus : IUserRecord
{
    /// <summary>-1 before the first one was chosen.</summary>
    public int SkinIndex { get; set; } = -1;

    public int SkinChangedTimes { get; set; }

    public CustomJSONObject SerializeToJson(UserDataSerializeType type)
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("loadingSkinIndex", SkinIndex);
        json.Add("loadingSkinIndexChangedTimes", SkinChangedTimes);
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (json is not { isDict: true }) return;
        SkinIndex = json.GetInt("loadingSkinIndex", SkinIndex);
        SkinChangedTimes = json.GetInt("loadingSkinIndexChangedTimes", SkinChangedTimes);
    }

    public void Reset() => (SkinIndex, SkinChangedTimes) = (-1, 0);
}
