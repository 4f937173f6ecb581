namespace orvel.game;

/// <summary>Rewards that the player owns already, kept out of the top bar's counters until they have been handed over.</summary>
public sealed class HeldGains
{
    private readonly List<Action> _releases = [];

    public int Count => _releases.Count;

    /// <summary>Pays at once, and holds coins and lives back from their counters.</summary>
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
        var gain = counter?.AddDelayInfo(float.MaxValue, value, true);
        _releases.Add(() => counter.OrNull()?.RemoveDelayInfo(gain!));
    }
}
