namespace orvel.game;

/// <summary>
/// A spot where people gather. When it acts they walk to their places, do something there, and are let go again.
/// </summary>
public sealed class MapPoint : Component
{
    private readonly HashSet<MapCharactorObject> _finishMovingCharactor = [];
    private bool _isAction;
    private Cutscene? _cutscene;
    private int _leftMActionCount;

    public string id => Object.Name;

    /// <summary>Who comes here, each with a place of his own.</summary>
    public required (string Id, Stance Stance)[] places { get; init; }

    /// <summary>Live events switch points off.</summary>
    public bool Enable { get; set; } = true;

    public MapPointItem? MapPointItem => MapPointConfig.Current.GetItem(id);

    private static MapManager Map => MapManager.Current!;

    private IEnumerable<MapCharactorObject> People =>
        places.Select(place => Map.GetMapCharactorObject(place.Id)).OfType<MapCharactorObject>();

    /// <summary>In an area's file, a point's keys that begin with a capital are people: [x, z, facing].</summary>
    public static void Build(SceneObject root, AreaPlan area, DataNode point)
    {
        (string, Stance)[] places = [.. point.Members.Where(member => char.IsUpper(member.Key[0]))
            .Select(person => (person.Key, new Stance(area.PlaceOf(person.Value), person.Value.Items[^1].Number)))];
        root.LocalPosition = HomePlan.ToWorld(places[0].Item2.Place);
        root.AddComponent(new MapPoint { places = places });
    }

    public bool IsUnlock() => MapPointConfig.Current.ItemIsActive(id, Map.User);

    public bool IsBoss() => MapPointConfig.Current.ItemIsBoss(id, Map.User);

    public bool IsAction() => _isAction;

    public bool IsActive()
    {
        if (MapManager.Current == null || !Enable || !IsDue()) return false;
        foreach (var place in places)
        {
            if (Map.GetMapCharactorObject(place.Id) == null) return false;
        }

        return true;
    }

    /// <summary>The story has come to it, and its live event runs if it has one.</summary>
    public bool IsDue() => IsUnlock() && (MapPointItem is not { activeActivity: not ActivityType.Undefined and var needed }
        || (ActivityManager.Instance.GetActivityStatus(needed) == ActivityStatus.Started
            && ActivityManager.Instance.GetIsResReady(needed)));

    /// <param name="checkMapPoint">False takes people away from other points.</param>
    public bool CanAction(bool checkMapPoint)
    {
        if (!IsActive()) return false;
        var others = MapPointItem!.mutexPoints;
        for (var i = 0; i < others.Count; i++)
        {
            if (Map.GetPoint(others[i])?.IsAction() == true) return false;
        }

        foreach (var (who, stance) in places)
        {
            var person = Map.GetMapCharactorObject(who)!;
            if (!person.IsFreeStatus(checkMapPoint, true) || Map.IsTaken(stance.Place, person, this)) return false;
        }

        return true;
    }

    public bool IsFor(string charactorId)
    {
        foreach (var place in places)
        {
            if (place.Id == charactorId) return true;
        }

        return false;
    }

    public void AddIdelPoints(MapManager mapManager)
    {
        if (MapPointItem!.type != 0) return;
        foreach (var place in places) mapManager.GetIdelPoints(place.Id).Add(this);
    }

    /// <param name="manual">True lets people walk here even where they have just been.</param>
    public void TriggerAction(bool manual)
    {
        if (_isAction) return;
        _isAction = true;
        foreach (var (who, stance) in places)
        {
            var person = Map.GetMapCharactorObject(who)!;
            var last = person.LastMapPoint;
            person.SetCurrMapPoint(this, true);
            if (manual || last != this || person.Stance.Place != stance.Place) person.MoveTo(stance, OnCharactorMoveFinish);
            else _finishMovingCharactor.Add(person);
        }

        CheckArrival();
    }

    public void StopAction()
    {
        if (!_isAction) return;
        _leftMActionCount = 0;
        _isAction = false;
        foreach (var person in People)
        {
            if (!_finishMovingCharactor.Contains(person)) person.MoveTo(null, null);
            person.SetCurrMapPoint(null, true);
        }

        var cutscene = _cutscene;
        Reset();
        cutscene.OrNull()?.Skip();
    }

    public void Step()
    {
        if (_leftMActionCount < 1) return;
        foreach (var place in places)
        {
            if (Map.GetMapCharactorObject(place.Id) is not { } person
                || person.IsPuase()
                || !person.IsFreeAnim(false)
                || World.Single<Chat>().IsRead(person))
            {
                return;
            }
        }

        NextAction();
    }

    public void Reset()
    {
        _isAction = false;
        _cutscene = null;
        _leftMActionCount = 0;
        _finishMovingCharactor.Clear();
    }

    /// <summary>Puts somebody at his place here; false where he has none.</summary>
    public bool InitCharactors(MapCharactorObject person)
    {
        var index = Array.FindIndex(places, place => place.Id == person.id);
        if (index >= 0) person.Stance = places[index].Stance;
        return index >= 0;
    }

    private void OnCharactorMoveFinish(MapCharactorObject person, bool interrupted)
    {
        if (!_isAction) return;
        _finishMovingCharactor.Add(person);
        if (interrupted) StopAction();
        else CheckArrival();
    }

    private void CheckArrival()
    {
        if (_finishMovingCharactor.Count < places.Length) return;
        var item = MapPointItem!;
        if (item.RandomCutsceneId is { Length: > 0 } scene)
        {
            _cutscene = CutsceneManager.Current?.Play(scene, CutsceneStartType.Point, false);
            if (_cutscene == null) StopAction();
            else _cutscene.Finished += OnCutscenePlayFinish;
            return;
        }

        _leftMActionCount = item.mMaxCount + 1;
        if (!PlayOneOf(item.sActions)) NextAction();
    }

    private void OnCutscenePlayFinish(Timeline scene)
    {
        // A scene also ends when the whole map goes, and its people with it.
        if (scene == _cutscene && MapManager.Current.Exists()) StopAction();
    }

    /// <summary>After the first, each further action comes with one chance in two.</summary>
    private void NextAction()
    {
        var item = MapPointItem!;
        var goesOn = --_leftMActionCount > 0 && (_leftMActionCount == item.mMaxCount || World.Chance.Int(0, 1000) % 2 == 0);
        if (!goesOn || !PlayOneOf(item.mActions)) StopAction();
    }

    private bool PlayOneOf(IReadOnlyList<string> actions)
    {
        if (MapPointItem.GetRandomAction(actions) is not { Length: > 0 } action) return false;
        foreach (var person in People) person.PlayAnim(action, false, 0);
        return true;
    }
}
