namespace orvel.game;

/// <summary>Whether a falling piece may enter a cell.</summary>
public enum CellReceiveMode
{
    /// <summary>The cell is occupied or claimed.</summary>
    Forbidden = -1,
    Allowable = 0,
    /// <summary>A piece is already on its way in.</summary>
    Waiting = 1,
}
