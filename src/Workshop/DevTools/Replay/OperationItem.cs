namespace orvel.game;

/// <summary>Something that was done in an attempt. Its time is in milliseconds since the start.</summary>
public sealed record OperationItem(
    int OperType, int roundId, long time, int r1 = 0, int c1 = 0, int r2 = 0, int c2 = 0, bool success = false, int propIdx = 0)
{
    public const int Swap = 1, Booster = 2, Shuffle = 3;
}
