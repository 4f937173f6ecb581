namespace orvel.game;

/// <summary>How far a renovation task is. What is Build or above has been paid.</summary>
public enum TaskStatus
{
    /// <summary>Waits for other tasks.</summary>
    Unactive,

    /// <summary>Offered.</summary>
    Active,

    /// <summary>Paid; the builders are at work.</summary>
    Build,
    Finish,
}
