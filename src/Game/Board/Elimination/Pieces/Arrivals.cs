namespace orvel.game;

/// <summary>The flights to one thing, kept apart so that it can take them one by one.</summary>
/// <param name="gap">Least seconds between two arrivals.</param>
internal sealed class Arrivals(float gap)
{
    private const double Rounding = 0.0001;

    /// <summary>When they arrive by the clock, the latest first.</summary>
    private readonly List<double> _times = [];

    /// <summary>Enters a flight and gives its time: longer behind one that comes before, shorter where it is the first.</summary>
    public float CorrectFlyTime(float seconds, double now)
    {
        _times.RemoveAll(time => time <= now);
        var arrival = now + seconds;
        var place = _times.FindIndex(time => time <= arrival + Rounding);
        if (place < 0 && _times.Count > 0) arrival -= _times[^1] - arrival + gap;
        while (place >= 0)
        {
            arrival += arrival - _times[place] + gap;
            if (place == 0 || arrival < _times[place - 1] - Rounding) break;
            place = _times.FindIndex(time => time <= arrival + Rounding);
        }

        _times.Insert(place < 0 ? _times.Count : place, arrival);
        return (float)(arrival - now);
    }
}
