namespace orvel.game;

/// <summary>Rewards that the player owns already, kept out of the top bar's counters until they have been handed over.</summary>
/// <param name="showsCounters">Their counters stay in sight until then.</param>
public sealed class HeldGains(bool showsCounters = false)
{
    private readonly List<Action> _releases = [];

    public int Count => _releases.Count;

    /// <summary>Pays at once, and holds what has a counter back from it.</summary>
    public void Grant(SystemAwardItem award, TrackGotSource source)
    {
        Hold(award);
        GameManager.Instance.User!.GetAward(award, source);
    }

    public void Hold(SystemAwardItem award)
    {
        var bar = UserInfo.Current;
        switch (award.type)
        {
            case SysteItemType.Diamond: Hold(bar?.goldPropertyView, award.num); break;
            case SysteItemType.Star: Hold(bar?.starPropertyView, award.num); break;
            case SysteItemType.Energy: Hold(bar?.energyPropertyView, new(award.num, 0)); break;
            case SysteItemType.UnlimitEnergy: Hold(bar?.energyPropertyView, new(0, award.num)); break;
        }
    }

    public void Release()
    {
        foreach (var release in _releases) release();
        _releases.Clear();
    }

    private void Hold<T>(PropertyView<T>? counter, T value)
    {
        var gain = counter?.AddDelayInfo(float.MaxValue, value, !showsCounters);
        _releases.Add(() => counter.OrNull()?.RemoveDelayInfo(gain!));
    }
}
