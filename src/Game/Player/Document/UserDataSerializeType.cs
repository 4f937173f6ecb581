namespace orvel.game;

/// <summary>For whom a document is written.</summary>
public enum UserDataSerializeType
{
    /// <summary>The save file.</summary>
    Local,

    /// <summary>A copy elsewhere: without what belongs to this machine.</summary>
    ServerFull,
}
