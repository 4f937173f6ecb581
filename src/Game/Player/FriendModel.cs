namespace orvel.game;

/// <summary>A friend.</summary>
public sealed class FriendModel : KeptRecord;
