/*
 * Gives rewards the place of the counter they fly to, and has that counter leave out their amount
 * until the delay is over.
 */
namespace orvel.game;

/// <content>The counters as places that rewards fly to.</content>
public sealed partial class UserInfo : IRewardCounters
{
    /// <summary>Where coins fly to: a place in the world, or in the space of a thing.</summary>
    public Vector3 GetGoldViewPos(SceneObject? relativeTo = null) => GetViewPos(goldIcon, relativeTo);

    public Vector3 GetStarViewPos(SceneObject? relativeTo = null) => GetViewPos(starIcon, relativeTo);

    public SceneObject? GetIcon(SysteItemType type) => type switch
    {
        SysteItemType.Diamond => goldIcon,
        SysteItemType.Star => starIcon,
        SysteItemType.Energy or SysteItemType.UnlimitEnergy or SysteItemType.BeachActivityEnergy => energyPropertyView.icon,
        _ => null,
    };

    /// <summary>
    /// Two lives become (2, 0) and lower the number shown; unlimited energy becomes (0, num) and
    /// shortens the time shown. A type without a case holds nothing back.
    /// </summary>
    public void AddDelayInfo(SysteItemType type, int num, float delay)
    {
        switch (type)
        {
            case SysteItemType.Diamond: goldPropertyView.AddDelayInfo(delay, num); break;
            case SysteItemType.Star: starPropertyView.AddDelayInfo(delay, num); break;
            case SysteItemType.Energy or SysteItemType.BeachActivityEnergy:
                energyPropertyView.AddDelayInfo(delay, new(num, 0));
                break;
            case SysteItemType.UnlimitEnergy: energyPropertyView.AddDelayInfo(delay, new(0, num)); break;
        }
    }

    /// <summary>
    /// Without relativeTo the conditional call yields null, and the world position is returned as
    /// it is.
    /// </summary>
    private static Vector3 GetViewPos(SceneObject view, SceneObject? relativeTo) =>
        relativeTo?.WorldToLocal(view.Position) ?? view.Position;
}
