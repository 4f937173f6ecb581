namespace orvel.game;

/// <summary>Where the player stands in an event at the start of a level.</summary>
/// <param name="Picture">What is collected.</param>
/// <param name="Total">What there is so far.</param>
/// <param name="Goal">At how many the next present or rank waits; 0 for none.</param>
/// <param name="Gain">What the level adds if it is won, as far as it has been played.</param>
public sealed record LevelStanding(Sprite? Picture, int Total, int Goal, Func<int> Gain);
