namespace orvel.game;

/// <summary>The controller of the beach party, whose levels bring pieces that the player may not have met yet.</summary>
public interface IIntroducesObstacles
{
    /// <summary>The level whose introduction was shown last. It is saved with the event.</summary>
    int lastLevelShowVideoTutorial { get; set; }
}
