namespace orvel.game;

/// <summary>What a player gets for enough stars.</summary>
/// <param name="level">The goal.</param>
/// <param name="type">4 is the spoon on the board, anything else a start booster.</param>
/// <param name="propCount">Boosters.</param>
/// <param name="coinCount">Coins.</param>
public sealed record LevelAward(int level, int type, int propCount, int coinCount);
