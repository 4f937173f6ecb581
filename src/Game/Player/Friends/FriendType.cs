namespace orvel.game;

/// <summary>Where a friend is known from: a social network, or the game itself.</summary>
public enum FriendType
{
    Facebook = 2,
    QY = 4,
    All = 6,
}
