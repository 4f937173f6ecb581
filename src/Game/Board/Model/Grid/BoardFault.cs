namespace orvel.game;

/// <summary>Something in a board's record that can't be.</summary>
/// <param name="Text">As the log has it.</param>
/// <param name="Place">The cell that is at fault.</param>
/// <param name="Cover">The large piece that covers it, where that is the fault.</param>
public sealed record BoardFault(string Text, GridPosition Place, ElementModel? Cover = null);
