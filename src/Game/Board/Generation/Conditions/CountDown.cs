namespace orvel.game;

/// <summary>Counts swaps: due every now and then, after an interval drawn anew each time.</summary>
public sealed class CountDown
{
    private readonly Chance _chance;
    private readonly int _minInterval;
    private readonly int _maxInterval;

    /// <summary>Starts with one of the first numbers; without any it is due at once. Two bounds of 0 mean never again.</summary>
    public CountDown(Chance chance, List<int> first, int minInterval, int maxInterval)
    {
        var never = minInterval == 0 && maxInterval == 0;
        _chance = chance;
        _minInterval = never ? GenerateCondition.NoLimit : minInterval;
        _maxInterval = never ? GenerateCondition.NoLimit : maxInterval;
        Left = chance.PickOne(first);
        if (Left < 1) Restart();
    }

    public int Left { get; private set; }

    /// <summary>Since the last swap and until the next one.</summary>
    public bool IsDue { get; private set; }

    public void Step()
    {
        IsDue = false;
        if (--Left <= 0) Restart();
    }

    private void Restart()
    {
        IsDue = true;
        Left = _chance.Int(_minInterval, _maxInterval + 1);
    }
}
