namespace orvel.game;

/// <content>The player's people stay at home. The neighbour is in.</content>
public sealed partial class MapManager
{
    private Renderer[] _leftAtHome = [];
    private VisitHost? _host;

    /// <summary>Only their pictures go, so that each takes up again what he was doing.</summary>
    private void ShowPeopleOnlyAtHome()
    {
        foreach (var picture in _leftAtHome.Where(picture => picture.Exists())) picture.Enabled = true;
        _leftAtHome = IsSelfMap() || _charactorsParentObj == null
            ? []
            : [.. _charactorsParentObj.GetComponentsInChildren<Renderer>().Where(picture => picture.Enabled)];
        foreach (var picture in _leftAtHome) picture.Enabled = false;
        _host.OrNull()?.Object.Destroy();
        _host = IsSelfMap() ? null : VisitHost.MoveIn(this);
    }
}
