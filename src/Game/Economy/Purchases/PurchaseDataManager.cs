namespace orvel.game;

/// <summary>An older list of purchases. Nothing adds to it any more; saves that hold one keep it.</summary>
public sealed class PurchaseDataManager : KeptRecord
{
    public override void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (json != null) base.DeserializeFromJson(json.isList ? json : CustomJSONObject.CreateList(), type);
    }

    public override CustomJSONObject SerializeToJson(UserDataSerializeType type) => base.SerializeToJson(type) ?? CustomJSONObject.CreateList();
}
