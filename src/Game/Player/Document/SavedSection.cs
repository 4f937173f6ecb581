namespace orvel.game;

/// <summary>A part of the player's document that names each saved field in one line.</summary>
public abstract class SavedSection : IUserRecord
{
    /// <summary>A server neither gets it nor changes it.</summary>
    protected virtual bool StaysHere => false;

    public CustomJSONObject? SerializeToJson(UserDataSerializeType type = UserDataSerializeType.Local)
    {
        var isLocal = type == UserDataSerializeType.Local;
        return StaysHere && !isLocal ? null : SavedFields.Write(KeepFields, isLocal);
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type = UserDataDeserializeType.Local)
    {
        var isLocal = type == UserDataDeserializeType.Local;
        if (StaysHere && !isLocal) return;
        if (json is { isDict: true }) KeepFields(new(json, false, isLocal));
        else ReadNothing();
    }

    public abstract void Reset();

    public virtual void ForgetFuture(long now)
    {
    }

    /// <summary>The document has no such part. Most stay as they are.</summary>
    protected virtual void ReadNothing()
    {
    }

    /// <summary>Each line both writes and reads.</summary>
    protected abstract void KeepFields(SavedFields saved);
}
