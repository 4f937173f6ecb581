namespace orvel.game;

/// <summary>An offer to a player who has run out of moves.</summary>
/// <param name="Id">For which time in one attempt it is meant; 1 for the first.</param>
/// <param name="Cost">Coins.</param>
/// <param name="AddMove">Moves.</param>
/// <param name="AddBoosters">What comes with the moves.</param>
public sealed record AddMovesData(int Id, int Cost, int AddMove, SystemAwardItem[] AddBoosters);
