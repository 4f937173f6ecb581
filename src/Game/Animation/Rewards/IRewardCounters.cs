namespace orvel.game;

/// <summary>
/// The counters that rewards fly to. The top bar makes itself known with <c>World.SetSingle&lt;IRewardCounters&gt;</c>.
/// </summary>
public interface IRewardCounters
{
    /// <summary>Where a reward of this kind lands; null where it has no counter.</summary>
    SceneObject? GetIcon(SysteItemType type);

    /// <summary>The counter shows so much less until these seconds have passed and the reward has landed.</summary>
    void AddDelayInfo(SysteItemType type, int num, float delay);
}
