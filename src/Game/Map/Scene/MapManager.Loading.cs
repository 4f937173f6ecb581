/*
 * Fills the map piece by piece while a caller steps LoadResouce, which runs LoadSteps in slices
 * and then sends the pictures. LoadSteps brings in the areas before it walks MapObjects to recover
 * their skins. SendArt is a separate routine, which BringArt restarts on every UpdateViews.
 * LoadDataOfGameObject fills the shared lookups, also when a cutscene announces an object.
 */
namespace orvel.game;

/// <content>Loading, in slices of time.</content>
public sealed partial class MapManager
{
    public const string CharactorsPath = "Other/Addon/environment/Charactors";

    /// <summary>Above 1, since exactly 1 does not count as done.</summary>
    public const float Loaded = 1.01f;

    /// <summary>
    /// Checked only between steps, so one long step can overrun it.
    /// </summary>
    private static readonly TimeSpan Slice = TimeSpan.FromSeconds(0.08);

    private SceneObject? _charactorsParentObj;
    private Routine? _artOnItsWay;

    public float LoadResouceProgress { get; private set; }

    public IEnumerator<Wait?> LoadResouce(Action<float>? processCallback, Action? loadFinished)
    {
        var sliceStart = World.Clock.Worked;
        foreach (var progress in LoadSteps())
        {
            LoadResouceProgress = progress;
            if (World.Clock.Worked - sliceStart <= Slice) continue;
            processCallback?.Invoke(progress);
            yield return null;
            // Taken after the yield, so that work done elsewhere in between does not use up the
            // new slice.
            sliceStart = World.Clock.Worked;
        }

        // Mostly the pictures take longest, so the curtain's bar goes with them.
        for (var art = MapArt.Send(this); art.MoveNext();)
        {
            // LoadResouceProgress still holds the last step's value, 0.98 if the map has objects,
            // so a Current of 0.5 reports 0.49.
            processCallback?.Invoke(art.Current * LoadResouceProgress);
            yield return null;
        }

        yield return null;
        ArtDelivery.ClearUp();
        LoadResouceProgress = Loaded;
        processCallback?.Invoke(Loaded);
        loadFinished?.Invoke();
    }

    /// <summary>Makes everything in a room or a character known to the map.</summary>
    public void LoadDataOfGameObject(SceneObject go)
    {
        foreach (var thing in go.GetComponentsInChildren<MapObject>())
        {
            // The first object with an id stays. A later one is only logged, and as a character it
            // gets no grid to walk on.
            if (!MapObjects.TryAdd(thing.id, thing))
                GameDebug.LogError(
                    $"[MapManager]LoadDataOfGameObject: more than one MapObject = {thing.id}, go.name = {go.Name}");
            else if (thing is MapCharactorObject person && _charactors.TryAdd(person.id, person)) person.walker.Grid = Ways;
        }

        foreach (var indicator in go.GetComponentsInChildren<MapIndicatorObject>())
        {
            if (Indicators.TryAdd(indicator.id, indicator)) indicator.Reset();
            else
            {
                GameDebug.LogError(
                    $"[MapManager]LoadDataOfGameObject: more than one indicatorObject = {indicator.id}, go.name = {go.Name}");
            }
        }

        LoadPeopleOf(go);
    }

    /// <summary>The next room reaches the device bit by bit, long before it opens.</summary>
    private IEnumerator<Wait?> SendArt()
    {
        // An event that has just begun shows at once.
        for (var art = MapArt.SendEvents(this); art.MoveNext();) yield return null;
        yield return Wait.Seconds(1);
        for (var art = MapArt.Send(this); art.MoveNext();) yield return Wait.Seconds(0.25f);
        // Has no end of its own, so BringArt must stop the old routine before it starts another.
        while (true)
        {
            yield return Wait.Seconds(5);
            ArtDelivery.Current.Sweep();
        }
    }

    /// <summary>Yields how far it is after each piece of work.</summary>
    private IEnumerable<float> LoadSteps()
    {
        _charactorsParentObj = AssetUtility.InstantiatePrefab(CharactorsPath);
        _charactorsParentObj?.Name = "Charactors";
        _charactorsParentObj?.SetParent(Object, false);
        yield return 0;

        var areas = AreaConfig.Current.items;
        var index = 0;
        foreach (var item in AreaConfig.Current.mapDic.GetValueOrDefault(MapKey) ?? [])
        {
            var area = mapArea[item.id] = new(item, this);
            area.LoadResource(false);
            // The divisor counts all of items, not just this map's list: 5 areas out of 20 end
            // this stage at 0.1.
            yield return (index + 0.4f) * 0.4f / areas.Count;
            area.LoadData();
            yield return ++index * 0.4f / areas.Count;
        }

        // An index instead of foreach, since frames pass between steps and an object added
        // meanwhile would break an enumerator. With 100 objects the progress runs from 0.4058 to
        // 0.98.
        for (var i = 0; i < MapObjects.Count; i++)
        {
            MapObjects.GetAt(i).Value.RecoverSkin();
            yield return 0.4f + ((i + 1) * 0.58f / MapObjects.Count);
        }
    }
}
