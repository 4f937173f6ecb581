namespace orvel.game;

/// <summary>Whose home is visited.</summary>
public enum VisitFriendType
{
    LocalRandom,
    ServerRandom,
    DefaultFriend,
    FacebookFriend,
}
