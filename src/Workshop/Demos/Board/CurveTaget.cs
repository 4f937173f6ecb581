namespace orvel.game;

/// <summary>Tries the two paths of a throw: each press flies a copy along the next of them, to the target or away from it.</summary>
internal sealed class CurveTaget : Component
{
    private int _presses;

    /// <summary>The template of what flies.</summary>
    public required string perfabs { get; init; }

    public required SceneObject holder { get; init; }

    public required SceneObject tar { get; init; }

    public void Play()
    {
        _presses = (_presses + 1) % 4;
        if (AssetUtility.InstantiatePrefab(perfabs) is not { } thrown) return;
        thrown.SetParent(holder, false);
        var path = _presses < 2 ? FlightPath.OfThrow(2) : FlightPath.OfThrow(0);
        thrown.RunActions(path.Between(Vector3.Zero, tar.Position * (_presses % 2 == 1 ? -1 : 1)), new KDestroy());
    }
}
