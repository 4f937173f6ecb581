namespace orvel.game;

/// <summary>Where the player stands in one run of an event.</summary>
public enum ActivityStatus
{
    Closed,
    Opened,
    Started,
    Completed,
    TimeUp,
}
