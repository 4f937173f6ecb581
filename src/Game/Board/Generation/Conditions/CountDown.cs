namespace orvel.game;

/// <summary>Counts swaps: due every now and then, after an interval drawn anew each time.</summary>
public sealed class CountDown
{
    private readonly Chance _chance;

    /// <summary>Starts with one of the first numbers; without any it is due at once. Two bounds of 0 mean never again.</summary>
    public CountDown(Chance chance, List<int> first, int minInterval, int maxInterval)
    {
        var never = minInterval == 0 && maxInterval == 0;
        _chance = chance;
        MinInterval = never ? ItemGeneratorFactory.MAX_COUNT : minInterval;
        MaxInterval = never ? ItemGeneratorFactory.MAX_COUNT : maxInterval;
        Left = First = chance.PickOne(first);
        RestartIfDue();
    }

    public int First { get; }

    public int MinInterval { get; }

    public int MaxInterval { get; }

    public int Left { get; private set; }

    /// <summary>Since the last swap and until the next one.</summary>
    public bool IsDue { get; private set; }

    public void Step()
    {
        Left--;
        RestartIfDue();
    }

    public void Restart() => Left = _chance.Int(MinInterval, MaxInterval + 1);

    private void RestartIfDue()
    {
        IsDue = Left < 1;
        if (IsDue) Restart();
    }
}
