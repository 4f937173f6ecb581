namespace orvel.game;

/// <summary>Shows that a task is paid: one star or coin flies to its card, however many it cost.</summary>
public sealed class MapUiTaskFlyStars : Component
{
    /// <summary>Which counter it starts from.</summary>
    public required SysteItemType propType { get; init; }

    public required MapUiTaskFlyStar star { get; init; }

    /// <summary>Where nothing was paid, nothing flies.</summary>
    public void Fly(int count, SceneObject target, Action over)
    {
        if (count > 0 && UserInfo.Current?.GetIcon(propType) is { } counter) star.Fly(counter, target, over);
        else over();
    }
}
