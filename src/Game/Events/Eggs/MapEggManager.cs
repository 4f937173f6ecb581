namespace orvel.game;

/// <summary>
/// The eggs that lie hidden on a map. Its first children are their spots, with the egg's look as the third part of their names.
/// </summary>
public sealed class MapEggManager() : HidingLayer<SceneObject>(prefsKey)
{
    public const string prefsKey = "MapEggManager_map_egg_current_points";
    public const string FoundAnEggInMapEvent = "MapEggManager.FoundAnEggInMapEvent";

    /// <summary>Who lives in an egg looks out now and then, but not all at once.</summary>
    private const float SecondsApart = 1.7f;

    private List<HidingSpot> _spots = [];

    public static MapEggManager? instance => World.Current.TryGetSingle<MapEggManager>(out var eggs) ? eggs : null;

    public static string SkinOf(SceneObject point) => point.Name.Split('_')[2];

    public void ShowEggs() => ShowHidden();

    public void HideEggs() => HideAll();

    public void HitEgg(Vector2 screenPosition) =>
        Find(screenPosition,
            static (spot, screen) => EventManager.ExecuteEvent(FoundAnEggInMapEvent, screen, SkinOf(spot)));

    protected override SceneObject ObjectOf(SceneObject point) => point;

    /// <summary>On a map without hiding spots nothing shows.</summary>
    protected override void SetVisible(SceneObject point, bool isVisible) =>
        point.SetActive(isVisible && point.SiblingIndex < _spots.Count);

    protected override void OnCreated()
    {
        World.SetSingle(this);
        Subscriptions.Of(this).On<Vector2>(MapManager.ShootingMapEvent, HitEgg).Until(World.RemoveSingle<MapEggManager>);
        EggPoints = [.. Object.Children.Where(child => child.GetComponent<WaitingHare>() == null)];
        _spots = HidingSpot.ForEggsOn(MapManager.Current?.MapKey ?? "");
        foreach (var (point, spot) in EggPoints.Zip(_spots))
        {
            point.Position = spot.Position;
            point.GetComponent<SortingGroup>()!.Order = spot.Order;
        }
        foreach (var (i, point) in EggPoints.Index())
        {
            point.GetComponentInChildren<SkeletonRenderer>()!.Play("still", true).Time = i * SecondsApart;
            point.SetActive(false);
        }

        Deserialize();
    }
}
