namespace orvel.game;

/// <content>The player's people stay at home, with what they have in their hands or left standing. The neighbour is in.</content>
public sealed partial class MapManager
{
    private Renderer[] _leftAtHome = [];
    private VisitHost? _host;

    /// <summary>Only their pictures go, so that each takes up again what he was doing.</summary>
    private void ShowPeopleOnlyAtHome()
    {
        foreach (var picture in _leftAtHome.Where(picture => picture.Exists())) picture.Enabled = true;
        SceneObject?[] own = IsSelfMap() ? [] : [_charactorsParentObj, CutsceneManager.Current?.Object];
        _leftAtHome =
            [.. own.OfType<SceneObject>().SelectMany(thing => thing.GetComponentsInChildren<Renderer>())
                .Where(picture => picture.Enabled)];
        foreach (var picture in _leftAtHome) picture.Enabled = false;
        _host.OrNull()?.Object.Destroy();
        _host = IsSelfMap() ? null : VisitHost.MoveIn(this);
    }
}
