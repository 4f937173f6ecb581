namespace orvel.game;

/// <summary>
/// Shows what a task has changed. The map has the result before the scene starts, so this first puts the old looks back; over its
/// span one thing after the other then goes away in a cloud of dust, and its new look lands.
/// </summary>
public sealed class TaskChangesEvent : TimelineItem
{
    private const float GoingSeconds = 0.6f;

    /// <summary>The least that a floor takes, which is laid strip by strip.</summary>
    private const float LayingSeconds = 0.5f;

    private List<MapEnviromentObject> _things = [];
    private int _gone;
    private int _done;

    /// <summary>With it the task is finished.</summary>
    private bool _isLast;

    public string taskId { get; set; } = "";

    /// <summary>A thing that the scene brings in by itself.</summary>
    public string except { get; set; } = "";

    /// <summary>The things that change in this line, where several lines share the work; else all.</summary>
    public string[] only { get; set; } = [];

    public override void Initialize()
    {
        _isLast = !Timeline.Object.GetComponentsInChildren<TaskChangesEvent>()
            .Any(other => other.taskId == taskId && other.FireTime > FireTime);
        if (MapManager.Current is not { User: var user } map) return;
        _things = [.. map.MapObjects.Values.OfType<MapEnviromentObject>().Where(thing => thing.id != except
            && (only.Length == 0 || only.Contains(thing.id))
            && thing.MapObjectItem is { } item
            && (item.Skin(user, taskId) != item.Skin(user) || item.IsShow(user, taskId) != item.IsShow(user)))];
        foreach (var thing in _things)
        {
            var before = thing.MapObjectItem!.Skin(user, taskId);
            thing.ShowSkin(before, before < 0 || thing.MapObjectItem.IsShow(user, taskId));
        }
    }

    public override void Trigger() => UpdateTime(0);

    public override void UpdateTime(float time)
    {
        var going = Math.Min(GoingSeconds, Duration / 2);
        while (IsTime(_gone, time)) GoAway(_things[_gone++]);
        while (IsTime(_done, time - going)) Change(_things[_done++], Duration - time);

        bool IsTime(int index, float since) => index < _things.Count && since * _things.Count >= index * (Duration - going);
    }

    /// <summary>The finished task rings, also for those who pass over its scene.</summary>
    public override void EndSpan()
    {
        UpdateTime(Duration);
        if (!_isLast || _things.Count == 0 || Timeline.State is not (TimelineState.Playing or TimelineState.Skipping)) return;
        SoundManager.Instance?.PlaySound("Work_Done");
    }

    /// <summary>However the scene ends, nothing stays as it was.</summary>
    public override void Stop()
    {
        foreach (var thing in _things.Skip(_done).Where(thing => thing.Exists())) ShowResult(thing);
    }

    private static void ShowResult(MapEnviromentObject thing)
    {
        thing.RecoverSkin();
        thing.PlayAnim("", false, 0);
    }

    private static void Puff(string effect, MapEnviromentObject thing, Vector3 place)
    {
        if (AssetUtility.LoadAsset(effect)?.Copy(thing.Object.Parent) is not { } puff) return;
        puff.Position = place;
        puff.Destroy(2);
    }

    private void GoAway(MapEnviromentObject thing)
    {
        if (!thing.Exists() || !thing.IsSeen || Timeline.State != TimelineState.Playing) return;
        thing.GoAway();
        Puff(StoryTemplates.Dust, thing, thing.Middle);
    }

    private void Change(MapEnviromentObject thing, float secondsLeft)
    {
        if (!thing.Exists()) return;
        if (Timeline.State != TimelineState.Playing)
        {
            ShowResult(thing);
            return;
        }

        thing.Renew(Math.Max(LayingSeconds, secondsLeft));
        SoundManager.Instance?.PlaySound("House_Change");
        Puff(StoryTemplates.Sparkle, thing, thing.Middle);
    }
}
