namespace orvel.game;

/// <content>The spots that a map's file keeps free for things that come and go.</content>
public sealed partial class MapManager
{
    public SceneObject? FindPlace(string name) => name.Length > 0 ? Object.Find($"Places/{name}") : null;
}
