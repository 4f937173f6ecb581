namespace orvel.game;

/// <summary>Who the robot plays like when it measures levels.</summary>
public enum RobotSkill
{
    /// <summary>Looks over the whole board, knows the goals and makes special pieces.</summary>
    Careful,

    /// <summary>Notices only a few of the moves there are, and takes the one of them that helps most.</summary>
    Beginner,

    /// <summary>Makes every other move like a beginner.</summary>
    Middling,

    /// <summary>Makes any move that the board accepts.</summary>
    Random,
}
