namespace orvel.game;

/// <summary>How far the player is with the bonus levels.</summary>
public sealed class BonusLevelState() : KeptRecord("""
    {"bonusLevelData":[],"gameBonusBoxState":0,"birdsData":{},"maxLevel":-1,
    "bonusLevelStatus":{"level":-1,"playCount":0,"freeVideoCount":0,"playTime":0}}
    """)
{
    /// <summary>The order of the levels and the time played belong to this machine.</summary>
    public override CustomJSONObject SerializeToJson(UserDataSerializeType type)
    {
        var json = base.SerializeToJson(type)!;
        if (type == UserDataSerializeType.Local) return json;
        json.Remove("bonusLevelData");
        if (json.Get("bonusLevelStatus") is { isDict: true } status) status.Remove("playTime");
        return json;
    }
}
