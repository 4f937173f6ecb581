namespace orvel.game;

/// <summary>An offer of coins in the level select's shop.</summary>
/// <param name="count">Coins.</param>
/// <param name="cost">The price shown behind "$ ".</param>
/// <param name="off">The discount in percent, shown from 1 to 99.</param>
public sealed record ShopCnf(int count, float cost, int off);
