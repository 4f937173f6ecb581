namespace orvel.game;

/// <summary>Why a level cannot be played, and where in it the fault lies.</summary>
/// <param name="Message">In the designer's words.</param>
/// <param name="Seed">The place of the seed in its list; none where a rule of the level is at fault.</param>
/// <param name="Row">The row of the cell, or -1.</param>
/// <param name="Rule">How what is at fault is called in level files, such as "moves".</param>
public sealed record LevelFault(string Message, int? Seed, int Row = -1, string Rule = "board");
