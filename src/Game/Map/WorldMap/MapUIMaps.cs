namespace orvel.game;

/// <summary>A panel whose buttons go straight to a map, shut or not.</summary>
public sealed class MapUIMaps(BrumeEnvStatus mode) : MapUIBase(mode)
{
    private string _targetMapName = "";

    public void OnClickMapBtn(string mapName)
    {
        _targetMapName = mapName;
        LoadingTips.Instance.Show(true, ChangeMap);
    }

    public void ChangeMap() => BrumeEnvController.Current?.ChangeMap(_targetMapName, null);
}
