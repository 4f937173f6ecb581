/*
 * Puts the wagon on its place on the map and plays its animations. The controller calls Park once
 * the resources are ready and keeps the result; others reach the same wagon through instance,
 * which searches the current map at each call. A click plays "enter" and then returns to "still".
 */
namespace orvel.game;

/// <summary>The lucky wagon and its pony, on the lawn.</summary>
public sealed class LuckyStreakCarriage : Vehicle
{
    public const string Path = LuckyStreakEvent.Folder + "DailyEventLuckyStreak_Map";

    /// <summary>Where it stands, on every map that has such a place.</summary>
    public const string Place = "CarriagePlace";

    /// <summary>
    /// The true includes inactive objects, so a hidden carriage is found as well.
    /// </summary>
    public static LuckyStreakCarriage? instance =>
        MapManager.Current?.FindPlace(Place)?.GetComponentInChildren<LuckyStreakCarriage>(true);

    /// <summary>The clover leaves that drift up from it.</summary>
    public required SkeletonRenderer spine1 { get; init; }

    public Action? onClickAnimComplete { get; set; }

    protected override string Parking => Place;

    protected override float Facing => 270;

    public static LuckyStreakCarriage? Park(Action clicked)
    {
        // Null when there is no map, the map lacks the place, or the prefab cannot be made;
        // callers have to allow for it.
        if (MapManager.Current is not { } map || map.FindPlace(Place) is not { } place
            || AssetUtility.InstantiatePrefab(Path) is not { } made)
        {
            return null;
        }

        made.Name = "DailyEventLuckyStreak_Map";
        made.SetParent(place, false);
        made.GetComponent<SortingGroup>()!.Order = HomePlan.Current.OrderAt(map.MapKey, HomePlan.FromWorld(place.Position));
        EventTriggerListener.Get(made).onClick += _ => clicked();
        return made.GetComponent<LuckyStreakCarriage>();
    }

    public override void PlayStillAnim()
    {
        spine.Play("still", true);
        spine1.Enabled = true;
    }

    public void PlayClickAnim(Action? onComplete)
    {
        onClickAnimComplete = onComplete;
        spine.Play("enter").Completed += _ =>
        {
            // Read at the end of the animation, so a callback cleared meanwhile by the side button
            // does not run.
            onClickAnimComplete?.Invoke();
            onClickAnimComplete = null;
            PlayStillAnim();
        };
    }

    protected override void OnEnabled() => PlayStillAnim();
}
