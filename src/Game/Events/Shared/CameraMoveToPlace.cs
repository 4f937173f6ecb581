namespace orvel.game;

/// <summary>
/// An item of scenes: the camera goes a little above or below a place of the map, so that what stands there is seen beside the
/// talk.
/// </summary>
public sealed class CameraMoveToPlace : TimelineItem
{
    public string Place { get; set; } = "";

    /// <summary>In world units.</summary>
    public float Above { get; set; }

    public override void Trigger() => Look(Duration);

    public override void EndSpan() => Look(-1);

    private void Look(float seconds)
    {
        if (MapManager.Current is { } map && map.FindPlace(Place)?.Position is { } foot)
        {
            map.mapCamera.MoveToLocalPosition(new(foot.X, foot.Y + Above), seconds);
        }
    }
}
