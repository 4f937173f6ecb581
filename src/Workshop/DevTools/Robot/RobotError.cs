namespace orvel.game;

/// <summary>What went wrong while the robot played, and the seed that shows it again.</summary>
public sealed record RobotError(int Level, ulong Seed, string Text);
