namespace orvel.game;

/// <content>The people on the map, their points, and clicks.</content>
public sealed partial class MapManager
{
    /// <summary>Seconds from the first click in which further ones count as a series.</summary>
    private const float ClickSeries = 3;

    /// <summary>Metres round the plots in which people may walk.</summary>
    private const float Outskirts = 3;

    /// <summary>Beyond every picture: whoever has no place on the map yet waits here for his first scene.</summary>
    private static readonly Stance _wings = new(new(-30, 5), 180);

    /// <summary>Poses with things that go with the scene. They would last for half a minute.</summary>
    private static readonly string[] _lastingPoses = ["Hold", "Hide"];

    private readonly Dictionary<string, List<MapPoint>> _idelPoints = [];
    private OrderedDictionary<string, MapCharactorObject> _charactors = [];
    private OrderedDictionary<string, MapPoint> _mapPoints = [];
    private List<MapPoint> _lockMapPoints = [];

    /// <summary>Where somebody works on a task that takes its time: the point has its name, and "Site".</summary>
    private List<(MapPoint Point, string Task)> _sites = [];

    private (string Id, int Count, float SecondsLeft) _clicks = ("", 0, -1);

    /// <summary>The name of the map that this is.</summary>
    public string MapKey => field ??= GameManager.Instance.User!.CurrentMap.ToString();

    public OrderedDictionary<string, MapCharactorObject> People => _charactors;

    /// <summary>Acts as soon as it can.</summary>
    public MapPoint? NextPoints { get; set; }

    public WalkGrid Ways =>
        field ??= new(HomePlan.Current.Areas.Where(area => area.Map == MapKey).Select(area => area.Plot).ToList() is [_, ..] plots
            ? new(plots.Min(plot => plot.X) - Outskirts, plots.Min(plot => plot.Y) - Outskirts,
                plots.Max(plot => plot.X + plot.Width) - plots.Min(plot => plot.X) + (2 * Outskirts),
                plots.Max(plot => plot.Y + plot.Height) - plots.Min(plot => plot.Y) + (2 * Outskirts))
            : new(0, 0, 1, 1));

    public MapCharactorObject? GetMapCharactorObject(string id) => _charactors.GetValueOrDefault(id);

    public MapPoint? GetPoint(string id) => _mapPoints.GetValueOrDefault(id);

    public List<MapPoint> GetIdelPoints(string charactorKey) =>
        _idelPoints.GetValueOrDefault(charactorKey) ?? (_idelPoints[charactorKey] = []);

    /// <summary>These points act again and again, until a clicked one or a scene takes over.</summary>
    public void LockMapPoints(IEnumerable<string> mapPointIds) =>
        _lockMapPoints = [.. mapPointIds.Select(GetPoint).OfType<MapPoint>()];

    /// <summary>
    /// Brings somebody onto the map, at one of his points if he has any. None where he is there already, or unknown.
    /// </summary>
    public MapCharactorObject? LoadCharactorModel(string key)
    {
        if (!CharactorConfig.Current.ContainsId(key) || _charactors.ContainsKey(key)) return null;
        if (AssetUtility.InstantiatePrefab($"{CharactorsPath}/{key}") is not { } made) return null;
        made.SetParent(_charactorsParentObj, false);
        var person = _charactors[key] = made.GetComponent<MapCharactorObject>()!;
        person.walker.Grid = Ways;
        var place = GetIdelPoints(key).Find(point => point.IsUnlock())
            ?? _sites.Find(site => site.Point.IsFor(key) && IsWorkedOn(site.Task)).Point;
        if (place?.InitCharactors(person) != true) person.Stance = _wings;
        LoadDataOfGameObject(made);
        if (SoftGround.Plots(MapKey) is [_, ..] sand)
        {
            LoadDataOfGameObject(SoftGround.Follow(person, sand, _charactorsParentObj!));
        }

        if (_init && _pause) person.PauseOrResume(true);
        return person;
    }

    /// <summary>Counts a click, and lets the thing or the person answer.</summary>
    public void ClickObject(string id)
    {
        if (_pause || CutsceneManager.IsBlocking) return;
        EventManager.ExecuteEvent(MAP_OBJECT_ON_CLICK, id);
        if (_clicks.Id != id) _clicks = (id, 0, ClickSeries);
        _clicks.Count++;
        if (MapKey == nameof(MapType.BeachParty)) return;
        var rows = ClickFeedbackConfig.Current.GetItems(id, _clicks.Count, User);
        var chosen = GetMapCharactorObject(id) is not { } person ? rows.FirstOrDefault()
            : rows.Find(row => !row.mutex && person.IsAnim(row.actions))
                ?? rows.Find(row => row.mutex && !person.IsAnim(row.actions));
        if (chosen != null) CutsceneManager.Current?.Play(chosen.RandomCutsceneId, CutsceneStartType.Feedback, false);
    }

    /// <summary>Nobody chats while the player is told something.</summary>
    private void Hush()
    {
        foreach (var person in _charactors.Values.Where(person => person.CurrCutscene == null)) person.CloseBubbleAction();
    }

    private void ResetClickInfo() => _clicks = ("", 0, -1);

    private void StepClicks(float delta)
    {
        if (_clicks.SecondsLeft <= 0) return;
        _clicks.SecondsLeft -= delta;
        if (_clicks.SecondsLeft <= 0) ResetClickInfo();
    }

    /// <summary>Covered plots and everything that stands there now is in the way.</summary>
    private void UpdateWays()
    {
        if (mapArea.Count == 0) return;
        MapPointConfig.Current.OnUserTaskChanged();
        ClickFeedbackConfig.Current.Forget();
        Ways.Stairs = [.. HomePlan.Current.Areas.Where(area => area.Map == MapKey).SelectMany(area => area.Stairs)];
        Ways.SetObstacles(_obstacles = [.. HomePlan.Current.Areas.Where(area => area.Map == MapKey).SelectMany(area =>
            mapArea.GetValueOrDefault(area.Id) is not { IsUnlock: true } ? [area.Plot]
            : area.Things.Where(thing => !thing.IsDoor && GetMapEnviromentObject(thing.Id) is { IsSeen: true })
                .SelectMany(thing => thing.Footprint is { } foot ? [foot] : thing.Walls).Concat(area.Sea))]);
    }

    private void LoadPeopleOf(SceneObject go)
    {
        foreach (var point in go.GetComponentsInChildren<MapPoint>())
        {
            if (point.MapPointItem == null)
            {
                GameDebug.LogError(
                    $" [MapManager]LoadDataOfGameObject: point.MapPointItem == null, id =  {point.id}, go.name = {go.Name}");
            }

            if (point.MapPointItem == null || !_mapPoints.TryAdd(point.id, point)) continue;
            point.Reset();
            point.AddIdelPoints(this);
            if (point.id.EndsWith("Site", StringComparison.Ordinal)) _sites.Add((point, $"T_{point.id[..^"Site".Length]}"));
        }

        LoadUnlockCharactors();
    }

    /// <summary>Whoever has a point that is open belongs here. A visited home has nobody.</summary>
    public void LoadUnlockCharactors()
    {
        if (!IsSelfMap()) return;
        MapPointConfig.Current.OnUserTaskChanged();
        foreach (var place in _mapPoints.Values.Where(point => point.IsUnlock()).SelectMany(point => point.places).ToList())
        {
            LoadCharactorModel(place.Id);
        }
    }

    private void InitCharactorPositions()
    {
        var remaining = _charactors.Values.ToList();
        var idle = _mapPoints.Values.Where(point => point.MapPointItem!.type == 0 && point.IsActive());
        foreach (var group in idle.GroupBy(point => point.MapPointItem!.order).OrderByDescending(group => group.Key))
        {
            var start = World.Chance.Int(0, group.Count());
            foreach (var point in group.Skip(start).Concat(group.Take(start)))
            {
                if (remaining.Find(point.InitCharactors) is { } placed) remaining.Remove(placed);
            }
        }
    }

    private void StepPeople()
    {
        if (NextPoints is { } next && next.CanAction(false))
        {
            _lockMapPoints.Clear();
            next.TriggerAction(true);
            NextPoints = null;
        }

        for (var i = _lockMapPoints.Count - 1; i >= 0; i--)
        {
            var other = World.Chance.Int(0, i + 1);
            (_lockMapPoints[i], _lockMapPoints[other]) = (_lockMapPoints[other], _lockMapPoints[i]);
            if (!_lockMapPoints[i].IsAction() && _lockMapPoints[i].CanAction(false)) _lockMapPoints[i].TriggerAction(false);
        }

        foreach (var point in _mapPoints.Values)
        {
            if (!point.IsAction()) continue;
            if (point.IsActive()) point.Step();

            // Its time is over for good, and nothing else would let its people go.
            else if (!point.IsDue()) point.StopAction();
        }

        // Scenes of everyday life forget the locked points, and the builder would stand about.
        foreach (var (site, task) in _sites)
        {
            if (IsWorkedOn(task) && !site.IsAction() && site.CanAction(true)) site.TriggerAction(false);
        }

        World.Single<Chat>().Step(this);
        foreach (var person in _charactors.Values)
        {
            if (!person.IsFreeStatus(true, false)) continue;
            person.ChangeMapPoint();
            if (person.CurrMapPoint == null) MakeRoom(person);
        }
    }

    private bool IsWorkedOn(string task) => User.GetTaskInfo(task) is { Status: TaskStatus.Build, IsStillBuilding: true };

    private IEnumerable<MapCharactorObject> CastOf(Cutscene cutscene) =>
        cutscene.Cast.Select(id => GetMapCharactorObject(id) ?? LoadCharactorModel(id)).OfType<MapCharactorObject>();

    private void CastCharactors(Cutscene cutscene, CutsceneStartType startType)
    {
        if (startType.IsBlocking())
        {
            NextPoints = null;
            _lockMapPoints.Clear();
        }

        foreach (var person in CastOf(cutscene))
        {
            if (startType.IsBlocking()) _pasusExceptKeys.Add(person.id);
            if (startType == CutsceneStartType.Feedback) person.PauseOrResume(true, false);
            else if (startType.IsBlocking() || cutscene.resetCharactorAnim) person.ResetAnim();
            if (!startType.IsBlocking() && startType != CutsceneStartType.Feedback) person.SetCurrCutscene(cutscene);
        }
    }

    private void ReleaseCharactors(Cutscene cutscene, CutsceneStartType startType)
    {
        foreach (var person in CastOf(cutscene))
        {
            if (startType == CutsceneStartType.Feedback) person.PauseOrResume(false, false);
            else if (person.CurrCutscene == cutscene) person.SetCurrCutscene(null);
            if (startType != CutsceneStartType.Feedback && person.IsAnim(_lastingPoses)) person.figure.Play(Figure.Stand);
        }
    }
}
