namespace orvel.game;

/// <summary>What the live events keep, each under its own id. It belongs to this machine.</summary>
public sealed class ActivityUserDataModel : KeptRecord, IDataModel
{
    public string GetMainKey() => "activityData";

    public int GetPriority() => 2;

    public void SetUserModel(UserModel user)
    {
    }

    public void ChangeUID()
    {
    }

    public override CustomJSONObject SerializeToJson(UserDataSerializeType type) =>
        (type == UserDataSerializeType.Local ? base.SerializeToJson(type) : null) ?? CustomJSONObject.CreateDict();

    public override void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (type == UserDataDeserializeType.Local) base.DeserializeFromJson(json, type);
    }
}
