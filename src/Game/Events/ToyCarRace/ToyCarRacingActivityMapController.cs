/*
 * Places the race track on the current map, keeps its cars circling and at times starts a stunt
 * scene. OnCreated subscribes to the map's events and finds the place; StartCarsAnim then sets the
 * cars going a frame later. On a change of map the cars are hidden, the track is placed anew and
 * the cars start again. Visibility rests on two flags, the wish given to Show and whether the map
 * has a place.
 */
namespace orvel.game;

/// <summary>The track on the lawn, with five cars going round. Now and then the first does a stunt.</summary>
public sealed class ToyCarRacingActivityMapController : Component
{
    private const string CarLoopAnimName = "2_xunhuan";
    private const string CarHideAnimName = "0_kongzhen";
    /// <summary>
    /// Sets the gap at the start: the cars begin 0, 0.5, 1, 1.5 and 2 seconds into the same loop.
    /// </summary>
    private const float SecondsBetweenCars = 0.5f;

    private static readonly string[] CarFlyCutscenes = ["E_DailyEvent_RaceTrack_CarBoom", "E_DailyEvent_RaceTrack_CarBoom2"];

    /// <summary>
    /// Remembered apart from the visibility, so that OnMapChange can apply the wish again on a map
    /// that does have a place.
    /// </summary>
    private bool _isWanted;
    private bool _hasPlace = true;

    public static ToyCarRacingActivityMapController? Instance =>
        World.Current.TryGetSingle<ToyCarRacingActivityMapController>(out var track) ? track.OrNull() : null;

    /// <summary>
    /// The car whose laps are watched: the end of its loop may start a stunt, and KeepRunning
    /// judges by it whether the cars are under way.
    /// </summary>
    public required SkeletonRenderer _flyCarAnim { get; init; }

    public required SkeletonRenderer[] _carAnims { get; init; }

    public required SkeletonRenderer ring { get; init; }

    public required SkeletonRenderer podium { get; init; }

    /// <summary>The chance of a stunt at the end of a lap.</summary>
    public float _carFlyRate { get; set; } = 0.2f;

    private static string MapName => $"{GameManager.Instance.User?.CurrentMap}";

    /// <summary>A map that has no place for it does not show it.</summary>
    public void Show(bool isWanted)
    {
        _isWanted = isWanted;
        Object.SetActive(_isWanted && _hasPlace);
    }

    /// <summary>
    /// Lets the cars run from the next frame on, unless the opening scene is to start them. The track may be out of sight.
    /// </summary>
    public void StartCarsAnim(bool isStartCutscene) =>
        BrumeEnvController.Current?.StartRoutine(DelayShowCarAnim(isStartCutscene));

    public void InitCarAnim()
    {
        foreach (var (i, car) in _carAnims.Index())
        {
            // The pose is reset before the loop begins, so that nothing of the hiding animation or
            // a scene remains.
            car.ToSetupPose();
            car.Play(CarLoopAnimName, true);
            car.Advance(i * SecondsBetweenCars);
        }
    }

    /// <summary>Starts the cars where a skipped scene has not.</summary>
    public void KeepRunning()
    {
        // Cars that are already circling are left alone, as InitCarAnim would make them jump back
        // to their starting gaps.
        if (_flyCarAnim.CurrentAnimation != CarLoopAnimName) InitCarAnim();
    }

    protected override void OnCreated()
    {
        World.SetSingle(this);
        Object.Name = "MapToyCar";
        Subscriptions.Of(this)
            .On(BrumeEnvController.MapChangeFinishedEvent, OnMapChange)
            .On(BrumeEnvController.MapChangeStartEvent, BeforeChangeMap)
            .On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
        EventTriggerListener.Get(Object).onClick = static _ => ToyCarRacingActivityEntry.Instance?.OnClicked();
        // Needed here as well, since the event reports just later changes of map.
        UpdatePos();
    }

    protected override void OnDestroyed()
    {
        // Brings back the scenery that UpdatePos hid to make room for the track.
        if (GameManager.GameIsActive) SetMapGOVisable(true);
    }

    private static void SetMapGOVisable(bool visible)
    {
        if (MapManager.Current is not { } map || GameManager.Instance.User == null) return;
        // A map without an entry is reported as an error, while an entry with an empty name means
        // that there is nothing to hide.
        if (!MapConfig.Current.CarRacingHideMapGO.TryGetValue(MapName, out var name))
        {
            GameDebug.LogError($"玩家当前所在地图{MapName}对应的CarRacingHideMapGO的配置不存在");
        }
        else if (name.Length > 0) map.Object.FindBelow(name)?.SetActive(visible);
    }

    private IEnumerator<Wait?> DelayShowCarAnim(bool isStartCutscene)
    {
        yield return null;
        // The routine runs on the home and not on the track, so it may wake up after the track has
        // been destroyed.
        if (IsDestroyed) yield break;
        // Subscribed even when the opening scene starts the cars, or no stunts would follow later.
        _flyCarAnim.Completed += OnCarAnimComplete;
        if (!isStartCutscene) InitCarAnim();
    }

    private void UpdatePos()
    {
        if (!MapConfig.Current.CarRacingMapPos.TryGetValue(MapName, out var name))
        {
            GameDebug.LogError($"玩家当前所在地图{MapName}对应的CarRacingMapPos的配置不存在");
            return;
        }

        // An empty name marks a map without a place for the track. A missing entry returns above
        // and leaves the flag and the position as they were.
        _hasPlace = name.Length > 0;
        if (!_hasPlace) return;
        if (MapManager.Current is not { } map)
        {
            GameDebug.LogError("MapManager.Current为空！");
        }
        else if (map.Object.FindBelow(name) is { } place)
        {
            Object.Position = place.Position;
            // The drawing order follows from the position, so both have to change together.
            GetComponent<SortingGroup>()!.Order = HomePlan.Current.OrderAt(MapName, HomePlan.FromWorld(place.Position));
            SetMapGOVisable(false);
        }
        else
        {
            GameDebug.LogError("赛车地图场景的位置点找不到 ： " + name);
        }
    }

    private void OnCarAnimComplete(SkeletonPlay play)
    {
        // Stunts need the plain home view, no open box and the house map. The chance is drawn
        // last, when all else allows it: at a rate of 0.2 a draw of 0.15 starts a stunt and one of
        // 0.2 does not.
        if (play.Animation != CarLoopAnimName
            || BrumeEnvController.Current?.Status != BrumeEnvStatus.Normal
            || UIBoxOverlay.HasBox()
            || GameManager.Instance.User?.CurrentMap != MapType.House || World.Chance.Value >= _carFlyRate) return;
        CutsceneManager.Current?.Play(
            ToyCarRacingActivityController.CUTSCENE_FULL_PATH + CarFlyCutscenes[World.Chance.Int(0, CarFlyCutscenes.Length)],
            CutsceneStartType.OtherNoBlock, false);
    }

    private void BeforeChangeMap()
    {
        // Not looped, and its end can't start a stunt, because OnCarAnimComplete accepts just the
        // lap animation.
        foreach (var car in _carAnims) car.Play(CarHideAnimName);
    }

    private void OnMapChange()
    {
        // Has to precede Show, which reads the _hasPlace that is set here.
        UpdatePos();
        Show(_isWanted);
        InitCarAnim();
    }

    private void OnBrumeEnvStatusChanged(BrumeEnvStatus status)
    {
        // Goes by the status just left: coming back from a visit starts the cars afresh.
        if (BrumeEnvController.Current?.LastStatus == BrumeEnvStatus.Visit) InitCarAnim();
    }
}
