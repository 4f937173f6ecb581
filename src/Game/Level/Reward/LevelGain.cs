namespace orvel.game;

/// <summary>What a won level has brought for a live event, in short.</summary>
/// <param name="Picture">What is collected.</param>
/// <param name="Count">How much of it there is now, such as 2/15.</param>
/// <param name="Prize">What the player has been given for it, if the level has earned something.</param>
public sealed record LevelGain(Sprite? Picture, string Count, IReadOnlyList<SystemAwardItem> Prize);
