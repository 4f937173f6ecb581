namespace orvel.game;

/// <summary>Counts what the generators made and what was on the board when the move started.</summary>
public sealed class ItemGenerateCounter(ElementPrototypeHelper registry)
{
    private bool _hasDoor;
    private bool _hasTrain;

    /// <summary>Pieces made in this move.</summary>
    public int SpawnTotalThisRound { get; private set; }

    public void StartMove(GridModel? board)
    {
        SpawnTotalThisRound = 0;
        _hasDoor = _hasTrain = false;
        var onBoard = registry.SharedPrototypes.FindAll(prototype => prototype.IsCountedOnBoard);
        foreach (var prototype in registry.SharedPrototypes) prototype.RoundCount = prototype.BoardCount = 0;
        if (board == null) return;

        foreach (var cell in board.AllActiveCells())
        {
            if (cell.element is not { } piece) continue;
            _hasDoor |= piece.type == ElementType.Door;
            _hasTrain |= piece.type == ElementType.TrainCarriage;
            foreach (var prototype in onBoard)
            {
                if (prototype.IsOnBoardAs(piece)) prototype.BoardCount++;
            }
        }
    }

    public void CountPrototype(ElementPrototype made)
    {
        SpawnTotalThisRound++;
        for (var counted = made; counted != null; counted = counted.CountedEp)
        {
            counted.RoundCount++;
            counted.TotalCount++;
        }
    }

    /// <summary>Keys need a door on the board and tickets a train.</summary>
    public bool LacksPartner(ElementPrototype prototype) => prototype.type switch
    {
        ElementType.Key => !_hasDoor,
        ElementType.TrainTicket => !_hasTrain,
        _ => false,
    };
}
