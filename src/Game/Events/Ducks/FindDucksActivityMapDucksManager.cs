/*
 * Keeps the map's hiding points and the mother, and reports a find. HidingLayer holds the points
 * and looks for a hit; this class tells each point which map is current and announces the find as
 * an event, which the controller turns into a counted duck. The controller also decides when
 * ShowDucks and HideDucks are called.
 */
namespace orvel.game;

/// <summary>The ducklings that hide on the map, and their mother.</summary>
public sealed class FindDucksActivityMapDucksManager() : HidingLayer<FindDucksMapItem>(prefsKey)
{
    public const string prefsKey = "MapDucksManager_map_duck_current_points";
    public const string FoundADuckInMapEvent = "FindDucksActivityMapDucksManager.FoundADuckInMapEvent";
    public const string BABY_DUCK_SOUND = DuckTemplates.Folder + "Baby_Duck_3_Calls_Ver_1.wav";

    public static FindDucksActivityMapDucksManager? instance =>
        World.Current.TryGetSingle<FindDucksActivityMapDucksManager>(out var ducks) ? ducks : null;

    public SceneObject? duckMom { get; init; }

    public MapType currentMap { get; private set; }

    /// <summary>
    /// False leaves the mother as she is, so only the ducklings go.
    /// </summary>
    public void HideDucks(bool hideMom)
    {
        HideAll();
        if (hideMom) duckMom?.SetActive(false);
    }

    public void ShowDucks()
    {
        // First, since whether a point shows depends on its map.
        RefreshDuckByMap();
        ShowHidden();

        // She walks where they hide.
        duckMom?.SetActive(GameManager.Instance.User?.CurrentTopMap == currentMap);
    }

    public void RefreshDuckByMap()
    {
        // Without a user the house is assumed.
        currentMap = GameManager.Instance.User?.CurrentMap ?? MapType.House;
        foreach (var point in EggPoints)
        {
            // Set before the call below, which picks the house or island duck by it.
            point.currentMap = currentMap;
            point.AutoShowDuckByMapType();
        }
    }

    public void HitDuck(Vector2 screenPosition) => Find(screenPosition, static (_, screen) =>
    {
        EventManager.ExecuteEvent(FoundADuckInMapEvent, screen);
        SoundManager.Instance?.PlaySoundBundle(BABY_DUCK_SOUND);
    });

    protected override SceneObject ObjectOf(FindDucksMapItem point) => point.Object;

    protected override void SetVisible(FindDucksMapItem point, bool isVisible) => point.SetVisiable(isVisible);

    protected override void OnCreated()
    {
        World.SetSingle(this);
        // Listens for shots on the map, and gives up its place as the single manager when the
        // subscription ends.
        Subscriptions.Of(this).On<Vector2>(MapManager.ShootingMapEvent, HitDuck)
            .Until(World.RemoveSingle<FindDucksActivityMapDucksManager>);
        // All points start hidden and know their map before the saved state is read, since
        // SetVisiable depends on that map.
        foreach (var point in EggPoints) point.SetVisiable(false);
        RefreshDuckByMap();
        Deserialize();
    }
}
