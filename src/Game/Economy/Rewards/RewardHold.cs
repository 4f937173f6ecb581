namespace orvel.game;

/// <summary>
/// Keeps rewards that the player has already got out of the top bar's numbers while a gift is still closed. Each counter gets
/// one hold for the sum of its rewards, so that releasing leaves none behind.
/// </summary>
public sealed class RewardHold
{
    private Action? _release;

    public RewardHold(UserInfo bar, IReadOnlyCollection<SystemAwardItem> awards)
    {
        Hold(bar.goldPropertyView, Sum(SysteItemType.Diamond));
        Hold(bar.starPropertyView, Sum(SysteItemType.Star));
        Hold(bar.energyPropertyView, new EnergyStruct(Sum(SysteItemType.Energy), Sum(SysteItemType.UnlimitEnergy)));

        int Sum(SysteItemType type) => SystemAwardItem.GetAwardNum(awards, type);
    }

    public void Release()
    {
        _release?.Invoke();
        _release = null;
    }

    private void Hold<T>(PropertyView<T> counter, T sum) where T : struct, IEquatable<T>
    {
        if (sum.Equals(default)) return;
        var held = counter.AddDelayInfo(float.MaxValue, sum);
        _release += () => counter.RemoveDelayInfo(held);
    }
}
