namespace orvel.game;

/// <summary>
/// A record whose feature does not read it yet: it is written back as it was read, so that nobody loses it. The feature
/// gives the subclass its fields.
/// </summary>
/// <param name="blank">What a new player has, as JSON.</param>
public abstract class KeptRecord(string blank = "{}") : IUserRecord
{
    private CustomJSONObject? _kept;

    public virtual CustomJSONObject? SerializeToJson(UserDataSerializeType type) =>
        _kept?.Clone() ?? CustomJSON.Deserialize(blank, false);

    public virtual void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (json is { isDict: true }) _kept = json;
    }

    public virtual void Reset() => _kept = null;
}
