namespace orvel.game;

/// <summary>
/// Takes the camera to the birds of the bonus levels, which every scene would otherwise hide, and the heroine to their side. A
/// new one comes flying in.
/// </summary>
public sealed class WatchBirdsEvent : TimelineItem
{
    private const float CameraSeconds = 0.8f;

    /// <summary>Just above the screen.</summary>
    private static readonly Vector2 From = new(4, 6.5f);

    private static readonly Vector3 AboveTheDialogue = new(0, 0.8f, 0);

    /// <summary>Where the heroine stands, in metres from the bird that she greets, and which way she looks.</summary>
    private static readonly Stance Beside = new(new(-0.6f, 0.9f), 180);

    public override void Trigger()
    {
        if (MapManager.Current is not { bonusLevelMapAnimalArea: { } area } map) return;
        area.PauseOrResume(false);
        var newcomer = BonusDataManager.Newcomer;
        newcomer?.Arrive(From);
        if ((newcomer?.GroundPosition ?? area.birdsHolder.GetComponentInChildren<MapBirdPoint>()?.Object.Position)
            is not { } place)
        {
            return;
        }

        map.mapCamera.ViewPosition(place - AboveTheDialogue, CameraSeconds);
        map.GetMapCharactorObject(MapCharactorObject.Heroine)
            ?.FadeOverTo(new(HomePlan.FromWorld(place) + Beside.Place, Beside.Facing));
    }
}
