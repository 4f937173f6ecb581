namespace orvel.game;

/// <summary>What the board counts during an attempt. The level's log adds what it knows itself.</summary>
public class BoardLog
{
    /// <summary>Special pieces formed by matches during play.</summary>
    public int bombCreated { get; set; }

    public int bombExplode { get; set; }

    /// <summary>Moves in which a special piece exploded.</summary>
    public int bombRound { get; set; }

    /// <summary>Swaps that did nothing for the level.</summary>
    public int failedOperation { get; set; }

    /// <summary>Moves by their number of cascade waves; the last entry counts all longer ones.</summary>
    public int[] continuousElim { get; } = new int[10];

    public virtual void AddPropUsed(PropsType type, int num)
    {
    }

    /// <summary>A special piece was formed, which the balloon race may count.</summary>
    public virtual void AddOneBombForEventC()
    {
    }
}
