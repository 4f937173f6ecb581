namespace orvel.game;

/// <summary>
/// Shows what a task has changed. The map has the result before the scene starts, so this first puts the old looks back; over its
/// span one thing after the other then takes its new one.
/// </summary>
public sealed class TaskChangesEvent : TimelineItem
{
    private List<MapEnviromentObject> _things = [];
    private int _done;

    public string taskId { get; set; } = "";

    /// <summary>A thing that the scene brings in by itself.</summary>
    public string except { get; set; } = "";

    public override void Initialize()
    {
        if (MapManager.Current is not { User: var user } map) return;
        _things = [.. map.MapObjects.Values.OfType<MapEnviromentObject>().Where(thing => thing.id != except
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
        while (_done < _things.Count && time * _things.Count >= _done * Duration) Change(_things[_done++]);
    }

    public override void EndSpan() => UpdateTime(Duration);

    /// <summary>However the scene ends, nothing stays as it was.</summary>
    public override void Stop()
    {
        foreach (var thing in _things.Skip(_done).Where(thing => thing.Exists())) thing.RecoverSkin();
    }

    private void Change(MapEnviromentObject thing)
    {
        if (!thing.Exists()) return;
        thing.RecoverSkin();
        if (Timeline.State != TimelineState.Playing) return;
        thing.PlayChangeSkinAnim();
        SoundManager.Instance?.PlaySound("UI_Popup_Open");
        if (AssetUtility.LoadAsset(StoryTemplates.Sparkle)?.Copy(thing.Object.Parent) is not { } sparkle) return;
        sparkle.Position = thing.Middle;
        sparkle.Destroy(2);
    }
}
