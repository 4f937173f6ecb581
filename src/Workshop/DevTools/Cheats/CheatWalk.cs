namespace orvel.game;

/// <summary>Sends somebody to wherever the floor of the home is tapped.</summary>
public sealed class CheatWalk : Singleton<CheatWalk>
{
    private const string Heroine = "C1";

    /// <summary>In units of the design. What moves further is a drag.</summary>
    private const float TapReach = 20;

    private Vector2? _pressed;

    public bool cheatMove { get; set; }

    public string currControlCharactorId { get; set; } = Heroine;

    protected override void OnCreated() => Subscriptions.Of(this).On(BrumeEnvController.InitFinishedEvent, () => currControlCharactorId = Heroine);

    protected override void OnUpdate(float delta)
    {
        if (!cheatMove || World.Input.Touches is not [var touch] || MapManager.Current is not { } map || map.IsPause()) return;
        if (touch.Phase == TouchPhase.Began) _pressed = World.Pointers.Topmost(touch.Position) == null ? touch.Design : null;
        if (!touch.IsOver || _pressed is not { } start || Vector2.Distance(start, touch.Design) > TapReach) return;
        var seen = map.mapCamera.camera.ScreenToWorld(touch.Position);
        var floor = Ground.FromWorld(Ground.Under(new(seen.X, seen.Y))) / Ground.Metre;
        map.GetMapCharactorObject(currControlCharactorId)?.MoveTo(new Stance(new(floor.X, floor.Z), 180), null);
    }
}
