namespace orvel.game;

/// <summary>A scene of the home. Its actors are things and people of the map, by their ids.</summary>
public sealed class Cutscene : Timeline
{
    public bool trackable { get; set; }

    /// <summary>Where its people stay when it is over.</summary>
    public string[] mapPointIds { get; set; } = [];

    public bool resetMapCameraOrthographicByMoveAction { get; set; }

    public bool resetCharactorAnim { get; set; }

    public bool clearCloseupCacheCharactorID { get; set; }

    /// <summary>The people that it drives.</summary>
    public IEnumerable<string> Cast =>
        Object.GetComponentsInChildren<TimelineItem>().Select(item => item.ActorName).Distinct().Where(CharactorConfig.Current.ContainsId);

    protected override SceneObject? FindActor(string name)
    {
        var found = MapManager.Current?.MapObjects.GetValueOrDefault(name)?.Object ?? base.FindActor(name);
        if (found == null) GameDebug.LogError($"[TransformItem]UpdateItem: cutscene = {Object.Name}, itemName = {name}, root = BrumeEnv");
        return found;
    }

    protected override void OnStopped() => MapManager.Current?.LockMapPoints(mapPointIds);

    protected override void OnCreated() => Object.Name = Object.Name.Replace("(Clone)", "");
}
