namespace orvel.game;

/// <summary>
/// A part of the player's document that has a class of its own. Where its fields are saved as they are, derive it from
/// <see cref="SavedSection"/>.
/// </summary>
public interface IUserRecord
{
    /// <summary>
    /// What is written in this form; null for nothing. Make it anew each time: another thread turns it into text.
    /// </summary>
    CustomJSONObject? SerializeToJson(UserDataSerializeType type);

    /// <summary>Takes over what was written; null where the document has nothing of it.</summary>
    void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type);

    /// <summary>Back to what a new player has.</summary>
    void Reset();

    /// <summary>
    /// The device's clock was ahead and is right again. A past moment that was noted meanwhile becomes now, or the player would
    /// have to wait for it.
    /// </summary>
    void ForgetFuture(long now)
    {
    }
}
