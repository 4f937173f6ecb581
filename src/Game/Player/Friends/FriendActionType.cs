namespace orvel.game;

/// <summary>What is done with a life between friends.</summary>
public enum FriendActionType
{
    None,
    Send,
    Accept,
    Ask,
}
