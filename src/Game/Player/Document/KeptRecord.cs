namespace orvel.game;

/// <summary>
/// A record whose feature does not read it yet: it is written back as it was read, so that nobody loses it. The feature
/// gives the subclass its fields.
/// </summary>
public abstract class KeptRecord : IUserRecord
{
    private CustomJSONObject? _kept;

    public virtual CustomJSONObject? SerializeToJson(UserDataSerializeType type) => _kept;

    public virtual void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type) => _kept = json ?? _kept;

    public virtual void Reset() => _kept = null;
}
