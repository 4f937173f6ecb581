namespace orvel.game;

/// <summary>What a scene asks the player. One that goes on after a restart does not ask it again.</summary>
public interface IQuestion
{
    /// <summary>The answer stands in the player's document.</summary>
    bool IsAnswered { get; }
}
