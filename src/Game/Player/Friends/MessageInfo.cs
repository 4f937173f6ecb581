namespace orvel.game;

/// <summary>A gift or a wish of the friend with this id. Its type is an item id.</summary>
public sealed class MessageInfo(string id, FriendActionType actionType, string type, long time)
{
    public string id { get; } = id;

    public FriendActionType actionType { get; } = actionType;

    public string type { get; } = type;

    public long time { get; } = time;
}
