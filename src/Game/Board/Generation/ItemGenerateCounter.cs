using System.Runtime.InteropServices;

namespace orvel.game;

/// <summary>Counts what the generators made and what was on the board when the move started.</summary>
public sealed class ItemGenerateCounter
{
    // Keys need a door on the board and tickets a train.
    private readonly ElementPrototype _door = ElementPrototype.Create(ElementType.Door, ElementColor.None, 0, 1);
    private readonly ElementPrototype _train = ElementPrototype.Create(ElementType.TrainCarriage, ElementColor.None, 0, 1);

    public ItemGenerateCounter()
    {
        RegisterCountsOnBoard(_door);
        RegisterCountsOnBoard(_train);
    }

    /// <summary>Made in this move.</summary>
    public Dictionary<ElementPrototype, int> roundGeneCount { get; } = [];

    /// <summary>Made in this attempt at the level.</summary>
    public Dictionary<ElementPrototype, int> totalGeneCount { get; } = [];

    /// <summary>On the board when the move started, for those that a rule asks about.</summary>
    public Dictionary<ElementPrototype, int> countsOnBoard { get; } = [];

    /// <summary>Pieces made in this move.</summary>
    public int SpawnTotalThisRound { get; private set; }

    public void RegisterCountsOnBoard(ElementPrototype prototype) => countsOnBoard.TryAdd(prototype, 0);

    public void RegisterAllElementPrototypes(List<ElementPrototype> prototypes)
    {
        foreach (var prototype in prototypes)
        {
            roundGeneCount[prototype] = totalGeneCount[prototype] = 0;

            // Rules that ask about a variant may mean all of its kind, which was not known when they were built.
            if (prototype.CountedEp is { } generic && countsOnBoard.ContainsKey(prototype)) RegisterCountsOnBoard(generic);
        }
    }

    /// <summary>A move starts.</summary>
    public void Setup(GridModel? board)
    {
        SpawnTotalThisRound = 0;
        CleanRoundBasedCounts();
        GetElementsCountOnBoard(board);
    }

    /// <summary>A generator has made this piece.</summary>
    public void CountEP(ElementPrototype made)
    {
        SpawnTotalThisRound++;
        CountPrototype(made);
    }

    /// <summary>How many cells hold what the piece is made for; -1 for a piece that needs nothing.</summary>
    public int GetBoardRelyOnCounts(ElementPrototype? prototype) => prototype?.type switch
    {
        ElementType.Key => countsOnBoard[_door],
        ElementType.TrainTicket => countsOnBoard[_train],
        _ => -1,
    };

    /// <summary>By type, and by colour where the prototype has one.</summary>
    private static bool CountsAs(ElementModel piece, ElementPrototype prototype) => piece.type == prototype.type
        && (prototype.IsNotSpawnable || prototype.color == ElementColor.None || piece.color == prototype.color);

    private void CountPrototype(ElementPrototype made)
    {
        for (var counted = made; counted != null; counted = counted.CountedEp)
        {
            CollectionsMarshal.GetValueRefOrAddDefault(roundGeneCount, counted, out _)++;
            CollectionsMarshal.GetValueRefOrAddDefault(totalGeneCount, counted, out _)++;
        }
    }

    private void CleanRoundBasedCounts()
    {
        foreach (var prototype in roundGeneCount.Keys) roundGeneCount[prototype] = 0;
    }

    private void GetElementsCountOnBoard(GridModel? board)
    {
        foreach (var prototype in countsOnBoard.Keys)
        {
            countsOnBoard[prototype] = board?.AllActiveCells()
                .Count(cell => cell.element is { } piece && CountsAs(piece, prototype)) ?? 0;
        }
    }
}
