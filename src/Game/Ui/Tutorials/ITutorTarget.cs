namespace orvel.game;

/// <summary>A button that a step may wait for, but that does not always do what the step teaches.</summary>
public interface ITutorTarget
{
    /// <summary>False while it is locked or would only offer to buy something.</summary>
    bool CanBeTaught { get; }
}
