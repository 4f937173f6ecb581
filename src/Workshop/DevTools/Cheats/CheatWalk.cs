/*
 * Turns a tap on the home's map into a walking order for one character while cheatMove is on.
 * OnCreated subscribes to two events: the tap runs Walk, and the end of the environment's init
 * puts the choice back to the heroine. MapCheats sets both properties from the cheat panel.
 */
namespace orvel.game;

/// <summary>Sends somebody to wherever the floor of the home is tapped.</summary>
public sealed class CheatWalk : Singleton<CheatWalk>
{
    private const float MarkerSeconds = 1;

    public bool cheatMove { get; set; }

    public string currControlCharactorId { get; set; } = MapCharactorObject.Heroine;

    protected override void OnCreated() => Subscriptions.Of(this)
        .On(BrumeEnvController.InitFinishedEvent, () => currControlCharactorId = MapCharactorObject.Heroine)
        .On<Vector2>(MapManager.ShootingMapEvent, Walk);

    private void Walk(Vector2 pixel)
    {
        if (!cheatMove
            || MapManager.Current is not { } map
            || map.GetMapCharactorObject(currControlCharactorId) is not { } person)
        {
            return;
        }

        var seen = map.mapCamera.camera.ScreenToWorld(pixel);
        // The marker's spot on the ground is also the goal of the walk, so the glow shows where
        // the person is sent.
        var marker = new SceneObject("WalkMarker") { Position = Ground.Under(new(seen.X, seen.Y)) };
        marker.AddComponent(
            new SpriteRenderer(AssetStore.Current.Sprite("effects/glow")) { Size = new(0.5f), Order = HomeTemplates.InFront });
        marker.Destroy(MarkerSeconds);
        person.MoveTo(new Stance(HomePlan.FromWorld(marker.Position), 180), null);
    }
}
