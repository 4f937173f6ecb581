namespace orvel.game;

/// <summary>
/// What the boards of one level ask of the play around them. A board that gets no hooks (in the editor, in tests)
/// works all the same: the hooks only add what lies outside the board.
/// </summary>
public sealed class BoardContext(Chance chance)
{
    /// <summary>
    /// Seeds a generator of its own from the running world's, so that views, which draw from that one all the time, change
    /// nothing on the board.
    /// </summary>
    public BoardContext() : this(new Chance((ulong)World.Current.Chance.Int(0, int.MaxValue)))
    {
    }

    public Chance Chance { get; } = chance;

    /// <summary>True while boards are painted: layers may then be taken away without freeing what they hide.</summary>
    public bool IsEditing { get; set; }

    /// <summary>Hears of each fault while a board is built: at which cell, and how to mend it. Otherwise it is logged.</summary>
    public Action<GridPosition, string>? Refused { get; set; }

    /// <summary>Tells which pieces a reshuffle may move now. Without an answer: those in the open.</summary>
    public Func<ShuffleType>? ShuffleType { get; set; }

    /// <summary>Keeps the cells of a range closed to falling pieces for so many seconds.</summary>
    public Action<GridRange, float>? CloseCells { get; set; }

    /// <summary>Shows the collections that a board has just freed (<see cref="GridModel.cleanCollections"/>).</summary>
    public Action<GridModel>? CollectionsFreed { get; set; }

    /// <summary>Takes the picture of an antique away that its cell has given up.</summary>
    public Action<CollectionModel>? AntiqueTaken { get; set; }

    /// <summary>Tells whether the camera may go on to the next part of the board. Without an answer it may.</summary>
    public Func<bool>? ScreenIsComplete { get; set; }
}
