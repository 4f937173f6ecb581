namespace orvel.game;

/// <summary>How a document is read.</summary>
public enum UserDataDeserializeType
{
    /// <summary>Restores everything.</summary>
    Local,

    /// <summary>Lays a copy from elsewhere over the document and keeps what belongs to this machine.</summary>
    ServerOverride,
}
