namespace orvel.game;

/// <summary>Where somebody was asked to be a friend.</summary>
public enum AddFriendSource
{
    RandomVisitAddButton,
}
