namespace orvel.game;

/// <summary>
/// A record whose feature does not read it yet: it is written back as it was read, so that nobody loses it. The feature
/// gives the subclass its fields.
/// </summary>
public abstract class KeptRecord : IUserRecord
{
    private CustomJSONObject? kept;

    public virtual CustomJSONObject? SerializeToJson(UserDataSerializeType type) => kept;

    public virtual void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type) => kept = json ?? kept;

    public virtual void Reset() => kept = null;
}
