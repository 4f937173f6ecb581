namespace orvel.game;

/// <summary>A part of the player's document whose fields are saved as they are, each by one line.</summary>
public abstract class SavedSection : IUserRecord
{
    /// <summary>A server neither gets it nor changes it.</summary>
    protected virtual bool StaysHere => false;

    public CustomJSONObject? SerializeToJson(UserDataSerializeType type)
    {
        if (StaysHere && type != UserDataSerializeType.Local) return null;
        var json = CustomJSONObject.CreateDict();
        KeepFields(new(json, true));
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (StaysHere && type != UserDataDeserializeType.Local) return;
        if (json is { isDict: true }) KeepFields(new(json, false));
    }

    public abstract void Reset();

    public virtual void ForgetFuture(long now)
    {
    }

    /// <summary>Each line both writes and reads.</summary>
    protected abstract void KeepFields(SavedFields saved);
}
