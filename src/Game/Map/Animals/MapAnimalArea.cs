namespace orvel.game;

/// <summary>
/// Owns the animals of a part of the map: it makes them, tells them where they may go, steps them, and hides them while the map
/// is paused.
/// </summary>
public sealed class MapAnimalArea : Component
{
    public const string Templates = "Other/Addon/environment/Default/";

    public static readonly IReadOnlyList<BirdType> defaultBirdTypes =
        [BirdType.GraySparrow, BirdType.BlueSparrow, BirdType.YellowSparrow];

    private readonly Dictionary<BirdType, List<MapBirdPoint>> _mapBirdPoints = [];
    private readonly List<MapBird> _mapBirds = [];
    private readonly List<MapButterfly> _mapButterflys = [];
    private readonly List<MapBee> _mapBees = [];
    private List<MapButterflyPoint> _mapButterflyPoints = [];
    private List<MapBeeFlyPoint> _mapBeeFlyPoints = [];
    private List<MapTerrestrialAnimal> _mapTerrestrialAnimals = [];
    private bool _pause;

    /// <summary>
    /// False while the map lies behind the title or the curtain. Animals that are shown without a map always live.
    /// </summary>
    public static bool IsOnScreen => MapManager.Current == null || GameManager.Instance.IsActiveMapScene();

    /// <summary>The task with whose end it comes to life; empty for always.</summary>
    public string TaskId { get; init; } = "";

    /// <summary>Where birds leave the map.</summary>
    public MapBirdPoint? southPoint { get; init; }

    // The holders stand at the world's origin, so that places in them are places in the world.
    public required SceneObject birdsHolder { get; init; }

    public required SceneObject butterflysHolder { get; init; }

    public required SceneObject beeHolder { get; init; }

    public required SceneObject terrestrialAnimalsHolder { get; init; }

    public int birdCount { get; init; }

    public int butterflyCount { get; init; }

    public int beeCount { get; init; }

    public IReadOnlyList<MapBird> Birds => _mapBirds;

    /// <summary>None where no perch serves the kind.</summary>
    public MapBird? AddMapBird(BirdType birdType, MapAnimalGenerateSource source)
    {
        if (!_mapBirdPoints.ContainsKey(birdType))
        {
            GameDebug.LogError($"[MapAnimalArea]AddMapBird:birdType = {birdType}, name = {Object.Name}");
            return null;
        }

        return Add($"MapBird_{birdType}", birdsHolder, _mapBirds, bird => bird.Init(this, birdType, source));
    }

    public void AddMapButterfly()
    {
        if (HasRoom(_mapButterflys.Count, _mapButterflyPoints, nameof(AddMapButterfly), nameof(_mapButterflyPoints)))
            Add(nameof(MapButterfly), butterflysHolder, _mapButterflys, butterfly => butterfly.Init(this));
    }

    public void AddMapBee()
    {
        if (HasRoom(_mapBees.Count, _mapBeeFlyPoints, nameof(AddMapBee), nameof(_mapBeeFlyPoints)))
        {
            Add(nameof(MapBee), beeHolder, _mapBees, bee => bee.Init(this));
        }
    }

    /// <summary>They are gone at once, so that they can be made anew in the same frame.</summary>
    public void DestroyBonusBirds()
    {
        foreach (var bird in BirdsOf(MapAnimalGenerateSource.BonusLevel))
        {
            _mapBirds.Remove(bird);
            bird.Object.DestroyNow();
        }
    }

    public void RemoveMapBird(MapAnimalGenerateSource source) => BirdsOf(source).ForEach(RemoveMapBird);

    public void RemoveMapBird(MapBird bird)
    {
        if (_mapBirds.Remove(bird)) bird.Object.Destroy();
    }

    public void BirdsFlyToSouth(MapAnimalGenerateSource source) =>
        BirdsOf(source).ForEach(bird => bird.NextMapBirdPoint = southPoint);

    public MapBirdPoint? GetRandomMapBirdPoint(MapBirdPoint? ignore, BirdType birdType) => Draw(_mapBirdPoints[birdType], ignore);

    public MapButterflyPoint? GetRandomMapButterflyPoint(MapButterflyPoint? ignore) => Draw(_mapButterflyPoints, ignore);

    public MapBeeFlyPoint? GetRandomMapBeePoint(MapBeeFlyPoint? ignore) => Draw(_mapBeeFlyPoints, ignore);

    public void UpdateActive() =>
        Object.SetActive(TaskId.Length == 0 || MapManager.Current?.User.GetTaskInfo(TaskId).Status == TaskStatus.Finish);

    /// <summary>Returns whether that was a change.</summary>
    public bool PauseOrResume(bool pause)
    {
        if (pause == _pause) return false;
        _pause = pause;
        foreach (var animal in (MapAnimal[])[.. _mapBirds, .. _mapButterflys, .. _mapBees]) animal.Object.SetActive(!pause);
        foreach (var animal in _mapTerrestrialAnimals) animal.PauseOrResume(pause);
        return true;
    }

    protected override void OnCreated()
    {
        foreach (var point in birdsHolder.GetComponentsInChildren<MapBirdPoint>())
        {
            foreach (var kind in point.targetBirdTypes)
            {
                if (!_mapBirdPoints.TryAdd(kind, [point])) _mapBirdPoints[kind].Add(point);
            }
        }

        _mapButterflyPoints = butterflysHolder.GetComponentsInChildren<MapButterflyPoint>();
        _mapBeeFlyPoints = beeHolder.GetComponentsInChildren<MapBeeFlyPoint>();
        _mapTerrestrialAnimals = terrestrialAnimalsHolder.GetComponentsInChildren<MapTerrestrialAnimal>();
    }

    protected override void OnFirstFrame()
    {
        var first = World.Chance.Int(0, defaultBirdTypes.Count);
        for (var i = 0; i < birdCount; i++)
        {
            AddMapBird(defaultBirdTypes[(first + i) % defaultBirdTypes.Count], MapAnimalGenerateSource.Default);
        }

        for (var i = 0; i < butterflyCount; i++) AddMapButterfly();
        for (var i = 0; i < beeCount; i++) AddMapBee();
    }

    protected override void OnLateUpdate(float delta)
    {
        if (!IsOnScreen) return;
        foreach (var bird in _mapBirds) bird.Step(_pause);
        if (_pause) return;
        foreach (var butterfly in _mapButterflys) butterfly.Step();
        foreach (var bee in _mapBees) bee.Step();
        foreach (var animal in _mapTerrestrialAnimals) animal.Step();
    }

    private List<MapBird> BirdsOf(MapAnimalGenerateSource source) =>
        _mapBirds.FindAll(bird => bird.MapAnimalGenerateSource == source);

    private bool HasRoom<T>(int animals, List<T> points, string call, string field)
    {
        if (animals >= points.Count)
        {
            GameDebug.LogError(
                $"[MapAnimalArea]{call}: {field} = {typeof(T).Name}[], {field}.Length = {points.Count}, name = {Object.Name}");
        }

        return animals < points.Count;
    }

    private T? Add<T>(string template, SceneObject holder, List<T> animals, Action<T> init) where T : MapAnimal
    {
        if (AssetUtility.InstantiatePrefab(Templates + template)?.GetComponent<T>() is not { } animal) return null;
        animal.Object.SetParent(holder, false);
        init(animal);
        animals.Add(animal);
        animal.Object.SetActive(!_pause);
        return animal;
    }

    /// <summary>The first other one from a place drawn by chance; the same again where there is no other.</summary>
    private T? Draw<T>(List<T> points, T? ignore) where T : MapAnimalPoint
    {
        var start = World.Chance.Int(0, points.Count);
        for (var i = 0; i < points.Count; i++)
        {
            if (points[(start + i) % points.Count] is var point && point != ignore && point != southPoint) return point;
        }

        return ignore;
    }
}
