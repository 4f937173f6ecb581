namespace orvel.game;

/// <summary>What a slot for a start booster shows.</summary>
public record struct StartPropModel(StartPropType type, int tmpNum)
{
    /// <summary>The player has not come far enough for it.</summary>
    public bool locked { get; set; }

    /// <summary>Chosen for the next level.</summary>
    public bool isUsed { get; set; }

    /// <summary>While it is locked the first gift stays a surprise.</summary>
    public readonly int num => locked ? tmpNum - PropConfig.Current.GetPropInitNum(type) : tmpNum;
}
