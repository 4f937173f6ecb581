namespace orvel.game;

/// <summary>Statistics of one attempt at a level.</summary>
public sealed class LevelLog
{
    /// <summary>Reshuffles of the board.</summary>
    public int shuffleCount { get; set; }

    /// <summary>Moves in which a special piece exploded.</summary>
    public int bombRound { get; set; }

    /// <summary>Swaps that did nothing for the level.</summary>
    public int failedOperation { get; set; }

    /// <summary>Moves by their number of cascade waves; the last entry counts all longer ones.</summary>
    public int[] continuousElim { get; } = new int[10];

    public int bombExplode { get; set; }

    /// <summary>Special pieces formed by matches during play.</summary>
    public int bombCreated { get; set; }

    /// <summary>The same while the balloon race shows its awards in the level.</summary>
    public int bombGenerateCountForEventC { get; private set; }

    public void AddOneBombForEventC() => bombGenerateCountForEventC++;

    /// <summary>Boosters used, by kind.</summary>
    public Dictionary<PropsType, int> propsUsed { get; } = [];

    public int numProps { get; private set; }

    public void AddPropUsed(PropsType type, int num)
    {
        propsUsed[type] = propsUsed.GetValueOrDefault(type) + num;
        numProps++;
    }
}
